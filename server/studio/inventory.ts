/*
 * Lets sellers add catalogue models, save one offer, change price and stock of many offers, and
 * create coupons. Input arrives untyped, so the `read…` functions check each field and build a
 * fresh record from named fields, while ids and owners come from the context. Creating a model or
 * coupon and saving an offer read the whole input before they store anything; a bulk change writes
 * row by row. Rights are checked through company roles, and offers without a company count as
 * personal ones of their seller.
 */
import { MANAGER_ROLES, holdsRole, mayActFor, planOf, STOCK_ROLES } from '@/core/companies';
import { readCoupon, type CatalogOffer, type CatalogProduct } from '@/core/wire/studio/catalogue';
import { hasKey, isRecord } from '@/lib/collections';
import { countedAfterPreposition } from '@/locale/counted';
import { regions } from '@/locale/markets';
import { validGtin } from '@/publish/barcode/gtin';
import { readInteger, readText } from '@/shop/rules/input';
import { validateSpecs } from '@/studio/inventory/specs';

import { iso, orRefuse, refuse, textUpTo } from '../http';
import { sellerName } from '../records';
import type { ShopDatabase } from './database';
import { currencyIn, endOfDay } from './input';
import type { Context, StudioPart } from './part';

type Input = Record<string, unknown>;

/**
 * Above the range of 32-bit integers, so amounts must not go through bitwise operators.
 */
const MAX_MONEY = 10_000_000_000;
const MAX_STOCK = 1_000_000;
/**
 * Applies to offers without a company; a company's limit comes from its plan.
 */
const MAX_PERSONAL_OFFERS = 50;
const LONG = 4000;

/** Sellers' models and offers, changes of many offers at once, and coupons. */
export const inventory: StudioPart = {
  actions: {
    'product.create': createProduct,
    'offer.save': saveOffer,
    'offer.bulk': changeOffers,
    'coupon.create': createCoupon,
  },

  dataFor: ({ db, me }) => ({
    coupons: db.coupons.filter(({ owner }) => owner === me.id).map(readCoupon),
  }),
};

/**
 * The actions here must stay function declarations: `inventory` names them further up, where a
 * `const` would not be initialised yet.
 */
function createProduct({ db, me, newId }: Context, input: Input): void {
  const product = orRefuse(() => readProduct(db, input));
  db.products.push({ id: newId(), owner: me.id, ...product });
}

function readProduct(db: ShopDatabase, input: Input): Omit<CatalogProduct, 'id' | 'owner'> {
  // The barcode is optional: an empty one skips the check and is left out of the stored product.
  const gtin = readText(input.gtin, 0, 14, 'الباركود');
  if (gtin && !validGtin(gtin)) refuse(400, 'رقم الباركود غير صحيح.');
  const category = readText(input.category, 1, 40, 'القسم');
  if (!['mobiles', 'electronics', 'furniture', 'other'].includes(category)) {
    refuse(400, 'اختر القسم.');
  }
  const brand = readText(input.brand, 1, 50, 'الماركة');
  const modelNumber = readText(input.model, 1, 70, 'رقم الموديل');
  // Compares with the whole catalogue regardless of owner and letter case: "ACME X1" and "Acme x1"
  // are the same model. The spelling is stored as entered.
  const isSame = (product: { brand: string; model: string }) =>
    product.brand.toLowerCase() === brand.toLowerCase() &&
    product.model.toLowerCase() === modelNumber.toLowerCase();
  if (db.products.some(isSame)) refuse(409, 'هذا الموديل في الكتالوج بالفعل. أضف عرضك عليه.');
  // Anything but a record counts as no specs, and entries after the 60th are dropped without a
  // refusal.
  const specs = Object.entries(isRecord(input.specs) ? input.specs : {}).slice(0, 60);
  return {
    title: readText(input.title, 3, 120, 'اسم المنتج'),
    brand,
    model: modelNumber,
    ...(gtin && { gtin }),
    category,
    specs: validateSpecs(
      Object.fromEntries(
        specs.map(([name, value]) => [
          readText(name, 1, 60, 'اسم المواصفة'),
          readText(value, 0, 500, 'قيمة المواصفة'),
        ]),
      ),
    ),
  };
}

