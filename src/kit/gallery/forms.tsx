/*
 * Demonstrates the form components in two settings: a short form in a sheet, and a long one on a
 * page of its own that has a field of each kind used here. One state value decides which of them
 * is open, and both report closing through the same function. Both save through a timer, so the
 * busy phase can be watched without a server.
 */
import { useState } from 'react';

import { Button } from '../controls/Button';
import { FormPage } from '../forms/FormPage';
import { FormSheet } from '../forms/FormSheet';
import { useForm } from '../forms/useForm';
import { OverPage } from '../frames/OverPage';

export function FormExamples() {
  // A single value instead of two flags, so the sheet and the page can't be open together; null
  // means that both are closed.
  const [open, setOpen] = useState<'page' | 'sheet' | null>(null);
  const close = () => setOpen(null);
  return (
    <>
      <Button title="نموذج في لوحة" outline onPress={() => setOpen('sheet')} />
      <Button title="نموذج في صفحة" outline onPress={() => setOpen('page')} />
      <FormSheet
        visible={open === 'sheet'}
        onClose={close}
        title="السعر"
        intro="يمكنك تغيير السعر في أي وقت."
        fields={[{ key: 'price', label: 'السعر', kind: 'money', required: true, min: 1 }]}
        action="حفظ"
        save={pretendToSave}
      />
      {open === 'page' ? <EveryKind onClose={close} /> : null}
    </>
  );
}

/**
 * Mounted only while the page is open, so `useForm` starts afresh with each opening and earlier
 * input is dropped. The sheet, in contrast, stays mounted and is told through `visible`. The
 * second argument holds starting values by field key, and they respect the limits: a count of 1
 * lies within 1 to 20, and one colour is below the maximum of 2.
 */
function EveryKind({ onClose }: { onClose: () => void }) {
  const form = useForm(
    [
      { key: 'name', label: 'الاسم', required: true, maxLength: 100 },
      { key: 'phone', label: 'رقم الهاتف', kind: 'phone', placeholder: '01xxxxxxxxx' },
      { key: 'email', label: 'البريد الإلكتروني', kind: 'email' },
      { key: 'password', label: 'كلمة المرور', kind: 'password' },
      { key: 'code', label: 'رمز التحقق', kind: 'code' },
      { key: 'price', label: 'السعر', kind: 'money', required: true, min: 1 },
      { key: 'count', label: 'الكمية', kind: 'whole', min: 1, max: 20 },
      { key: 'until', label: 'متاح حتى', kind: 'date' },
      { key: 'visit', label: 'موعد المعاينة', kind: 'moment' },
      { key: 'delivery', label: 'التسليم', kind: 'choice', items: DELIVERY },
      {
        key: 'account',
        label: 'نوع الحساب',
        kind: 'choice',
        items: [
          { value: 'individual', label: 'أفراد', note: 'بيع وشراء لحسابك' },
          { value: 'business', label: 'شركات', note: 'متجرك وفريق عملك' },
        ],
      },
      { key: 'city', label: 'المدينة', kind: 'choice', items: CITIES, required: true },
      { key: 'colours', label: 'الألوان', kind: 'choices', items: COLOURS, max: 2 },
      { key: 'languages', label: 'اللغات', kind: 'list', hint: 'افصل بفاصلة' },
      { key: 'words', label: 'الوصف', kind: 'lines' },
      { key: 'photo', label: 'صورة الإعلان', kind: 'photo' },
      { key: 'alerts', label: 'إشعار على الهاتف', kind: 'switch' },
      { key: 'open', label: 'السعر قابل للتفاوض', kind: 'toggle' },
    ],
    { count: 1, delivery: 'hand', colours: ['white'] },
  );
  return (
    <OverPage title="نموذج في صفحة" onClose={onClose}>
      <FormPage form={form} action="حفظ" save={pretendToSave} doneText="تم الحفظ." />
    </OverPage>
  );
}

/**
 * Resolves after 800 ms and never rejects, so these forms show a successful save, not a failed
 * one.
 */
const pretendToSave = () => new Promise((resolve) => setTimeout(resolve, 800));

const DELIVERY = [
  { value: 'hand', label: 'تسليم باليد' },
  { value: 'ship', label: 'شحن' },
] as const;

/**
 * The starting value 'white' in the form refers to an entry here; rename both together.
 */
const COLOURS = [
  { value: 'white', label: 'أبيض' },
  { value: 'black', label: 'أسود' },
  { value: 'silver', label: 'فضي' },
] as const;

/**
 * Value and label are the same text, so the form holds the city's name itself.
 */
const CITIES = ['القاهرة', 'الجيزة', 'الإسكندرية', 'المنصورة', 'أسيوط', 'أسوان'].map((label) => ({
  value: label,
  label,
}));
