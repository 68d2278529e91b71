import { useRouter } from 'expo-router';
import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import Compass from 'lucide-react-native/icons/compass';
import PackageOpen from 'lucide-react-native/icons/package-open';
import UserRound from 'lucide-react-native/icons/user-round';
import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { ActivityIndicator, type View } from 'react-native';

import { isUserUnknown } from '@/core/session';
import { useSession } from '@/core/SessionProvider';
import { translate } from '@/locale/translate';

import { Button } from '../controls/Button';
import { KeepVisibleContext, noScroll } from '../forms/keepVisible';
import { Icon, type Glyph } from '../look/Icon';
import { Box, Scroll, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors, radius } from '../look/theme';
import { useHidePartsBelow } from './RevealInOrder';
import type { ResourceState } from './useResource';

interface LoadedProps<T> {
  of: ResourceState<T>;
  children: (data: T) => ReactNode;
  /** Shown for an empty list, or when `isEmpty` returns true. */
  empty?: ReactNode;
  isEmpty?: (data: T) => boolean;
}

/** Shows the data of `useResource`, or a spinner or an error. If a reload fails, the old data stays. */
export function Loaded<T>({ of, children, empty, isEmpty = isEmptyList }: LoadedProps<T>) {
  const { data, error, loading, missing, reload } = of;
  useHidePartsBelow(loading && data === null);
  if (error && (data === null || missing)) {
    return <ErrorState error={error} missing={missing} retry={reload} />;
  }
  if (data === null) return loading ? <Loading /> : (empty ?? <Empty />);
  return (
    <>
      {error ? <ReloadError error={error} retry={reload} /> : null}
      {empty && isEmpty(data) ? empty : children(data)}
    </>
  );
}

interface AuthGateProps {
  children?: ReactNode;
  /** Shown to guests; by default a button that leads to the sign-in screen. */
  guest?: ReactNode;
}

/** Shows its content to signed-in users only. */
export function AuthGate({ children, guest }: AuthGateProps) {
  const ready = useSession((session) => session.ready);
  const signedIn = useSession((session) => session.user !== null);
  const userUnknown = useSession(isUserUnknown);
  const { checking, error, reload } = useSession(({ checking, error, reload }) => ({
    checking,
    error,
    reload,
  }));
  if (!ready) return <Loading />;
  if (signedIn) return children;
  if (userUnknown && checking) return <Loading />;
  if (userUnknown && error) return <ErrorState error={error} retry={reload} />;
  return guest ?? <SignInPrompt />;
}

function SignInPrompt() {
  const router = useRouter();
  return (
    <Empty
      glyph={UserRound}
      title="أهلًا بك في تافريو"
      message="سجّل دخولك للوصول إلى حسابك وإعلاناتك ورسائلك."
      action={<Button title="تسجيل الدخول" onPress={() => router.push('/auth')} />}
    />
  );
}

interface EmptyProps {
  glyph?: Glyph;
  title?: string;
  message?: string;
  action?: ReactNode;
}

/** An icon and a message in place of content. Screen readers announce it when it appears. */
export function Empty({
  glyph = PackageOpen,
  title = 'لا توجد نتائج حتى الآن',
  message,
  action,
}: EmptyProps) {
  return (
    <Box accessibilityLiveRegion="polite" style={styles.empty}>
      <Box style={styles.glyph}>
        <Icon of={glyph} size={36} color={colors.navy} />
      </Box>
      <Text weight="bold" size={19} style={styles.centred}>
        {title}
      </Text>
      {message ? (
        <Text color={colors.ink2} style={styles.centred}>
          {message}
        </Text>
      ) : null}
      {action ? <Box style={styles.action}>{action}</Box> : null}
    </Box>
  );
}

interface ErrorStateProps {
  error: string;
  /** The server says that the content doesn't exist. */
  missing?: boolean;
  retry: () => unknown;
}

export function ErrorState({ error, missing = false, retry }: ErrorStateProps) {
  return missing ? (
    <NotThere message={error} />
  ) : (
    <Empty
      glyph={CloudAlert}
      title="تعذّر تحميل البيانات"
      message={error}
      action={<Button title="إعادة المحاولة" onPress={() => void retry()} />}
    />
  );
}

/** The page for content that no longer exists or never did. It has no retry button. */
export function NotThere({ message = 'ربما تغيّر الرابط أو لم يعد متاحًا.' }) {
  const router = useRouter();
  return (
    <Empty
      glyph={Compass}
      title="الصفحة غير موجودة"
      message={message}
      action={<Button title="العودة للرئيسية" onPress={() => router.dismissTo('/')} />}
    />
  );
}

export function Loading() {
  return (
    <Box accessible accessibilityLabel={translate('جارٍ التحميل')} style={styles.loading}>
      <ActivityIndicator size="large" color={colors.navy} />
    </Box>
  );
}

/**
 * The error or success message of `useAction`. Place it below the button, which then doesn't move, or above
 * it in a footer. The page scrolls to the message.
 */
export function Feedback({ error, notice }: { error?: string; notice?: string }) {
  const text = error || notice;
  const line = useRef<View>(null);
  const keepVisible = use(KeepVisibleContext);
  const show = useEffectEvent(() => text && keepVisible(line.current));
  useEffect(() => void show(), [text]);
  if (!text) return null;
  // A long error in a footer scrolls, to leave room for the fields that have to be corrected.
  const scrolls = keepVisible === noScroll && text.includes('\n');
  const words = (
    <Text size={13} color={error ? colors.red : colors.ok} style={!scrolls && styles.lineText}>
      {text}
    </Text>
  );
  return (
    <Box
      ref={line}
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[styles.line, { backgroundColor: error ? colors.redSoft : colors.okSoft }]}
    >
      {scrolls ? (
        <Scroll nestedScrollEnabled persistentScrollbar style={styles.list}>
          {words}
        </Scroll>
      ) : (
        words
      )}
    </Box>
  );
}

function ReloadError({ error, retry }: { error: string; retry: () => unknown }) {
  return (
    <Tap onPress={() => void retry()} style={[styles.line, styles.stale]}>
      <Text size={13} color={colors.red} style={styles.lineText}>
        {error}
      </Text>
      <Text size={13} weight="bold" color={colors.red}>
        إعادة المحاولة
      </Text>
    </Tap>
  );
}

const isEmptyList = (data: unknown) => Array.isArray(data) && data.length === 0;

const styles = {
  empty: { padding: 30, alignItems: 'center', gap: 14 },
  glyph: {
    width: 88,
    height: 88,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.light,
  },
  action: { minWidth: 200 },
  centred: { textAlign: 'center' },
  loading: { padding: 40 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: radius.md,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  stale: { backgroundColor: colors.redSoft },
  lineText: { flex: 1 },
  list: { flex: 1, maxHeight: 68 },
} as const;
