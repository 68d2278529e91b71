/*
 * Loads and shows the facilities around a position, taken from the link or from the device.
 * Nothing is requested until the user presses the load button; `load` then finds the position,
 * rounds it, fetches the guide and stores it in state. `Facilities` appears once a guide is stored
 * and filters it by kind on the device, without another request.
 */
import { useRouter } from 'expo-router';
import MapPin from 'lucide-react-native/icons/map-pin';
import { useState } from 'react';

import { get } from '@/core/requests';
import {
  readAreaGuide,
  type AreaGuide,
  type AreaGuidePlace,
  type FacilityKind,
} from '@/core/wire/areaGuide';
import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { openExternal } from '@/kit/frames/links';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { locateMe } from '@/locale/position';

import { AREA_GUIDE_KINDS, areaPoint, dateText, MAP_LICENCE, timeText } from './model';

/** Longer than usual: the server may have to ask OpenStreetMap first. */
const TIMEOUT_MS = 25_000;

/** Schools, health, shops and transport around a position. */
export function GuideScreen() {
  return (
    <MemberScreen title="دليل المنطقة">
      <Guide />
    </MemberScreen>
  );
}

function Guide() {
  const router = useRouter();
  // Only a link without both coordinates means the user's location. If just one is missing,
  // `areaPoint` throws instead of mixing the link with the device's position.
  const { lat, lng, title } = useRouteParams('lat', 'lng', 'title');
  // Without a position in the link, the guide is about the user's current location.
  const isAroundUser = !lat && !lng;
  // Null until the first successful load. It is set only after the reply has been read, so a
  // failed reload leaves the earlier guide on the screen.
  const [guide, setGuide] = useState<AreaGuide | null>(null);
  const { run, busy, error } = useAction();

  // The steps that can fail run inside `run`: locating, validating, fetching and reading.
  // `Feedback` shows the error that the same hook returns.
  const load = () =>
    run(async () => {
      const place = isAroundUser ? await locateMe() : { lat, lng };
      // Rounds before the path is built, so the request carries 30.044 rather than 30.04449.
      const point = areaPoint(place.lat, place.lng);
      const path = `/api/m/area-guide?lat=${point.lat}&lng=${point.lng}`;
      setGuide(readAreaGuide(await get(path, { timeoutMs: TIMEOUT_MS })));
    });

  // The title from the link counts as user content; the two fallback titles are the app's own
  // text.
  return (
    <>
      <Box style={styles.notes}>
        <Text userContent={Boolean(title)} weight="bold" size={20}>
          {title || (isAroundUser ? 'موقعي الحالي' : 'الموقع المختار')}
        </Text>
        <Text>
          مدارس وصحة وتسوق ومواصلات ضمن نحو 2 كم من الموقع التقريبي للإعلان. المسافات بخط مستقيم،
          وليست زمن قيادة أو حدود قبول مدرسية.
        </Text>
        <Text size={12} color={colors.ink2}>
          المصدر بيانات مجتمعية من OpenStreetMap؛ قد تكون ناقصة أو قديمة. تحقق من الجهة قبل اتخاذ
          قرار. هذا ليس تقييمًا لجودة المنطقة أو أمانها.
        </Text>
      </Box>
      <Button title="تحميل المرافق من OpenStreetMap" busy={busy} onPress={() => void load()} />
      <Feedback error={error} />
      {guide ? <Facilities guide={guide} /> : null}
      <Button
        outline
        title="عقارات قريبة من عملك حسب زمن الوصول"
        onPress={() => router.push('/commute')}
      />
      <Button
        outline
        title="المصدر والترخيص © OpenStreetMap contributors"
        onPress={() => openExternal(MAP_LICENCE)}
      />
    </>
  );
}

/**
 * The chosen kind lives here rather than in `Guide`, and survives a reload because this component
 * stays mounted while a guide is stored.
 */
function Facilities({ guide }: { guide: AreaGuide }) {
  const [kind, setKind] = useState<FacilityKind | ''>('');
  // The empty kind lets all places through. Filtering keeps the order of `guide.items`.
  const items = guide.items.filter((place) => !kind || place.kind === kind);
  return (
    <>
      <DataDates guide={guide} />
      <HorizontalScroll>
        {KINDS.map(([key, label]) => (
          <Choice key={key} label={label} selected={key === kind} onPress={() => setKind(key)} />
        ))}
      </HorizontalScroll>
      {items.length ? (
        items.map((place) => <Facility key={place.id} place={place} />)
      ) : (
        <Text color={colors.ink2}>
          لا توجد مرافق مسجلة في هذه الفئة ضمن العينة؛ لا يعني ذلك عدم وجودها.
        </Text>
      )}
    </>
  );
}

/**
 * The empty key is the chip for all kinds. The cast is needed because `Object.entries` types its
 * keys as plain strings.
 */
const KINDS: [FacilityKind | '', string][] = [
  ['', 'الكل'],
  ...(Object.entries(AREA_GUIDE_KINDS) as [FacilityKind, string][]),
];

function DataDates({ guide: { fetchedAt, sourceAt, cached, stale } }: { guide: AreaGuide }) {
  // `filter(Boolean)` removes the lines that don't apply: the warning for a guide that isn't
  // stale, and the source's date when it is empty. The remaining texts differ from each other, so
  // they can serve as keys.
  const lines = [
    stale ? 'نسخة محفوظة أقدم من أسبوع؛ نحدّثها في الخلفية.' : '',
    `وقت الجلب: ${timeText(fetchedAt)}`,
    sourceAt && `تاريخ قاعدة المصدر: ${timeText(sourceAt)}`,
    cached ? 'نسخة محفوظة تُحدَّث تلقائيًا كل أسبوع.' : 'تم جلب البيانات من المصدر.',
  ].filter(Boolean);
  return (
    <Box>
      {lines.map((line) => (
        <Text key={line} size={12} color={colors.ink2}>
          {line}
        </Text>
      ))}
    </Box>
  );
}

/**
 * A place may have no name, and then its kind is the heading. Only a real name is marked as user
 * content.
 */
function Facility({ place }: { place: AreaGuidePlace }) {
  // `distance` is in whole metres, and an empty `updated` hides the line with the date.
  const { name, kind, distance, updated, source } = place;
  return (
    <Box style={[ui.box, styles.facility]}>
      <Text userContent={Boolean(name)} weight="bold" size={16}>
        {name || AREA_GUIDE_KINDS[kind]}
      </Text>
      <Text color={colors.ink2}>{`${AREA_GUIDE_KINDS[kind]} · ${distance} م تقريبًا`}</Text>
      {updated ? (
        <Text size={12} color={colors.ink2}>
          {`آخر تعديل للمكان في المصدر: ${dateText(updated)}`}
        </Text>
      ) : null}
      <Tap
        accessibilityRole="link"
        accessibilityLabel="عرض المكان ومصدره على الخريطة"
        onPress={() => openExternal(source)}
        style={[ui.row, styles.source]}
      >
        <Icon of={MapPin} size={17} color={colors.navy} />
        <Text weight="medium" color={colors.navy}>
          عرض المكان ومصدره على الخريطة
        </Text>
      </Tap>
    </Box>
  );
}

const styles = {
  notes: { gap: 8 },
  facility: { gap: 4, paddingBottom: 8, backgroundColor: colors.card },
  source: { alignSelf: 'flex-start', gap: 6 },
} as const;
