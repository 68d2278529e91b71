/*
 * Shows a setup screen where the user picks an Egyptian city from a list or has it filled in from
 * the device's position. Both ways end in the same `city` state, which holds a city id as text,
 * with '' for no choice. Locating changes only this state; the profile is written when the user
 * presses save. Both actions go through one `useAction`, so one busy flag disables both buttons
 * and one error text serves both.
 */
import { useRouter } from 'expo-router';
import MapPin from 'lucide-react-native/icons/map-pin';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/controls/Button';
import { Picker } from '@/kit/controls/Picker';
import { showLocationFailure } from '@/kit/data/locationFailure';
import { useAction } from '@/kit/data/useAction';
import { Screen } from '@/kit/frames/Screen';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { NEAR_LIMIT_KM, nearestPlace } from '@/locale/places';
import { locateMe, LocationFailure } from '@/locale/position';

/** Asks for the user's city and saves it in their profile. */
export function LocationSetupScreen() {
  const router = useRouter();
  const whenInFront = useWhenInFront();
  const { user, meta, reload } = useSession();
  // A missing or zero `city_id` becomes '', which `save` refuses.
  const [city, setCity] = useState(user?.city_id ? String(user.city_id) : '');
  // The note is shown only while `suggestion.city` equals `city`, so picking another city hides it
  // without any reset.
  const [suggestion, setSuggestion] = useState({ city: '', note: '' });
  const { run, busyWith, busy, error } = useAction();

  // Ids become text because the picker's value, the state and a place's key are compared as texts.
  const cities = meta.govs.flatMap((gov) =>
    gov.cities.map(({ id, name }) => ({ value: String(id), label: `${gov.name} · ${name}` })),
  );
  const leave = () => router.dismissTo('/');

  // `city` in here is the value at the time of the press. If the state differs from it when the
  // position arrives, the user's pick stays, and the note for the found city remains hidden.
  async function locate() {
    const position = await locateMe().catch(showAndThrow);
    const nearest = nearestPlace(position, 'EG', meta.govs);
    if (!nearest) throw new Error('لم نجد مدينة قريبة. اختر مدينتك من القائمة.');
    const { key, name, parent } = nearest.place;
    // Keeps a city that the user has chosen in the meantime.
    setCity((current) => (current === city ? key : current));
    setSuggestion({
      city: key,
      note:
        nearest.km <= NEAR_LIMIT_KM
          ? `📍 قرب ${name}، ${parent}`
          : `📍 خارج المناطق المعروفة. أقرب مدينة: ${name}`,
    });
  }

  async function save() {
    if (!city) throw new Error('اختر المدينة.');
    // Without a user there is no profile to write, so the screen just closes. With one, the
    // session is reloaded after the write and before leaving, so that it is fetched with the new
    // city.
    if (user) {
      await Api.saveProfile(user.name, Number(city));
      await reload();
    }
    whenInFront(leave);
  }

  return (
    <Screen title="خلّي الفرص أقرب">
      <Box style={styles.intro}>
        <Box style={styles.badge}>
          <Icon of={MapPin} size={64} color={colors.navy} />
        </Box>
        <Text weight="black" size={27} style={styles.centred}>
          سوقك في منطقتك
        </Text>
        <Text color={colors.ink2} style={styles.centred}>
          اختر مدينتك لعرض الفرص القريبة. يمكنك تغييرها في أي وقت.
        </Text>
      </Box>
      <Picker label="مدينتك" value={city} items={cities} onChange={setCity} />
      {error ? (
        <Text accessibilityLiveRegion="polite" color={colors.red}>
          {error}
        </Text>
      ) : null}
      <Button
        outline
        title="استخدم موقعي الحالي"
        busy={busyWith('locate')}
        disabled={busy}
        onPress={() => void run('locate', locate)}
      />
      {suggestion.note && suggestion.city === city ? (
        <Text accessibilityLiveRegion="polite" weight="bold" color={colors.navy}>
          {suggestion.note}
        </Text>
      ) : null}
      <Button
        title="حفظ والبدء"
        busy={busyWith('save')}
        disabled={busy}
        onPress={() => void run('save', save)}
      />
      <Button outline title="ليس الآن" onPress={leave} />
      <Text size={12} color={colors.ink2}>
        نطلب الموقع أثناء الاستخدام فقط. لا يوجد تتبع في الخلفية.
      </Text>
    </Screen>
  );
}

/**
 * Reports a position failure, then throws it again so that `locate` stops. The return type `never`
 * lets `position` keep its type without a check for undefined.
 */
function showAndThrow(failure: unknown): never {
  if (failure instanceof LocationFailure) showLocationFailure(failure);
  throw failure;
}

const styles = {
  intro: { alignItems: 'center', gap: 14 },
  badge: { padding: 26, borderRadius: 999, backgroundColor: colors.light },
  centred: { textAlign: 'center' },
} as const;
