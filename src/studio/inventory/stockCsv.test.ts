import { csvCell, parseCsv, previewStock } from './stockCsv';

const item = (id: string, sku = `SKU-${id}`) => ({
  id,
  sku,
  currency: 'EGP',
  price: 1000,
  stock: 4,
});
const INVENTORY = [item('a'), item('b'), item('c', 'twin'), item('d', 'twin')];

test('previewStock reads CSV from spreadsheets and with Arabic digits, and adds the old values', () => {
  const csv = '\uFEFFoffer,price,stock\r\n\r\n"a" ,١٢٫٥,٧\r\n , ,\r\nb,19.99,0';
  const before = { currency: 'EGP', previousPrice: 1000, previousStock: 4 };
  expect(previewStock(csv, INVENTORY)).toEqual([
    { offer: 'a', price: 1250, stock: 7, row: 2, ...before },
    { offer: 'b', price: 1999, stock: 0, row: 3, ...before },
  ]);
  expect(previewStock('"sku","price","stock"\nSKU-a,1,1', INVENTORY)).toMatchObject([
    { offer: 'a' },
  ]);
});

test.each([
  ['', 'العناوين المطلوبة'],
  ['Offer,price,stock\na,1,1', 'العناوين المطلوبة'],
  ['offer,price,stock\n', 'أضف سطرًا واحدًا'],
  ['offer,price,stock\na,1', 'عدد الأعمدة'],
  ['offer,price,stock\n a"b,1,1', 'اقتباس في موضع'],
  ['offer,price,stock\n"a"x,1,1', 'نص بعد خلية'],
  ['offer,price,stock\n"a,1,1', 'غير مغلقة'],
  [`offer,price,stock${'\na,1,1'.repeat(501)}`, 'الحد الأقصى 500 سطر.'],
  ['offer,price,stock\na,1.234,1\na,1,1\nz,1,1\nb,1,1.5', 'سطر 2: راجع السعر والكمية.'],
  ['offer,price,stock\na,1,1\na,1,1', 'سطر 3: معرف فارغ أو مكرر.'],
  ['sku,price,stock\ntwin,1,1', 'سطر 2: العرض غير موجود أو الرمز غير فريد.'],
])('previewStock refuses a text with any fault: %j', (csv, fault) => {
  expect(() => previewStock(csv, INVENTORY)).toThrow(fault);
});

test('previewStock lists the first twenty faults by line', () => {
  const lines = Array.from({ length: 25 }, (_, index) =>
    index % 2 ? `x${index},1,1` : `y${index},?,1`,
  );
  const check = () => previewStock(['offer,price,stock', ...lines].join('\n'), INVENTORY);
  expect(check).toThrow(/^سطر 2: .*\nسطر 3: .*(\n.*){18}\nو5 سطرًا آخر بها أخطاء\.$/);
});

test.each([
  [-5, `"'-5"`],
  ['=1+1', `"'=1+1"`],
  ['قطر 5"', '"قطر 5"""'],
  [undefined, '""'],
  [12.5, '"12.5"'],
])('csvCell makes %j harmless for spreadsheets', (value, cell) => {
  expect(csvCell(value)).toBe(cell);
});

test('parseCsv reads what csvCell has written', () => {
  const words = 'سطر\nثان، "مقتبس", وفاصلة';
  expect(parseCsv(`${csvCell(words)},${csvCell(3)}`)).toEqual([[words, '3']]);
});
