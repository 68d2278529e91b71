/*
 * Covers the rules that refuse a seller's sale options, the reading of typed amounts, and the trip
 * through form fields and back. The refusal table spoils or combines two valid samples, one
 * auction and one price drop, and compares the sentence the seller would see. The round trip
 * starts from validated options, because only those hold numbers like the ones read back.
 */
import {
  emptyOptions,
  optionFields,
  optionsFromFields,
  validateOptions,
  type ListingOptions,
} from './options';

const auction = { increment: '50', hours: 72 };
const priceDrop = { pct: 5, days: 7, floor: 500 };
/**
 * Both samples are valid at the default price of 1000: an increment of 50 lies within 1 to 1000,
 * 72 is a listed duration, and a floor of 500 is below the price. A refusal therefore comes from
 * the value that the row changes.
 */
const check = (options: Partial<ListingOptions>, price = 1000) =>
  validateOptions({ ...emptyOptions(), ...options }, price);

const INCREMENT_ERROR = 'أقل زيادة للمزايدة من 1 حتى سعر البداية.';
const RESERVE_ERROR = 'السعر الاحتياطي يجب ألا يقل عن سعر البداية.';
const PERCENT_ERROR = 'نسبة الخفض من 1 إلى 30٪.';
const FLOOR_ERROR = 'أقل سعر تقبله يجب أن يكون أقل من السعر الحالي وأكبر من صفر.';

// The first row breaks two rules at once and expects the sentence of the rule checked first.
// Several rows sit just past a limit: 1001 is one above the price, 999 one below it, and
// 2147483648 one above HIGHEST_PRICE.
test.each<[Partial<ListingOptions>, number, string]>([
  [{ free: true, auction, priceDrop }, 1000, 'الإعلان المجاني لا يكون مزادًا.'],
  [{ auction, priceDrop }, 1000, 'اختر المزاد أو خفض السعر التلقائي، وليس الاثنين.'],
  [{ auction }, 0, 'حدّد سعر بداية المزاد في خانة السعر.'],
  [{ auction: { ...auction, increment: 1001 } }, 1000, INCREMENT_ERROR],
  [{ auction: { ...auction, increment: '12.5' } }, 1000, INCREMENT_ERROR],
  [{ auction: { ...auction, increment: '-5' } }, 1000, INCREMENT_ERROR],
  [{ auction: { ...auction, hours: 48 } }, 1000, 'اختر مدة صحيحة للمزاد.'],
  [{ auction: { ...auction, reserve: 999 } }, 1000, RESERVE_ERROR],
  [{ auction: { ...auction, reserve: 2147483648 } }, 1000, RESERVE_ERROR],
  [{ priceDrop: { ...priceDrop, pct: '2.5' } }, 1000, PERCENT_ERROR],
  [{ priceDrop: { ...priceDrop, pct: 31 } }, 1000, PERCENT_ERROR],
  [{ priceDrop: { ...priceDrop, days: '' } }, 1000, 'مدة الخفض من يوم إلى 30 يومًا.'],
  [{ priceDrop: { ...priceDrop, floor: 1000 } }, 1000, FLOOR_ERROR],
  [{ priceDrop: { ...priceDrop, floor: 1 } }, 1, FLOOR_ERROR],
])('validateOptions refuses %j at a price of %d', (options, price, sentence) => {
  expect(() => check(options, price)).toThrow(sentence);
});

test('validateOptions reads Arabic digits and separators', () => {
  expect(check({ auction: { increment: '١٬٠٠٠', hours: '72', reserve: '' } }).auction).toEqual({
    increment: 1000,
    hours: 72,
    reserve: undefined,
  });
  expect(check({ auction: { ...auction, reserve: '1,000' } }).auction?.reserve).toBe(1000);
  // A reserve of 0 skips the range check and becomes undefined, the same as an empty field.
  expect(check({ auction: { ...auction, reserve: '0' } }).auction?.reserve).toBeUndefined();
});

test('optionFields has only one way of selling, and optionsFromFields reads it back', () => {
  const options = check({ swap: true, delivery: ['seller', 'pickup'], auction });
  const fields = optionFields(options);
  expect(optionsFromFields((name) => fields[name])).toEqual(options);
  expect(Object.keys(optionFields({ ...options, free: true }))).not.toContain('auction');
  // The auction takes precedence when both are set.
  expect(Object.keys(optionFields({ ...options, priceDrop }))).not.toContain('priceDropPct');
});
