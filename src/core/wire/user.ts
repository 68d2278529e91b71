import {
  asText,
  checked,
  flag,
  itemsOf,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

export type AccountType = Read<typeof readAccountType>;
const readAccountType = oneOf('individual', 'business');

/** The signed-in user, from "/api/m/me". */
export type SessionUser = Read<typeof readUser>;
export const readUser = record({
  id: checked(number, (id) => Number.isInteger(id) && id > 0),
  name: or(text, ''),
  phone: or(text, ''),
  account_type: or(readAccountType, 'individual'),
  business_name: orNull(text),
  city_id: orNull(number),
  verified: or(flag, false),
  avatar: orNull(text),
  created_at: or(text, ''),
});

export const readMe = record({ user: readUser });

export type SignInReply = Read<typeof readSignInReply>;
export const readSignInReply = record({ token: text, user: readUser });

/** The receipt for a deleted account. The account is also deleted if the reply contains none. */
export const readDeletion = or(record({ reference: maybe(asText) }), { reference: undefined });

/** The reply to a request that blocks or unblocks a user: whether they are blocked now. */
export const readBlock = record({ blocked: flag });

const readBlockedAccount = record({ id: number, name: or(text, '') });
export const readBlockedAccounts = itemsOf(readBlockedAccount);
