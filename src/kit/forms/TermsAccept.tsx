/*
 * Draws a consent checkbox with two links below it. The parent holds the checked state and changes
 * it in `onToggle`; opening a link leaves that state alone.
 */
import { useRouter } from 'expo-router';

import { CheckRow } from '../controls/CheckRow';
import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';

/** The consent line of the forms that create an account. */
export function TermsAccept({ accepted, onToggle }: { accepted: boolean; onToggle: () => void }) {
  const router = useRouter();
  // `push` puts the page on top of the current one, so going back returns to the form. `kind`
  // tells the page which text was asked for.
  const openInfo = (kind: 'terms' | 'privacy') =>
    router.push({ pathname: '/info', params: { kind } });
  return (
    <Box>
      <CheckRow label="أوافق على الشروط وسياسة البيانات" checked={accepted} onToggle={onToggle} />
      <Box style={ui.row}>
        <Tap accessibilityRole="link" onPress={() => openInfo('terms')}>
          <Text size={12} color={colors.ok}>
            الشروط
          </Text>
        </Tap>
        <Tap accessibilityRole="link" onPress={() => openInfo('privacy')}>
          <Text size={12} color={colors.ok}>
            الخصوصية
          </Text>
        </Tap>
      </Box>
    </Box>
  );
}
