import { useOfflineSnapshot } from '@/core/offline';
import { useSession } from '@/core/SessionProvider';

import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';
import { useLiveRegion } from './useLiveRegion';

interface DataBannerProps {
  /** The height of the phone's navigation bar, if that covers the banner's lower edge. */
  bottomInset?: number;
}

/**
 * A banner that says that the data may be outdated; a press asks the server again. It is at the bottom of
 * the page, so that the content doesn't move when it appears.
 */
export function DataBanner({ bottomInset = 0 }: DataBannerProps) {
  const offline = useOfflineSnapshot();
  const error = useSession((session) => session.error);
  const checking = useSession((session) => session.checking);
  const reload = useSession((session) => session.reload);
  const isShown = Boolean(offline || error);
  const liveRegion = useLiveRegion(isShown);
  if (!isShown) return null;
  return (
    <Tap
      accessibilityLiveRegion={liveRegion}
      onPress={() => void reload()}
      style={[ui.column, styles.strip, { paddingBottom: 8 + bottomInset }]}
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
    // Keeps the banner at the bottom of pages that don't fill the screen.
    marginTop: 'auto',
    paddingTop: 8,
    backgroundColor: colors.lightSoft,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.accent },
  text: { flex: 1 },
} as const;
