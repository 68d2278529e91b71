import type { Context } from 'hono';

import { isRecord } from '@/lib/collections';
import { dateText } from '@/lib/dates';
import { marketOf, type MarketCode } from '@/locale/markets';

import type { Account, State } from './state';

/** Who looks at the market, and at which. */
export interface Visitor {
  viewer: Account | null;
  market: MarketCode;
}

/** What every handler knows about its caller. */
export interface Caller {
  Variables: Visitor;
}

export type Call = Context<Caller>;

/** A "no" with the Arabic sentence that the app shows. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly retryAfter?: number,
  ) {
    super(message);
  }
}

export function refuse(status: number, message: string, retryAfter?: number): never {
  throw new Refusal(status, message, retryAfter);
}

/** Runs a rule that the app uses too. Where it throws, the call is refused with its sentence. */
export function judged<T>(rule: () => T): T {
  try {
    return rule();
  } catch (failure) {
    return refuse(400, (failure as Error).message);
  }
}

/** The signed-in caller; guests are refused. */
export function member(call: Call): Account {
  return call.get('viewer') ?? refuse(401, 'سجّل الدخول أولًا.');
}

/** The JSON body as a record; anything else reads as an empty one. */
export async function fields(call: Call): Promise<Record<string, unknown>> {
  const body: unknown = await call.req.json().catch(() => null);
  return isRecord(body) ? body : {};
}

/** How a reply writes a time. */
export const iso = (time: number): string => new Date(time).toISOString();

/** "2026-05-31": the day it is in Egypt, also shortly after midnight. */
export const cairoDay = (time: number): string =>
  dateText(time, 'en-CA', { timeZone: 'Africa/Cairo' });

export const text = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

/** A text of at most so many characters. */
export function within(value: unknown, most: number): string {
  const typed = text(value);
  return typed.length <= most ? typed : refuse(400, 'النص أطول من المسموح.');
}

/** A positive whole number, or null. */
export function idOf(value: unknown): number | null {
  const id = typeof value === 'string' && value !== '' ? Number(value) : value;
  return typeof id === 'number' && Number.isSafeInteger(id) && id > 0 ? id : null;
}

/** Who calls, from the Bearer token, and which market the request is about. */
export function identify(state: State, call: Call): void {
  const token = /^Bearer (.+)$/.exec(call.req.header('authorization') ?? '')?.[1];
  const signIn = token === undefined ? undefined : state.tokens.get(token);
  const valid = signIn !== undefined && signIn.expires > state.now();
  call.set('viewer', (valid && state.accounts.get(signIn.account)) || null);
  call.set('market', marketOf(call.req.query('country') ?? call.req.header('x-tavrio-market')));
}
