import { trackProduct } from '@/core/events';
import { Api } from '@/core/marketApi';
import { openPhone } from '@/kit/links';
import { asciiDigits } from '@/lib/digits';
import { countries } from '@/locale/phones';

/** Rings a seller. The marketplace hears of it, and nobody waits for that. */
export async function dial(
  listing: { id: number; phone?: string | null },
  { signedIn, trace }: { signedIn: boolean; trace?: string },
): Promise<void> {
  if (signedIn) {
    trackProduct(`listing:${listing.id}`, 'contact', undefined, trace);
    Api.trackCall(listing.id).catch(() => undefined);
  }
  await openPhone(listing.phone);
}

/** The messenger's chat with a number; one written nationally belongs to the listing's market. */
export function messengerLink(number: string, market = 'EG'): string {
  const digits = asciiDigits(number).replace(/\D/g, '');
  const country = countries.find(({ id }) => id === market);
  const international = digits.startsWith('00')
    ? digits.slice(2)
    : digits.replace(/^0/, country?.dial ?? '20');
  return `https://wa.me/${international}`;
}
