import type { Marketplace } from '../../server/marketplace';
import { json } from './server';

/** Replaces the values of the fields with these names in all replies from these paths. */
export function replaceInReplies(
  marketplace: Marketplace,
  paths: RegExp,
  values: Record<string, unknown>,
): void {
  const { fetch } = marketplace;
  marketplace.fetch = async (request) => {
    const reply = await fetch(request);
    if (!paths.test(new URL(request.url).pathname)) return reply;
    const body: unknown = JSON.parse(await reply.text(), (key, value) =>
      Object.hasOwn(values, key) ? values[key] : value,
    );
    return json(body, reply.status);
  };
}