function saveOffer(context: Context, input: Input): void {
  const { db, me } = context;
  // Only a missing id creates an offer. An id that matches nothing, even null, is refused by
  // `ownOffer` instead of creating one.
  const oldOffer = input.id === undefined ? undefined : ownOffer(context, input.id);
  // An empty company becomes undefined, the way personal offers are stored. Otherwise saving a
  // personal offer would look like a move below.
  const companyId = orRefuse(() => readText(input.company, 0, 80)) || undefined;
  if (companyId && !holdsRole(db.companies, companyId, me.id, STOCK_ROLES)) {
    refuse(403, 'ليست لديك صلاحية البيع باسم هذه الشركة.');
  }
  // The company's staff can edit its offers, but only managers can move one to another store.
  const isMoved = oldOffer !== undefined && oldOffer.company !== companyId;
  // This checks the role in the store that the offer leaves; the check above covers the store that
  // receives it.
  if (isMoved && !mayActFor(db.companies, oldOffer, me.id, MANAGER_ROLES)) {
    refuse(403, 'يمكن لمالك الشركة ومديريها فقط نقل العرض إلى متجر آخر.');
  }
  // Editing in place skips the limit, so a full store can still change its offers. A move counts
  // against the receiving store.
  if (!oldOffer || isMoved) refuseFullStore(context, companyId);
  const store = db.companies.find(({ id }) => id === companyId);
  // A company's offer belongs to the company's owner, whoever saves it: if user 7 saves for a
  // company of user 3, the seller is 3. An edited personal offer keeps its seller.
  const sellerId = store?.owner ?? oldOffer?.seller ?? me.id;
  const offer = orRefuse(() => readOffer(context, input));
  // Built anew rather than merged into the old offer, so optional fields missing from the input,
  // such as the company or the dates, disappear.
  const newOffer: CatalogOffer = {
    ...offer,
    id: oldOffer?.id ?? context.newId(),
    seller: sellerId,
    sellerName: store?.name ?? sellerName(context.state.accounts.get(sellerId) ?? me),
    ...(companyId && { company: companyId }),
  };
  // A new offer comes first, where its seller looks for it.
  db.offers = oldOffer
    ? db.offers.map((entry) => (entry === oldOffer ? newOffer : entry))
    : [newOffer, ...db.offers];
}

function readOffer(
  { db }: Context,
  input: Input,
): Omit<CatalogOffer, 'id' | 'seller' | 'sellerName'> {
  // Title and currency are taken from the product and the market, so the input can't set them.
  const product = db.products.find(({ id }) => id === input.product);
  if (!product) return refuse(400, 'اختر الموديل من الكتالوج.');
  const { country, condition } = input;
  if (country !== 'EG' && country !== 'SA' && country !== 'AE') return refuse(400, 'اختر السوق.');
  if (!hasKey(CONDITIONS, condition)) return refuse(400, 'اختر حالة القطعة.');
  const image = readText(input.image, 0, 500, 'الصورة');
  // Allows no image, a single file name under /media/, or an HTTPS link without spaces or @. A
  // subfolder such as /media/a/b.png is refused.
  if (!/^$|^\/media\/[\w.-]+$|^https:\/\/[^\s@]+$/.test(image)) {
    refuse(400, 'اختر صورة مرفوعة أو رابط HTTPS.');
  }
  const from = readMoment(input.availableFrom);
  const until = input.availableUntil ? endOfDay(input.availableUntil, BAD_TIME) : undefined;
  // Compares text, which follows time only while both values have the same ISO format.
  if (from && until && until <= from) refuse(400, 'اختر نهاية للعرض بعد بدايته.');
  // Tiers after the tenth are dropped without a refusal. The rest are stored by rising quantity,
  // so 10 and 5 become 5 and 10.
  const tiers = (Array.isArray(input.tiers) ? input.tiers : []).slice(0, 10).map((tier: Input) => ({
    quantity: readInteger(tier.quantity, 2, 100_000, 'كمية الخصم'),
    percent: readInteger(tier.percent, 0, 90, 'نسبة خصم الكمية'),
  }));
  // Values other than the expected ones fall back quietly: `active` needs a real `true`, and an
  // unknown fulfillment means the seller.
  return {
    product: product.id,
    title: product.title,
    image,
    variant: readText(input.variant, 0, 80, 'المتغير'),
    sku: readText(input.sku, 0, 60, 'رمز المخزون'),
    condition,
    country,
    currency: regions[country].currency,
    price: readInteger(input.price, 1, MAX_MONEY, 'سعر الوحدة'),
    cost: readInteger(input.cost, 0, MAX_MONEY, 'تكلفة الوحدة'),
    shipping: readInteger(input.shipping, 0, MAX_MONEY, 'رسوم الشحن'),
    stock: readInteger(input.stock, 0, MAX_STOCK, 'الكمية المتاحة'),
    lowStock: readInteger(input.lowStock, 0, MAX_STOCK, 'حد التنبيه'),
    deliveryDays: readInteger(input.deliveryDays, 0, 60, 'مدة التوصيل'),
    defects: textUpTo(input.defects, LONG),
    warranty: textUpTo(input.warranty, LONG),
    tiers: tiers.sort((a, b) => a.quantity - b.quantity),
    ...(from && { availableFrom: from }),
    ...(until && { availableUntil: until }),
    fulfillment: input.fulfillment === 'partner_preview' ? 'partner_preview' : 'seller',
    active: input.active === true,
  };
}

