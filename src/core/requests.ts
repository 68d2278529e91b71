import { keepSame } from '@/lib/keepSame';
import type { Reader } from '@/lib/read';
import { files } from '@/platform/files';

import { api, type ApiRequestOptions } from './api';
import { KEPT_MS, keyedWrites } from './keyedWrites';

/** Asks the server for something. */
export const get = (path: string, options?: ApiRequestOptions) => api(path, options);

/**
 * For what is asked again and again, mostly to hear that nothing is new: a reply that says the same as
 * the last one isn't read again. What stays the same in another reply stays the very same object.
 */
export function repeated<T>(read: Reader<T>) {
  let said: { text: string; reply: unknown } | undefined;
  let known: { reply: unknown; value: T } | undefined;
  function parse(text: string): unknown {
    if (said?.text !== text) said = { text, reply: JSON.parse(text) };
    return said.reply;
  }
  return async (ask: (options: ApiRequestOptions) => Promise<unknown>): Promise<T> => {
    const reply = await ask({ parse });
    if (!known || known.reply !== reply) {
      known = { reply, value: keepSame(known?.value, read(reply)) };
    }
    return known.value;
  };
}

/** Changes something on the server. A form goes as a multipart upload, anything else as JSON. */
export const send = (
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE',
  path: string,
  body?: object,
  options?: ApiRequestOptions,
) =>
  api(path, {
    ...options,
    method,
    ...(body instanceof FormData ? { form: body } : { body }),
  });

/** By path: what goes through at one says nothing about another. */
const writes = new Map<string, ReturnType<typeof keyedWrites>>();

function writesTo(path: string) {
  const own = writes.get(path) ?? keyedWrites({ keptMs: KEPT_MS });
  writes.set(path, own);
  return own;
}

/**
 * Posts what must not happen twice, even when somebody presses again because no reply came. Two posts
 * are the same when their `body` is; give `about` where that can't be compared, as with a form.
 */
export const sendOnce = (
  path: string,
  body: object,
  { about = body, ...options }: ApiRequestOptions & { about?: object } = {},
) => writesTo(path).send(about, (key) => send('POST', path, body, { ...options, key }));

/** Loads what shows how the posts to the same path have ended: what is posted next is new. */
export const look = (path: string) => writesTo(path).look(() => get(path));

/**
 * As `sendOnce`, for a form. Who picks the same file again gets a new copy of it, at another address:
 * its name and size tell that it is the same.
 */
export const sendFormOnce = async (path: string, parts: Parts, options?: ApiRequestOptions) =>
  sendOnce(path, await formOf(parts), {
    ...options,
    about: Object.entries(parts)
      .flat(2)
      .map((part) => (typeof part === 'object' && part.size ? { ...part, uri: '' } : part)),
  });

export interface LocalFile {
  uri: string;
  name: string;
  type: string;
  /** In bytes, where the phone tells. */
  size?: number;
}

export type Parts = Record<string, string | LocalFile | LocalFile[] | undefined>;

/**
 * A multipart form of texts and local files, in this order; parts without a value are left out, and
 * a list is several parts of one name.
 */
export async function formOf(parts: Parts): Promise<FormData> {
  const form = new FormData();
  for (const [key, value] of Object.entries(parts)) {
    for (const part of [value].flat()) {
      if (part === undefined) continue;
      const sent =
        typeof part === 'string' ? part : await files.formPart(part.uri, part.name, part.type);
      form.append(key, sent);
    }
  }
  return form;
}
