/*
 * Keeps the optional services and details of offers, such as fitting, size, samples and stock per
 * branch, in one record per offer. The read functions turn each field of a request into a checked
 * value, or into undefined when the extra is to be removed. Both save functions start from the
 * stored record and end in writeExtras, which drops the undefined fields. Reading comes before
 * writing, so one bad field rejects the whole request.
 */
import { STOCK_ROLES } from '@/core/companies';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { OfferExtras } from '@/core/wire/studio/commerce';
import { deny } from '@/lib/deny';

import { commerceOf, writeCommerce, type RuleContext, type StudioDatabase } from './database';
import {
  distinct,
  entriesIn,
  fieldsIn,
  isEmpty,
  listIn,
  readInteger,
  readMoney,
  readOptionalInteger,
  readText,
  type Body,
} from './input';
import { manages, metaFor, ownedOffer } from './stores';

const MAX_FEE = 100_000_000;

/** Fields that the body leaves out keep their values. An empty field removes its extra. */
export function saveExtras(database: StudioDatabase, body: Body, { actor }: RuleContext): void {
  const offer = ownedOffer(database, body.offer, actor.id);
  // Works on a copy, so the stored record stays unchanged if a later field is refused.
  const extras = { ...metaFor(database, offer.id) };
  const { install, haul, bulky, dims, compat, sizeChart, sample, group } = body;
  // Undefined means that the body leaves the field out, while null or an empty string removes the
  // service. The fields below follow the same split between absent and sent.
  if (install !== undefined) extras.install = readOptionalInteger(install, MAX_FEE, 'رسوم التركيب');
  if (haul !== undefined)
    extras.haul = readOptionalInteger(haul, MAX_FEE, 'رسوم رفع الجهاز القديم');
  if (body.subscribe !== undefined) extras.subscribe = readSubscribe(body.subscribe, offer);
  // False is stored as no value at all, so an offer that is not bulky has no such field.
  if (bulky !== undefined) extras.bulky = bulky === true || undefined;
  if (dims !== undefined) extras.dims = readDims(dims);
  if (compat !== undefined) extras.compat = readCompat(compat);
  if (sizeChart !== undefined) extras.sizeChart = readSizeChart(sizeChart, database, actor.id);
  if (sample !== undefined) extras.sample = readSample(sample);
  if (group !== undefined) extras.group = readGroup(group, offer);
  writeExtras(database, offer.id, extras);
}

export function saveBranchStock(
  database: StudioDatabase,
  body: Body,
  { actor }: RuleContext,
): void {
  const offer = ownedOffer(database, body.offer, actor.id);
  const company =
    database.companies.find(({ id }) => id === offer.company) ??
    deny('مخزون الفروع لعروض الشركات فقط.');
  // The counts replace the earlier ones as a whole: a branch that the body leaves out loses its
  // stock entry.
  const counts = entriesIn(body.stock).map(([branch, count]) => {
    if (!company.branches.some(({ id }) => id === branch)) deny('الفرع غير موجود.');
    return [branch, readInteger(count, 0, 100_000, 'كمية الفرع')] as const;
  });
  // With a total stock of 10, branches may hold 6 and 4 but not 6 and 5. They may also hold less
  // than the total.
  if (counts.reduce((sum, [, count]) => sum + count, 0) > offer.stock) {
    deny('مجموع كميات الفروع أكبر من إجمالي المخزون.');
  }
  // Branches with 0 are not stored, and if none remain the field itself is removed.
  const stockedBranches = counts.filter(([, count]) => count > 0);
  const branchStock = stockedBranches.length ? Object.fromEntries(stockedBranches) : undefined;
  writeExtras(database, offer.id, { ...metaFor(database, offer.id), branchStock });
}

