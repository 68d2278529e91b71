import { Path, Svg } from 'react-native-svg';

import { useCapabilities } from '@/core/capabilities';
import { SOCIAL_LABEL } from '@/core/wire/signIn';
import { Box, Tap } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { ui } from '@/kit/ui';
import { useAction } from '@/kit/useAction';

import { startSocial } from './attempt';

const PROVIDERS = ['google', 'apple', 'facebook'] as const;

/** The providers that the market offers; nothing where it offers none. */
export function SocialSignIn({ divider = true }: { divider?: boolean }) {
  const { socialGoogle, socialApple, socialFacebook } = useCapabilities();
  const { run, busy, busyWith } = useAction({ alerts: true });
  const flags = { google: socialGoogle, apple: socialApple, facebook: socialFacebook };
  const offered = PROVIDERS.filter((provider) => flags[provider]);
  if (!offered.length) return null;

  return (
    <Box style={styles.column}>
      {divider ? (
        <Text size={13} color={colors.ink2} style={styles.divider}>
          أو تابع باستخدام
        </Text>
      ) : null}
      {offered.map((provider) => {
        const starting = busyWith(provider);
        const { ground, ink, mark } = LOOKS[provider];
        return (
          <Tap
            key={provider}
            busy={busy}
            onPress={() => void run(provider, () => startSocial(provider))}
            style={[styles.button, { backgroundColor: ground }]}
          >
            {mark}
            <Text weight="bold" size={16} color={ink}>
              {starting ? 'لحظة…' : `المتابعة عبر ${SOCIAL_LABEL[provider]}`}
            </Text>
          </Tap>
        );
      })}
    </Box>
  );
}

function Letter({ of, color }: { of: string; color: string }) {
  return (
    <Text userContent aria-hidden weight="black" size={22} color={color} style={styles.letter}>
      {of}
    </Text>
  );
}

function Apple() {
  return (
    <Svg width={20} height={20} viewBox="0 0 24 24" aria-hidden>
      <Path d={APPLE} fill="#fff" />
    </Svg>
  );
}

const APPLE =
  'M12 7.2C13.4 7.2 14.3 6.2 16.2 6.2C18 6.2 19.4 7.1 20.2 8.4C17.6 9.9 18 13.6 20.8 14.7C20 17.3 18 20.8 15.9 20.8C14.5 20.8 13.9 19.9 12.2 19.9C10.5 19.9 9.8 20.8 8.5 20.8C6 20.8 3.4 16.3 3.4 12.3C3.4 8.6 5.8 6.2 8.3 6.2C10 6.2 11 7.2 12 7.2ZM15.4 1.6C15.5 3.6 13.9 5.5 11.9 5.6C11.8 3.7 13.5 1.8 15.4 1.6Z';

// The providers' own colours, in either appearance.
const LOOKS = {
  google: { ground: '#fff', ink: '#152C3D', mark: <Letter of="G" color="#4285F4" /> },
  apple: { ground: '#000', ink: '#fff', mark: <Apple /> },
  facebook: { ground: '#fff', ink: '#152C3D', mark: <Letter of="f" color="#1877F2" /> },
};

const styles = {
  column: { gap: 10 },
  letter: { lineHeight: 24 },
  divider: { textAlign: 'center' },
  button: {
    ...ui.button,
    flexDirection: 'row',
    gap: 10,
    borderWidth: 1,
    borderColor: colors.line,
  },
} as const;
