import type { SearchQuery } from '../query';

export interface SearchChipsProps {
  value: SearchQuery;
  onChange: (next: SearchQuery) => void;
  onOpenFilters: () => void;
  onClearAll: () => void;
}

export function SearchChips(_: SearchChipsProps) {
  return null;
}
