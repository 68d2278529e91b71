/*
 * Shows samples of the staff page elements on one page, or a very long page when the address has
 * `many`. The sample page joins four groups of elements: `forms`, `tables` and `texts` are
 * constants built when the module loads, while `figures` is a function because its tabs depend on
 * the query. The forms post to the acts here, which change no data and just return a message, so
 * they can be tried freely.
 */
import type { AdminElement } from '@/core/wire/staffPage';

import {
  bold,
  box,
  button,
  facts,
  form,
  heading,
  link,
  ltr,
  muted,
  p,
  pill,
  quote,
} from '../elements';
import type { FormFields, Section, StaffRequest } from '../section';

/** Shows every element that staff pages can have, to try them out. */
export const elementSamples: Section = {
  href: '/admin/elements',
  label: 'عناصر الصفحات',
  icon: 'SlidersHorizontal',
  group: 'النظام',
  // A missing `many` becomes 0 and a word becomes NaN. Neither is above 0, so both give the sample
  // page. `?many=2000` gives the long page, and 9000 is cut to 5000.
  show: (request) => {
    const rowCount = Number(request.query.get('many'));
    return rowCount > 0 ? longPage(Math.min(rowCount, 5000)) : samplePage(request);
  },
  acts: {
    // The names of the acts must match the first argument of `form` below, which is sent as the
    // hidden `act`. This one echoes the fields without `act`; several values of one field are
    // joined, as in `days=0+1`.
    send: (_request, fields) => `وصل: ${asText(fields)}`,
    publish: () => 'نُفّذ بعد التأكيد.',
    remove: () => 'نُفّذ من النموذج المخفي.',
  },
};

