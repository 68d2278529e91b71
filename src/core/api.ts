import { isRecord } from '@/lib/collections';
import { uniqueKey } from '@/lib/randomPart';
import { files } from '@/platform/files';

import {
  browseCacheEpoch,
  cacheablePath,
  cacheKeyOf,
  getBrowseCache,
  putBrowseCache,
} from './browseCache';
import { CREDENTIALS } from './build';
import { setOffline } from './offline';
import { retryAfterSeconds } from './retryAfter';
import { API_URL, selectedMarket } from './settings';
import { ACCOUNT_CHANGED, authorization, currentToken } from './token';
import { markUnfinished } from './unfinished';
import { readCatalogMeta, type CatalogMeta } from './wire/meta';

export interface ApiRequestOptions {
  /** POST when there is a body or a form, else GET. */
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** Sent as JSON. */
  body?: unknown;
  /** Sent as a multipart upload, instead of `body`. */
  form?: FormData;
  /** Bypasses the offline cache: the reply is neither stored in it nor taken from it. */
  live?: boolean;
  /** Parses the reply's text instead of `JSON.parse`: see `pollingReader`. */
  parse?: (text: string) => unknown;
  origin?: string | null;
  timeoutMs?: number;
  /** Sent without the sign-in token. */
  anonymous?: boolean;
  /** The `Idempotency-Key`: the server handles each key once and repeats its reply. See `keyedWrites`. */
  key?: string;
}

/** A failed request. Its message is an Arabic sentence, ready to show. */
export class ApiError extends Error {
  override readonly name = 'ApiError';

  constructor(
    message: string,
    /** The HTTP status; 0 when no readable reply came. */
    readonly status: number,
    /** With status 429: the seconds to wait. */
    readonly retryAfter?: number,
  ) {
    super(message);
  }
}

/** Whether a proxy replied instead of the server, e.g. while the server restarts. */
export const isFromProxy = (failure: unknown): boolean =>
  failure instanceof ApiError && failure.message === UNAVAILABLE;

/** Whether the server itself (not a proxy) replied with 404, so that a retry is pointless. */
export const isMissing = (failure: unknown): boolean =>
  failure instanceof ApiError && failure.status === 404 && !isFromProxy(failure);

const TIMEOUT_MS = 15_000;
export const UPLOAD_TIMEOUT_MS = 120_000;

const UNEXPECTED = 'حدث خطأ غير متوقع.';
const UNREACHABLE = 'تعذّر الاتصال بتافريو. تحقق من اتصالك بالإنترنت وحاول مجددًا.';
const UNAVAILABLE = 'الخدمة غير متاحة الآن. حاول مجددًا بعد قليل.';
const TOO_MANY = 'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.';

/** Sends a request, without retries, and returns the JSON of the reply. */
export async function api(path: string, options: ApiRequestOptions = {}): Promise<unknown> {
  if (hasNegativeId(path)) {
    throw new ApiError('بيانات المعاينة لا تُرسل إلى الخادم الحقيقي.', 400);
  }
  // A link with a malformed id leads to a path with "NaN".
  if (/^[^?]*\/NaN([/?]|$)|[?&](listing|seller|id)=NaN(&|$)/.test(path)) {
    throw new ApiError('ربما تغيّر الرابط أو لم يعد متاحًا.', 404);
  }
  const { form, body, live, anonymous } = options;
  const method = options.method ?? (form || body !== undefined ? 'POST' : 'GET');
  // When a connection breaks, Android repeats the request by itself. The key lets the server notice that.
  const key = options.key ?? (method === 'GET' ? undefined : uniqueKey());
  // Read before the first `await`: the request belongs to the account that is signed in now.
  const bearer = anonymous ? null : currentToken();
  const address = addressOf(path, options.origin ?? API_URL);
  const isCacheable = method === 'GET' && !live && cacheablePath(path);
  const cacheKey = isCacheable && `${bearer ? 'account' : 'public'}:${cacheKeyOf(address)}`;
  const epoch = browseCacheEpoch();
  const markFinished = method === 'GET' ? undefined : markUnfinished();

  try {
    const data = await fetchData(
      address,
      {
        method,
        headers: {
          ...headersOf(bearer, !form && body !== undefined),
          ...(key && { 'Idempotency-Key': key }),
        },
        body: bodyOf(options),
      },
      options.timeoutMs ?? (form ? UPLOAD_TIMEOUT_MS : TIMEOUT_MS),
      options.parse,
    ).finally(() => {
      // The account has changed meanwhile: the next user must not see this reply. Guests' replies are public.
      if (bearer && bearer !== currentToken()) throw new ApiError(ACCOUNT_CHANGED, 0);
    });
    if (cacheKey) {
      putBrowseCache(cacheKey, data, epoch).catch(() => undefined);
      setOffline();
    }
    return data;
  } catch (thrown) {
    const failure = thrown instanceof ApiError ? thrown : new ApiError(UNREACHABLE, 0);
    if (failure.status === 0 || failure.status >= 500) lostCount++;
    if (failure.status === 401 && bearer) refusalListener();
    if (cacheKey && (failure.status === 0 || failure.status === 503)) {
      const cached = await getBrowseCache(cacheKey, epoch);
      if (cached) {
        setOffline(cached.savedAt);
        return cached.data;
      }
    }
    throw failure;
  } finally {
    markFinished?.();
  }
}

