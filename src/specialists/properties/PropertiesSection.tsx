/*
 * Narrows the workspace's listings to real estate, then by search words, saved area and, if the
 * workspace names one, a single listing. The matches become cards, which get their unit details
 * from a map by listing id. The ids chosen for comparison are held here: cards report a toggle,
 * and the comparison button appears once two chosen properties exist.
 */
import Building from 'lucide-react-native/icons/building';

import type { SavedArea } from '@/core/wire/specialists/listings';
import { Picker } from '@/kit/controls/Picker';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { matchesArea } from '@/locale/geometry';
import { joined } from '@/locale/joined';
import { matcher } from '@/locale/matcher';

import { CardList } from '../CardList';
import { LinkRow } from '../LinkRow';
import { useSearchWords, WordFilters } from '../WordFilters';
import { useKeptState, useSpecialistWorkspace } from '../workspace';
import { Comparison } from './Comparison';
import { openAreaForm } from './forms';
import { PropertyCard } from './PropertyCard';

/** Lists homes and land with their costs. Up to three can be compared. */
export function PropertiesSection() {
  const workspace = useSpecialistWorkspace();
  const { state, listing: listingId } = workspace;
  const words = useSearchWords();
  const [areaKey, setAreaKey] = useKeptState('area', '');
  // Ids in the order of choosing, oldest first; `toggleCompared` relies on this order to drop the
  // oldest.
  const [comparedIds, setComparedIds] = useKeptState<readonly number[]>('compared', []);

  // Indexed once per render, so that cards and comparison needn't search the list. If a listing
  // had two entries, the later one would win.
  const detailsByListing = new Map(state.properties.map((details) => [details.listing, details]));
  // If the saved area no longer exists under this key, the result is undefined and the area filter
  // is simply not applied.
  const area = state.savedAreas.find((area) => keyOf(area) === areaKey);
  const properties = state.listings.filter(({ category }) => category === 'real-estate');
  const hasKeyword = matcher(words.keyword);
  const isInCity = matcher(words.city);
  // The conditions add up: a listing named by the workspace is still hidden if it doesn't match
  // the words or the area.
  const matches = properties.filter(
    (property) =>
      hasKeyword(property.title) &&
      isInCity(property.city ?? '') &&
      (listingId === undefined || property.id === listingId) &&
      (!area || matchesArea(area, property)),
  );
  // Taken from `properties`, not `matches`, so a chosen property stays in the comparison while the
  // filters hide it. The order is that of the listings, and ids without a listing drop out.
  const comparedListings = properties.filter(({ id }) => comparedIds.includes(id));

  function toggleCompared(id: number) {
    if (comparedIds.includes(id)) {
      setComparedIds(comparedIds.filter((comparedId) => comparedId !== id));
    } else {
      // Keeps the newest three: with 4, 7 and 9 chosen, adding 12 gives 7, 9 and 12. A new array
      // is built because React state must not be changed in place.
      setComparedIds([...comparedIds, id].slice(-MAX_COMPARED));
    }
  }

  // The empty picker value can't clash with an area's key, since the JSON of an object is never
  // empty. The radius is rounded to one decimal, so 2.349 shows as 2.3.
  return (
    <>
      <CardList
        items={matches}
        keyOf={({ id }) => id}
        header={
          <>
            <WordFilters words={words} />
            {state.savedAreas.length ? (
              <Picker
                label="منطقة البحث المحفوظة"
                value={areaKey}
                items={[
                  { value: '', label: 'كل المناطق' },
                  ...state.savedAreas.map((savedArea) => ({
                    value: keyOf(savedArea),
                    label: joined([savedArea.name, `${Math.round(savedArea.radius * 10) / 10} كم`]),
                  })),
                ]}
                onChange={setAreaKey}
              />
            ) : null}
            <LinkRow items={LINKS}>
              <SmallButton title="حفظ منطقة ونطاق بحث" onPress={() => openAreaForm(workspace)} />
            </LinkRow>
            <Text size={13} color={colors.ink2}>
              {state.discovery.personal
                ? 'الترتيب يستفيد من الفئات المحفوظة والبائعين الذين تتابعهم.'
                : 'تخصيص التوصيات متوقف.'}
            </Text>
          </>
        }
        empty={<Empty glyph={Building} title="لا عقارات بهذه المواصفات" />}
      >
        {(property) => (
          <PropertyCard
            listing={property}
            details={detailsByListing.get(property.id)}
            compared={comparedIds.includes(property.id)}
            onCompare={() => toggleCompared(property.id)}
          />
        )}
      </CardList>
      {comparedListings.length > 1 ? (
        <Comparison listings={comparedListings} detailsByListing={detailsByListing} />
      ) : null}
    </>
  );
}

/**
 * The compare button in PropertyActions states this number in its title, so change both together.
 */
const MAX_COMPARED = 3;

/** Saved areas have no id, and each reply brings new objects, so all their fields together are the key. */
const keyOf = (area: SavedArea) => JSON.stringify(area);

const LINKS = [
  { label: 'الخريطة ورسم منطقة البحث', path: '/map' },
  { label: 'ملفي العقاري ودليل المعلنين', path: '/broker' },
  { label: 'أدوات العقارات: الحاسبة والتقدير والمؤشر والمطورون', path: '/property-tools' },
];
