import type { ListingDetail } from '@/core/wire/listing';

export interface ListingTrustProps {
  listing: ListingDetail;
  /** The viewer owns it. */
  mine: boolean;
}

/** Badges of a listing and the services that make buying it safer. */
export function ListingTrust(_props: ListingTrustProps) {
  return null;
}
