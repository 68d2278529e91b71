import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {
  createContext,
  use,
  useCallback,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react';
import { KeyboardAvoidingView, View, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';
import { dismissOnDrag } from '@/platform/keyboardDismiss';

import { IconButton } from '../controls/IconButton';
import { DataBanner } from '../data/DataBanner';
import { createScrollListeners, ScrollListenersContext } from '../data/lazy';
import { KeepVisibleContext, noScroll } from '../forms/keepVisible';
import { Box, Scroll } from '../look/primitives';
import { naturalLength } from '../look/scale';
import { Text } from '../look/Text';
import { bgTone, statusBarStyle } from '../look/theme';
import { ui } from '../look/ui';
import { useKeyboardScroll } from './keyboardScroll';
import { ScreenStatusBar } from './ScreenStatusBar';
import { HasTabBarContext } from './tabBar';
import { useAnnouncement } from './useAnnouncement';
import { useLeave } from './useLeave';

interface ScreenProps {
  title: string;
  children?: ReactNode;
  /** False if the children scroll by themselves. */
  scroll?: boolean;
  /** A bar below the body. It stays above the keyboard. */
  footer?: ReactNode;
  /** Shown at the end of the header. */
  action?: ReactNode;
  onBack?: () => void;
  /** False hides the back button. */
  back?: boolean;
  scrollRef?: RefObject<ScrollView | null>;
}

/** A page: its header with the back button, the body, and a footer. */
export function Screen({
  title,
  children,
  scroll = true,
  footer,
  action,
  onBack,
  back = true,
  scrollRef,
}: ScreenProps) {
  useAnnouncement(translate(title));
  const { top, bottom } = useSafeAreaInsets();
  const paddingBottom = use(HasTabBarContext) ? 0 : bottom;
  return (
    <Box style={ui.page}>
      <ScreenStatusBar style={statusBarStyle} />
      <View style={[styles.fill, { paddingTop: top, paddingBottom }]}>
        <KeyboardAvoidingView behavior="padding" style={styles.fill}>
          <Box style={[ui.column, ui.between, styles.header, title ? styles.edge : null]}>
            {back ? <BackButton onPress={onBack} /> : <Box style={styles.slot} />}
            <Text
              accessibilityRole="header"
              weight="medium"
              size={20}
              numberOfLines={2}
              style={styles.title}
            >
              {title}
            </Text>
            <Box style={styles.slot}>{action}</Box>
          </Box>
          {scroll ? (
            <ScreenBody scrollRef={scrollRef} footer={footer}>
              {children}
            </ScreenBody>
          ) : (
            <SelfScrollingBody footer={footer}>{children}</SelfScrollingBody>
          )}
        </KeyboardAvoidingView>
      </View>
    </Box>
  );
}

/** The body if `scroll` is false. Shows the `DataBanner`, unless a `ScreenBody` inside does that. */
function SelfScrollingBody({ footer, children }: Pick<ScreenProps, 'footer' | 'children'>) {
  const [innerBanners, setInnerBanners] = useState(0);
  const hideBanner = useCallback(() => {
    setInnerBanners((count) => count + 1);
    return () => setInnerBanners((count) => count - 1);
  }, []);
  return (
    <>
      <HideBannerContext value={hideBanner}>{children}</HideBannerContext>
      {innerBanners ? null : <DataBanner />}
      <Footer>{footer}</Footer>
    </>
  );
}

/**
 * Hides the banner of the surrounding `SelfScrollingBody`, because a `ScreenBody` inside shows its own. Returns a
 * function that shows it again.
 */
const HideBannerContext = createContext<(() => () => void) | null>(null);

/** The scrolling body and the footer. A `<Screen scroll={false}>` may have it anywhere among its children. */
export function ScreenBody({
  scrollRef,
  footer,
  children,
}: Pick<ScreenProps, 'scrollRef' | 'footer' | 'children'>) {
  const ownView = useRef<ScrollView>(null);
  const view = scrollRef ?? ownView;
  const { keepVisible, onScroll, onLayout } = useKeyboardScroll(view);
  const [scrollListeners] = useState(createScrollListeners);
  const hideOuterBanner = use(HideBannerContext);
  useLayoutEffect(() => hideOuterBanner?.(), [hideOuterBanner]);
  return (
    <>
      <Scroll
        ref={view}
        style={styles.fill}
        contentContainerStyle={[ui.column, ui.content]}
        keyboardDismissMode={dismissOnDrag}
        scrollEventThrottle={16}
        onScroll={(event) => {
          onScroll(event);
          scrollListeners.notify();
        }}
        onLayout={onLayout}
        onContentSizeChange={scrollListeners.notify}
      >
        <KeepVisibleContext value={keepVisible}>
          <HideBannerContext value={null}>
            <ScrollListenersContext value={scrollListeners}>{children}</ScrollListenersContext>
          </HideBannerContext>
        </KeepVisibleContext>
      </Scroll>
      <DataBanner />
      <Footer>{footer}</Footer>
    </>
  );
}

/** The bar below the body of a page. Renders nothing without children. */
export function Footer({ children }: { children: ReactNode }) {
  return children ? (
    <Box style={[ui.column, styles.footer]}>
      <KeepVisibleContext value={noScroll}>{children}</KeepVisibleContext>
    </Box>
  ) : null;
}

function BackButton({ onPress }: { onPress?: () => void }) {
  const leave = useLeave();
  return (
    <IconButton
      of={layoutDirection.isRtl() ? ChevronRight : ChevronLeft}
      label="رجوع"
      repeats
      onPress={onPress ?? leave}
    />
  );
}

const styles = {
  fill: { flex: 1 },
  header: { padding: 16, minHeight: 68 },
  // A line between the title and the content that scrolls below it.
  edge: { borderBottomWidth: 1, borderBottomColor: bgTone('#F0F2F5') },
  title: { flex: 1, textAlign: 'center' },
  // As wide as the back button on the other side, to keep the title centred.
  slot: {
    minWidth: naturalLength(44),
    minHeight: naturalLength(44),
    alignItems: 'center',
    justifyContent: 'center',
  },
  footer: {
    paddingHorizontal: 20,
    paddingVertical: 16,
    gap: 10,
    borderTopWidth: 1,
    borderTopColor: bgTone('#F0F2F5'),
  },
} as const;
