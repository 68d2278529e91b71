/*
 * Offers to save the current search, or confirms that it is saved. The parent keeps that state and
 * passes it as `saved`; the button itself stores nothing and only calls `onPress` or opens the
 * list of saved searches.
 */
import { useRouter } from 'expo-router';
import Bell from 'lucide-react-native/icons/bell';
import Check from 'lucide-react-native/icons/check';

import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Icon } from '@/kit/look/Icon';
import { Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';

/** Saves the search. Once it is saved, the button leads to the saved searches. */
export function SaveSearchButton({ saved, onPress }: { saved: boolean; onPress: () => void }) {
  const router = useRouter();
  // Called before the early return below, as hooks must run at every render.
  const signInFirst = useSignInFirst();
  if (saved) {
    return (
      <Tap onPress={() => router.push('/saved-searches')} style={[styles.button, styles.saved]}>
        <Icon of={Check} size={18} color={colors.ok} />
        <Text size={13} color={colors.ok} numberOfLines={2} style={styles.words}>
          حفظنا بحثك وفعّلنا التنبيه
        </Text>
        <Text size={13} weight="bold" color={colors.ok}>
          إدارة
        </Text>
      </Tap>
    );
  }
  // A guest is sent through sign-in first, so `onPress` can open the form without checking the
  // session.
  return (
    <Tap onPress={() => signInFirst(onPress)} style={styles.button}>
      <Icon of={Bell} size={18} color={colors.navy} />
      <Text size={13} weight="medium" color={colors.navy} style={styles.words}>
        احفظ البحث ونبّهني
      </Text>
    </Tap>
  );
}

/**
 * Button and words may both shrink, so that the text wraps in a narrow row instead of pushing out
 * its neighbours.
 */
const styles = {
  button: {
    flexDirection: 'row',
    flexShrink: 1,
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: bgTone('#D5DEE3'),
    backgroundColor: bgTone('#fff'),
  },
  saved: { borderColor: colors.okSoft, backgroundColor: colors.okSoft },
  words: { flexShrink: 1 },
} as const;
