/*
 * Reads a store's settings from a request body and saves them as one record for each store key.
 * saveRules starts from the stored record, or from empty defaults, and lets each part that was
 * sent replace the old one. The read functions check a part and throw on bad input, so nothing is
 * written unless every part passes. The promise, shipping and slot rules rely on the limits that
 * are set here.
 */
import type {
  DeliveryRules,
  DeliverySlot,
  ShippingRules,
  StoreRules,
} from '@/core/wire/studio/commerce';
import { deny } from '@/lib/deny';

import { commerceOf, writeCommerce, type RuleContext, type StudioDatabase } from './database';
import { isGov } from './governorates';
import {
  entriesIn,
  fieldsIn,
  isEmpty,
  isMissing,
  listIn,
  readClock,
  readInteger,
  readMoney,
  readText,
  readWeekdays,
  type Body,
} from './input';
import { companyIn, rulesFor, sellerKey } from './stores';

const MAX_SLOTS = 12;
/**
 * Weekday numbers as weekdayOf gives them. The absent 5 is Friday.
 */
const ALL_BUT_FRIDAY = [0, 1, 2, 3, 4, 6];

/** Saves a store's rules. Fields that the body leaves out keep their values. */
export function saveRules(database: StudioDatabase, body: Body, context: RuleContext): void {
  const company = companyIn(database, body, context.actor.id);
  const seller = company?.owner ?? context.actor.id;
  const key = sellerKey(seller, company?.id);
  // The order matters: stored rules override the empty defaults, and the new time overrides the
  // stored one.
  const newRules: StoreRules = {
    key,
    seller,
    company: company?.id,
    slots: [],
    branchGov: {},
    ...rulesFor(database, seller, company?.id),
    at: context.now,
  };
  const { shipping, delivery, giftWrap, slots, branchGov } = body;
  if (shipping !== undefined) newRules.shipping = readShipping(shipping);
  // A part is replaced whole. Sending delivery with only a cutoff sets processingDays back to 1
  // and defaultDays to 3.
  if (delivery !== undefined) newRules.delivery = readDelivery(delivery);
  if (giftWrap !== undefined) {
    newRules.giftWrap = isEmpty(giftWrap) ? undefined : readMoney(giftWrap, 'رسوم التغليف');
  }
  if (slots !== undefined) newRules.slots = readSlots(slots, context, newRules.slots);
  if (branchGov !== undefined) {
    // A user's own shop has no branches, so any branch named for it is refused.
    const branches = company?.branches.map(({ id }) => id) ?? [];
    newRules.branchGov = readBranchGov(branchGov, branches);
  }
  const otherRules = commerceOf(database).rules.filter((rules) => rules.key !== key);
  writeCommerce(database, { rules: [...otherRules, newRules] });
}

function readShipping(value: unknown): ShippingRules | undefined {
  if (isMissing(value)) return undefined;
  const { mode, byGov, flat = 0, freeAbove = 0 } = fieldsIn(value);
  // Any mode other than 'governorate' is saved as 'flat'.
  return {
    mode: mode === 'governorate' ? mode : 'flat',
    byGov: byGovernorate(byGov, (fee) => readMoney(fee, 'رسوم المحافظة')),
    flat: readMoney(flat, 'الرسوم الثابتة'),
    freeAbove: readMoney(freeAbove, 'حد الشحن المجاني'),
  };
}

function readDelivery(value: unknown): DeliveryRules | undefined {
  if (isMissing(value)) return undefined;
  const fields = fieldsIn(value);
  const zones = byGovernorate(fields.zones, (days) => readInteger(days, 0, 30, 'أيام النقل'));
  const closed = readWeekdays(listIn(fields.closed), 'يوم الإجازة');
  // shipDay steps forward until it finds an open day, so with all 7 days closed it would never
  // end.
  if (closed.length > 6) deny('اترك يوم عمل واحدًا على الأقل.');
  return {
    zones,
    closed,
    processingDays: readInteger(fields.processingDays ?? 1, 0, 30, 'أيام التجهيز'),
    cutoff: readClock(fields.cutoff ?? '14:00'),
    defaultDays: readInteger(fields.defaultDays ?? 3, 0, 30, 'أيام النقل الافتراضية'),
    localDays: readInteger(fields.localDays ?? 1, 0, 30, 'أيام التوصيل من فرع قريب'),
  };
}

function readSlots(
  value: unknown,
  { id: newId }: RuleContext,
  oldSlots: readonly DeliverySlot[],
): DeliverySlot[] {
  if (!Array.isArray(value)) return [...oldSlots];
  if (value.length > MAX_SLOTS) deny('الحد الأقصى 12 فترة توصيل.');
  return value.map((entry: unknown) => {
    const fields = fieldsIn(entry);
    const from = readClock(fields.from);
    const to = readClock(fields.to);
    // A slot can't run past midnight: 22:00 to 01:00 is refused.
    if (to <= from) deny('نهاية الفترة بعد بدايتها.');
    // Without a list of days the slot gets the default week, but an empty list is refused below.
    const days = Array.isArray(fields.days) ? readWeekdays(fields.days, 'اليوم') : ALL_BUT_FRIDAY;
    if (!days.length) deny('اختر يومًا واحدًا على الأقل للفترة.');
    return {
      id: oldSlots.find((slot) => slot.id === fields.id)?.id ?? newId(),
      label: readText(fields.label ?? `${from}–${to}`, 2, 40, 'اسم الفترة'),
      from,
      to,
      days,
      capacity: readInteger(fields.capacity ?? 5, 1, 500, 'سعة الفترة'),
    };
  });
}

function readBranchGov(value: unknown, branches: readonly string[]): Record<string, string> {
  const entries = entriesIn(value).map(([branch, governorate]) => {
    if (!branches.includes(branch)) deny('الفرع غير موجود في المتجر.');
    return [branch, isGov(governorate) ? governorate : deny(UNKNOWN_GOVERNORATE)] as const;
  });
  return Object.fromEntries(entries);
}

function byGovernorate(value: unknown, read: (value: unknown) => number): Record<string, number> {
  const entries = entriesIn(value).map(([governorate, entry]) => {
    if (!isGov(governorate)) deny(UNKNOWN_GOVERNORATE);
    return [governorate, read(entry)] as const;
  });
  return Object.fromEntries(entries);
}

/**
 * Can stand below the functions that use it, because they run only after the module has loaded.
 */
const UNKNOWN_GOVERNORATE = 'محافظة غير معروفة.';
