import { get, send, sendOnce } from './requests';
import type { ListingMediaSet } from './wire/listingMedia';

/** Additions to the classifieds, hence "Cl": auctions, selling options, meetings, two-factor sign-in. */
export const Cl = {
  recentlyViewed: (limit = 20) => get(`/api/m/recently-viewed?limit=${limit}`, uncached),
  /** Removes one listing from the history, or all of them. */
  clearRecent: (id?: number) =>
    send('DELETE', `/api/m/recently-viewed${id ? `?id=${id}` : ''}`, undefined, uncached),

  auction: (id: number) => get(`/api/m/auctions/${id}`, uncached),
  /** Up to `max`, the server raises the bid by itself. The reply's `leading` tells if the user is ahead. */
  bid: (id: number, amount: number, max: number | null = null) =>
    send('POST', `/api/m/auctions/${id}`, { amount, max }, uncached),

  options: (id: number) => get(`/api/m/listings/${id}/options`, uncached),
  setOptions: (id: number, body: object) =>
    send('PUT', `/api/m/listings/${id}/options`, body, uncached),
  /** Loads the video, floor plan and panorama. `setMedia` replaces all three. */
  media: (id: number) => get(`/api/m/listings/${id}/media`, uncached),
  setMedia: (id: number, media: ListingMediaSet) =>
    send('PUT', `/api/m/listings/${id}/media`, media, uncached),
  /** Finds the user's own listings that resemble the one they are writing. */
  check: (body: object) => send('POST', '/api/m/listings/check', body, uncached),
  /** Reports the result of a barcode search. */
  barcodeOutcome: (outcome: BarcodeOutcome) =>
    send('POST', '/api/m/barcode-outcome', { ...outcome, platform: 'android' }, uncached),
  suggest: (q: string) => get(`/api/m/search/suggest?q=${encodeURIComponent(q)}`, uncached),

  /** Proposes a meeting or shares a location. `newestMessageId`: see `send` of `Api`. */
  sendExtra: (conversation: number, body: object, newestMessageId: number) =>
    sendOnce(`/api/m/conversations/${conversation}/extras`, body, {
      ...uncached,
      about: { ...body, after: newestMessageId },
    }),
  answerMeeting: (
    conversation: number,
    message: number,
    accept: boolean,
    alternative = false,
    cancel = false,
  ) =>
    send(
      'PATCH',
      `/api/m/conversations/${conversation}/extras`,
      { message, accept, alternative, cancel },
      uncached,
    ),
  typing: (conversation: number) =>
    send('POST', `/api/m/conversations/${conversation}/typing`, {}, uncached),

  autoReply: () => get('/api/m/auto-reply', uncached),
  saveAutoReply: (enabled: boolean, text: string) =>
    send('PUT', '/api/m/auto-reply', { enabled, text }, uncached),

  twoFactor: () => get('/api/m/two-factor', uncached),
  twoFactorAction: (body: TwoFactorAction) => sendOnce('/api/m/two-factor', body, uncached),
};

export interface BarcodeOutcome {
  outcome: 'invalid' | 'matched' | 'unknown' | 'unreadable';
  method: 'manual' | 'camera' | 'photo';
}

type TwoFactorAction =
  | { action: 'setup'; password: string }
  | { action: 'enable'; code: string }
  | { action: 'backup' | 'disable'; password: string; code: string };

const uncached = { live: true };
