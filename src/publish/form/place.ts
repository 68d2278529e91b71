import { Fault } from '../fault';
import type { ListingForm } from './form';

/** Outside Egypt places are typed: both must be names. */
export function checkPlace({
  country,
  localCity,
  region,
}: Pick<ListingForm, 'country' | 'localCity' | 'region'>): void {
  const isName = (text: string) => text.trim().length >= 2 && text.trim().length <= 80;
  if (country !== 'EG' && !(isName(localCity) && isName(region))) {
    throw new Fault(
      isName(localCity) ? 'region' : 'localCity',
      'أدخل المدينة والمنطقة أو الإمارة.',
    );
  }
}
