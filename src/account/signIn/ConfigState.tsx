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

/** Says that the registration settings couldn't be loaded, so the form can't be sent. */
export function ConfigFailure({ of: { data, error, reload } }: { of: ResourceState<AuthConfig> }) {
  if (data || !error) return null;
  return (
    <Box accessibilityLiveRegion="polite" style={ui.box}>
      <Text color={colors.red}>{error}</Text>
      <Button title="إعادة المحاولة" outline onPress={() => void reload()} />
    </Box>
  );
}

/** Returns the main button's label. It also tells if loading is slow: an extra line would move the page. */
export function useButtonTitle(title: string, { data, error }: ResourceState<AuthConfig>): string {
  const hasWaited = useHasWaited();
  return hasWaited && !data && !error ? 'جارٍ تجهيز التسجيل…' : title;
}

function useHasWaited(): boolean {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), 700);
    return () => clearTimeout(timer);
  }, []);
  return hasWaited;
}

/** Refers people to the support team if passwords can't be reset by SMS. */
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
