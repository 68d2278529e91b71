/*
 * Tells the user that a search found little or nothing, and offers what to do next. The props
 * choose the content: `onAlert` decides between an offer and the confirmation that alerts are on,
 * and `onClear` adds a link that clears the filters.
 */
import SearchX from 'lucide-react-native/icons/search-x';

import { Button } from '@/kit/controls/Button';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

/**
 * Also serves as a marker: `useAlertNotice` returns it for a watched search, and `SearchResults`
 * compares with it. Use the constant, not a copy of the text.
 */
export const WATCHED_TEXT = 'سننبهك عند إضافة منتج يطابق هذا البحث.';

interface AvailabilityPromptProps {
  /**
   * Only picks the heading: above 0 it says that results are few, otherwise that there are none.
   */
  total: number;
  /** Undefined if the user already gets alerts for the search. */
  onAlert?: () => void;
  onClear?: () => void;
}

/** Shown when a search finds few or no listings. Offers an alert, and to clear the filters. */
export function AvailabilityPrompt({ total, onAlert, onClear }: AvailabilityPromptProps) {
  // Wraps `onAlert`, so that callers need not check for a signed-in user themselves.
  const signInFirst = useSignInFirst();
  return (
    <Box style={[ui.box, styles.box]}>
      <Icon of={SearchX} size={32} color={colors.navy} />
      <Text weight="bold" size={17} style={styles.centred}>
        {total > 0 ? 'النتائج قليلة الآن' : 'لا يوجد ما يطابق بحثك الآن'}
      </Text>
      <Text color={colors.ink2} style={styles.centred}>
        {onAlert ? 'فعّل التنبيه وسنخبرك فور نشر إعلان يطابق بحثك.' : WATCHED_TEXT}
      </Text>
      {onAlert ? (
        <Box style={styles.button}>
          <Button title="نبّهني عند التوفر" onPress={() => signInFirst(onAlert)} />
        </Box>
      ) : null}
      {onClear ? (
        <Tap onPress={onClear}>
          <Text weight="medium" color={colors.navy} style={styles.centred}>
            أو وسّع البحث بمسح الفلاتر
          </Text>
        </Tap>
      ) : null}
    </Box>
  );
}

const styles = {
  box: { alignItems: 'center', backgroundColor: bgTone('#fff') },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
} as const;
