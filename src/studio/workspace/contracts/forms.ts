import { anyForm, type PageForm } from '@/kit/forms/FormOver';

import { MAX_TEXT_LENGTH } from '../texts';

type StageForm = (evidence: string, save: (values: object) => Promise<void>) => PageForm;

/** The forms that some steps of a stage open first. */
export const stageForms: Record<'evidence' | 'note', StageForm> = {
  evidence: (evidence, save) =>
    anyForm({
      title: 'دليل التسليم',
      fields: [
        {
          key: 'evidence',
          label: 'ما تم تسليمه ورابط العمل إن وجد',
          kind: 'lines',
          maxLength: MAX_TEXT_LENGTH,
        },
      ],
      initial: { evidence },
      save(values) {
        // An emptied text is sent only if there is a stored one to delete.
        const isStillBlank = !values.evidence && !evidence;
        return save(isStillBlank ? {} : values);
      },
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
          maxLength: MAX_TEXT_LENGTH,
        },
      ],
      save,
    }),
};
