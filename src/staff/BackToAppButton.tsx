/*
 * Draws a round button with the app's mark that takes the user out of the staff area.
 */
import { useRouter } from 'expo-router';

import { BrandMark } from '@/kit/look/marks';
import { Tap } from '@/kit/look/primitives';
import { bgTone, colors, radius } from '@/kit/look/theme';

/** Leads from the staff area back to the app. */
export function BackToAppButton() {
  // `dismissTo` closes the screens above '/' and returns to it, rather than stacking another copy
  // of the app's start screen on top.
  const router = useRouter();
  return (
    <Tap
      accessibilityLabel="العودة إلى التطبيق"
      onPress={() => router.dismissTo('/')}
      style={styles.button}
    >
      <BrandMark size={24} />
    </Tap>
  );
}

const styles = {
  button: {
    width: 46,
    height: 46,
    alignItems: 'center',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.pill,
    backgroundColor: bgTone('#fff'),
  },
} as const;
