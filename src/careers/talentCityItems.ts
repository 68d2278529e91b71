import type { TalentProfile } from '@/core/wire/talent';
import { translate } from '@/locale/translate';

/** Picker items for cities, each with the name of its governorate. */
export const talentCityItems = (cities: TalentProfile['cities']) =>
  cities.map(({ id, name, gov }) => ({
    value: id,
    label: `${translate(name)} — ${translate(gov)}`,
  }));
