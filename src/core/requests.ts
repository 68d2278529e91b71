import { keepSame } from '@/lib/keepSame';
import type { Reader } from '@/lib/read';
import { files } from '@/platform/files';

import { api, type ApiRequestOptions } from './api';
import { KEY_LIFETIME_MS, keyedWrites } from './keyedWrites';

export const get = (path: string, options?: ApiRequestOptions) => api(path, options);

/**
 * Reads the replies to a request that is sent repeatedly. A reply that equals the last one isn't read again,
 * and the unchanged parts of a new one stay the same objects.
 */
export function pollingReader<T>(read: Reader<T>) {
  let lastParsed: { text: string; reply: unknown } | undefined;
  let lastRead: { reply: unknown; value: T } | undefined;
  function parse(text: string): unknown {
    if (lastParsed?.text !== text) lastParsed = { text, reply: JSON.parse(text) };
    return lastParsed.reply;
  }
  return async (ask: (options: ApiRequestOptions) => Promise<unknown>): Promise<T> => {
    const reply = await ask({ parse });
    if (!lastRead || lastRead.reply !== reply) {
      lastRead = { reply, value: keepSame(lastRead?.value, read(reply)) };
    }
    return lastRead.value;
  };
}

/** Changes something on the server. Sends a form as a multipart upload, any other body as JSON. */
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

/**
 * The idempotency keys, separate for each path: a successful write makes `keyedWrites` forget the keys of
 * earlier unanswered ones, which must not happen across paths.
 */
const writesByPath = new Map<string, ReturnType<typeof keyedWrites>>();

function writesTo(path: string) {
  const writes = writesByPath.get(path) ?? keyedWrites({ keptMs: KEY_LIFETIME_MS });
  writesByPath.set(path, writes);
  return writes;
}

/**
 * Sends a POST that the server carries out only once, even if the user presses again because no reply came.
 * Posts with equal bodies count as the same, or with equal `about` if bodies can't be compared.
 */
export const sendOnce = (
  path: string,
  body: object,
  { about = body, ...options }: ApiRequestOptions & { about?: object } = {},
) => writesTo(path).send(about, (key) => send('POST', path, body, { ...options, key }));

/**
 * Loads data that shows whether earlier posts to this path succeeded. After that, an equal post counts as a
 * new one, not as a retry.
 */
export const getAndSettle = (path: string) => writesTo(path).settleAfter(() => get(path));

/**
 * `sendOnce` for a form. Picking a file again makes a new copy with another URI, so files are compared by
 * name and size.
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
  /** In bytes; missing if the phone doesn't know it. */
  size?: number;
}

export type Parts = Record<string, string | LocalFile | LocalFile[] | undefined>;

/** Makes a multipart form. Leaves out parts without a value; a list becomes several parts of one name. */
export async function formOf(parts: Parts): Promise<FormData> {
  const form = new FormData();
  for (const [key, value] of Object.entries(parts)) {
    for (const part of [value].flat()) {
      if (part === undefined) continue;
      const content =
        typeof part === 'string' ? part : await files.formPart(part.uri, part.name, part.type);
      form.append(key, content);
    }
  }
  return form;
}
