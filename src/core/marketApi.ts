/*
 * Turns the app's actions into HTTP requests: an entry fixes the method, path and body, and a
 * helper from `./requests` carries it out. Browsing queries pass through `marketQuery`, which
 * reads the selected country at the moment of the call, so a change of market affects the next
 * call without a reset. Many entries that create something, such as a comment, an order or a
 * report, use `sendOnce` or `sendFormOnce` instead of `send`; keep that choice when changing one.
 * The option objects stand below `Api`, which works because the entries read them only when
 * called.
 */
import { qs, type ApiRequestOptions } from './api';
import { formOf, get, getAndSettle, send, sendFormOnce, sendOnce } from './requests';
import { selectedMarket } from './settings';
import type { SearchAlerts } from './wire/alerts';
import type { DiscoverySettings } from './wire/discovery';
import type { Id } from './wire/id';
import type { AccountType } from './wire/user';

/** The marketplace's main requests. Errors are passed on to the caller. */
export const Api = {
  // Browsing, search and sellers
  home: (params: Query = {}) => get(`/api/m/home${marketQuery(params)}`),
  listings: (params: Query = {}) => get(`/api/m/listings${marketQuery(params)}`),
  /** Requested as a guest: for the user, the server would leave out a blocked seller's listings. */
  listingIdsOf: (seller: number, page: number) =>
    get(`/api/m/listings${marketQuery({ seller, page })}`, { ...asGuest, ...uncached }),
  listing: (id: number) => get(`/api/m/listings/${id}`),
  // The filters travel in the body, so this takes the object from `sentQuery`, not the address
  // text from `marketQuery`. The country is added in the same way.
  searchIntent: (params: Query) => send('POST', '/api/m/search-intents', sentQuery(params)),
  trendingSearches: () => get(`/api/m/search-intents?country=${selectedMarket()}`),
  discovery: () => get('/api/m/discovery'),
  saveDiscovery: (settings: DiscoverySettings) => send('PATCH', '/api/m/discovery', settings),
  stores: (params: Query = {}) => get(`/api/m/stores${marketQuery(params)}`),
  // `following` is the wanted state, not a toggle: true to follow, false to stop.
  follow: (seller: number, following: boolean) =>
    send('PATCH', '/api/m/stores', { seller, following }),
  sellerProfile: (id: number) => get(`/api/m/seller?id=${id}`),
  comment: (listing: number, body: string, rating: number) =>
    sendOnce('/api/m/comments', { listing, body, rating }),
  trackCall: (listing: number) => send('POST', '/api/m/calls', { listing }),

  // Sign-in and account
  authConfig: () => get('/api/m/auth/config', asGuest),
  requestOtp: (phone: string, purpose: 'register' | 'reset') =>
    send('POST', '/api/m/auth/otp', { phone, purpose }, asGuest),
  // An empty `totp`, as from an untouched input, becomes undefined and is left out of the request.
  login: (phone: string, password: string, totp?: string) =>
    send('POST', '/api/m/auth/login', { phone, password, totp: orUndefined(totp) }, asGuest),
  // `extra` is spread after the four required fields and before `otp`, so a key in it could
  // replace a name but not the code.
  register: (
    name: string,
    phone: string,
    password: string,
    confirm: string,
    extra: { accountType?: AccountType; businessName?: string } = {},
    otp?: string,
  ) =>
    send(
      'POST',
      '/api/m/auth/register',
      { name, phone, password, confirm, ...extra, otp: orUndefined(otp) },
      asGuest,
    ),
  resetPassword: (phone: string, otp: string, password: string, confirm: string) =>
    send('POST', '/api/m/auth/reset', { phone, otp, password, confirm }, asGuest),
  logout: () => send('POST', '/api/m/auth/logout'),
  me: () => get('/api/m/me'),
  // Omitted arguments are undefined, so their fields aren't sent. An empty `businessName` is
  // different: it doesn't pass through `orUndefined` and goes out as an empty string.
  saveProfile: (name: string, city?: number, accountType?: AccountType, businessName?: string) =>
    send('PATCH', '/api/m/me', { name, city, accountType, businessName }),
  deleteAccount: () => send('DELETE', '/api/m/me'),
  addresses: () => get('/api/m/addresses'),
  // Keys in `extra` win over `details` and `city`, because it is spread last.
  addAddress: (details: string, city: number | undefined, extra: object = {}) =>
    sendOnce('/api/m/addresses', { details, city, ...extra }),
  deleteAddress: (id: Id) => send('DELETE', `/api/m/addresses?id=${id}`),
  /** Blocks the user, or unblocks them if they are blocked. The reply tells which. */
  block: (user: number) => send('POST', '/api/m/block', { user }),

  // Favourites, saved searches and price watches
  favorites: () => get('/api/m/favorites'),
  // The request names only the listing, not the wanted state, so a caller can't use it to make
  // sure that a favourite is set.
  toggleFav: (id: number) => send('POST', `/api/m/favorites/${id}`),
  savedSearches: () => get('/api/m/saved-searches'),
  // The query is nested under its own key, so its fields can't collide with `title` or the alert
  // settings in `extra`. `sentQuery` writes the country into it now, so the saved search names its
  // market even if the user selects another later.
  saveSearch: (title: string, query: Query, extra: SearchAlerts = {}) =>
    sendOnce('/api/m/saved-searches', {
      title,
      query: sentQuery(query),
      ...extra,
    }),
  // Only the keys present in `changes` are sent. The type lets `seen` be nothing but true, so a
  // search can't be marked as unseen here.
  updateSearch: (
    id: number,
    changes: Omit<SearchAlerts, 'available'> & { title?: string; paused?: boolean; seen?: true },
  ) => send('PATCH', '/api/m/saved-searches', { id, ...changes }),
  deleteSearch: (id: number) => send('DELETE', `/api/m/saved-searches?id=${id}`),
  priceWatch: (listing: number) => get(`/api/m/price-watch?listing=${listing}`, uncached),
  // Without a price, `target` is null and not undefined: JSON keeps null, so the field is still
  // sent.
  setPriceWatch: (listing: number, isOn: boolean, target: number | null = null) =>
    send('POST', '/api/m/price-watch', { listing, on: isOn, target }, uncached),
  priceWatches: () => get('/api/m/price-watch', uncached),

  // Own listings
  createListing: (form: FormData) => send('POST', '/api/listings', form),
  updateListing: (id: number, form: FormData) => send('PUT', `/api/m/my/listings/${id}`, form),
  myListings: () => get(`/api/m/my/listings${marketQuery()}`),
  // The type leaves out 'renew', 'reserved' and 'unreserved', which go to the same path through
  // `renewListing` and `reserveListing`.
  setStatus: (id: number, status: 'sold' | 'active' | 'deleted') =>
    send('PATCH', `/api/m/my/listings/${id}`, { status }),
  renewListing: (id: number) => send('PATCH', `/api/m/my/listings/${id}`, { status: 'renew' }),
  reserveListing: (id: number, reserved: boolean) =>
    send('PATCH', `/api/m/my/listings/${id}`, { status: reserved ? 'reserved' : 'unreserved' }),
  stockFeedback: (
    id: number,
    action: 'confirm' | 'mute_reminder' | 'available' | 'unavailable',
    respondToDemand = false,
  ) => send('POST', `/api/m/listings/${id}/availability`, { action, respondToDemand }, uncached),
  metrics: (listing: number) => get(`/api/m/metrics?listing=${listing}`),

  // Conversations
  conversations: (options?: ApiRequestOptions) => get('/api/m/conversations', options),
  startConversation: (listing: number, body?: string) =>
    sendOnce('/api/m/conversations', { listing, body }),
  thread: (id: number, options?: ApiRequestOptions) => get(`/api/m/conversations/${id}`, options),
  /** `newestMessageId`: the newest that the sender has seen. If it differs, an equal text isn't a retry. */
  send: (id: number, body: string, newestMessageId: number) =>
    sendOnce(
      `/api/m/conversations/${id}`,
      { body, kind: 'text' },
      { about: { body, after: newestMessageId } },
    ),
  /** `newestMessageId`: see `send`. */
  offer: (id: number, amount: number, newestMessageId: number) =>
    sendOnce(
      `/api/m/conversations/${id}`,
      { body: '', kind: 'offer', amount },
      { about: { amount, after: newestMessageId } },
    ),
  answerOffer: (id: number, accept: boolean) => send('POST', `/api/m/offers/${id}`, { accept }),
  // The extension in the file name is derived from `type`, so 'image/webp' is uploaded as
  // photo.webp. An empty caption is left out.
  sendChatImage: (id: number, uri: string, type: string, caption?: string) =>
    sendFormOnce(`/api/m/conversations/${id}/image`, {
      file: { uri, name: `photo.${imageExtension(type)}`, type },
      caption: orUndefined(caption),
    }),
  /** `duration` in milliseconds. */
  audio: (id: number, uri: string, duration: number) =>
    sendFormOnce('/api/m/audio', {
      audio: { uri, name: 'voice.m4a', type: 'audio/mp4' },
      conversation: String(id),
      duration: String(Math.round(duration)),
    }),

  // Orders
  orders: () => get('/api/m/orders'),
  order: (listing: number, name: string, phone: string, address: string) =>
    sendOnce('/api/m/orders', { listing, name, phone, address }),

  // Featured stories
  stories: () => get('/api/m/stories'),
  sellerStories: (seller: number) => get(`/api/m/stories?seller=${seller}`),
  addStory: (listing: number, fields: object) => sendOnce('/api/m/stories', { listing, ...fields }),
  storyPayment: (story: number) => get(`/api/m/stories?payment=${story}`),
  /** Sends the number of the mobile wallet that the user paid from. */
  storyPayer: (id: number, payer: string) => send('PUT', '/api/m/stories', { id, payer }),
  viewStory: (id: number) => send('PATCH', '/api/m/stories', { id }),
  deleteStory: (id: number) => send('DELETE', `/api/m/stories?id=${id}`),

  // Notifications
  readNotifications: (id: number) => send('POST', '/api/m/notifications', { id }),

  // Content
  page: (slug: string) => get(`/api/m/pages/${slug}`),
  // Calls `qs` directly, so no country is added: the request doesn't depend on the selected
  // market.
  articles: (query: { kind?: string; cat?: string }) => get(`/api/m/articles${qs(query)}`),
  // Encoding keeps the slug in one path segment: 'a/b' becomes 'a%2Fb', and a '?' in it can't
  // start a query.
  article: (slug: string) => get(`/api/m/articles/${encodeURIComponent(slug)}`),

  applicants: () => get('/api/m/applicants'),
  setApplicantStatus: (id: Id, status: string) => send('POST', '/api/m/applicants', { id, status }),

  // Support, suggestions and reports
  uploadSupport: async (uri: string, type: string) =>
    send(
      'POST',
      '/api/m/support-media',
      await formOf({ file: { uri, name: `attachment.${attachmentExtension(type)}`, type } }),
    ),
  support: () => get('/api/m/support'),
  /** `decision` is the id of the moderation decision that the ticket appeals against. */
  ticket: (subject: string, body: string, attachments: string[] = [], decision?: Id) =>
    sendOnce('/api/m/support', { subject, body, attachments, decision }),
  suggestions: () => get('/api/m/suggestions'),
  suggest: (fields: object) => sendOnce('/api/m/suggestions', fields),
  report: (listing: number, reason: string, body: string) =>
    sendOnce('/api/m/reports', { listing, reason, body }),
  reportUser: (user: number, listing: number | undefined, reason: string, body = '') =>
    sendOnce('/api/m/reports', { kind: 'user', user, listing, reason, body }),
  reportMessage: (message: number, reason: string, body = '') =>
    sendOnce('/api/m/reports', { kind: 'message', message, reason, body }),

  // The member's store, CV and followed sellers
  market: () => getAndSettle('/api/m/market'),
  // `action` is written after `fields`, so a key of the same name in `fields` can't change which
  // action is requested.
  marketAction: (action: string, fields: object = {}) =>
    sendOnce('/api/m/market', { ...fields, action }),
};

