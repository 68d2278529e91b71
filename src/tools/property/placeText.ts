import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** "العين السخنة، السويس" */
export const placeText = ({ city, gov }: { city: string; gov: string }): string =>
  [city, gov].filter(Boolean).map(translate).join(say('، ', ', '));
