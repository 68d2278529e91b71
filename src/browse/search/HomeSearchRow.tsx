/*
 * Draws the row that stands in for the search bar: a pressable label, the filter button and the
 * location. It holds no state and takes no typing; each of the three parts just calls its own
 * callback from the parent.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import Search from 'lucide-react-native/icons/search';

import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

import { FilterButton } from './FilterButton';

interface HomeSearchRowProps {
  /**
   * Cut after one line. Its colour and its handling as user content depend on active.
   */
  label: string;
  /** True if the label is the searched text, not a placeholder. */
  active: boolean;
  onSearch: () => void;
  filterCount: number;
  onFilter: () => void;
  /**
   * Part of the spoken label even while only the pin is shown, so a screen reader names the place
   * in both cases.
   */
  locationName: string;
  /** True if the user chose the location: its name is then shown. */
  locationChosen: boolean;
  onLocation: () => void;
}

/** A button that looks like the search bar and opens it, with the location beside it. */
export function HomeSearchRow({
  label,
  active,
  onSearch,
  filterCount,
  onFilter,
  locationName,
  locationChosen,
  onLocation,
}: HomeSearchRowProps) {
  // The filter button lies beside the pressable words, not within them, so pressing it doesn't
  // open the search as well.
  return (
    <Box style={styles.row}>
      <Box style={styles.field}>
        <Tap
          accessibilityRole="search"
          accessibilityLabel="ابحث في السوق"
          onPress={onSearch}
          style={styles.words}
        >
          <Icon of={Search} size={23} color={colors.ink3} />
          <Text
            userContent={active}
            size={16}
            color={active ? colors.ink : colors.ink3}
            numberOfLines={1}
            style={styles.label}
          >
            {label}
          </Text>
        </Tap>
        <FilterButton count={filterCount} onPress={onFilter} />
      </Box>
      <Tap
        userContent
        accessibilityLabel={`${translate('اختيار موقع البحث')}: ${translate(locationName)}`}
        onPress={onLocation}
        style={locationChosen ? styles.chosenPlace : styles.place}
      >
        <Icon of={MapPin} size={locationChosen ? 16 : 22} color={colors.navy} />
        {locationChosen ? (
          <Text size={11} weight="bold" color={colors.navy} numberOfLines={2} style={styles.name}>
            {locationName}
          </Text>
        ) : null}
      </Tap>
    </Box>
  );
}

/**
 * The square for the pin alone, and the base of the wider button that shows a name.
 */
const place = {
  width: 52,
  height: 52,
  alignItems: 'center',
  borderWidth: 1,
  borderColor: bgTone('#E5E7EB'),
  borderRadius: 18,
  backgroundColor: bgTone('#fff'),
} as const;

/**
 * The chosen place has to undo the fixed width of 52 it inherits. It then grows with the name from
 * 52 up to 92, and a longer name wraps to two small lines instead of squeezing the search field.
 */
const styles = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { ...ui.row, ...ui.field, flex: 1, paddingVertical: 0 },
  words: { flex: 1, flexDirection: 'row', gap: 10, minHeight: 50 },
  label: { flex: 1 },
  place,
  chosenPlace: {
    ...place,
    width: 'auto',
    minWidth: 52,
    maxWidth: 92,
    paddingHorizontal: 8,
    borderColor: colors.navy,
    backgroundColor: colors.light,
  },
  name: { lineHeight: 14, textAlign: 'center' },
} as const;
