/*
 * Shows the fields for where to search and passes each change to `edit` as a function from the old
 * query to the new one. The owner holds the query; nothing here keeps a copy of it. Market,
 * position, saved places, areas or town, radius and the item's place sit in a memoised part, apart
 * from the two text fields. A found position or picked place also goes to `onLocated`, so that the
 * owner can act on it at once. In search scope a further button stores the current location as the
 * default for browsing.
 */
import House from 'lucide-react-native/icons/house';
import MapPin from 'lucide-react-native/icons/map-pin';
import { memo, useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { MetaGovernorate } from '@/core/wire/meta';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { LabelledPicker } from '@/kit/controls/Picker';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { areaKeys, locationError, locationLabel, locationParams } from '@/locale/locationScope';
import { MARKETS, regions } from '@/locale/markets';
import { hasSeveralPlaces } from '@/locale/places';
import { setPreferences } from '@/locale/preferences';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { withArticle } from '@/locale/withArticle';

import type { SearchQuery } from '../query';
import { patch, type Edit } from '../queryChanges';
import { AreaPicker } from './AreaPicker';
import {
  aroundPoint,
  hasCentre,
  isAtPoint,
  marketIn,
  PLACE_KEYS,
  withLocation,
  withMarket,
} from './model';
import { RadiusPicker } from './RadiusPicker';
import { SavedPlaces } from './SavedPlaces';
import { CityAbroadFields, EgyptCityFields, type PlaceFieldsProps } from './TownFields';
import { useSearchHere } from './useSearchHere';

interface MainFiltersProps extends PlaceFieldsProps {
  /** Called after `edit` when the user chose their own position or a saved place. */
  onLocated?: (next: SearchQuery) => void;
}

interface LocationFiltersProps extends MainFiltersProps {
  /** "search" offers to make the location the default; "global" edits the default itself. */
  scope?: 'search' | 'global';
}

/** The location filters: market, place and radius. */
export function LocationFilters({
  value,
  edit,
  onLocated,
  scope = 'search',
}: LocationFiltersProps) {
  // `scope` decides only whether the button for the default location shows. A district or street
  // that isn't set becomes an empty text, which keeps both fields controlled.
  return (
    <Box style={styles.column}>
      <MainFilters value={value} edit={edit} onLocated={onLocated} />
      {scope === 'search' ? <MakeDefaultButton value={value} /> : null}
      <Field
        label="الحي أو المنطقة"
        placeholder="مثال: المعادي"
        maxLength={100}
        value={value.district ?? ''}
        onChangeText={(district) => edit((query) => patch(query, { district }))}
      />
      <Field
        label="الشارع"
        placeholder="مثال: شارع النصر"
        maxLength={100}
        value={value.street ?? ''}
        onChangeText={(street) => edit((query) => patch(query, { street }))}
      />
      <Text size={12} color={colors.ink2}>
        نطلب موقعك التقريبي أثناء الاستخدام فقط، ولا نحفظ موقعك الدقيق. المسافات تقريبية من مركز
        مدينة المعلن، وليست مسافة الطريق.
      </Text>
    </Box>
  );
}

/**
 * Derived from the full list, so a key added to `PLACE_KEYS` is compared below without further
 * work. A filter that is missing from that list would change without the main filters rendering
 * again.
 */
const MAIN_KEYS = PLACE_KEYS.filter((key) => key !== 'district' && key !== 'street');

/**
 * Returns true to skip a render. A new function for `edit` or `onLocated` counts as a change, so
 * the main filters don't go on calling an old handler. Because district and street are left out,
 * `value` in there can be behind in those two, which is why the edits start from the `query` they
 * are given.
 */
const haveSameFilters = (before: MainFiltersProps, next: MainFiltersProps) =>
  before.edit === next.edit &&
  before.onLocated === next.onLocated &&
  MAIN_KEYS.every((key) => before.value[key] === next.value[key]);

/** All filters except district and street. Typing in those two doesn't render these again. */
const MainFilters = memo(function MainFilters({ value, edit, onLocated }: MainFiltersProps) {
  const govs = useSession((session) => session.meta.govs);
  const market = marketIn(value);
  // Chosen areas take the place of the town fields and the radius, so both are hidden while there
  // are any. The area picker itself stays even in a market without several places, since the areas
  // could not be removed otherwise.
  const hasAreas = areaKeys(value.areas).length > 0;

  // `edit` returns nothing, so the change is run a second time here to get the query for
  // `onLocated`. It must therefore be a pure function that gives the same result each time.
  const applyLocation: Edit = (change) => {
    edit(change);
    onLocated?.(change(value));
  };
  const { locate, locating } = useSearchHere(value, applyLocation);

  // The radius picker's key is made of source and coordinates: a new centre mounts a fresh picker,
  // without state from the old one. Around a point a radius is required, so `allowNone` is false
  // there; around a town it may be left out.
  return (
    <>
      <LabelledPicker
        label="سوق التصفح"
        value={market}
        items={MARKET_ITEMS}
        onChange={(country) => edit((query) => withMarket(query, country))}
      />
      <Button
        outline
        title={locating ? 'جارٍ تحديد موقعك…' : 'استخدم موقعي الحالي'}
        busy={locating}
        onPress={locate}
      />
      {isAtPoint(value) ? <PointCard value={value} edit={edit} govs={govs} /> : null}
      <SavedPlaces
        value={value}
        onPick={(place, label) =>
          applyLocation((query) => aroundPoint(query, place, 'place', govs, label))
        }
      />
      {hasSeveralPlaces(market) || hasAreas ? <AreaPicker value={value} edit={edit} /> : null}
      {hasAreas ? null : market === 'EG' ? (
        <EgyptCityFields value={value} edit={edit} govs={govs} />
      ) : (
        <CityAbroadFields value={value} edit={edit} />
      )}
      {!hasAreas && hasCentre(value, govs) ? (
        <Box style={styles.labelled}>
          <Text weight="medium">نطاق البحث</Text>
          <RadiusPicker
            key={`${value.src} ${value.lat} ${value.lng}`}
            value={value.radius}
            allowNone={!isAtPoint(value)}
            onChange={(radius) => edit((query) => patch(query, { radius }))}
          />
        </Box>
      ) : null}
      <ItemPlace value={value} edit={edit} />
    </>
  );
}, haveSameFilters);

/**
 * Built once outside the component, so the picker gets the same array in each render.
 */
const MARKET_ITEMS = MARKETS.map((value) => ({ value, label: regions[value].name }));

/**
 * Sums up a search around a point: its name, with the governorate if there is one, and the radius.
 * The button for changing it sets an empty location, after which this card is no longer needed and
 * the place can be chosen anew.
 */
function PointCard({ value, edit, govs }: PlaceFieldsProps & { govs: readonly MetaGovernorate[] }) {
  const { lat, lng, radius, src } = value;
  const market = marketIn(value);
  // Saved searches don't keep the name of their place.
  const label = value.label ?? locationLabel({ lat, lng }, { govs }, market);
  // Governorates are looked up for Egypt only. For other markets, or an unknown id, this is
  // undefined and the filter below drops it, so no stray comma follows the label.
  const gov = market === 'EG' ? govs.find(({ id }) => id === value.gov)?.name : undefined;
  // With 'gps' the distance is said to be from the user, with other sources from the place. At a
  // radius of 10 the text says up to 10 km; without a radius it isn't used, and a general line
  // shows instead.
  const radiusText =
    src === 'gps'
      ? `الإعلانات حتى ${radius} كم من موقعك`
      : `الإعلانات حتى ${radius} كم من هذا المكان`;
  return (
    <Box style={styles.point}>
      <Icon of={MapPin} color={colors.navy} />
      <Box style={styles.grow}>
        <Text userContent weight="bold" size={16}>
          {[label, gov ?? ''].filter(Boolean).map(translate).join(say('، ', ', '))}
        </Text>
        <Text size={13} color={colors.ink2}>
          {radius ? radiusText : 'الإعلانات حول موقعك'}
        </Text>
      </Box>
      <Tap onPress={() => edit((query) => withLocation(query, {}))} style={styles.change}>
        <Text weight="bold" color={colors.navy}>
          تغيير
        </Text>
      </Tap>
    </Box>
  );
}

/**
 * Limits the results by where the item itself is, relative to the market being browsed. The choice
 * with the value undefined stands for no limit.
 */
function ItemPlace({ value, edit }: PlaceFieldsProps) {
  const { name } = regions[marketIn(value)];
  // Used in the English labels only; the Arabic ones take `name` as it is.
  const country = withArticle(translate(name));
  return (
    <Box style={styles.labelled}>
      <Choices<SearchQuery['place']>
        label="مكان السلعة"
        value={value.place}
        items={[
          { value: undefined, label: 'الكل' },
          { value: 'local', label: say(`داخل ${name}`, `In ${country}`) },
          { value: 'abroad', label: say(`خارج ${name} فقط`, `Outside ${country} only`) },
        ]}
        onChange={(place) => edit((query) => patch(query, { place }))}
      />
      <Text size={13} color={colors.ink2}>
        بعض الإعلانات تظهر في أكثر من دولة، والبطاقة تذكر أين السلعة فعلًا.
      </Text>
    </Box>
  );
}

/**
 * Offers to store the search's location as the default, and confirms it for as long as the filters
 * still match what was stored.
 */
function MakeDefaultButton({ value }: { value: SearchQuery }) {
  const { run, busy } = useAction({ alerts: true });
  const [savedKey, setSavedKey] = useState('');
  const preferences = { market: marketIn(value), browseLocation: locationParams(value) };
  // Comparing texts lets the confirmation follow the filters. After saving with market 'EG', a
  // switch to another market gives a different key and the offer returns; going back to the same
  // location shows the confirmation again.
  const key = JSON.stringify(preferences);

  const save = () =>
    run(async () => {
      // Refuses a location that can't serve as a default before anything is written, so the
      // preferences keep their old value.
      const problem = locationError(value);
      if (problem) throw new Error(problem);
      await setPreferences(preferences);
      // This `key` is from the render in which the button was pressed. If the filters change
      // during the save, the confirmation belongs to what was stored and not to the newer choice.
      setSavedKey(key);
    });

  return (
    <Tap busy={busy} onPress={() => void save()} style={styles.makeDefault}>
      <Icon of={House} size={20} color={savedKey === key ? colors.ok : colors.navy} />
      <Text
        accessibilityLiveRegion="polite"
        color={savedKey === key ? colors.ok : colors.navy}
        style={styles.grow}
      >
        {savedKey === key
          ? 'صار موقعك الافتراضي'
          : 'اجعله موقعي الافتراضي (يطبَّق الآن على هذا البحث فقط)'}
      </Text>
    </Tap>
  );
}

const styles = {
  column: { gap: 18 },
  labelled: { gap: 8 },
  grow: { flex: 1 },
  point: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 16,
    backgroundColor: colors.light,
  },
  change: { alignItems: 'center' },
  makeDefault: { flexDirection: 'row', gap: 10 },
} as const;
