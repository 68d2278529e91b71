/*
 * Keeps the piece counts of branches in step with pickup orders. pickupFor checks an order and
 * returns the reduced counts without saving them, which is left to its caller, while
 * restoreCommerce writes the pieces of a cancelled order back itself. Both replace entries in a
 * copy of the extras, so a refusal midway leaves the stored counts alone.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { OfferExtras } from '@/core/wire/studio/commerce';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { deny } from '@/lib/deny';

import { commerceOf, writeCommerce, type StudioDatabase } from './database';
import { metaFor } from './stores';

type Branch = { id: string; name: string; address: string };

/** Returns the pickup branch of an order, and the offers' extras with the branch's stock reduced. */
export function pickupFor(
  database: StudioDatabase,
  { company, lines }: CommerceOrder,
  offers: readonly CatalogOffer[],
  branchId: string | undefined,
): { branch: Branch; meta: Record<string, OfferExtras> } | undefined {
  // One line whose offer counts its stock by branch is enough to make a branch compulsory.
  const isBranchNeeded = lines.some(({ offer }) => metaFor(database, offer)?.branchStock);
  if (!branchId && !isBranchNeeded) return undefined;
  const branches = database.companies.find(({ id }) => id === company)?.branches;
  const branch =
    branches?.find(({ id }) => id === branchId) ??
    deny('اختر فرع الاستلام لهذا المتجر من خيارات الطلب.');

  const meta = { ...commerceOf(database).meta };
  for (const { offer, quantity } of lines) {
    // Read from the copy, so repeated lines of one offer add up: with 5 pieces, a line of 3 leaves
    // 2, and a second line of 3 is refused.
    const extras = meta[offer];
    const piecesInBranch = extras?.branchStock?.[branch.id] ?? 0;
    const stock = offers.find(({ id }) => id === offer)?.stock ?? 0;
    // The smaller count decides: 6 pieces in the branch but 4 in total stock allow 4.
    if (!extras?.branchStock || Math.min(piecesInBranch, stock) < quantity) {
      return deny(`الكمية غير متوفرة في فرع ${branch.name}.`);
    }
    meta[offer] = withBranchStock(extras, branch.id, piecesInBranch - quantity);
  }
  const { id, name, address } = branch;
  return { branch: { id, name, address }, meta };
}

/** Puts a cancelled pickup order back into the branch's stock, except pieces returned before. */
export function restoreCommerce(
  database: StudioDatabase,
  { commerce, lines }: CommerceOrder,
): void {
  const branchId = commerce?.branch?.id;
  if (!branchId) return;
  const meta = { ...commerceOf(database).meta };
  for (const { offer, quantity, returned } of lines) {
    const extras = meta[offer];
    // Offers that no longer count by branch are skipped. Of 3 pieces with 1 returned, 2 go back.
    if (!extras?.branchStock || quantity <= returned) continue;
    const piecesInBranch = extras.branchStock[branchId] ?? 0;
    meta[offer] = withBranchStock(extras, branchId, piecesInBranch + quantity - returned);
  }
  writeCommerce(database, { meta });
}

const withBranchStock = (extras: OfferExtras, branchId: string, count: number): OfferExtras => ({
  ...extras,
  branchStock: { ...extras.branchStock, [branchId]: count },
});
