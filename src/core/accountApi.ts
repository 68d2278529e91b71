import { get, send } from './requests';

/** Account and trust: security, e-mail, phone, identity, partner services, rentals, social sign-in. */
export const Comms = {
  security: () => get('/api/m/account/security', live),
  emailAdd: (email: string) => secure<{ sent: boolean }>('email.add', { email }),
  emailVerify: (email: string, code: string) => secure('email.verify', { email, code }),
  emailDigest: (digest: 'daily' | 'weekly' | 'off') => secure('email.digest', { digest }),
  emailRemove: () => secure('email.remove'),
  socialUnlink: (provider: string) => secure('social.unlink', { provider }),

  /** Proves the account's own number, or moves the account to a new one. */
  phone: (body: PhoneAction) => send('POST', '/api/m/account/phone', body, live),
  /** A confirmed reset may sign the user in at once. */
  emailReset: (body: EmailReset) =>
    send<{ token?: string }>('POST', '/api/m/auth/email-reset', body, guest),

  identity: () => get('/api/m/kyc', live),
  submitIdentity: (form: FormData) => send('POST', '/api/m/kyc', form, live),

  services: () => get<PartnerServices>('/api/m/partner-services', live),
  partnerQueue: () => get<PartnerServices>('/api/m/partner-services?as=partner', live),
  serviceAction: (body: Action) => send('POST', '/api/m/partner-services', body, live),

  badges: (listing: number) =>
    get<{ badges: unknown[] }>(`/api/m/listing-badges?listing=${listing}`, live),
  vin: (vin: string) => get<VinDecode>(`/api/m/vin?vin=${encodeURIComponent(vin)}`, live),
  imei: (imei: string) =>
    get<{ tac: string; reportingBody: string }>(
      `/api/m/imei?imei=${encodeURIComponent(imei)}`,
      live,
    ),

  plans: (listing: number) =>
    get<{ plans: unknown[]; selection: { plan_id: string | number } | null }>(
      `/api/m/protection-plans?listing=${listing}`,
      live,
    ),
  selectPlan: (listing: number, plan: string | number | null) =>
    send('POST', '/api/m/protection-plans', { listing, plan }, live),

  rentals: (listing?: number) =>
    get<{
      applications: unknown[];
      listing?: { title: string; eligible: boolean; mine: boolean } | null;
    }>(`/api/m/rental-applications${listing ? `?listing=${listing}` : ''}`, live),
  landlord: (listing?: number) =>
    get<{ applications: unknown[] }>(
      `/api/m/rental-applications?as=landlord${listing ? `&listing=${listing}` : ''}`,
      live,
    ),
  rentalAction: (body: Action) => send('POST', '/api/m/rental-applications', body, live),
  rentalFile: (form: FormData) => send('POST', '/api/m/rental-applications/files', form, live),

  /** The server rings both sides; neither sees the other's number. */
  call: (listing: number) => send('POST', '/api/m/masked-call', { listing }, live),

  commute: ({ lat, lng, minutes, mode, cat = 'real-estate', sub }: CommuteQuery) =>
    get<CommuteResult>(
      `/api/m/commute?lat=${lat}&lng=${lng}&minutes=${minutes}&mode=${mode}&cat=${cat}` +
        (sub ? `&sub=${sub}` : ''),
      { live: true, timeoutMs: 25000 },
    ),

  socialBegin: (provider: string, mode: 'login' | 'link') =>
    social<{ state: string; key: string; url: string }>({ action: 'begin', provider, mode }, live),
  socialExchange: (state: string, key: string, code: string, totp?: string) =>
    social<{ token?: string; linked?: unknown }>(
      { action: 'exchange', state, key, code, totp: totp || undefined },
      guest,
    ),
  socialComplete: (fields: object) =>
    social<{ token: string }>({ action: 'complete', ...fields }, guest),
};

export const SOCIAL_LABEL: Readonly<Record<string, string>> = {
  google: 'Google',
  apple: 'Apple',
  facebook: 'Facebook',
};

export type PhoneAction = { purpose: 'verify' | 'change'; phone?: string; password?: string } & (
  { action: 'send' } | { action: 'confirm'; code: string }
);

export type EmailReset =
  | { action: 'request'; email: string }
  | { action: 'confirm'; email: string; code: string; password: string; confirm: string };

export interface Action {
  action: string;
  [field: string]: unknown;
}

export interface PartnerServices {
  kinds: Record<string, unknown>;
  requests: unknown[];
}

export interface VinDecode {
  make: string | null;
  country: string | null;
  modelYears: number[];
  /** "ok" when the check digit holds. */
  checkDigit: string;
  online: unknown;
}

export interface CommuteQuery {
  lat: number;
  lng: number;
  minutes: number;
  mode: 'driving' | 'walking' | 'cycling';
  cat?: string;
  sub?: string;
}

export interface CommuteResult {
  /** "isochrone" follows the road network; anything else is a straight line of `radiusKm`. */
  method: string;
  radiusKm?: number;
  items: unknown[];
}

const live = { live: true };
const guest = { live: true, anonymous: true };

const secure = <Reply = unknown>(action: string, fields: object = {}) =>
  send<Reply>('POST', '/api/m/account/security', { action, ...fields }, live);

const social = <Reply>(body: object, options: typeof live | typeof guest) =>
  send<Reply>('POST', '/api/m/auth/social', body, options);
