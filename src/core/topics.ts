import { get, send, sendFormOnce, sendOnce, type Parts } from './requests';

/** Tools around jobs, cars and property. Each topic has one address: it shows views and takes actions. */
export type Topic = 'talent' | 'autos' | 'property-tools';

type Param = string | number | boolean | null | undefined;

/** One view of a topic. Unlike the marketplace's lists, `false` and 0 are answers here and are sent. */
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

/** What only sets how something stands: done again it comes to the same, and done later it counts. */
export const vtSet = (topic: Topic, action: string, body: object) =>
  send('POST', `/api/m/${topic}`, { ...body, action }, { live: true });

export const vtForm = (path: string, form: Parts) => sendFormOnce(path, form, { live: true });
