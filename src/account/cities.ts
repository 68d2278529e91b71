import type { MetaGovernorate } from '@/core/wire/meta';
import { translate } from '@/locale/translate';

/** Egypt's cities as picker items. The label is the governorate, then the city. */
export const cityItems = (govs: readonly MetaGovernorate[], separator: string) =>
  govs.flatMap((gov) =>
    gov.cities.map((city) => ({
      value: city.id,
      label: `${translate(gov.name)}${separator}${translate(city.name)}`,
    })),
  );
