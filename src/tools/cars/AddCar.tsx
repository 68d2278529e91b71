/*
 * Draws the form for a new car but keeps nothing itself: the parent owns the typed values and gets
 * a complete new car on each edit. Saving and cancelling are left to the parent as well.
 */
import { COMMON_TRIMS } from '@/classifieds/carMakes';
import { MakeModel } from '@/classifieds/MakeModel';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { Locked } from '@/kit/look/primitives';
import { plainItems } from '@/lib/collections';

/**
 * The year is text here, as typed, and becomes a number only when `Garage` saves it.
 */
export const BLANK_CAR = { make: '', model: '', year: '', trim: '', nickname: '' };

interface AddCarProps {
  car: typeof BLANK_CAR;
  busy: boolean;
  onChange: (car: typeof BLANK_CAR) => void;
  onSave: () => void;
  onCancel: () => void;
}

export function AddCar({ car, busy, onChange, onSave, onCancel }: AddCarProps) {
  const { make, model, year, trim, nickname } = car;
  // Merges into the `car` of this render. Two calls before the next render would start from the
  // same values and the second would undo the first, so fields that change together belong in one
  // call.
  const update = (change: Partial<typeof BLANK_CAR>) => onChange({ ...car, ...change });
  return (
    <Section>
      <Locked while={busy}>
        <MakeModel make={make} model={model} onChange={update} />
        <Field
          label="سنة الصنع"
          keyboardType="numeric"
          maxLength={4}
          value={year}
          onChangeText={(text) => update({ year: text })}
        />
        <LabelledPicker
          label="الفئة (اختياري)"
          value={trim}
          items={[{ value: '', label: 'غير محدد' }, ...plainItems(COMMON_TRIMS)]}
          onChange={(next) => update({ trim: next })}
        />
        <Field
          label="اسم مختصر (اختياري)"
          maxLength={40}
          value={nickname}
          onChangeText={(text) => update({ nickname: text })}
        />
      </Locked>
      <Button title="حفظ في جراجي" busy={busy} disabled={!model || !year.trim()} onPress={onSave} />
      <Button outline title="إلغاء" onPress={onCancel} />
    </Section>
  );
}
