/*
 * Turns the capability flags into a column of provider buttons that share one action. A press
 * calls startSocial in its default login mode, which stores the attempt and leaves the app, so the
 * outcome reaches the callback screen and not this component.
 */
import { useCapabilities } from '@/core/capabilities';
import { SOCIAL_LABEL } from '@/core/wire/signIn';
import { useAction } from '@/kit/data/useAction';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { startSocial } from './attempt';
import { PROVIDER_MARKS } from './providerMarks';

/**
 * Also the order on the screen. Each name is a key of flags, LOOKS, PROVIDER_MARKS and
 * SOCIAL_LABEL, so a new provider needs an entry in all of them.
 */
const PROVIDERS = ['google', 'apple', 'facebook'] as const;

/** Buttons for the sign-in providers of the market. Renders nothing if it has none. */
export function SocialSignIn({ divider = true }: { divider?: boolean }) {
  const { socialGoogle, socialApple, socialFacebook } = useCapabilities();
  const { run, busy, busyWith } = useAction({ alerts: true });
  const flags = { google: socialGoogle, apple: socialApple, facebook: socialFacebook };
  const providers = PROVIDERS.filter((provider) => flags[provider]);
  if (!providers.length) return null;

  return (
    <Box style={styles.column}>
      {divider ? (
        <Text size={13} color={colors.ink2} style={styles.divider}>
          أو تابع باستخدام
        </Text>
      ) : null}
      {providers.map((provider) => {
        // While one sign-in starts, busy is set on each button, but only the pressed one shows the
        // waiting text.
        const starting = busyWith(provider);
        const { ground, ink } = LOOKS[provider];
        // The record has plain string keys, so the type can't show that each provider has a mark.
        const Mark = PROVIDER_MARKS[provider]!;
        return (
          <Tap
            key={provider}
            busy={busy}
            onPress={() => void run(provider, () => startSocial(provider))}
            style={[styles.button, { backgroundColor: ground }]}
          >
            <Mark size={20} color={ink} />
            <Text weight="bold" size={16} color={ink}>
              {starting ? 'لحظة…' : `المتابعة عبر ${SOCIAL_LABEL[provider]}`}
            </Text>
          </Tap>
        );
      })}
    </Box>
  );
}

// The providers' own colors, also in dark mode.
const LOOKS = {
  google: { ground: '#fff', ink: '#152C3D' },
  apple: { ground: '#000', ink: '#fff' },
  facebook: { ground: '#fff', ink: '#152C3D' },
};

const styles = {
  column: { gap: 10 },
  divider: { textAlign: 'center' },
  button: {
    ...ui.button,
    flexDirection: 'row',
    gap: 10,
    borderWidth: 1,
    borderColor: colors.line,
  },
} as const;
