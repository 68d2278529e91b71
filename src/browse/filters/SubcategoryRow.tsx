import type { SearchQuery } from '../query';

export interface SubcategoryRowProps {
  value: SearchQuery;
  onChange: (next: SearchQuery) => void;
}

export function SubcategoryRow(_: SubcategoryRowProps) {
  return null;
}
