/*
 * Shows one chosen market as a row that folds out to edit its cities. The closed row sums up the
 * places; the open one has a chip for the whole market, a chip for each chosen city and a picker
 * to add more. An empty city list stands for the whole market, so clearing the cities widens the
 * listing's reach instead of hiding it. Edits build a new draft with the model's functions and go
 * to the parent, which also decides which row is open.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import X from 'lucide-react-native/icons/x';
import { useMemo } from 'react';

import type { MetaGovernorate } from '@/core/wire/meta';
import { Choice } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { regions } from '@/locale/markets';

import type { MarketsDraft } from '../marketsDraft';
import { MAX_TARGET_CITIES } from '../visibility';
import { citiesOf, cityName, wholeMarketText, withCity, withTarget } from './model';

interface TargetRowProps {
  /**
   * The whole draft is needed because `onChange` reports a whole draft, not just this market's
   * part.
   */
  draft: MarketsDraft;
  /**
   * One of the entries of `draft.targets`. Changes find it by its `country`, not by object
   * identity.
   */
  target: MarketsDraft['targets'][number];
  govs: readonly MetaGovernorate[];
  open: boolean;
  onToggle: () => void;
  onChange: (markets: MarketsDraft) => void;
}

/** A chosen market, with the cities in which the listing is shown. */
export function TargetRow({ draft, target, govs, open, onToggle, onChange }: TargetRowProps) {
  const { country, cities } = target;
  const { name } = regions[country];
  // Kept between renders because `citiesOf` builds a new list on each call, for Egypt from all
  // cities of all governorates.
  const cityChoices = useMemo(() => citiesOf(country, govs), [country, govs]);
  // Joining no cities gives an empty text, so the name of the whole market takes over. A city that
  // isn't in the list is shown by its raw value: id `7` reads as "7" while `govs` is empty.
  const placesText =
    cities.map((city) => cityName(city, cityChoices)).join('، ') || wholeMarketText(country);
  // Replaces the city list of this market only. The other targets and this one's price stay as
  // they are.
  const setCities = (cities: string[]) => onChange(withTarget(draft, country, { cities }));
  // The picker leaves out cities that are already chosen, which prevents duplicates, and
  // disappears once `MAX_TARGET_CITIES` is reached.
  return (
    <Box style={styles.card}>
      <Tap expanded={open} onPress={onToggle} style={styles.head}>
        <Text weight="bold" style={styles.grow}>
          {`${name} · ${placesText}`}
        </Text>
        <Icon of={open ? ChevronUp : ChevronDown} size={20} color={colors.ink3} />
      </Tap>
      {open ? (
        <Box style={styles.body}>
          <Text size={13} color={colors.ink2}>
            {`المدن التي يظهر فيها الإعلان في ${name}`}
          </Text>
          <Box style={styles.chips}>
            <Choice
              label={wholeMarketText(country)}
              selected={!cities.length}
              onPress={() => setCities([])}
            />
            {cities.map((city) => (
              <Choice
                key={city}
                icon={X}
                label={cityName(city, cityChoices)}
                selected
                onPress={() => setCities(cities.filter((otherCity) => otherCity !== city))}
              />
            ))}
          </Box>
          {cities.length < MAX_TARGET_CITIES ? (
            <Picker
              label={`أضف مدينة (حتى ${MAX_TARGET_CITIES})`}
              value=""
              items={cityChoices.filter(({ value }) => !cities.includes(value))}
              onChange={(city) => onChange(withCity(draft, target, city))}
            />
          ) : null}
        </Box>
      ) : null}
    </Box>
  );
}

const styles = {
  card: { borderWidth: 1, borderColor: bgTone('#E5E7EB'), borderRadius: 14 },
  head: { flexDirection: 'row', gap: 10, paddingHorizontal: 14, paddingVertical: 10 },
  grow: { flex: 1 },
  body: { gap: 10, paddingHorizontal: 14, paddingBottom: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
