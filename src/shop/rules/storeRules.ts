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
  sentAmount,
  readClock,
  readText,
  readWeekdays,
  sentWhole,
  type Body,
} from './input';
import { companyIn, rulesFor, sellerKey } from './stores';

const MAX_SLOTS = 12;
const ALL_BUT_FRIDAY = [0, 1, 2, 3, 4, 6];

/** Saves a store's rules. Fields that the body leaves out keep their values. */
export function saveRules(database: StudioDatabase, body: Body, context: RuleContext): void {
  const company = companyIn(database, body, context.actor.id);
  const seller = company?.owner ?? context.actor.id;
  const key = sellerKey(seller, company?.id);
  const saved: StoreRules = {
    key,
    seller,
    company: company?.id,
    slots: [],
    branchGov: {},
    ...rulesFor(database, seller, company?.id),
    at: context.now,
  };
  const { shipping, delivery, giftWrap, slots, branchGov } = body;
  if (shipping !== undefined) saved.shipping = readShipping(shipping);
  if (delivery !== undefined) saved.delivery = readDelivery(delivery);
  if (giftWrap !== undefined) {
    saved.giftWrap = isEmpty(giftWrap) ? undefined : sentAmount(giftWrap, 'رسوم التغليف');
  }
  if (slots !== undefined) saved.slots = readSlots(slots, context, saved.slots);
  if (branchGov !== undefined) {
    const branches = company?.branches.map(({ id }) => id) ?? [];
    saved.branchGov = readBranchGov(branchGov, branches);
  }
  const others = commerceOf(database).rules.filter((rules) => rules.key !== key);
  writeCommerce(database, { rules: [...others, saved] });
}

function readShipping(value: unknown): ShippingRules | undefined {
  if (isMissing(value)) return undefined;
  const { mode, byGov, flat = 0, freeAbove = 0 } = fieldsIn(value);
  return {
    mode: mode === 'governorate' ? mode : 'flat',
    byGov: byGovernorate(byGov, (fee) => sentAmount(fee, 'رسوم المحافظة')),
    flat: sentAmount(flat, 'الرسوم الثابتة'),
    freeAbove: sentAmount(freeAbove, 'حد الشحن المجاني'),
  };
}

function readDelivery(value: unknown): DeliveryRules | undefined {
  if (isMissing(value)) return undefined;
  const sent = fieldsIn(value);
  const zones = byGovernorate(sent.zones, (days) => sentWhole(days, 0, 30, 'أيام النقل'));
  const closed = readWeekdays(listIn(sent.closed), 'يوم الإجازة');
  if (closed.length > 6) deny('اترك يوم عمل واحدًا على الأقل.');
  return {
    zones,
    closed,
    processingDays: sentWhole(sent.processingDays ?? 1, 0, 30, 'أيام التجهيز'),
    cutoff: readClock(sent.cutoff ?? '14:00'),
    defaultDays: sentWhole(sent.defaultDays ?? 3, 0, 30, 'أيام النقل الافتراضية'),
    localDays: sentWhole(sent.localDays ?? 1, 0, 30, 'أيام التوصيل من فرع قريب'),
  };
}

function readSlots(
  value: unknown,
  { id }: RuleContext,
  current: readonly DeliverySlot[],
): DeliverySlot[] {
  if (!Array.isArray(value)) return [...current];
  if (value.length > MAX_SLOTS) deny('الحد الأقصى 12 فترة توصيل.');
  return value.map((entry: unknown) => {
    const sent = fieldsIn(entry);
    const from = readClock(sent.from);
    const to = readClock(sent.to);
    if (to <= from) deny('نهاية الفترة بعد بدايتها.');
    const days = Array.isArray(sent.days) ? readWeekdays(sent.days, 'اليوم') : ALL_BUT_FRIDAY;
    if (!days.length) deny('اختر يومًا واحدًا على الأقل للفترة.');
    return {
      id: current.find((slot) => slot.id === sent.id)?.id ?? id(),
      label: readText(sent.label ?? `${from}–${to}`, 2, 40, 'اسم الفترة'),
      from,
      to,
      days,
      capacity: sentWhole(sent.capacity ?? 5, 1, 500, 'سعة الفترة'),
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
  const entries = entriesIn(value).map(([governorate, own]) => {
    if (!isGov(governorate)) deny(UNKNOWN_GOVERNORATE);
    return [governorate, read(own)] as const;
  });
  return Object.fromEntries(entries);
}

const UNKNOWN_GOVERNORATE = 'محافظة غير معروفة.';
