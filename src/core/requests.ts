import { files } from '@/platform/files';

import { api, type ApiRequestOptions } from './api';

/** Asks the server for something. */
export const get = (path: string, options?: ApiRequestOptions) => api(path, options);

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

export interface LocalFile {
  uri: string;
  name: string;
  type: string;
}

/**
 * A multipart form of texts and local files, in this order; parts without a value are left out, and
 * a list is several parts of one name.
 */
export async function formOf(
  parts: Record<string, string | LocalFile | LocalFile[] | undefined>,
): Promise<FormData> {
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
