import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import type { CartOptions, StoreCommerceView } from '@/core/wire/studio/commerce';
import type { CompanyBranch } from '@/core/wire/studio/companies';
import type { StudioState } from '@/core/wire/studio/document';
import { groupBy } from '@/lib/collections';
import { translate } from '@/locale/translate';
import { dayLabel } from '@/shop/dayLabel';
import { promiseFor } from '@/shop/rules/promise';
import { slotDays } from '@/shop/rules/slots';
import { rulesFor, sellerKey } from '@/shop/rules/stores';

export interface StoreLine extends Omit<CartLine, 'offer'> {
  offer: CatalogOffer;
}

export type StoreLines = readonly [StoreLine, ...StoreLine[]];

/** By the stores' keys. */
export type StoresInCart = ReadonlyMap<string, StoreLines>;

/** The cart by store, in the order of each one's first line; what is no longer offered is left out. */
export function storesInCart(
  cart: readonly CartLine[],
  offers: ReadonlyMap<string, CatalogOffer>,
): StoresInCart {
  const lines = cart.flatMap((line) => {
    const offer = offers.get(line.offer);
    return offer ? { ...line, offer } : [];
  });
  return groupBy(lines, ({ offer }) => sellerKey(offer.seller, offer.company));
}

interface SlotChoice {
  id: string;
  /** A day. */
  date: string;
  label: string;
  free: number;
}

/** When a store's bulky goods can come, where it has any in the cart: from the day on which the store can have them there. */
export function slotChoices(
  commerce: StoreCommerceView,
  key: string,
  lines: StoreLines,
  governorate: string,
  now: string,
): SlotChoice[] {
  if (!lines.some((line) => commerce.meta[line.offer.id]?.bulky)) return [];
  const [{ offer }] = lines;
  const slots = rulesFor({ commerce }, offer.seller, offer.company)?.slots ?? [];
  const promise = promiseFor(
    { commerce },
    offer.seller,
    offer.company,
    lines.map((line) => line.offer),
    lines.map((line) => ({ offer: line.offer.id, quantity: line.quantity })),
    governorate || undefined,
    now,
  );
  return slots.flatMap((slot) =>
    slotDays(
      slot,
      promise.date,
      (date) =>
        commerce.slotUse.find((one) => one.key === key && one.id === slot.id && one.date === date)
          ?.used ?? 0,
    ).map((day) => ({ ...day, id: slot.id, label: slot.label })),
  );
}

/** To choose from. */
export const slotItems = (days: readonly SlotChoice[]) =>
  days.map(({ id, date, label, free }) => ({
    value: `${id}|${date}`,
    label: `${dayLabel(date)} · ${label} (${free} ${translate('متاح')})`,
  }));

/** What was chosen there. */
export function slotOf(value: string): { id: string; date: string } | undefined {
  const [id = '', date = ''] = value.split('|');
  return value ? { id, date } : undefined;
}

/** Branches where everything that is bought of a store lies ready. */
export function pickupBranches(
  { stores, commerce }: Pick<StudioState, 'stores' | 'commerce'>,
  lines: StoreLines,
): Pick<CompanyBranch, 'id' | 'name' | 'address'>[] {
  const branches = stores.find(({ id }) => id === lines[0].offer.company)?.branches ?? [];
  return branches.filter((branch) =>
    lines.every(
      ({ offer, quantity }) =>
        (commerce?.meta[offer.id]?.branchStock?.[branch.id] ?? 0) >= quantity,
    ),
  );
}

/**
 * Those whose branches stock something in the cart. For the others no branch can be chosen, and one that
 * was chosen for goods that have left would hold up every order.
 */
export const storesInBranches = (
  stores: StoresInCart,
  { meta }: Pick<StoreCommerceView, 'meta'>,
): StoresInCart =>
  new Map(
    [...stores].filter(([, lines]) => lines.some(({ offer }) => meta[offer.id]?.branchStock)),
  );

/** Services that were chosen and can still be had: anything else would hold up every order. */
export function offeredAddons(
  chosen: CartOptions['addons'],
  cart: readonly CartLine[],
  { meta }: Pick<StoreCommerceView, 'meta'>,
): NonNullable<CartOptions['addons']> {
  const kept = Object.entries(chosen ?? {})
    .filter(([offer]) => cart.some((line) => line.offer === offer))
    .map(([offer, kinds]) => [offer, kinds.filter((kind) => meta[offer]?.[kind] !== undefined)]);
  return Object.fromEntries(kept);
}
