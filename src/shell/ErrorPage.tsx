/*
 * Shows a message with two ways out of a failed render. The first calls `retry`, which renders the
 * same route again. The second changes the route to home and then calls `retry`, so that the
 * failed page isn't the one drawn next.
 */
import { router } from 'expo-router';

import { BrandMark } from '@/kit/look/marks';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** Replaces the whole app if rendering it failed. */
export function ErrorPage({ retry }: { retry: () => void }) {
  // The order matters: with `retry` first, the page that failed could be rendered again before the
  // route changes. The `catch` lets `retry` run even if navigation throws, or the button would do
  // nothing.
  const goHome = () => {
    try {
      router.dismissTo('/');
    } catch {
      // No navigator is mounted. Rendering again starts at home anyway.
    }
    retry();
  };
  return (
    <Box
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        padding: 28,
        gap: 16,
        backgroundColor: colors.bg,
      }}
    >
      <BrandMark size={72} />
      <Text size={22} weight="bold" style={{ textAlign: 'center' }}>
        حدث خطأ غير متوقع
      </Text>
      <Text color={colors.ink2} style={{ textAlign: 'center' }}>
        لم تُفقد بياناتك. أعد المحاولة، وإن تكرر الخطأ فأغلق التطبيق وافتحه من جديد.
      </Text>
      <Tap
        accessibilityLabel="إعادة المحاولة"
        onPress={retry}
        style={{
          backgroundColor: colors.primary,
          borderRadius: 14,
          paddingHorizontal: 28,
          paddingVertical: 12,
        }}
      >
        <Text weight="bold" color="#fff">
          إعادة المحاولة
        </Text>
      </Tap>
      <Tap accessibilityLabel="العودة للرئيسية" onPress={goHome}>
        <Text color={colors.navy}>العودة للرئيسية</Text>
      </Tap>
    </Box>
  );
}