/** Saves the extras of an offer, or removes its entry if there are none. */
function writeExtras(database: StudioDatabase, offerId: string, extras: OfferExtras): void {
  // Takes the offer's old entry out first, so that the others can be saved alone when no extras
  // remain.
  const { [offerId]: _, ...others } = commerceOf(database).meta;
  // Tests for undefined rather than for falsy values, because a fee of 0 is a free service and
  // must stay.
  const savedExtras = Object.fromEntries(
    Object.entries(extras).filter(([, value]) => value !== undefined),
  );
  writeCommerce(database, {
    meta: Object.keys(savedExtras).length ? { ...others, [offerId]: savedExtras } : others,
  });
}

function readSubscribe(value: unknown, { condition }: CatalogOffer): number | undefined {
  // An empty value is still accepted for a used offer, so an existing discount can be removed.
  if (condition === 'used' && !isEmpty(value)) {
    deny('الاشتراك للمنتجات ذات المخزون المتجدد فقط.');
  }
  return readOptionalInteger(value, 30, 'نسبة خصم الاشتراك');
}

function readDims(value: unknown): OfferExtras['dims'] {
  if (value === null) return undefined;
  const { w, d, h } = fieldsIn(value);
  return {
    w: readInteger(w, 1, 2000, 'العرض'),
    d: readInteger(d, 1, 2000, 'العمق'),
    h: readInteger(h, 1, 2000, 'الارتفاع'),
  };
}

/** Reads the devices that an offer fits, written as "brand/model". */
function readCompat(value: unknown): string[] | undefined {
  if (value !== null && !Array.isArray(value)) deny('قائمة التوافق غير صالحة.');
  // Entries after the first 200 are dropped without an error. Lower case is applied before
  // duplicates are removed, so 'Brand/One' and 'brand/one' become one device.
  const devices = distinct(
    listIn(value)
      .slice(0, 200)
      .map((device) => readText(device, 3, 120, 'موديل متوافق').toLowerCase()),
  );
  // Exactly one slash is allowed, with text on both sides: 'a/b' passes, 'a/b/c' and '/b' do not.
  if (!devices.every((device) => /^[^/]{1,50}\/[^/]{1,70}$/.test(device))) {
    deny('اكتب الموديل بصيغة الماركة/الموديل.');
  }
  return devices.length ? devices : undefined;
}

function readSizeChart(
  value: unknown,
  database: StudioDatabase,
  userId: number,
): string | undefined {
  if (isEmpty(value)) return undefined;
  const chart = commerceOf(database).charts.find(({ id }) => id === String(value));
  // A chart that the user may not manage gets the same answer as one that does not exist.
  return chart && manages(database, chart, userId, STOCK_ROLES)
    ? chart.id
    : deny('دليل المقاسات غير موجود.');
}

function readSample(value: unknown): OfferExtras['sample'] {
  if (value === null) return undefined;
  const { colors: sentColors, fee = 0 } = fieldsIn(value);
  const colors = distinct(
    listIn(sentColors)
      .slice(0, 30)
      .map((color) => readText(color, 1, 40, 'اللون')),
  );
  if (!colors.length) deny('أضف لونًا أو خامة واحدة على الأقل للعينة.');
  return { colors, fee: readMoney(fee, 'رسوم العينة') };
}

function readGroup(value: unknown, offer: CatalogOffer): OfferExtras['group'] {
  if (value === null) return undefined;
  // A missing size or duration gets its default, but null reads as 0 and falls below the minimum.
  const { price: sentPrice, size = 3, hours = 24 } = fieldsIn(value);
  const price = readInteger(sentPrice, 1, 10_000_000_000, 'سعر المجموعة');
  // Checked against today's price only; groupPrice compares again at the time of sale, since the
  // offer may have become cheaper.
  if (price >= offer.price) deny('سعر المجموعة أقل من السعر العادي.');
  return {
    price,
    size: readInteger(size, 2, 20, 'عدد أفراد المجموعة'),
    hours: readInteger(hours, 1, 168, 'مدة المجموعة'),
  };
}
