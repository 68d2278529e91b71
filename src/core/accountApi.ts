import { get, send, sendFormOnce, sendOnce, type LocalFile } from './requests';
import type { AccountAttributes } from './wire/business';
import type { Id } from './wire/id';
import type { ProfileDetails } from './wire/profileDetails';
import type { ContactPolicy } from './wire/security';

/**
 * Not only communication, in spite of the name: requests about the account, its security and trust, partner
 * services, rentals and commuting.
 */
export const Comms = {
  security: () => get('/api/m/account/security', uncached),
  /** Sends a code by e-mail. Doesn't use `sendOnce`, so that each press sends a new code. */
  emailAdd: (email: string) =>
    send('POST', '/api/m/account/security', { action: 'email.add', email }, uncached),
  emailVerify: (email: string, code: string) => changeSecurity('email.verify', { email, code }),
  emailDigest: (digest: 'daily' | 'weekly' | 'off') => changeSecurity('email.digest', { digest }),
  emailRemove: () => changeSecurity('email.remove'),
  socialUnlink: (provider: string) => changeSecurity('social.unlink', { provider }),

  /** Verifies or changes the account's phone number. Each "send" action sends a new code. */
  phone: (body: PhoneAction) =>
    body.action === 'send'
      ? send('POST', '/api/m/account/phone', body, uncached)
      : sendOnce('/api/m/account/phone', body, uncached),
  /** Sends a code for a new password to an account's verified e-mail address. */
  emailResetCode: (email: string) =>
    send('POST', '/api/m/auth/email-reset', { action: 'request', email }, asGuest),
  /** Sets a new password with the code. The reply may also sign the user in. */
  emailReset: (body: { email: string; code: string; password: string; confirm: string }) =>
    sendOnce('/api/m/auth/email-reset', { action: 'confirm', ...body }, asGuest),

  changePassword: (body: { current: string; password: string; confirm: string }) =>
    sendOnce('/api/m/password', body, uncached),

  contactPolicy: () => get('/api/m/contact-privacy', uncached),
  setContactPolicy: (policy: ContactPolicy) =>
    send('POST', '/api/m/contact-privacy', { policy }, uncached),
  /** All data that the server has about the user. */
  ownData: () => get('/api/m/privacy', uncached),

  sessions: () => get('/api/m/sessions', uncached),
  endSession: (id: Id, password: string) =>
    send('POST', '/api/m/sessions', { id, password, others: false }, uncached),
  endOtherSessions: (password: string) =>
    send('POST', '/api/m/sessions', { password, others: true }, uncached),

  identity: () => get('/api/m/kyc', uncached),
  submitIdentity: (form: FormData) => send('POST', '/api/m/kyc', form, uncached),

  services: () => get('/api/m/partner-services', uncached),
  partnerQueue: () => get('/api/m/partner-services?as=partner', uncached),
  serviceAction: (body: Action) => sendOnce('/api/m/partner-services', body, uncached),

  badges: (listing: number) => get(`/api/m/listing-badges?listing=${listing}`, uncached),
  vin: (vin: string) => get(`/api/m/vin?vin=${encodeURIComponent(vin)}`, uncached),
  imei: (imei: string) => get(`/api/m/imei?imei=${encodeURIComponent(imei)}`, uncached),

  plans: (listing: number) => get(`/api/m/protection-plans?listing=${listing}`, uncached),
  selectPlan: (listing: number, plan: Id | null) =>
    send('POST', '/api/m/protection-plans', { listing, plan }, uncached),

  rentals: (listing?: number) =>
    get(`/api/m/rental-applications${listing ? `?listing=${listing}` : ''}`, uncached),
  landlord: (listing?: number) =>
    get(`/api/m/rental-applications?as=landlord${listing ? `&listing=${listing}` : ''}`, uncached),
  rentalAction: (body: Action) => sendOnce('/api/m/rental-applications', body, uncached),
  rentalFile: (application: Id, file: LocalFile) =>
    sendFormOnce(
      '/api/m/rental-applications/files',
      { application: String(application), file },
      uncached,
    ),

  /** The server calls both the user and the seller, so that neither sees the other's number. */
  call: (listing: number) => send('POST', '/api/m/masked-call', { listing }, uncached),

  commute: ({ lat, lng, minutes, mode, cat = 'real-estate', sub }: CommuteQuery) =>
    get(
      `/api/m/commute?lat=${lat}&lng=${lng}&minutes=${minutes}&mode=${mode}&cat=${cat}` +
        (sub ? `&sub=${sub}` : ''),
      { live: true, timeoutMs: 25000 },
    ),

  socialBegin: (provider: string, mode: 'login' | 'link') =>
    sendSocial({ action: 'begin', provider, mode }, uncached),
  socialExchange: (state: string, key: string, code: string, totp?: string) =>
    sendSocial({ action: 'exchange', state, key, code, totp: totp || undefined }, asGuest),
  socialComplete: (fields: object) => sendSocial({ action: 'complete', ...fields }, asGuest),
};

/** The account's public profile, business details and blocked users. */
export const AccountApi = {
  blocked: () => get('/api/m/blocked-users'),
  details: () => get('/api/m/profile-details'),
  saveDetails: (details: ProfileDetails) => send('PUT', '/api/m/profile-details', details),
  attributes: () => get('/api/m/account/attributes'),
  saveAttributes: (attributes: AccountAttributes) =>
    send('PUT', '/api/m/account/attributes', attributes),
};

type PhoneAction = { purpose: 'verify' | 'change'; phone?: string; password?: string } & (
  { action: 'send' } | { action: 'confirm'; code: string }
);

export interface Action {
  action: string;
  [field: string]: unknown;
}

export interface CommuteQuery {
  lat: number;
  lng: number;
  minutes: number;
  mode: 'driving' | 'walking' | 'cycling';
  cat?: string;
  sub?: string;
}

const uncached = { live: true };
const asGuest = { live: true, anonymous: true };

const changeSecurity = (action: string, fields: object = {}) =>
  sendOnce('/api/m/account/security', { action, ...fields }, uncached);

const sendSocial = (body: object, options: typeof uncached | typeof asGuest) =>
  send('POST', '/api/m/auth/social', body, options);