/**
 * Only the keys matter; they are the allowed conditions.
 */
const CONDITIONS = { new: 1, used: 1, refurbished: 1 };

const BAD_TIME = 'راجع مواعيد العرض.';

/**
 * An empty value means no limit, while text that isn't a date is refused. A bare date such as
 * 2026-03-01 is read as midnight UTC.
 */
function readMoment(value: unknown): string | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  const time = Date.parse(String(value));
  return Number.isFinite(time) ? iso(time) : refuse(400, BAD_TIME);
}

function refuseFullStore({ db, me }: Context, companyId: string | undefined): void {
  const store = db.companies.find(({ id }) => id === companyId);
  const max = store ? planOf(store).offers : MAX_PERSONAL_OFFERS;
  // Inactive offers count too, and a person's company offers don't use up the personal limit. With
  // 50 personal offers, the next one is refused.
  const offers = db.offers.filter((offer) =>
    companyId ? offer.company === companyId : !offer.company && offer.seller === me.id,
  );
  if (offers.length >= max) refuse(409, `باقتك تسمح بـ${countedAfterPreposition(max, 'عرض')} فقط.`);
}

/**
 * Returns the stored offer itself, not a copy: `changeOffers` writes to it, and `saveOffer` finds
 * its place in the list by identity.
 */
const ownOffer = ({ db, me }: Context, id: unknown): CatalogOffer => {
  const offer = db.offers.find((offer) => offer.id === id) ?? refuse(404, 'العرض غير موجود.');
  return mayActFor(db.companies, offer, me.id, STOCK_ROLES)
    ? offer
    : refuse(403, 'لا تملك صلاحية إدارة هذا العرض.');
};

/** Changes many offers at once. Refuses if one has changed since the seller saw the preview. */
function changeOffers(context: Context, { rows }: Input): void {
  if (!Array.isArray(rows) || !rows.length || rows.length > 500) {
    return refuse(400, 'اختر من 1 إلى 500 سطر.');
  }
  // Rows take effect one after another. If an offer appears twice and the first row raises its
  // price from 100 to 120, the second must give 120 as the previous price.
  for (const { offer: id, price, stock, previousPrice, previousStock } of rows as Input[]) {
    const offer = ownOffer(context, id);
    // Strict comparison, so the previous values must be numbers; "100" doesn't match 100.
    if (offer.price !== previousPrice || offer.stock !== previousStock) {
      refuse(409, `تغيّر «${offer.title}» منذ المراجعة. حدّث المعاينة من المخزون الحالي.`);
    }
    offer.price = orRefuse(() => readInteger(price, 1, MAX_MONEY, 'سعر الوحدة'));
    offer.stock = orRefuse(() => readInteger(stock, 0, MAX_STOCK, 'الكمية المتاحة'));
  }
}

function createCoupon(context: Context, input: Input): void {
  const { db, me, newId } = context;
  const coupon = orRefuse(() => readNewCoupon(context, input));
  db.coupons.push({ id: newId(), owner: me.id, ...coupon });
}

function readNewCoupon(
  { db, now }: Context,
  input: Input,
): Omit<ShopDatabase['coupons'][number], 'id' | 'owner'> {
  // Upper case comes before the checks, so "save10" and "SAVE10" are one code.
  const code = readText(input.code, 3, 20, 'رمز الكوبون').toUpperCase();
  if (!/^[A-Z0-9_-]+$/.test(code)) refuse(400, 'اكتب الرمز بحروف إنجليزية وأرقام.');
  // Codes must be unique across all sellers, because cancelling an order finds its coupon by the
  // code alone.
  if (db.coupons.some((coupon) => coupon.code === code)) refuse(409, 'هذا الرمز مستخدم بالفعل.');
  const expires = endOfDay(input.expires, BAD_TIME);
  if (expires <= now) refuse(400, 'اختر تاريخ انتهاء قادمًا.');
  // `spent` starts at zero, and a cancelled order subtracts its discount from it again.
  return {
    code,
    currency: currencyIn(input),
    percent: readInteger(input.percent, 1, 50, 'نسبة الخصم'),
    budget: readInteger(input.budget, 1, MAX_MONEY, 'ميزانية الخصم'),
    minOrder: readInteger(input.min, 0, MAX_MONEY, 'الحد الأدنى للطلب'),
    spent: 0,
    expires,
  };
}
