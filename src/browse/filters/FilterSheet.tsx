import type { SearchQuery } from '../query';

export interface FilterSheetProps {
  visible: boolean;
  /** The search to narrow; it changes only when somebody asks for the results. */
  value: SearchQuery;
  onClose: () => void;
  onApply: (next: SearchQuery) => void;
  /** Takes the search instead when nothing is found: an alert can wait for it. */
  onAlert?: (next: SearchQuery) => void;
}

export function FilterSheet(_: FilterSheetProps) {
  return null;
}
