import { holds, looseText } from './searchText';
import { translate } from './translate';

/** Returns a function that tells whether a text, or its English translation, contains what the user typed. */
export function matcher(typed: string): (text: string) => boolean {
  const wanted = looseText(typed);
  return (text) => {
    if (!wanted || holds(looseText(text), wanted)) return true;
    const shown = translate(text);
    return shown !== text && holds(looseText(shown), wanted);
  };
}
