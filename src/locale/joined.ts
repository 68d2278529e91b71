import { translate } from './translate';

/** A line of facts, each in the reader's language whatever the others hold; what is missing falls out. */
export const joined = (parts: readonly (string | false | undefined)[], by = ' · '): string =>
  parts.flatMap((part) => (part ? translate(part) : [])).join(by);
