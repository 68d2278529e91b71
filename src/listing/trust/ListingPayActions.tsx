export interface ListingPayActionsProps {
  /** Its id. */
  listing: number;
  mine: boolean;
  status: string;
  /** Its category's slug. */
  cat: string;
}

/** The protected purchase, or the way to promotion for the owner. */
export function ListingPayActions(_props: ListingPayActionsProps) {
  return null;
}