/** The sent fields as "name=value". */
const asText = ({ act: _act, ...fields }: FormFields): string =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${[value].flat().join('+')}`)
    .join('، ');

/**
 * The groups are declared further down as constants. That works because this function reads them
 * when a page is shown, after the module has loaded.
 */
const samplePage = ({ query }: StaffRequest) => ({
  title: 'عناصر الصفحات',
  crumbs: [{ x: 'النظام' }, { x: 'عناصر الصفحات' }],
  sub: [{ x: 'كل ما تُبنى منه الصفحات، ' }, bold('في صفحة واحدة')],
  actions: [
    { t: 'link', x: 'صفحة طويلة', href: '?many=2000', tone: 'default' },
    { t: 'link', x: 'زر ملوّن', href: '/admin', tone: 'primary' },
  ] satisfies AdminElement[],
  nodes: [...forms, ...tables, ...figures(query), ...texts],
});

/**
 * Elements and runs that have no builder in `elements.ts`, such as alerts or text marked as code,
 * are written out as plain objects. The first paragraph mixes strings with styled runs, which `p`
 * accepts.
 */
const texts: AdminElement[] = [
  { t: 'head' },
  heading('النصوص'),
  p([
    'نص عادي، ',
    bold('عريض'),
    '، ',
    link('رابط', '/admin/users'),
    '، ',
    ltr('+20 101 234 5678'),
    '، ',
    { x: 'TVR-2041', code: true },
    ' ',
    { x: 'وهامش صغير', m: true },
  ]),
  p([
    pill('مقبول', 'ok'),
    ' ',
    pill('مرفوض', 'bad'),
    ' ',
    pill('ينتظر', 'warn'),
    ' ',
    pill('جديد', 'info'),
    ' ',
    pill('عادي', 'plain'),
  ]),
  muted('فقرة ثانوية.'),
  quote('كلام منقول كما كتبه صاحبه.'),
  ...['ok', 'warn', 'error', 'info'].map((tone): AdminElement => ({
    t: 'alert',
    tone,
    c: [{ x: 'تنبيه في إطار.' }],
  })),
];

/**
 * The second bar's `pct` is relative to the first: 25 of 64 is 39%. The tabs read `tab` from the
 * query and fall back to the first, so `?tab=2` turns on the second, and an unknown value turns on
 * none.
 */
const figures = (query: URLSearchParams): AdminElement[] => [
  heading('الأرقام والتنقل'),
  {
    t: 'kpis',
    items: [
      {
        label: 'الطلبات',
        value: 1284,
        hint: '12% أكثر من الأسبوع الماضي',
        tone: 'ok',
        href: '/admin',
      },
      { label: 'المرتجعات', value: '3.1%', hint: '0.4% أكثر', tone: 'bad' },
    ],
  },
  {
    t: 'bars',
    items: [
      { label: 'القاهرة', value: 64, pct: 100, href: '/admin' },
      { label: 'الجيزة', value: 25, pct: 39 },
    ],
  },
  {
    t: 'tabs',
    items: ['1', '2', '3'].map((tab) => ({
      x: `تبويب ${tab}`,
      on: (query.get('tab') ?? '1') === tab,
      href: `?tab=${tab}`,
    })),
  },
  { t: 'link', x: 'رابط في سطر', href: '/admin/reports' },
];

/**
 * In the second table, `nodes` runs parallel to `cells`: null stands where a column has just text,
 * and the third column has empty text and a button. That button lies outside any form and names
 * the `send` form by its id, with the row's person as the value of `to`.
 */
const tables: AdminElement[] = [
  heading('الصناديق والجداول'),
  box(
    'card',
    heading('بطاقة'),
    { t: 'img', src: '/media/sofa-sage-12.jpg' },
    box('quote', p('صندوق داخلي')),
  ),
  box('row', p('في أول السطر'), p(pill('وفي آخره', 'info'))),
  { t: 'img', src: '/media/chair-blue-4.jpg', small: true },
  box(
    'card',
    facts({ المدينة: 'المعادي', العنوان: 'شارع ٩، أمام محطة المترو، الدور الثالث، شقة رقم ٧' }),
  ),
  {
    t: 'table',
    head: ['البند', 'القيمة'],
    rows: [
      { cells: [[{ x: 'السعر' }], [{ x: '4,500 ج.م' }]] },
      { cells: [[{ x: 'التسليم' }], [{ x: 'على المشتري' }]] },
    ],
  },
  {
    t: 'table',
    head: ['العضو', 'الهاتف', 'إجراء'],
    rows: ['سارة', 'كريم'].map((name) => ({
      cells: [[bold(name)], [ltr('01000000000')], []],
      nodes: [null, null, [{ t: 'btn', x: 'إرسال', form: 'send', name: 'to', value: name }]],
    })),
  },
  {
    t: 'details',
    summary: [{ x: 'قسم يُفتح ويُطوى' }],
    c: [p('ما بداخله.'), { t: 'link', x: 'المزيد', href: '/admin' }],
  },
];

/**
 * The search form is written by hand because it uses GET and goes to the users page, so it carries
 * no `act`. The others use `form`: one with many kinds of field, one with a `confirm` question and
 * one with a `trigger` button.
 */
const forms: AdminElement[] = [
  heading('النماذج'),
  {
    t: 'form',
    id: 'search',
    method: 'get',
    action: '/admin/users',
    c: [{ t: 'in', name: 'q', ph: 'ابحث عن مستخدم' }, button('بحث')],
  },
  form(
    'send',
    [
      { t: 'in', name: 'title', label: 'الموضوع', req: true },
      { t: 'in', name: 'price', label: 'السعر', type: 'number', ltr: true },
      { t: 'in', name: 'day', label: 'التاريخ', type: 'date', ltr: true },
      { t: 'in', name: 'body', label: 'التفاصيل', multi: true, ml: 200 },
      {
        t: 'sel',
        name: 'city',
        label: 'المدينة',
        opts: ['القاهرة', 'الجيزة', 'الإسكندرية'].map((x) => ({ v: x, x })),
      },
      {
        t: 'sel',
        name: 'market',
        label: 'السوق',
        opts: ['مصر', 'السعودية', 'الإمارات', 'الكويت', 'الأردن', 'المغرب'].map((x) => ({
          v: x,
          x,
        })),
      },
      {
        t: 'sel',
        name: 'days',
        label: 'الأيام',
        multi: true,
        opts: ['السبت', 'الأحد', 'الاثنين'].map((x, index) => ({
          v: String(index),
          x,
          on: index === 0,
        })),
      },
      box(
        'wrap',
        { t: 'check', type: 'radio', name: 'speed', v: 'now', label: 'الآن', on: true },
        { t: 'check', type: 'radio', name: 'speed', v: 'later', label: 'لاحقًا' },
      ),
      { t: 'check', name: 'notify', v: 'sms', label: 'رسالة قصيرة', on: true },
      { t: 'check', name: 'notify', v: 'mail', label: 'بريد' },
      { t: 'file', label: 'صورة مرفقة' },
      button('إرسال النموذج'),
    ],
    { title: 'نموذج كامل', hidden: { source: 'sample' } },
  ),
  form('publish', [p('يسأل قبل التنفيذ.'), button('تنفيذ بعد سؤال')], {
    confirm: 'هل أنت متأكد؟',
  }),
  form('remove', [{ t: 'in', name: 'why', label: 'السبب' }, button('حذف', 'danger')], {
    trigger: { x: 'نموذج خلف زر', tone: 'danger' },
  }),
];

/** A page with that many rows, to try out long pages. The first sixty are form fields. */
function longPage(rowCount: number) {
  // The names run from `f0` to `f59` while the labels run from 1 to 60.
  const fields = Array.from({ length: 60 }, (_, index): AdminElement => ({
    t: 'in',
    name: `f${index}`,
    label: `حقل ${index + 1}`,
  }));
  // The sixty fields count towards the total, so 2000 gives 1940 text rows. Below sixty the length
  // is negative, which `Array.from` treats as 0, so the page still has its sixty fields and no
  // rows.
  const rows = Array.from({ length: rowCount - fields.length }, (_, index) =>
    p([`سطر ${index + 1} `, pill('عادي', 'plain')]),
  );
  // The fields share one form, so sending it tests a post with sixty values, which `send` echoes
  // back.
  return {
    title: 'صفحة طويلة',
    nodes: [form('send', [...fields, button('إرسال النموذج')]), ...rows],
  };
}
