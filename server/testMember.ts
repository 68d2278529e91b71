/*
 * Passes requests straight to the marketplace's `fetch` and returns helpers that share the token
 * from one login.
 */
import { readStudio, type StudioState } from '@/core/wire/studio/document';

import type { Marketplace } from './marketplace';

/** Somebody who is signed in and talks to the marketplace as the app would; refusals reject. */
export async function testMember(
  marketplace: Marketplace,
  account: { phone: string; password: string },
) {
  // Filled in after the login, which itself goes through `call`. The function reads the variable
  // at each request, so later requests carry the token.
  let token = '';
  async function call(
    path: string,
    body?: object,
    method = body ? 'POST' : 'GET',
  ): Promise<Record<string, unknown>> {
    const reply = await marketplace.fetch(
      new Request(`http://market.test/api/m/${path}`, {
        method,
        headers: { authorization: `Bearer ${token}` },
        ...(body && { body: JSON.stringify(body) }),
      }),
    );
    const said = (await reply.json()) as Record<string, unknown>;
    if (!reply.ok) throw new Error(String(said.error));
    return said;
  }
  token = String((await call('auth/login', account)).token);

  return {
    token,
    call,
    studio: async (): Promise<StudioState> => readStudio(await call('studio')),
    // `action` comes last in the object, so an entry of that name in `fields` can't replace it.
    act: async (action: string, fields: object = {}): Promise<StudioState> =>
      readStudio(await call('studio', { ...fields, action })),
  };
}

export type TestMember = Awaited<ReturnType<typeof testMember>>;
