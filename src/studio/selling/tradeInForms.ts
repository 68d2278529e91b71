import type { PageForm } from '@/kit/forms/FormOver';

import { numbersIn } from './lines';

export const priceForm = (save: (rule: object) => Promise<void>): PageForm<typeof PRICE> => ({
  title: 'سعر استبدال',
  fields: PRICE,
  record: { screen: '10,35', function: '30,70' },
  save: ({ brand, model, base, screen, function: faults }) => {
    const [scratched, cracked] = numbersIn(screen, COMMA);
    const [partial, dead] = numbersIn(faults, COMMA);
    return save({
      brand,
      model,
      base,
      deductions: { screen: { scratched, cracked }, function: { partial, dead } },
    });
  },
});

const COMMA = /[,،]/;

function checkPair(typed: unknown): string | undefined {
  const pair = numbersIn(String(typed), COMMA);
  const isSound = pair.length === 2 && pair.every((part) => part !== null && part <= 100);
  return isSound ? undefined : 'اكتب نسبتين من 0 إلى 100 بينهما فاصلة.';
}

const PRICE = [
  { key: 'brand', label: 'الماركة', required: true, maxLength: 50 },
  { key: 'model', label: 'الموديل', required: true, maxLength: 70 },
  { key: 'base', label: 'السعر الأساسي (ج.م)', kind: 'money', required: true },
  {
    key: 'screen',
    label: 'خصم الشاشة: خدوش/مكسورة % (مثل 10,35)',
    required: true,
    check: checkPair,
  },
  {
    key: 'function',
    label: 'خصم الأعطال: جزئي/لا يعمل % (مثل 30,70)',
    required: true,
    check: checkPair,
  },
] as const;

export const declineForm = (save: (note: string) => Promise<void>): PageForm<typeof DECLINE> => ({
  title: 'سبب الاعتذار',
  fields: DECLINE,
  save: ({ note }) => save(note),
});

const DECLINE = [{ key: 'note', label: 'السبب', kind: 'lines', maxLength: 300 }] as const;
