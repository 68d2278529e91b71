export interface ListingMediaProps {
  /** Its id. */
  listing: number;
  mine: boolean;
  /** Real estate, which may have a floor plan. */
  property?: boolean;
}

/** Video, floor plan and panorama of a listing. */
export function ListingMedia(_props: ListingMediaProps) {
  return null;
}