let lostCount = 0;

/** The number of requests since the app opened that got no reply or a server error. */
export const lostRequestCount = () => lostCount;

let refusalListener = () => {};

/** Sets the function to call when the server refuses the current token. It replaces the previous function. */
export function onSignInRefused(listener: () => void): void {
  refusalListener = listener;
}

/** Makes a query string: "?a=1&b=2", or "". Leaves out empty, null and false values; true becomes "1". */
export function qs(params: object): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (value === undefined || value === null || value === '' || value === false) continue;
    query.append(name, value === true ? '1' : String(value));
  }
  const text = query.toString();
  return text && `?${text}`;
}

/** Loads the categories, fields and cities. Throws if the address isn't a Tavrio server. */
export async function probeServer(origin?: string): Promise<CatalogMeta> {
  const reply = await api('/api/m/meta', { live: true, anonymous: true, origin, timeoutMs: 6000 });
  try {
    return readCatalogMeta(reply);
  } catch {
    throw new ApiError('هذا العنوان لا يقدم واجهة تافريو المتوافقة مع التطبيق.', 502);
  }
}

/** The id of the user's city, which the server uses for distances and sorting. */
let cityId: number | null = null;

export function setLocation(city: number | null): void {
  cityId = city;
}

function headersOf(bearer: string | null, isJson: boolean): Record<string, string> {
  const platform = process.env.EXPO_OS;
  return {
    Accept: 'application/json',
    'x-tavrio-market': selectedMarket(),
    ...(platform === 'android' && { 'x-tavrio-distribution': 'android-apk' }),
    ...(platform && { 'x-tavrio-platform': platform }),
    ...(bearer && authorization(bearer)),
    ...(isJson && { 'Content-Type': 'application/json' }),
  };
}

function bodyOf({ form, body }: ApiRequestOptions) {
  if (form) return files.formBody(form);
  return body === undefined ? undefined : JSON.stringify(body);
}

function addressOf(path: string, origin: string): string {
  const url = new URL(origin + path);
  if (cityId && !url.searchParams.has('loc')) url.searchParams.append('loc', String(cityId));
  return url.href;
}

/** Whether the path contains a negative id. Such records exist only on the phone. */
function hasNegativeId(path: string): boolean {
  return /^[^?]*\/-\d+([/?]|$)/.test(path) || /[?&](listing|seller)=-\d/.test(path);
}

/**
 * Throws an `ApiError` for an error status or a proxy's reply, and a different error if the reply can't be
 * read or doesn't come in time.
 */
async function fetchData(
  address: string,
  init: RequestInit,
  timeoutMs: number,
  parse: (text: string) => unknown = JSON.parse,
): Promise<unknown> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeoutMs);
  try {
    const reply = await fetch(address, { ...init, ...CREDENTIALS, signal: abort.signal });
    const { status } = reply;
    const waitSeconds =
      status === 429 ? retryAfterSeconds(reply.headers.get('retry-after')) : undefined;
    if (!reply.headers.get('content-type')?.includes('application/json')) {
      throw new ApiError(status === 429 ? TOO_MANY : UNAVAILABLE, status, waitSeconds);
    }
    const text = await reply.text();
    if (reply.ok) return parse(text);
    throw new ApiError(errorText(text, status), status, waitSeconds);
  } finally {
    clearTimeout(timer);
  }
}

/** Returns the reply's error message, or a general one. Throws if the reply isn't JSON. */
function errorText(reply: string, status: number): string {
  try {
    const body: unknown = JSON.parse(reply);
    const text = isRecord(body) ? body.error : undefined;
    return typeof text === 'string' && text.trim() ? text : UNEXPECTED;
  } catch (failure) {
    // The session must notice a refused token, even if the reply's body is unreadable.
    if (status === 401) return UNEXPECTED;
    throw failure;
  }
}
