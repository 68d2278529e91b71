import House from 'lucide-react-native/icons/house';
import MapPin from 'lucide-react-native/icons/map-pin';
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { MetaGovernorate } from '@/core/wire/catalog';
import { Button } from '@/kit/Button';
import { Choices } from '@/kit/Choice';
import { Field } from '@/kit/Field';
import { Icon } from '@/kit/Icon';
import { LabelledPicker } from '@/kit/Picker';
import { Box, Tap } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useAction } from '@/kit/useAction';
import { areaKeys, locationError, locationParams } from '@/locale/locationScope';
import { MARKETS, regions } from '@/locale/markets';
import { setPreferences } from '@/locale/preferences';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import type { SearchQuery } from '../query';
import { patch } from '../queryMoves';
import { AreaPicker } from './AreaPicker';
import { aroundPoint, hasCentre, inMarket, isAtPoint, lookIn, marketIn } from './model';
import { RadiusPicker } from './RadiusPicker';
import { SavedPlaces } from './SavedPlaces';
import { EgyptPlace, MarketPlace, type PartProps } from './TownFields';
import { useHere } from './useHere';

interface LocationFiltersProps {
  value: SearchQuery;
  onChange: (next: SearchQuery) => void;
  /** Hears, after `onChange`, of a device position or a saved place. */
  onLocated?: (next: SearchQuery) => void;
  /** "search" offers to make the place the default, "global" is about the default itself. */
  scope?: 'search' | 'global';
}

/** Where to look: the market, a place in it, and how far around. */
export function LocationFilters({
  value,
  onChange,
  onLocated,
  scope = 'search',
}: LocationFiltersProps) {
  const govs = useSession((session) => session.meta.govs);
  const market = marketIn(value);
  const byArea = areaKeys(value.areas).length > 0;

  function located(next: SearchQuery): void {
    onChange(next);
    onLocated?.(next);
  }
  const { locate, locating } = useHere(value, located);

  return (
    <Box style={styles.column}>
      <LabelledPicker
        label="سوق التصفح"
        value={market}
        items={MARKET_ITEMS}
        onChange={(country) => onChange(inMarket(value, country))}
      />
      <Button
        outline
        title={locating ? 'جارٍ تحديد موقعك…' : 'استخدم موقعي الحالي'}
        busy={locating}
        onPress={locate}
      />
      {isAtPoint(value) ? <PointCard value={value} onChange={onChange} govs={govs} /> : null}
      <SavedPlaces
        value={value}
        onPick={(place, label) => located(aroundPoint(value, place, 'place', govs, label))}
      />
      <AreaPicker value={value} onChange={onChange} />
      {byArea ? null : market === 'EG' ? (
        <EgyptPlace value={value} onChange={onChange} govs={govs} />
      ) : (
        <MarketPlace value={value} onChange={onChange} />
      )}
      {!byArea && hasCentre(value, govs) ? (
        <Box style={styles.labelled}>
          <Text weight="medium">نطاق البحث</Text>
          <RadiusPicker
            key={`${value.src} ${value.lat} ${value.lng}`}
            value={value.radius}
            allowNone={!isAtPoint(value)}
            onChange={(radius) => onChange(patch(value, { radius }))}
          />
        </Box>
      ) : null}
      <ItemPlace value={value} onChange={onChange} />
      {scope === 'search' ? <MakeDefault value={value} /> : null}
      <Field
        label="الحي أو المنطقة"
        placeholder="مثال: المعادي"
        maxLength={100}
        value={value.district ?? ''}
        onChangeText={(district) => onChange(patch(value, { district }))}
      />
      <Field
        label="الشارع"
        placeholder="مثال: شارع النصر"
        maxLength={100}
        value={value.street ?? ''}
        onChangeText={(street) => onChange(patch(value, { street }))}
      />
      <Text size={12} color={colors.ink2}>
        نطلب موقعك التقريبي أثناء الاستخدام فقط، ولا نحفظ موقعك الدقيق. المسافات تقريبية من مركز
        مدينة المعلن، وليست مسافة الطريق.
      </Text>
    </Box>
  );
}

const MARKET_ITEMS = MARKETS.map((value) => ({ value, label: regions[value].name }));

function PointCard({ value, onChange, govs }: PartProps & { govs: readonly MetaGovernorate[] }) {
  const { label, radius, src } = value;
  const gov = marketIn(value) === 'EG' && govs.find(({ id }) => id === value.gov)?.name;
  const around =
    src === 'gps'
      ? `الإعلانات حتى ${radius} كم من موقعك`
      : `الإعلانات حتى ${radius} كم من هذا المكان`;
  return (
    <Box style={styles.point}>
      <Icon of={MapPin} color={colors.navy} />
      <Box style={styles.grow}>
        <Text userContent weight="bold" size={16}>
          {[label || 'موقعي الحالي', gov || '']
            .filter(Boolean)
            .map(translate)
            .join(say('، ', ', '))}
        </Text>
        <Text size={13} color={colors.ink2}>
          {radius ? around : 'الإعلانات حول موقعك'}
        </Text>
      </Box>
      <Tap onPress={() => onChange(lookIn(value, {}))} style={styles.change}>
        <Text weight="bold" color={colors.navy}>
          تغيير
        </Text>
      </Tap>
    </Box>
  );
}

function ItemPlace({ value, onChange }: PartProps) {
  const { name } = regions[marketIn(value)];
  return (
    <Box style={styles.labelled}>
      <Choices<SearchQuery['place']>
        label="مكان السلعة"
        value={value.place}
        items={[
          { value: undefined, label: 'الكل' },
          { value: 'local', label: say(`داخل ${name}`, `In ${translate(name)}`) },
          { value: 'abroad', label: say(`خارج ${name} فقط`, `Outside ${translate(name)} only`) },
        ]}
        onChange={(place) => onChange(patch(value, { place }))}
      />
      <Text size={13} color={colors.ink2}>
        بعض الإعلانات تظهر في أكثر من دولة، والبطاقة تذكر أين السلعة فعلًا.
      </Text>
    </Box>
  );
}

function MakeDefault({ value }: { value: SearchQuery }) {
  const { run, busy } = useAction({ alerts: true });
  const [made, setMade] = useState('');
  const place = { market: marketIn(value), browseLocation: locationParams(value) };
  const key = JSON.stringify(place);

  const save = () =>
    run(async () => {
      const problem = locationError(value);
      if (problem) throw new Error(problem);
      await setPreferences(place);
      setMade(key);
    });

  return (
    <Tap busy={busy} onPress={() => void save()} style={styles.makeDefault}>
      <Icon of={House} size={20} color={made === key ? colors.ok : colors.navy} />
      <Text
        accessibilityLiveRegion="polite"
        color={made === key ? colors.ok : colors.navy}
        style={styles.grow}
      >
        {made === key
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
