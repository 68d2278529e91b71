import { trackProduct } from '@/core/events';
import { Api } from '@/core/marketApi';
import { openPhone } from '@/kit/frames/links';

/** Calls a seller, and reports the call to the server in the background. */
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
