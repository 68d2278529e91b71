/*
 * Draws a consent checkbox and, below it, two links that open the terms and the privacy text. The
 * parent owns `accepted`; a press on the box or its sentence only calls `onToggle`. The links
 * stand outside the checkbox, so reading a text does not change the consent.
 */
import { useRouter } from 'expo-router';
import Check from 'lucide-react-native/icons/check';

import { Icon } from './Icon';
import { Box, Tap } from './primitives';
import { Text } from './Text';
import { bgTone, colors } from './theme';
import { ui } from './ui';

/** The consent line of the forms that create an account. */
export function TermsAccept({ accepted, onToggle }: { accepted: boolean; onToggle: () => void }) {
  const router = useRouter();
  // Both links push the same route, and `kind` tells it which text to show.
  const read = (kind: 'terms' | 'privacy') => router.push({ pathname: '/info', params: { kind } });
  return (
    <Box>
      <Tap accessibilityRole="checkbox" checked={accepted} onPress={onToggle} style={ui.row}>
        <Box style={accepted ? styles.checked : styles.check}>
          {accepted ? <Icon of={Check} size={18} color="#fff" /> : null}
        </Box>
        <Text size={13} style={styles.text}>
          أوافق على الشروط وسياسة البيانات
        </Text>
      </Tap>
      <Box style={ui.row}>
        <Tap accessibilityRole="link" onPress={() => read('terms')}>
          <Text size={12} color={colors.ok}>
            الشروط
          </Text>
        </Tap>
        <Tap accessibilityRole="link" onPress={() => read('privacy')}>
          <Text size={12} color={colors.ok}>
            الخصوصية
          </Text>
        </Tap>
      </Box>
    </Box>
  );
}

/**
 * Shared by both states, so size and border stay equal and the sentence beside the box does not
 * move when it is ticked.
 */
const check = {
  width: 25,
  height: 25,
  borderRadius: 7,
  borderWidth: 1,
  borderColor: colors.navy,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

const styles = {
  check: { ...check, backgroundColor: bgTone('#fff') },
  checked: { ...check, backgroundColor: colors.primary },
  text: { flex: 1 },
} as const;
