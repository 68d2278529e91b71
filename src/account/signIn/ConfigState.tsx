import { useEffect, useState } from 'react';

import { SITE } from '@/core/build';
import type { AuthConfig } from '@/core/wire/signIn';
import { Button } from '@/kit/controls/Button';
import type { ResourceState } from '@/kit/data/useResource';
import { openExternal } from '@/kit/frames/links';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

/** Why the form can't be sent: the server couldn't say how accounts are opened. */
export function ConfigFailure({ of: { data, error, reload } }: { of: ResourceState<AuthConfig> }) {
  if (data || !error) return null;
  return (
    <Box accessibilityLiveRegion="polite" style={ui.box}>
      <Text color={colors.red}>{error}</Text>
      <Button title="إعادة المحاولة" outline onPress={() => void reload()} />
    </Box>
  );
}

/**
 * The words of the main button, which can't be pressed before the server has said how accounts are
 * opened: it says so itself, since a line that comes and goes would move the page. A reply that comes
 * at once needs no words that flash by.
 */
export function useReadyTitle(title: string, { data, error }: ResourceState<AuthConfig>): string {
  const slow = useSlow();
  return slow && !data && !error ? 'جارٍ تجهيز التسجيل…' : title;
}

function useSlow(): boolean {
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 700);
    return () => clearTimeout(timer);
  }, []);
  return slow;
}

/** Where no SMS can bring the account back, people can. */
export function NoReset() {
  return (
    <Box style={ui.box}>
      <Text weight="bold" size={16}>
        تواصل مع الدعم
      </Text>
      <Text color={colors.ink2}>
        استعادة كلمة المرور برمز يُرسل إلى هاتفك غير متاحة حاليًا. تواصل مع فريق الدعم من موقع تافريو
        للتحقق من ملكية الحساب.
      </Text>
      <Button title="موقع تافريو" outline onPress={() => openExternal(SITE.home)} />
    </Box>
  );
}
