import Bell from 'lucide-react-native/icons/bell';
import Heart from 'lucide-react-native/icons/heart';
import Phone from 'lucide-react-native/icons/phone';
import Share from 'lucide-react-native/icons/share-2';
import { useState } from 'react';

import { Button } from '../Button';
import { Choice, Choices } from '../Choice';
import { Field, PasswordField } from '../Field';
import { FormFields, useForm } from '../FormFields';
import { IconButton } from '../IconButton';
import { Picker } from '../Picker';
import { Box } from '../primitives';
import { SearchBox } from '../SearchBox';
import { Feedback } from '../states';
import { TermsAccept } from '../TermsAccept';
import { ui } from '../ui';
import { useAction } from '../useAction';

const nothing = () => undefined;

export function ButtonShow() {
  return (
    <>
      <Button title="نشر الإعلان" onPress={nothing} />
      <Button title="حفظ كمسودة" outline onPress={nothing} />
      <Box style={styles.pair}>
        <Box style={styles.half}>
          <Button title="نشر الإعلان" busy />
        </Box>
        <Box style={styles.half}>
          <Button title="حفظ كمسودة" outline busy />
        </Box>
      </Box>
      <Box style={styles.pair}>
        <Box style={styles.half}>
          <Button title="نشر الإعلان" disabled />
        </Box>
        <Box style={styles.half}>
          <Button title="حفظ كمسودة" outline disabled />
        </Box>
      </Box>
      <Box style={ui.row}>
        <IconButton of={Phone} label="اتصال" onPress={nothing} />
        <IconButton of={Heart} label="حفظ" onPress={nothing} />
        <IconButton of={Share} label="مشاركة" onPress={nothing} />
        <IconButton of={Bell} label="تنبيه" disabled />
      </Box>
    </>
  );
}

export function FieldShow() {
  const [search, setSearch] = useState('');
  const [title, setTitle] = useState('');
  const [phone, setPhone] = useState('01001234567');
  const [password, setPassword] = useState('تافريو');
  const [words, setWords] = useState('');
  return (
    <>
      <SearchBox value={search} onChange={setSearch} onFilter={nothing} />
      <Field
        label="عنوان الإعلان"
        placeholder="مثال: سيارة عائلية بحالة ممتازة"
        value={title}
        onChangeText={setTitle}
      />
      <Field label="رقم الهاتف" keyboardType="phone-pad" value={phone} onChangeText={setPhone} />
      <PasswordField value={password} onChangeText={setPassword} />
      <Field
        label="الوصف"
        placeholder="اكتب ما يهم المشتري"
        multiline
        value={words}
        onChangeText={setWords}
      />
    </>
  );
}

export function ChoiceShow() {
  const [state, setState] = useState('used');
  const [city, setCity] = useState<number | null>(null);
  const [visit, setVisit] = useState(true);
  const [accepted, setAccepted] = useState(true);
  return (
    <>
      <Choices label="الحالة" value={state} items={STATES} onChange={setState} />
      <Picker label="المدينة" value={city} items={CITIES} onChange={setCity} />
      <Picker label="المدينة" value={1} items={CITIES} onChange={nothing} />
      <Box style={ui.row}>
        <Choice label="المعاينة متاحة" selected={visit} onPress={() => setVisit(!visit)} />
      </Box>
      <TermsAccept accepted={accepted} onToggle={() => setAccepted(!accepted)} />
    </>
  );
}

export function FormShow() {
  const form = useForm(
    [
      { key: 'price', label: 'السعر', kind: 'money', required: true, min: 1 },
      { key: 'count', label: 'الكمية', kind: 'whole', min: 1, max: 20 },
      { key: 'until', label: 'متاح حتى', kind: 'date', placeholder: 'YYYY-MM-DD' },
      { key: 'delivery', label: 'التسليم', kind: 'choice', items: DELIVERY },
      { key: 'open', label: 'السعر قابل للتفاوض', kind: 'toggle' },
    ],
    { count: 1, delivery: 'hand' },
  );
  const { run, busy, error, notice } = useAction();
  return (
    <Box style={ui.box}>
      <FormFields form={form} />
      <Button
        title="حفظ"
        busy={busy}
        onPress={() => {
          if (form.read())
            void run(() => new Promise((done) => setTimeout(done, 800)), 'تم الحفظ.');
        }}
      />
      <Feedback error={error} notice={notice} />
    </Box>
  );
}

const STATES = [
  { value: 'new', label: 'جديد' },
  { value: 'used', label: 'مستعمل' },
  { value: 'parts', label: 'قطع غيار' },
];

const CITIES = [
  { value: 1, label: 'القاهرة' },
  { value: 2, label: 'الإسكندرية' },
  { value: 3, label: 'المنصورة' },
  { value: 4, label: 'أسوان' },
];

const DELIVERY = [
  { value: 'hand', label: 'تسليم باليد' },
  { value: 'ship', label: 'شحن' },
];

const styles = {
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
