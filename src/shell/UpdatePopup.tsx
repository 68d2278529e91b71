/*
 * Looks for a newer release and, when one is due, covers the screen with a dialog that offers the
 * download. The check leaves its result in the update store, which `UpdateCheck` reads through
 * `useAppUpdate`; from that state and the current path it decides on each render whether the
 * dialog shows. The dialog holds no open state: snoozing changes the store, and the next render
 * removes it. A forced update can be closed neither by a button nor by going back.
 */
import CloudDownload from 'lucide-react-native/icons/cloud-download';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  checkForUpdate,
  openUpdateDownload,
  refreshUpdateClock,
  snoozeUpdate,
  updateForced,
  updatePromptDue,
  useAppUpdate,
  type ReleaseInfo,
} from '@/core/update';
import { Appear } from '@/kit/look/Appear';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius, shadow } from '@/kit/look/theme';
import { appActivity } from '@/platform/appState';
import { onBack } from '@/platform/backButton';

export interface UpdatePopupProps {
  /** Whether this build looks for updates at all. */
  enabled: boolean;
  /** Whether the dialog has to wait. */
  suppressed: boolean;
  /**
   * Compared by prefix with `DO_NOT_DISTURB`; a forced update ignores it.
   */
  pathname: string;
  account: number | null;
}

/** Checks for new releases and offers them above the current screen. */
export function UpdatePopup({ account, ...rest }: UpdatePopupProps) {
  // The key restarts the check: another account may be offered another release.
  return <UpdateCheck key={account} {...rest} />;
}

function UpdateCheck({ enabled, suppressed, pathname }: Omit<UpdatePopupProps, 'account'>) {
  const state = useAppUpdate();
  const { release } = state;
  const forced = updateForced(state);

  // Starts a check on mount and another whenever the app becomes active. What `onActive` returns
  // serves as the effect's cleanup, so that disabling or remounting leaves no second listener.
  useEffect(() => {
    if (!enabled) return;
    void checkForUpdate(true);
    return appActivity.onActive(() => {
      refreshUpdateClock();
      void checkForUpdate();
    });
  }, [enabled]);

  // `/chat/5` holds back an optional update, while `/chat` alone doesn't, for lack of the final
  // slash. `/auth` has none, so `/auth-callback` matches too.
  const mayInterrupt = forced || !DO_NOT_DISTURB.some((path) => pathname.startsWith(path));
  // Hiding the dialog doesn't stop the checks, since the effect above runs either way. A release
  // found during a conversation can therefore show as soon as the user leaves it.
  if (!enabled || suppressed || !release || !updatePromptDue(state) || !mayInterrupt) return null;
  return <UpdateDialog release={release} forced={forced} />;
}

/** An optional update doesn't interrupt a conversation or a sign-in. */
const DO_NOT_DISTURB = ['/chat/', '/welcome', '/auth', '/email-recovery'];

/**
 * Shared by the dimmed layer and the card, so that both finish together.
 */
const FADE_MS = 220;

function UpdateDialog({ release, forced }: { release: ReleaseInfo; forced: boolean }) {
  const insets = useSafeAreaInsets();
  // A release named 2.0 with code 12 reads as 2.0; without a name the text shows 12.
  const version = release.versionName ?? release.versionCode;

  // Returning true marks the press as handled, so that even a forced update doesn't let it through
  // to the screen below. The handler captures `forced`, hence the new registration when it
  // changes.
  useEffect(
    () =>
      onBack(() => {
        if (!forced) snoozeUpdate();
        return true;
      }),
    [forced],
  );

  return (
    <Appear
      duration={FADE_MS}
      style={[styles.layer, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
    >
      <Appear
        duration={FADE_MS}
        fromScale={0.92}
        role="dialog"
        aria-modal
        aria-live="polite"
        style={styles.card}
      >
        <Box style={styles.badge}>
          <Icon of={CloudDownload} size={30} color={colors.navy} />
        </Box>
        <Text weight="bold" size={19} style={styles.centred}>
          {forced ? 'تحديث مطلوب' : 'تحديث جديد متاح'}
        </Text>
        <Text color={colors.ink2} numberOfLines={4} style={styles.centred}>
          {forced
            ? `الإصدار ${version} مطلوب لمتابعة استخدام تافريو. تبقى إعلاناتك ومحادثاتك كما هي.`
            : `الإصدار ${version} جاهز. تبقى إعلاناتك ومحادثاتك كما هي.`}
        </Text>
        {release.notes && (
          <Text userContent size={12.5} color={colors.ink3} numberOfLines={5} style={styles.notes}>
            {release.notes}
          </Text>
        )}
        <Box style={styles.buttons}>
          <Tap
            accessibilityLabel="تحديث الآن"
            onPress={() => void openUpdateDownload()}
            pressedColor={colors.accent}
            style={[styles.button, styles.main]}
          >
            <Text weight="bold" size={15} color="#fff" style={styles.centred}>
              تحديث الآن
            </Text>
          </Tap>
          {!forced && (
            <Tap
              accessibilityLabel="لاحقًا"
              onPress={snoozeUpdate}
              pressedColor={colors.g3}
              style={[styles.button, styles.later]}
            >
              <Text weight="bold" size={15} color={colors.navy} style={styles.centred}>
                لاحقًا
              </Text>
            </Tap>
          )}
        </Box>
      </Appear>
    </Appear>
  );
}

/**
 * Each button takes an equal share of the row through `flex: 1`, so the download button fills it
 * when the update is forced.
 */
const styles = {
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: 'rgba(11, 32, 54, 0.5)',
  },
  card: compactStyle({
    width: '100%',
    maxWidth: 380,
    alignItems: 'center',
    gap: 12,
    padding: 22,
    borderRadius: radius.surface,
    backgroundColor: bgTone('#fff'),
    ...shadow,
  } as const),
  badge: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.light,
  },
  centred: { textAlign: 'center' },
  notes: { alignSelf: 'stretch' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 10, marginTop: 6 },
  button: { flex: 1, minHeight: 50, borderRadius: 14, alignItems: 'center' },
  main: { backgroundColor: colors.primary },
  later: { backgroundColor: colors.g2 },
} as const;
