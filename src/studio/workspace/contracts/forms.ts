import { anyForm, type PageForm } from '@/kit/forms/FormOver';

import { LONG } from '../texts';

type StageForm = (evidence: string, save: (told: object) => Promise<void>) => PageForm;

/** What is told with a step of a stage. */
export const stageForms: Record<'evidence' | 'note', StageForm> = {
  evidence: (evidence, save) =>
    anyForm({
      title: 'دليل التسليم',
      fields: [
        {
          key: 'evidence',
          label: 'ما تم تسليمه ورابط العمل إن وجد',
          kind: 'lines',
          maxLength: LONG,
        },
      ],
      record: { evidence },
      // Nothing is told of it only where nothing was: an emptied one is sent as empty.
      save: (typed) => save(typed.evidence || evidence ? typed : {}),
    }),
  note: (_evidence, save) =>
    anyForm({
      title: 'الملاحظات',
      fields: [
        {
          key: 'note',
          label: 'التعديلات المطلوبة',
          kind: 'lines',
          required: true,
          maxLength: LONG,
        },
      ],
      save,
    }),
};
