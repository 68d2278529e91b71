import { useState } from 'react';

import { COMMON_TRIMS } from '@/catalog/carMakes';
import { MakeModel } from '@/catalog/MakeModel';
import { numIn } from '@/core/amounts';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { plainItems } from '@/lib/collections';

interface AddCarProps {
  busy: boolean;
  onSave: (car: object) => void;
  onCancel: () => void;
}

export function AddCar({ busy, onSave, onCancel }: AddCarProps) {
  const [car, setCar] = useState({ make: '', model: '' });
  const [year, setYear] = useState('');
  const [trim, setTrim] = useState('');
  const [nickname, setNickname] = useState('');
  return (
    <Section>
      <MakeModel {...car} onChange={setCar} />
      <Field
        label="سنة الصنع"
        keyboardType="numeric"
        maxLength={4}
        value={year}
        onChangeText={setYear}
      />
      <LabelledPicker
        label="الفئة (اختياري)"
        value={trim}
        items={[{ value: '', label: 'غير محدد' }, ...plainItems(COMMON_TRIMS)]}
        onChange={setTrim}
      />
      <Field
        label="اسم مختصر (اختياري)"
        maxLength={40}
        value={nickname}
        onChangeText={setNickname}
      />
      <Button
        title="حفظ في جراجي"
        busy={busy}
        disabled={!car.model || !year.trim()}
        onPress={() => onSave({ ...car, year: numIn(year), trim, nickname })}
      />
      <Button outline title="إلغاء" onPress={onCancel} />
    </Section>
  );
}
