import type { SpecField } from '@/core/wire/catalog';

import type { SpecTexts } from '../form/form';

export interface BarcodeBlockProps {
  cat: string;
  fields: readonly SpecField[];
  attrs: SpecTexts;
  onChange: (attrs: SpecTexts) => void;
}

/** Fills in make and model from the seller's own catalogue; there only for those who have one. */
export function BarcodeBlock(_props: BarcodeBlockProps) {
  return null;
}
