import { translate } from './translate';

/** Whether a text holds what somebody typed, also as it stands on screen in their language. */
export const showsText = (text: string, typed: string): boolean =>
  text.includes(typed) || translate(text).toLowerCase().includes(typed.trim().toLowerCase());
