import { containsQuery, looseText } from './searchText';
import { translate } from './translate';

/** Returns a function that tells whether a text, or its English translation, contains what the user typed. */
export function matcher(query: string): (text: string) => boolean {
  const looseQuery = looseText(query);
  return (text) => {
    if (!looseQuery || containsQuery(looseText(text), looseQuery)) return true;
    const translation = translate(text);
    return translation !== text && containsQuery(looseText(translation), looseQuery);
  };
}
