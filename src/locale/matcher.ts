import { holds, looseText } from './searchText';
import { translate } from './translate';

/** Tells the texts that hold what somebody typed, as they are or as they show in English. */
export function matcher(typed: string): (text: string) => boolean {
  const wanted = looseText(typed);
  return (text) => {
    if (!wanted || holds(looseText(text), wanted)) return true;
    const shown = translate(text);
    return shown !== text && holds(looseText(shown), wanted);
  };
}
