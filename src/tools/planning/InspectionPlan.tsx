/*
 * Lets the user pick what to inspect, tick off the matching checklist and write notes. The
 * component holds no state: it shows `plan` and sends each change through `edit`.
 */
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Choices } from '@/kit/controls/Choice';
import { Field } from '@/kit/forms/Field';

import { Checklist } from './Checklist';
import { inspectionLists, type InspectionKind } from './lists';
import { NOTE_LENGTH, type ServicePlan } from './plan';

export interface PlanProps {
  plan: ServicePlan;
  /**
   * Takes just the changed top-level fields. A nested one, such as `checked`, must be passed
   * complete, or its other entries would be lost.
   */
  edit: (change: Partial<ServicePlan>) => void;
}

/** A checklist and notes for meeting a seller. */
export function InspectionPlan({ plan, edit }: PlanProps) {
  // Ticks are kept per category, so switching the category and back doesn't lose them. A category
  // without an entry counts as unticked.
  const { category, checked, note } = plan;
  return (
    <>
      <SectionTitle title="ماذا ستعاين؟" />
      <Choices
        value={category}
        items={KINDS}
        onChange={(category: InspectionKind) => edit({ category })}
      />
      <Checklist
        items={inspectionLists[category].items}
        checkedItems={checked[category] ?? []}
        onChange={(ticks) => edit({ checked: { ...checked, [category]: ticks } })}
      />
      <Field
        label="أسئلتك وملاحظاتك"
        multiline
        maxLength={NOTE_LENGTH}
        value={note}
        onChangeText={(note) => edit({ note })}
      />
    </>
  );
}

const KINDS = (Object.keys(inspectionLists) as InspectionKind[]).map((value) => ({
  value,
  label: inspectionLists[value].name as string,
}));
