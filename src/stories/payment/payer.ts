const NOT_IN_NUMBER = /[^0-9\u0660-\u0669+]/g;

/** Keeps only the digits and the plus sign of a typed number. */
export const cleanNumber = (text: string): string => text.replace(NOT_IN_NUMBER, '').slice(0, 14);

export const isCompleteNumber = (phone: string): boolean => phone.replace('+', '').length >= 11;

/** An Egyptian number without its country code, as wallets write it; others stay as they are. */
export const nationalNumber = (phone = ''): string => cleanNumber(phone.replace(/^\+?20/, '0'));
