/*
 * Lets a signed-in user choose categories and switch personal features on or off. The settings are
 * loaded once the user is known, and every change produces a complete new settings object, which
 * `Interests` passes up to the screen. The button sends the whole object, not just the changes.
 * After that the session is reloaded and the app returns to the home page.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readDiscovery, type DiscoverySettings } from '@/core/wire/discovery';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { SwitchRow } from '@/kit/controls/SwitchRow';
import { AuthGate, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { Screen } from '@/kit/frames/Screen';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Box, Locked, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';

import { CatIcon } from '../categories/CatIcon';
import { Grid } from '../Grid';

export function InterestsScreen() {
  const router = useRouter();
  // Ties the navigation after saving to this screen being in front, as the user may have left it
  // meanwhile.
  const whenInFront = useWhenInFront();
  // Only whether there is a user matters here, so the settings aren't loaded again when other
  // details of the session change.
  const signedIn = useSession((session) => session.user !== null);
  const reload = useSession((session) => session.reload);
  const savedSettings = useResource(
    async () => (signedIn ? readDiscovery(await Api.discovery()) : null),
    [signedIn],
  );
  // The user's changes, kept apart so that a later reply doesn't undo them.
  const [edited, setEdited] = useState<DiscoverySettings | null>(null);
  // `busy` is true while the save runs. It disables the button and locks the choices, so what is
  // on the screen stays what was sent.
  const { run, busy } = useAction({ alerts: true });

  // Null until a reply has come, which also hides the button: nothing can be saved before the
  // stored settings are known. After the first change, the user's version wins over any later
  // reply.
  const settings = savedSettings.data && (edited ?? savedSettings.data);
  // The order counts. If saving fails, neither the reload nor the navigation happens, and the user
  // stays here with the changes kept in `edited`.
  const save = (settings: DiscoverySettings) =>
    run(async () => {
      await Api.saveDiscovery(settings);
      // The session is fetched again before leaving, so the home page doesn't appear with the
      // session from before the save.
      await reload();
      whenInFront(() => router.dismissTo('/'));
    });

  return (
    <Screen
      title="اهتماماتي"
      footer={
        signedIn && settings ? (
          <Button
            title={busy ? 'جارٍ الحفظ…' : 'حفظ ومتابعة'}
            disabled={busy}
            onPress={() => void save(settings)}
          />
        ) : null
      }
    >
      <AuthGate>
        <Loaded of={{ ...savedSettings, data: settings }}>
          {(settings) => (
            <Locked while={busy}>
              <Interests value={settings} onChange={setEdited} />
            </Locked>
          )}
        </Loaded>
      </AuthGate>
    </Screen>
  );
}

/**
 * Holds no state of its own. It shows `value` and answers each press with a full copy in which one
 * field differs, so fields that this app doesn't know survive until saving.
 */
function Interests({
  value,
  onChange,
}: {
  value: DiscoverySettings;
  /**
   * Gets the complete settings, never a part, because the screen stores the argument as it is.
   */
  onChange: (next: DiscoverySettings) => void;
}) {
  return (
    <>
      <Box style={styles.head}>
        <Text accessibilityRole="header" weight="bold" size={20}>
          ما الفئات التي تهمك؟
        </Text>
        <Text color={colors.ink2}>
          اختر ما تحب لنعرض لك إعلانات تناسبك في الرئيسية. يمكنك تغيير اختيارك في أي وقت، أو
          المتابعة بكل الفئات.
        </Text>
      </Box>
      <CategoryChoice
        chosen={value.categories}
        onChange={(categories) => onChange({ ...value, categories })}
      />
      <Box style={card}>
        {SWITCHES.map(({ key, label }, index) => (
          <Box key={key} style={index ? styles.nextRow : styles.row}>
            <SwitchRow
              title={label}
              on={value[key]}
              onChange={(isOn) => onChange({ ...value, [key]: isOn })}
            />
          </Box>
        ))}
      </Box>
      <Text size={12} color={colors.ink2}>
        نحفظ عمليات البحث عن المنتجات لننبهك إلى النتائج الجديدة، ويمكنك حذف أي بحث من عمليات البحث
        المحفوظة. ترى الأنشطة التجارية أعداد عمليات البحث مجمّعة، دون أسماء الباحثين.
      </Text>
    </>
  );
}

/**
 * The keys are field names of `DiscoverySettings`. With `as const` they stay literal types, so
 * `value[key]` and `[key]: isOn` are checked against the settings. A further switch needs only an
 * entry here and a boolean field there.
 */
const SWITCHES = [
  { key: 'personal', label: 'تخصيص الرئيسية' },
  { key: 'searchAlerts', label: 'تنبيهات المنتجات المطابقة لبحثي' },
  { key: 'demandAlerts', label: 'تنبيهات الطلب على منتجات نشاطي' },
] as const;

/**
 * The categories on offer come from the session, while `chosen` comes from the saved settings. A
 * slug that is chosen but not on offer has no box, yet it stays in the list, since a press adds or
 * removes only its own slug.
 */
function CategoryChoice({
  chosen,
  onChange,
}: {
  chosen: readonly string[];
  onChange: (slugs: string[]) => void;
}) {
  const cats = useSession((session) => session.meta.cats);
  return (
    <Grid columns={2}>
      {cats.map(({ slug, name, icon, tint }) => {
        // With `['gone', 'jobs']` chosen, pressing `jobs` gives `['gone']`, and pressing `cars`
        // gives `['gone', 'jobs', 'cars']`. Both ways make a new array and leave the old one
        // unchanged.
        const isChosen = chosen.includes(slug);
        return (
          <Tap
            key={slug}
            accessibilityRole="checkbox"
            accessibilityLabel={name}
            checked={isChosen}
            onPress={() =>
              onChange(isChosen ? chosen.filter((cat) => cat !== slug) : [...chosen, slug])
            }
            style={isChosen ? styles.chosenBox : styles.box}
          >
            <CatIcon name={icon} size={28} color={isChosen ? colors.navy : tint} />
            <Text weight="bold" style={styles.centred}>
              {name}
              {isChosen ? ' ✓' : ''}
            </Text>
          </Tap>
        );
      })}
    </Grid>
  );
}

/**
 * Kept outside `styles` because the chosen variant is built from it.
 */
const box = {
  flexGrow: 1,
  minHeight: 112,
  alignItems: 'center',
  gap: 10,
  padding: 12,
  borderRadius: radius.surface,
  borderWidth: 1,
  borderColor: colors.line,
  backgroundColor: colors.card,
} as const;

const row = { paddingHorizontal: 16, paddingVertical: 6 } as const;

/**
 * A chosen box has a border of 2 and a padding of 11, a plain one 1 and 12. Both add up to 13, so
 * the content doesn't move when a box is pressed. In the card, rows after the first use `nextRow`,
 * whose top border separates them.
 */
const styles = {
  head: { gap: 6 },
  centred: { textAlign: 'center' },
  box,
  chosenBox: {
    ...box,
    padding: 11,
    borderWidth: 2,
    borderColor: colors.navy,
    backgroundColor: colors.light,
  },
  row,
  nextRow: { ...row, borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4') },
} as const;
