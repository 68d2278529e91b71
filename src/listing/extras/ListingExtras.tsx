import type { ListingDetail } from '@/core/wire/listing';

export interface ListingExtrasProps {
  listing: ListingDetail;
  mine: boolean;
}

/** What follows from how a listing is sold: delivery, auction, the owner's tools, safety. */
export function ListingExtras(_props: ListingExtrasProps) {
  return null;
}
