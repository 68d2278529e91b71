/*
 * Shows the details of a move and its task list, all read from `plan` and changed through `edit`.
 * The text fields share one helper, while the ticks are stored separately in `tasks`.
 */
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Field, type FieldProps } from '@/kit/forms/Field';

import { Checklist } from './Checklist';
import type { PlanProps } from './InspectionPlan';
import { movingTasks } from './lists';
import { ENTRY_LENGTH, NOTE_LENGTH, type ServicePlan } from './plan';

/** The date, places and tasks of a move. */
export function MovingPlan({ plan, edit }: PlanProps) {
  // The order of the props matters: the note can replace the default `maxLength`, but no caller
  // can replace the value or its handler. It is called as a function, because a component defined
  // here would be a new type on each render and its input would lose focus.
  const field = (key: keyof ServicePlan['moving'], props: FieldProps) => (
    <Field
      maxLength={ENTRY_LENGTH}
      {...props}
      value={plan.moving[key]}
      onChangeText={(text) => edit({ moving: { ...plan.moving, [key]: text } })}
    />
  );
  return (
    <>
      <SectionTitle title="تفاصيل النقل" />
      {field('date', { label: 'موعدك المقترح', placeholder: 'يوم / شهر / سنة' })}
      {field('from', { label: 'منطقة الاستلام' })}
      {field('to', { label: 'منطقة التسليم' })}
      {field('boxes', { label: 'عدد الصناديق التقريبي', keyboardType: 'number-pad' })}
      <SectionTitle title="خطتك خطوة بخطوة" />
      <Checklist
        items={movingTasks}
        checkedItems={plan.tasks}
        onChange={(tasks) => edit({ tasks })}
      />
      {field('note', {
        label: 'تفاصيل مهمة لمقدم الخدمة',
        multiline: true,
        maxLength: NOTE_LENGTH,
      })}
    </>
  );
}