/**
 * Accepts any object, so callers can pass their own filter types without an index signature.
 */
type Query = object;

const asGuest = { anonymous: true };
const uncached = { live: true };

/** Makes the query string for a request about the selected market, or about the `country` in `params`. */
export const marketQuery = (params: Query = {}) => qs(sentQuery(params));

/** The query to send, without the place's name and how the user chose it: these stay on the phone. */
function sentQuery(query: Query): Query {
  // Copies the query, so that the deletions below don't touch the caller's object. The default
  // country comes first and gives way to one in `query`: { country: 'AA' } keeps 'AA'. A `country`
  // key that is present but undefined also replaces the default, so leave the key out to get the
  // selected market.
  const fields: Record<string, unknown> = { country: selectedMarket(), ...query };
  delete fields.label;
  delete fields.src;
  // An array becomes one JSON text: ['a', 'b'] is sent as '["a","b"]'. Text passes unchanged, so a
  // query that has been through here before isn't encoded twice.
  if (Array.isArray(fields.specs)) fields.specs = JSON.stringify(fields.specs);
  return fields;
}

/** Replaces an empty string with undefined, so that the field isn't sent. */
const orUndefined = (text: string | undefined) => text || undefined;

/**
 * Looks the type up by its exact, lower-case spelling. 'image/jpeg' needs no entry, because the
 * fallback gives it jpg.
 */
function imageExtension(type: string): string {
  const extensions: Record<string, string> = {
    'image/png': 'png',
    'image/webp': 'webp',
    'image/heic': 'heic',
  };
  return extensions[type] ?? 'jpg';
}

/**
 * Gives mp4 for any video: 'video/quicktime' is named attachment.mp4, while `uploadSupport` still
 * sends the exact type beside the name.
 */
function attachmentExtension(type: string): string {
  if (type.startsWith('video')) return 'mp4';
  return type === 'image/png' ? 'png' : 'jpg';
}
