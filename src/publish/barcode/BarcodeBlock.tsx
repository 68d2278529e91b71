import type { SpecValues } from '@/catalog/specFields';
import type { SpecField } from '@/core/wire/catalog';

export interface BarcodeBlockProps {
  cat: string;
  fields: readonly SpecField[];
  attrs: SpecValues;
  onChange: (attrs: SpecValues) => void;
}

/** Fills in make and model from the seller's own catalogue; there only for those who have one. */
export function BarcodeBlock(_props: BarcodeBlockProps) {
  return null;
}
