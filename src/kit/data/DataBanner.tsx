import { useOffline } from '@/core/offline';
import { useSession } from '@/core/SessionProvider';

import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';
import { useLive } from './useLive';

interface DataBannerProps {
  /** What the phone's own bar covers of it. */
  inset?: number;
}

/**
 * Tells that what is shown may be old. A press asks the server again. Stands under the page, right above
 * its footer: it comes and goes with the connection, and nothing moves for it.
 */
export function DataBanner({ inset = 0 }: DataBannerProps) {
  const offline = useOffline();
  const error = useSession((session) => session.error);
  const checking = useSession((session) => session.checking);
  const reload = useSession((session) => session.reload);
  const shown = Boolean(offline || error);
  const live = useLive(shown);
  if (!shown) return null;
  return (
    <Tap
      accessibilityLiveRegion={live}
      onPress={() => void reload()}
      style={[ui.column, styles.strip, { paddingBottom: 8 + inset }]}
    >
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
    // At the foot also of a page that doesn't fill the screen.
    marginTop: 'auto',
    paddingTop: 8,
    backgroundColor: colors.lightSoft,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.accent },
  text: { flex: 1 },
} as const;
