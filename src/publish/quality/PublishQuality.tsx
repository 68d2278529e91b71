import type { SpecValues } from '@/catalog/specFields';
import type { SpecField } from '@/core/wire/catalog';

export interface PublishQualityProps {
  title: string;
  body: string;
  /** As typed. */
  price: string;
  free: boolean;
  /** How many photos. */
  images: number;
  attrs: SpecValues;
  fields: readonly Pick<SpecField, 'key' | 'label'>[];
  sub: string;
  phone: string;
  /** The listing being edited is no copy of itself. */
  exclude?: number;
}

/** How good the listing is, and whether the seller has one like it. */
export function PublishQuality(_props: PublishQualityProps) {
  return null;
}
