/*
 * Searches for properties within a chosen travel time of one place. The place comes from the
 * route's coordinates or from the phone's position, and without one the search button stays
 * disabled. Time, travel mode and property type are only stored when they change; pressing the
 * button sends them together and replaces the result. Locating and searching share one action
 * state, whose error appears above the button.
 */
import { useRouter } from 'expo-router';
import Clock from 'lucide-react-native/icons/clock';
import { useState } from 'react';

import { Comms, type CommuteQuery } from '@/core/accountApi';
import { egp } from '@/core/amounts';
import { readCommute, type CommuteMatch, type CommuteResult } from '@/core/wire/commute';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { card } from '@/kit/controls/menu';
import { Empty, Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { FormResult } from '@/kit/forms/FormResult';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import type { Point } from '@/lib/distance';
import { ltr } from '@/lib/ltr';
import { countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { coordinates } from '@/locale/locationScope';
import { locateMe, LocationFailure, toLocationFailure } from '@/locale/position';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** Finds homes and offices within a certain travel time of a place, such as the user's work. */
export function CommuteScreen() {
  return (
    <MemberScreen title="عقار حسب زمن الوصول" scroll={false}>
      <Search />
    </MemberScreen>
  );
}

/**
 * `label` is the text shown before the coordinates. It goes through `translate`, so it can be one
 * of the fixed Arabic texts or the title from the route.
 */
type Origin = Point & { label: string };

function Search() {
  const route = useRouteParams('lat', 'lng', 'title');
  // The initializer runs on the first render only, so later changes of the route parameters don't
  // replace a place that the user has set since. Route values are text and become numbers here,
  // after `coordinates` has accepted them.
  const [origin, setOrigin] = useState<Origin | null>(() =>
    coordinates(route)
      ? {
          lat: Number(route.lat),
          lng: Number(route.lng),
          label: route.title || 'الموقع المختار',
        }
      : null,
  );
  const [minutes, setMinutes] = useState(30);
  const [mode, setMode] = useState<CommuteQuery['mode']>('driving');
  const [sub, setSub] = useState('');
  const [result, setResult] = useState<CommuteResult | null>(null);
  // The action's name tells the two buttons apart: `busyWith` gets 'locate' or 'search', so each
  // button shows only its own progress.
  const { run, busyWith, error } = useAction();

  // The position is awaited before `setOrigin` runs, so a failure keeps the former place, or none.
  const locate = () =>
    run('locate', async () => setOrigin({ ...(await currentPosition()), label: CURRENT_LOCATION }));

  // Takes the point as an argument because `origin` may be null; the button passes it only after
  // checking. The other values come from the current render, so the request has what the user sees
  // selected.
  const search = ({ lat, lng }: Point) =>
    run('search', async () =>
      setResult(readCommute(await Comms.commute({ lat, lng, minutes, mode, sub }))),
    );

  return (
    <ScreenBody
      footer={
        <>
          <Feedback error={error} />
          <Button
            title="ابحث"
            busy={busyWith('search')}
            disabled={!origin}
            onPress={() => origin && void search(origin)}
          />
        </>
      }
    >
      <Section title="إلى أين تتنقل يوميًا؟">
        <Text color={colors.ink2}>
          {origin
            ? `${translate(origin.label)} ${ltr(`(${origin.lat}, ${origin.lng})`)}`
            : 'حدد مكان عملك أو دراستك.'}
        </Text>
        <Button
          outline
          title="استخدم موقعي الحالي"
          busy={busyWith('locate')}
          onPress={() => void locate()}
        />
      </Section>
      <Choices
        oneLine
        toEdges
        label="أقصى زمن للوصول"
        value={minutes}
        items={MINUTES.map((value) => ({ value, label: say(`${value} د`, `${value} min`) }))}
        onChange={setMinutes}
      />
      <Choices value={mode} items={MODES} onChange={setMode} />
      <Choices value={sub} items={SUBS} onChange={setSub} />
      <FormResult result={result}>{result ? <FoundHomes result={result} /> : null}</FormResult>
    </ScreenBody>
  );
}

const CURRENT_LOCATION = 'موقعي الحالي (مكان العمل/الدراسة)';

/**
 * Gets a position that is recent enough to measure travel from, or throws an error that the screen
 * can show. `stale` is taken out of the object, so only the point is returned.
 */
async function currentPosition(): Promise<Point> {
  try {
    const { stale, ...point } = await locateMe();
    // This is thrown inside the `try`, so it passes through the `catch` below too. Its kind is
    // neither 'denied' nor 'blocked', so it goes on unchanged.
    if (stale) throw new LocationFailure('unavailable');
    return point;
  } catch (failure) {
    // A refused permission gets its own message, which names another way to search: from a listing
    // or a city. Other failures keep their own text.
    const { kind } = toLocationFailure(failure);
    const isDenied = kind === 'denied' || kind === 'blocked';
    throw isDenied ? new Error('اسمح بالموقع أو افتح البحث من إعلان/مدينة.') : failure;
  }
}

/**
 * The initial 30 in `Search` has to be one of these, or no choice would be selected at first.
 */
const MINUTES = [10, 20, 30, 45, 60];

const MODES: { value: CommuteQuery['mode']; label: string }[] = [
  { value: 'driving', label: 'بالسيارة' },
  { value: 'walking', label: 'مشيًا' },
  { value: 'cycling', label: 'بالدراجة' },
];

/**
 * An empty value means every property type and is the initial choice. The others are category
 * names sent to the server as `sub`, so they can't be reworded like the labels.
 */
const SUBS = [
  { value: '', label: 'الكل' },
  { value: 'apartments-rent', label: 'شقق للإيجار' },
  { value: 'apartments-sale', label: 'شقق للبيع' },
  { value: 'rooms-rent', label: 'غرف للإيجار' },
  { value: 'villas', label: 'فيلات' },
  { value: 'offices', label: 'مكاتب' },
];

/**
 * The line above the list tells how far the minutes can be relied on. 'isochrone' means an area
 * reached along the road network; any other method is described as a straight-line estimate, with
 * its radius. It also appears when nothing was found.
 */
function FoundHomes({ result: { method, radiusKm, items } }: { result: CommuteResult }) {
  return (
    <>
      <Text size={12} color={colors.ink2}>
        {method === 'isochrone'
          ? 'النتائج داخل منطقة الوصول الفعلية على شبكة الطرق (OpenRouteService). الدقائق المعروضة تقديرية.'
          : `تقدير بخط مستقيم حتى ${radiusKm} كم تقريبًا؛ زمن الطريق الفعلي قد يختلف حسب الزحام.`}
      </Text>
      {items.length ? (
        items.map((match) => <Match key={match.id} match={match} />)
      ) : (
        <Empty glyph={Clock} title="لا عقارات ضمن هذا الزمن. جرّب زمنًا أطول أو وسيلة أخرى." />
      )}
    </>
  );
}

function Match({
  match: { id, title, price, city, gov, minutes, km, approx },
}: {
  match: CommuteMatch;
}) {
  const router = useRouter();
  // The note on an approximate location is joined to this text further down, so each piece is
  // translated before joining. An exact location passes the text on as it is.
  const travelText = `نحو ${countedAfterPreposition(minutes, 'دقيقة')} · ${km} كم`;
  return (
    <Tap
      onPress={() => router.push({ pathname: '/listing/[id]', params: { id: String(id) } })}
      style={styles.match}
    >
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text userContent>{joined([egp(price), joined([city, gov], ' — ')])}</Text>
      <Text size={13} color={colors.navy}>
        {approx ? `${translate(travelText)} ${translate('(موقع تقريبي بالمدينة)')}` : travelText}
      </Text>
    </Tap>
  );
}

/**
 * `card` is spread first, so the padding and gap given here win over any it has.
 */
const styles = { match: { ...card, padding: 16, gap: 6 } } as const;
