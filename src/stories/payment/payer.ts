const OTHERS = /[^0-9\u0660-\u0669+]/g;

/** What stays of a typed number; its digits keep their look. */
export const typedNumber = (text: string): string => text.replace(OTHERS, '').slice(0, 14);

export const isWholeNumber = (typed: string): boolean => typed.replace('+', '').length >= 11;

/** An Egyptian number as wallets write it; any other as it is. */
export const nationalNumber = (phone = ''): string => typedNumber(phone.replace(/^\+?20/, '0'));
