import Building from 'lucide-react-native/icons/building';

import type { SavedArea } from '@/core/wire/specialists/listings';
import { Picker } from '@/kit/controls/Picker';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { matcher } from '@/locale/matcher';
import { matchesArea } from '@/locale/geometry';
import { joined } from '@/locale/joined';

import { CardList } from '../CardList';
import { LinkRow } from '../LinkRow';
import { useWords, WordFilters } from '../WordFilters';
import { useKept, useSpecialistWorkspace } from '../workspace';
import { Comparison } from './Comparison';
import { openArea } from './forms';
import { PropertyCard } from './PropertyCard';

/** Lists homes and land with their costs. Up to three can be compared. */
export function PropertiesSection() {
  const workspace = useSpecialistWorkspace();
  const { state, listing } = workspace;
  const words = useWords();
  const [areaKey, setArea] = useKept('area', '');
  const [compared, setCompared] = useKept<readonly number[]>('compared', []);

  const units = new Map(state.properties.map((unit) => [unit.listing, unit]));
  const area = state.savedAreas.find((one) => keyOf(one) === areaKey);
  const properties = state.listings.filter(({ category }) => category === 'real-estate');
  const hasKeyword = matcher(words.keyword);
  const isInCity = matcher(words.city);
  const shown = properties.filter(
    (one) =>
      hasKeyword(one.title) &&
      isInCity(one.city ?? '') &&
      (listing === undefined || one.id === listing) &&
      (!area || matchesArea(area, one)),
  );
  const chosen = properties.filter(({ id }) => compared.includes(id));

  function toggleCompared(id: number) {
    if (compared.includes(id)) {
      setCompared(compared.filter((comparedId) => comparedId !== id));
    } else {
      setCompared([...compared, id].slice(-MAX_COMPARED));
    }
  }

  return (
    <>
      <CardList
        items={shown}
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
                  ...state.savedAreas.map((one) => ({
                    value: keyOf(one),
                    label: joined([one.name, `${Math.round(one.radius * 10) / 10} كم`]),
                  })),
                ]}
                onChange={setArea}
              />
            ) : null}
            <LinkRow items={LINKS}>
              <SmallButton title="حفظ منطقة ونطاق بحث" onPress={() => openArea(workspace)} />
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
        {(one) => (
          <PropertyCard
            listing={one}
            unit={units.get(one.id)}
            compared={compared.includes(one.id)}
            onCompare={() => toggleCompared(one.id)}
          />
        )}
      </CardList>
      {chosen.length > 1 ? <Comparison chosen={chosen} units={units} /> : null}
    </>
  );
}

const MAX_COMPARED = 3;

/** Saved areas have no id, and each reply brings new objects, so all their fields together are the key. */
const keyOf = (area: SavedArea) => JSON.stringify(area);

const LINKS = [
  { label: 'الخريطة ورسم منطقة البحث', path: '/map' },
  { label: 'ملفي العقاري ودليل المعلنين', path: '/broker' },
  { label: 'أدوات العقارات: الحاسبة والتقدير والمؤشر والمطورون', path: '/property-tools' },
];
