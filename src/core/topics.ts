import { get, send, sendFormOnce, sendOnce, type Parts } from './requests';

/**
 * Tools for jobs, cars and property. Each topic has one path, for its views (GET) and actions (POST). Its
 * requests begin with "vt", for "vertical": a market for one kind of listing.
 */
export type Topic = 'talent' | 'autos' | 'property-tools';

type Param = string | number | boolean | null | undefined;

/** Loads one view of a topic. Unlike `qs`, it also sends `false`, which differs from a missing value here. */
export function vtGet(
  topic: Topic,
  view: string,
  params: Record<string, Param> = {},
): Promise<unknown> {
  const query = Object.entries({ view, ...params })
    .filter(([, value]) => value !== null && value !== undefined && value !== '')
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
  return get(`/api/m/${topic}?${query}`, { live: true, timeoutMs: 25000 });
}

export const vtPost = (topic: Topic, action: string, body: object = {}) =>
  sendOnce(`/api/m/${topic}`, { ...body, action }, { live: true });

/** Sends an action that only sets a value, so that repeating it is harmless. */
export const vtSet = (topic: Topic, action: string, body: object) =>
  send('POST', `/api/m/${topic}`, { ...body, action }, { live: true });

export const vtForm = (path: string, form: Parts) => sendFormOnce(path, form, { live: true });
