/*
 * Lists the places saved for the market of the current search, and saves the search's location as
 * a new one. A tap passes the place and its full name to the parent through `onPick`. The parent
 * has to put that name into the search as `label`, with `src` set to 'place', or the choice won't
 * appear as selected. Failures to save or remove are shown by `notifyError`.
 */
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';
import House from 'lucide-react-native/icons/house';
import MapPin from 'lucide-react-native/icons/map-pin';
import Plus from 'lucide-react-native/icons/plus';

import { useSession } from '@/core/SessionProvider';
import { Choice } from '@/kit/controls/Choice';
import { notifyError } from '@/kit/data/errors';
import { Alert, confirm } from '@/kit/frames/Alert';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { coordinates } from '@/locale/locationScope';
import {
  PLACE_LABELS,
  removePlace,
  savePlace,
  useSavedPlaces,
  type SavedPlace,
} from '@/locale/savedPlaces';

import type { SearchQuery } from '../query';
import { marketIn } from './model';

/** Saved places such as home and work. A tap searches around one, a long press deletes it. */
export function SavedPlaces({
  value,
  onPick,
}: {
  value: SearchQuery;
  onPick: (place: SavedPlace, label: string) => void;
}) {
  const govs = useSession((session) => session.meta.govs);
  const market = marketIn(value);
  const places = useSavedPlaces().filter((place) => place.market === market);

  function askForLabel(): void {
    // A place is saved with its coordinates, so a search for a whole governorate, for example,
    // can't be saved.
    if (!coordinates(value)) {
      return notifyError(new Error('اختر مدينة أو استخدم موقعك الحالي أولًا، ثم احفظه.'));
    }
    const { lat, lng, gov, city, localCity, label } = value;
    // City ids are looked up inside their governorate. The name then falls back to the typed city,
    // the search's label and a fixed text; `||` also skips empty texts.
    const cityName = govs.find(({ id }) => id === gov)?.cities.find(({ id }) => id === city)?.name;
    const name = cityName || localCity || label || 'موقعي';
    // Built before the dialog opens, so its buttons save the location that the dialog names.
    const place = { name, market, lat: Number(lat), lng: Number(lng), gov, city, localCity };
    Alert.alert(
      'حفظ هذا المكان',
      `احفظ «${name}» باسم:`,
      KINDS.map((kind) => ({
        text: PLACE_LABELS[kind],
        onPress: () => void savePlace({ ...place, label: kind }).catch(notifyError),
      })),
      { cancelable: true },
    );
  }

  return (
    <Box style={styles.column}>
      <Text weight="medium">أماكني المحفوظة</Text>
      <Box style={styles.places}>
        {places.map((place) => (
          <Choice
            key={place.id}
            icon={ICONS[place.label]}
            label={place.label === 'other' ? fullName(place) : PLACE_LABELS[place.label]}
            selected={value.src === 'place' && value.label === fullName(place)}
            accessibilityHint="اضغط مطولًا للحذف"
            onPress={() => onPick(place, fullName(place))}
            onLongPress={() => void confirmRemoval(place)}
          />
        ))}
        <Choice icon={Plus} label="أضف مكانًا" selected={false} onPress={askForLabel} />
      </Box>
      {places.length ? null : (
        <Text size={13} color={colors.ink2}>
          اختر مكانك ثم «أضف مكانًا» لحفظه باسم البيت أو العمل. يُحفظ على هذا الجهاز فقط.
        </Text>
      )}
    </Box>
  );
}

/**
 * Deletes the place after a confirmation. The current search stays as it is, even if it is around
 * this place.
 */
async function confirmRemoval(place: SavedPlace): Promise<void> {
  const sure = await confirm(
    'حذف المكان المحفوظ',
    `حذف «${PLACE_LABELS[place.label]} · ${place.name}» من أماكنك؟`,
    {
      action: 'حذف',
      danger: true,
    },
  );
  if (sure) await removePlace(place.id).catch(notifyError);
}

/**
 * Serves both as the label given to `onPick` and as the text compared for `selected`, so both must
 * use the same format.
 */
const fullName = ({ label, name }: SavedPlace) => `${PLACE_LABELS[label]} · ${name}`;

/**
 * Sets the order of the buttons in the save dialog. A further kind also needs an entry in `ICONS`.
 */
const KINDS = ['home', 'work', 'other'] as const;

const ICONS = { home: House, work: BriefcaseBusiness, other: MapPin };

const styles = {
  column: { gap: 10 },
  places: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
