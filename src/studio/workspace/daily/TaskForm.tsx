/*
 * Runs the page that creates a task or edits an existing one. `fieldsFor` decides which fields
 * apply, from the companies the member manages and the current entries. TaskForm holds the
 * entries, sends them as 'hub.task' or 'hub.task.update', and closes when that succeeds. A company
 * can be chosen only for a new task; an edit leaves it as it is.
 */
import { companyItems, holdsRole, MANAGER_ROLES } from '@/core/companies';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { HubTask } from '@/core/wire/studio/hub';
import { FormFields } from '@/kit/forms/FormFields';
import type { Entries, FormField } from '@/kit/forms/formModel';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { mayLeave } from '@/kit/frames/Alert';
import { OverPage } from '@/kit/frames/OverPage';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { inDays, localMoment } from '@/lib/dates';

import { MAX_TITLE_LENGTH } from '../texts';
import { useWorkspace } from '../workspace';

interface TaskFormProps {
  /** Undefined for a new task. */
  task?: HubTask;
  onClose: () => void;
}

export function TaskForm({ task, onClose }: TaskFormProps) {
  const { state, myId, send } = useWorkspace();
  // If this is empty, the company and assignee fields are both hidden, and a new task is a
  // personal one.
  const managedCompanies = state.companies.filter(({ id }) =>
    holdsRole(state.companies, id, myId, MANAGER_ROLES),
  );
  // The assignee is kept as a string and a missing company as '', to match the option values in
  // `fieldsFor`.
  const initial = {
    company: task?.company ?? '',
    assignee: String(task?.assignee ?? ''),
    title: task?.title,
    due: task?.due ?? inDays(1),
  };
  const form = useForm(fieldsFor(managedCompanies, !task), initial);
  const isOpen = useStillOpen();

  // Takes the place of `form.set` in FormFields, so that changing the company also resets the
  // assignee, who may not belong to the new one.
  function set(key: string, entry: unknown) {
    form.set(key, entry);
    // A company's new task is assigned to its author at first.
    if (key === 'company') form.set('assignee', entry ? String(myId) : '');
  }

  function save({ company, assignee, title, due }: Record<string, unknown>) {
    // Personal tasks have no assignee.
    const taskCompany = task ? initial.company : company;
    // If the entries have no assignee, the initial one is sent again, so that an edit doesn't drop
    // it. For a personal task this is undefined, and spreading it below adds no property.
    const assignment = taskCompany ? { assignee: assignee ?? initial.assignee } : undefined;
    if (!task) return send('hub.task', { title, due, company: company ?? '', ...assignment });

    // The field has no seconds, so an untouched time is sent as it was stored.
    const isDueSame = localMoment(task.due) === localMoment(due);
    // With 10:15:30 stored and 10:15 in the field, both sides compare equal and 10:15:30 is sent.
    const newDue = isDueSame ? task.due : due;
    return send('hub.task.update', { title, due: newDue, id: task.id, ...assignment });
  }

  // Closing the page and cancelling the form both come through here, so changed entries are given
  // up only if `mayLeave` agrees.
  const cancel = async () => {
    if (await mayLeave(form.changed)) onClose();
  };

  return (
    <OverPage
      title={task ? 'تعديل المهمة وتوزيعها' : 'مهمة شخصية أو مهمة شركة'}
      onClose={() => void cancel()}
    >
      <FormPage
        form={form}
        action="حفظ المهمة"
        save={async (values) => {
          // If this rejects, `onClose` isn't reached and the page stays open. `isOpen` is asked
          // only after the wait, as the page may have closed meanwhile.
          await save(values);
          if (isOpen()) onClose();
        }}
        onCancel={() => void cancel()}
      >
        <FormFields form={{ ...form, set }} />
        <Text size={13} color={colors.ink2}>
          مهمة الشركة تظهر للمالك والمدير والموظف المسؤول فقط. إيقاف العضوية يلغي الوصول.
        </Text>
      </FormPage>
    </OverPage>
  );
}

function fieldsFor(managedCompanies: readonly StudioCompany[], isNew: boolean): FormField[] {
  // Finds nothing for a personal task or for a company the member doesn't manage, which hides the
  // assignee field.
  const companyIn = ({ company }: Entries) => managedCompanies.find(({ id }) => id === company);
  return [
    {
      key: 'company',
      label: 'نطاق المهمة',
      kind: 'choice',
      when: () => isNew && managedCompanies.length > 0,
      items: [{ value: '', label: 'مهمة شخصية' }, ...companyItems(managedCompanies)],
    },
    {
      key: 'assignee',
      label: 'الموظف المسؤول',
      kind: 'choice',
      when: (entries) => companyIn(entries) !== undefined,
      // Computed from the entries, so the options follow the chosen company. An active member
      // without a name is listed by user id.
      items: (entries) => [
        { value: '', label: 'غير موزعة' },
        ...(companyIn(entries)?.members ?? [])
          .filter(({ active }) => active)
          .map(({ user, name }) => ({ value: String(user), label: name || String(user) })),
      ],
    },
    { key: 'title', label: 'المهمة', required: true, maxLength: MAX_TITLE_LENGTH },
    {
      key: 'due',
      label: 'الموعد بتوقيت الجهاز YYYY-MM-DDTHH:mm',
      kind: 'moment',
      required: 'أدخل موعدًا صحيحًا.',
      unreadable: 'أدخل موعدًا صحيحًا.',
    },
  ];
}
