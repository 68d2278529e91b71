import { isRecord } from '@/lib/collections';

import { ApiError, UNEXPECTED } from './api';
import type { SessionUser, SignedIn } from './wire/user';

/** A user record with every field of its own type, or null when it is nobody's. */
export function readUser(raw: unknown): SessionUser | null {
  if (!isRecord(raw) || !Number.isInteger(raw.id) || Number(raw.id) <= 0) return null;
  return {
    ...raw,
    id: Number(raw.id),
    name: text(raw.name) ?? '',
    phone: text(raw.phone) ?? '',
    account_type: raw.account_type === 'business' ? 'business' : 'individual',
    business_name: text(raw.business_name),
    city_id: typeof raw.city_id === 'number' ? raw.city_id : null,
    verified: raw.verified === true,
    avatar: text(raw.avatar),
    created_at: text(raw.created_at) ?? '',
  };
}

/** The `user` of a reply; a success that names nobody is a failure. */
export function userOf(reply: unknown): SessionUser {
  const user = isRecord(reply) ? readUser(reply.user) : null;
  if (!user) throw new ApiError(UNEXPECTED, 502);
  return user;
}

export function signedInOf(reply: unknown): SignedIn {
  const user = userOf(reply);
  const token = isRecord(reply) ? text(reply.token) : null;
  if (!token) throw new ApiError(UNEXPECTED, 502);
  return { token, user };
}

const text = (value: unknown) => (typeof value === 'string' ? value : null);
