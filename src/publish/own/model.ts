import { daysLeft, isReserved } from '@/classifieds/listing';
import { goneLabel, isStockListing } from '@/classifieds/sellingOptions';
import type { OwnListing } from '@/core/wire/ownListings';
import { countedAfterPreposition } from '@/locale/counted';

/** State of a listing, and what its owner can do with it now. */
export interface OwnState {
  label: string;
  /** Whether the listing has expired or is under review. */
  isHidden: boolean;
  /** Tells when the listing expires, once that is near. */
  ending: string | null;
  note: string | null;
  canRenew: boolean;
  canConfirmStock: boolean;
  /** Null if the listing can't be reserved now. */
  reserved: boolean | null;
  canPromote: boolean;
  canEdit: boolean;
  /** Null if the listing can't be marked as sold now. */
  sold: boolean | null;
}

const SOON_DAYS = 7;

export function ownState(listing: OwnListing, now = Date.now()): OwnState {
  const { status } = listing;
  const active = status === 'active';
  const moderated = status === 'moderated';
  const expired = status === 'expired';
  const reserved = isReserved(listing);
  const days = active ? daysLeft(listing.expires_at, now) : null;
  const endsSoon = days !== null && days < SOON_DAYS;
  return {
    label: labelOf(listing),
    isHidden: moderated || expired,
    ending: endsSoon ? endingText(days) : null,
    note: moderated
      ? 'الإعلان قيد مراجعة فريق تافريو ولا يظهر للمشترين. لا يمكن تعديله حتى تنتهي المراجعة.'
      : null,
    canRenew: expired || endsSoon,
    canConfirmStock: active && !reserved && isStockListing(listing),
    reserved: active ? reserved : null,
    canPromote: active,
    canEdit: !moderated,
    sold: moderated || expired ? null : status === 'sold',
  };
}

const endingText = (days: number): string =>
  days > 0 ? `ينتهي خلال ${countedAfterPreposition(days, 'يوم')}` : 'ينتهي اليوم';

function labelOf(listing: OwnListing): string {
  const { status, attrs } = listing;
  if (status === 'sold') return goneLabel(attrs);
  return LABELS.get(status) ?? (isReserved(listing) ? 'تم النشر · محجوز' : 'تم النشر');
}

const LABELS = new Map<string | undefined, string>([
  ['expired', 'منتهي'],
  ['moderated', 'قيد المراجعة'],
]);
