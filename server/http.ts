import type { Context } from 'hono';

import { isRecord } from '@/lib/collections';
import { dateText } from '@/lib/dates';
import { marketOf, type MarketCode } from '@/locale/markets';

import type { Account, State } from './state';

/** The account that sends a request (null for guests), and the market that the request is about. */
export interface Visitor {
  viewer: Account | null;
  market: MarketCode;
}

/** The type for Hono: handlers can read the variables that `identify` sets. */
export interface HonoEnv {
  Variables: Visitor;
}

export type Call = Context<HonoEnv>;

/** Ends a request with an error status and the Arabic message that the app shows. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly retryAfter?: number,
  ) {
    super(message);
  }
}

/** The refusal of an unknown action, which an older or newer version of the app may send. */
export const UNKNOWN_ACTION = 'هذا الإجراء غير متاح. حدّث التطبيق وحاول مجددًا.';

export function refuse(status: number, message: string, retryAfter?: number): never {
  throw new Refusal(status, message, retryAfter);
}

/** Runs a check that the app uses too. If it throws, the request is refused with the error's message. */
export function orRefuse<T>(rule: () => T): T {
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

/** The request's JSON body; an empty object if the body is anything else. */
export async function fields(call: Call): Promise<Record<string, unknown>> {
  const body: unknown = await call.req.json().catch(() => null);
  return isRecord(body) ? body : {};
}

export const iso = (time: number): string => new Date(time).toISOString();

/** The day in Egypt, such as "2026-05-31". Shortly after midnight the UTC day is still the one before. */
export const cairoDay = (time: number): string =>
  dateText(time, 'en-CA', { timeZone: 'Africa/Cairo' });

export const text = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

/** Reads a text, and refuses the request if it is too long. */
export function textUpTo(value: unknown, maxLength: number): string {
  const trimmed = text(value);
  return trimmed.length <= maxLength ? trimmed : refuse(400, 'النص أطول من المسموح.');
}

/** Reads an id: a positive whole number, or null. */
export function idOf(value: unknown): number | null {
  const id = typeof value === 'string' && value !== '' ? Number(value) : value;
  return typeof id === 'number' && Number.isSafeInteger(id) && id > 0 ? id : null;
}

/** Sets the viewer from the Bearer token, and the market from the query or the header. */
export function identify(state: State, call: Call): void {
  const token = /^Bearer (.+)$/.exec(call.req.header('authorization') ?? '')?.[1];
  const signIn = token === undefined ? undefined : state.tokens.get(token);
  const isValid = signIn !== undefined && signIn.expires > state.now();
  const account = isValid ? state.accounts.get(signIn.account) : undefined;
  call.set('viewer', account ?? null);
  call.set('market', marketOf(call.req.query('country') ?? call.req.header('x-tavrio-market')));
}
