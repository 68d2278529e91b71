/*
 * Draws a strip that warns of old data and doubles as a retry button. It shows while `useOffline`
 * reports true or the session holds an error, and a press runs the session's `reload`. All of it
 * is read through hooks, so the strip goes away by itself once both reasons are gone.
 */
import { useOffline } from '@/core/offline';
import { useSession } from '@/core/SessionProvider';

import { Box, Tap } from './primitives';
import { Text } from './Text';
import { colors } from './theme';

/** Tells that what is shown may be old. A press asks the server again. */
export function DataBanner() {
  const offline = useOffline();
  const error = useSession((session) => session.error);
  const checking = useSession((session) => session.checking);
  const reload = useSession((session) => session.reload);
  // Stays below the hooks: React needs the same hooks in the same order on every render.
  if (!offline && !error) return null;
  return (
    <Tap onPress={() => void reload()} style={styles.strip}>
      <Box style={styles.dot} />
      <Text size={11} color={colors.navy} style={styles.text}>
        {offline
          ? 'تصفح محفوظ دون اتصال — حدّث الأسعار والتوافر قبل الشراء.'
          : 'أنت غير متصل الآن — تعرض آخر بيانات محفوظة.'}
        {checking ? ' · جارٍ الفحص' : null}
      </Text>
      <Text size={11} weight="bold" color={colors.navy}>
        إعادة المحاولة
      </Text>
    </Tap>
  );
}

const styles = {
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    paddingVertical: 8,
    marginBottom: 8,
    backgroundColor: colors.lightSoft,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.accent },
  text: { flex: 1 },
} as const;
