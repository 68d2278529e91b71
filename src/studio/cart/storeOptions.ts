import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import type { CartOptions, StoreCommerceView } from '@/core/wire/studio/commerce';
import type { CompanyBranch } from '@/core/wire/studio/companies';
import type { StudioState } from '@/core/wire/studio/document';
import { groupBy } from '@/lib/collections';
import { say } from '@/locale/say';
import { dayLabel } from '@/shop/dayLabel';
import { promiseFor } from '@/shop/rules/promise';
import { slotDays } from '@/shop/rules/slots';
import { rulesFor, sellerKey } from '@/shop/rules/stores';

export interface StoreLine extends Omit<CartLine, 'offer'> {
  offer: CatalogOffer;
}

export type StoreLines = readonly [StoreLine, ...StoreLine[]];

/** The lines of each store, by the store's key. */
export type StoresInCart = ReadonlyMap<string, StoreLines>;

/** Groups the cart by store. Lines whose offer no longer exists are left out. */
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
  /** "YYYY-MM-DD" */
  date: string;
  label: string;
  free: number;
}

/** The free delivery slots for a store's bulky goods in the cart, from the first possible day. */
export function slotChoices(
  commerce: StoreCommerceView,
  storeKey: string,
  lines: StoreLines,
  governorate: string,
  now: string,
): SlotChoice[] {
  if (!lines.some((line) => commerce.meta[line.offer.id]?.bulky)) return [];
  const [{ offer }] = lines;
  const slots = rulesFor({ commerce }, offer.seller, offer.company)?.slots ?? [];
  const deliveryPromise = promiseFor(
    { commerce },
    offer.seller,
    offer.company,
    lines.map((line) => line.offer),
    lines.map((line) => ({ offer: line.offer.id, quantity: line.quantity })),
    governorate || undefined,
    now,
  );
  return slots.flatMap((slot) => {
    const usedOn = (date: string) =>
      commerce.slotUse.find(
        (use) => use.key === storeKey && use.id === slot.id && use.date === date,
      )?.used ?? 0;
    const days = slotDays(slot, deliveryPromise.date, usedOn);
    return days.map((day) => ({ ...day, id: slot.id, label: slot.label }));
  });
}

/** The slots as items of a picker. */
export const slotItems = (choices: readonly SlotChoice[]) =>
  choices.map(({ id, date, label, free }) => ({
    value: `${id}|${date}`,
    label: `${dayLabel(date)} · ${label} (${free} ${say('متاح', 'available')})`,
  }));

/** The slot that a picker's value stands for; undefined for an empty value. */
export function slotOf(value: string): { id: string; date: string } | undefined {
  const [id = '', date = ''] = value.split('|');
  return value ? { id, date } : undefined;
}

/** The store's branches that have all of its goods in the cart in stock. */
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

/** The stores that keep goods of this cart in branches. Any other store would refuse a chosen branch. */
export const storesWithBranches = (
  stores: StoresInCart,
  { meta }: Pick<StoreCommerceView, 'meta'>,
): StoresInCart =>
  new Map(
    [...stores].filter(([, lines]) => lines.some(({ offer }) => meta[offer.id]?.branchStock)),
  );

/** The chosen services that are still available. Any other would make every order fail. */
export function offeredAddons(
  addons: CartOptions['addons'],
  cart: readonly CartLine[],
  { meta }: Pick<StoreCommerceView, 'meta'>,
): NonNullable<CartOptions['addons']> {
  const entries = Object.entries(addons ?? {})
    .filter(([offer]) => cart.some((line) => line.offer === offer))
    .map(([offer, kinds]) => [offer, kinds.filter((kind) => meta[offer]?.[kind] !== undefined)]);
  return Object.fromEntries(entries);
}
