/*
 * Loads the specialist listings, turns them into pins, and shows them both on the map and as a
 * list below it. The typed prices and the drawn polygon are the shared state: prices decide which
 * pins exist, and the polygon then narrows these to the count and the list. The map itself keeps
 * showing the pins outside the area. Once a corner is drawn, a form appears that can store the
 * polygon under a name.
 */
import { useRouter } from 'expo-router';
import { memo, useState } from 'react';

import { loadSpecialists, saveSpecialists } from '@/core/documents';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import { Button } from '@/kit/controls/Button';
import { card, Chevron } from '@/kit/controls/menu';
import { Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { AmountField } from '@/kit/forms/AmountField';
import { Field } from '@/kit/forms/Field';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { num } from '@/kit/look/format';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import type { Point } from '@/lib/distance';
import { regions, type MarketCode } from '@/locale/markets';
import { usePreferences } from '@/locale/preferences';

import { AreaMap } from './AreaMap';
import { markersInside, markersOf, savedAreaOf, type MapMarker } from './model';

/** The listings of a category on a map, where the user can draw a search area. */
export function MapScreen() {
  return (
    <MemberScreen title="البحث على الخريطة">
      <MapContent />
    </MemberScreen>
  );
}

function MapContent() {
  const specialists = useResource(loadSpecialists);
  // The search is a component of its own, so its state and hooks start with listings at hand.
  return <Loaded of={specialists}>{({ listings }) => <MapSearch listings={listings} />}</Loaded>;
}

function MapSearch({ listings }: { listings: readonly SpecialistListing[] }) {
  const router = useRouter();
  const { category } = useRouteParams('category');
  const market = usePreferences((preferences) => preferences.market);
  // Both limits stay as typed text; `markersOf` parses them, and an empty one sets no limit.
  const [min, setMin] = useState('');
  const [max, setMax] = useState('');
  const [polygon, setPolygon] = useState<readonly Point[]>([]);

  // `||` rather than `??`, so an empty category in the route also falls back to property.
  const markers = markersOf(listings, { category: category || 'real-estate', min, max });
  // With fewer than three corners this is all the pins, so the count and list shrink only from the
  // third corner on.
  const markersInArea = markersInside(markers, polygon);
  const open = (id: number) => router.push(`/listing/${id}`);
  // `AreaMap` reads `initial` only when it mounts. Typing a price changes the first pin but leaves
  // the map where the user moved it.
  return (
    <>
      <Box style={styles.prices}>
        <Box style={styles.fill}>
          <AmountField label="أقل سعر" value={min} onChangeText={setMin} />
        </Box>
        <Box style={styles.fill}>
          <AmountField label="أعلى سعر" value={max} onChangeText={setMax} />
        </Box>
      </Box>
      <AreaMap
        initial={markers[0] ?? mainCityPoint(market)}
        markers={markers}
        polygon={polygon}
        onPolygon={setPolygon}
        onSelect={open}
      />
      {polygon.length ? <SaveAreaForm polygon={polygon} /> : null}
      <Text accessibilityLiveRegion="polite" weight="bold" size={17}>
        {`العروض داخل الحدود: ${num(markersInArea.length)}`}
      </Text>
      {markers.length ? null : (
        <Text color={colors.ink2}>
          لا توجد عروض ذات موقع في هذه الفئة. يمكنك حفظ منطقة والعودة لاحقًا.
        </Text>
      )}
      {markersInArea.length ? <FoundListings markers={markersInArea} onOpen={open} /> : null}
    </>
  );
}

/** The approximate position of a market's main city, where a map without listings opens. */
function mainCityPoint(market: MarketCode): Point {
  // Rounds to hundredths of a degree, as the pins are: 30.0444 would become 30.04. `toFixed` gives
  // a string, hence `Number`.
  const { lat, lng } = regions[market];
  return { lat: Number(lat.toFixed(2)), lng: Number(lng.toFixed(2)) };
}

/** Saves the drawn area, which becomes a filter of the property search. */
function SaveAreaForm({ polygon }: { polygon: readonly Point[] }) {
  // The form is mounted only while the polygon has a corner, so clearing the border also discards
  // the typed name.
  const [name, setName] = useState('');
  // The polygon that was saved last. A changed one can be saved again.
  const [savedPolygon, setSavedPolygon] = useState<readonly Point[] | null>(null);
  const { run, busy, error } = useAction();
  // Compares identity, not corners. Each edit on the map makes a new array, so removing a corner
  // and tapping the same place again counts as a change.
  const isSaved = savedPolygon === polygon;
  const save = () =>
    run(async () => {
      // `savedAreaOf` throws if the border is invalid, for example when it crosses itself. Inside
      // this callback the throw rejects the action, and nothing is sent or marked as saved.
      await saveSpecialists('area.save', savedAreaOf(polygon, name));
      // Marks the polygon from the time of the press. If the user edits the area while the request
      // runs, the newer polygon still counts as unsaved.
      setSavedPolygon(polygon);
    });
  // Saving needs three corners, the same threshold at which the area starts to filter pins.
  return (
    <Box style={styles.save}>
      <Field label="اسم منطقة البحث" value={name} onChangeText={setName} />
      <Button
        title="حفظ المنطقة المرسومة"
        busy={busy}
        disabled={polygon.length < 3 || isSaved}
        onPress={() => void save()}
      />
      <Feedback
        error={error}
        notice={isSaved ? 'حُفظت المنطقة؛ اخترها من فلاتر العقارات.' : undefined}
      />
    </Box>
  );
}

function FoundListings({
  markers,
  onOpen,
}: {
  markers: readonly MapMarker[];
  onOpen: (id: number) => void;
}) {
  // The dividing line belongs to the lower of two rows, so the first row goes without and no line
  // touches the top of the card.
  return (
    <Box style={[card, styles.found]}>
      {markers.map(({ id, title }, index) => (
        <Row key={id} id={id} title={title} ruled={index > 0} onOpen={onOpen} />
      ))}
    </Box>
  );
}

interface RowProps extends Pick<MapMarker, 'id' | 'title'> {
  /**
   * Whether a line is drawn above this row.
   */
  ruled: boolean;
  onOpen: (id: number) => void;
}

/** Memoised: there may be many rows, and each letter of a typed price filters them. */
const Row = memo(function Row({ id, title, ruled, onOpen }: RowProps) {
  return (
    <Tap
      userContent
      accessibilityLabel={title}
      onPress={() => onOpen(id)}
      pressedColor={bgTone('#F5F8F9')}
      style={ruled ? styles.nextRow : styles.row}
    >
      <Text userContent weight="medium" numberOfLines={2} style={styles.fill}>
        {title}
      </Text>
      <Chevron />
    </Tap>
  );
});

/**
 * Stands outside `styles` because `nextRow` spreads it, and an object can't refer to itself while
 * it is being built.
 */
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  minHeight: 56,
  paddingHorizontal: 14,
  paddingVertical: 10,
} as const;

const styles = {
  fill: { flex: 1 },
  prices: { flexDirection: 'row', gap: 10 },
  save: { gap: 12 },
  found: { overflow: 'hidden' },
  row,
  nextRow: { ...row, borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4') },
} as const;
