/*
 * Shows buttons, input fields and choice controls with sample data. Three components are exported,
 * one for each group, and each stands alone. Buttons have no state, since their variants are fixed
 * by props. Fields and choices are controlled: the value lives in `useState` here and comes back
 * through the change handler, so typing and selecting work as on a real screen. Nothing is sent or
 * stored, and the values are gone once the component unmounts.
 */
import Bell from 'lucide-react-native/icons/bell';
import Heart from 'lucide-react-native/icons/heart';
import Phone from 'lucide-react-native/icons/phone';
import Share from 'lucide-react-native/icons/share-2';
import { useState } from 'react';

import { ActionButton } from '../controls/ActionButton';
import { Button } from '../controls/Button';
import { Choice, Choices } from '../controls/Choice';
import { FilterChips } from '../controls/FilterChips';
import { IconButton } from '../controls/IconButton';
import { Picker } from '../controls/Picker';
import { SearchBox } from '../controls/SearchBox';
import { Segmented } from '../controls/Segmented';
import { SmallButton, SmallButtons } from '../controls/SmallButton';
import { StepButtons } from '../controls/StepButtons';
import { UploadProgress } from '../data/UploadProgress';
import { Field, PasswordField } from '../forms/Field';
import { TermsAccept } from '../forms/TermsAccept';
import { Box } from '../look/primitives';
import { ui } from '../look/ui';

/**
 * Stands in where a control takes a handler but the example has nothing to do.
 */
const doNothing = () => undefined;

/**
 * Pairs the plain and outlined button in the normal, busy and disabled state, then goes on to the
 * smaller kinds. The busy and disabled ones get no `onPress`. `isBusy` answers false for every
 * step, so the step buttons appear at rest, and the upload stands still at 0.44.
 */
export function ButtonExamples() {
  return (
    <>
      <Button title="نشر الإعلان" onPress={doNothing} />
      <Button title="حفظ كمسودة" outline onPress={doNothing} />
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
        <ActionButton flex={1} title="اتصال" icon={Phone} />
        <ActionButton flex={1} kind="outline" title="مشاركة" icon={Share} />
        <ActionButton flex={1} kind="soft" title="حفظ" busy />
      </Box>
      <SmallButtons>
        <SmallButton title="مشاركة" onPress={doNothing} />
        <SmallButton opensPage title="تفاصيل الإعلان" onPress={doNothing} />
        <SmallButton busy title="حفظ" onPress={doNothing} />
        <SmallButton danger title="حذف" onPress={doNothing} />
        <SmallButton danger busy title="حذف" onPress={doNothing} />
      </SmallButtons>
      <StepButtons steps={STEPS} isBusy={() => false} onTake={doNothing} />
      <UploadProgress progress={0.44} />
      <Box style={ui.row}>
        <IconButton of={Phone} label="اتصال" onPress={doNothing} />
        <IconButton of={Heart} label="حفظ" onPress={doNothing} />
        <IconButton of={Share} label="مشاركة" onPress={doNothing} />
        <IconButton of={Bell} label="تنبيه" disabled />
      </Box>
    </>
  );
}

/**
 * Each field has its own state. Search, title and description start empty, so that the
 * placeholders of the last two can be seen; phone and password start filled, to show a field with
 * content.
 */
export function FieldExamples() {
  const [search, setSearch] = useState('');
  const [title, setTitle] = useState('');
  const [phone, setPhone] = useState('01001234567');
  const [password, setPassword] = useState('تافريو');
  const [words, setWords] = useState('');
  return (
    <>
      <SearchBox value={search} onChange={setSearch} onFilter={doNothing} />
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

/**
 * The first four controls share `condition`: choosing in one of them moves the other three, which
 * makes it easy to compare how they mark the same selection. The two pickers differ on purpose:
 * the first starts at null, with no city chosen, and keeps what is picked, while the second is
 * fixed at 1 and ignores a new choice. `Segmented` names its key `id`, hence the mapping from
 * `value`. The counts come from the position: 0, 60 and 120, so a zero is among them.
 */
export function ChoiceExamples() {
  const [condition, setCondition] = useState('used');
  const [city, setCity] = useState<number | null>(null);
  const [visit, setVisit] = useState(true);
  const [accepted, setAccepted] = useState(true);
  return (
    <>
      <Choices label="الحالة" value={condition} items={CONDITIONS} onChange={setCondition} />
      <Choices asGrid value={condition} items={CONDITIONS} onChange={setCondition} />
      <Segmented
        value={condition}
        items={CONDITIONS.map(({ value, label }, index) => ({
          id: value,
          label,
          count: index * 60,
        }))}
        onChange={setCondition}
      />
      <FilterChips
        value={condition}
        items={CONDITIONS.map((item, index) => ({ ...item, count: index * 60 }))}
        onChange={setCondition}
      />
      <Picker label="المدينة" value={city} items={CITIES} onChange={setCity} />
      <Picker label="المدينة" value={1} items={CITIES} onChange={doNothing} />
      <Box style={ui.row}>
        <Choice label="المعاينة متاحة" selected={visit} onPress={() => setVisit(!visit)} />
      </Box>
      <TermsAccept accepted={accepted} onToggle={() => setAccepted(!accepted)} />
    </>
  );
}

/**
 * The first step has no `outline`, which sets it apart from the two alternatives after it.
 */
const STEPS = [
  { label: 'تأكيد الاستلام', to: 'completed' },
  { label: 'طلب تعديل', to: 'disputed', outline: true },
  { label: 'إلغاء الطلب', to: 'cancelled', outline: true },
];

/**
 * The initial `condition`, 'used', has to match a value in this list, or no entry corresponds to
 * the selection.
 */
const CONDITIONS = [
  { value: 'new', label: 'جديد' },
  { value: 'used', label: 'مستعمل' },
  { value: 'parts', label: 'قطع غيار' },
];

/**
 * Numeric values, to fit the `number | null` state of the picker; the fixed picker's 1 is the
 * first entry.
 */
const CITIES = [
  { value: 1, label: 'القاهرة' },
  { value: 2, label: 'الإسكندرية' },
  { value: 3, label: 'المنصورة' },
  { value: 4, label: 'أسوان' },
];

/**
 * Two halves in a `pair` share the row's width equally, less the gap of 10.
 */
const styles = {
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
