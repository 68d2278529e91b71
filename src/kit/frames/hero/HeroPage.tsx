import { useRef, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View, type RefreshControlProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dismissOnDrag } from '@/platform/keyboardDismiss';

import { DataBanner } from '../../data/DataBanner';
import { createScrollListeners, ScrollListenersContext } from '../../data/lazy';
import { KeepVisibleContext } from '../../forms/keepVisible';
import { bgTone, colors, shadow, statusBarStyle } from '../../look/theme';
import { ui } from '../../look/ui';
import { useKeyboardScroll } from '../keyboardScroll';
import { ScreenStatusBar } from '../ScreenStatusBar';
import { useInFront } from '../useInFront';
import { useKeyboardVisible } from '../useKeyboardVisible';
import { TOP_BAR } from './FloatingBar';

interface HeroPageProps {
  hero: ReactNode;
  /** The height of `hero`, including the status bar. */
  heroHeight: number;
  /** The content, on a sheet that overlaps the lower edge of `hero`. */
  children: ReactNode;
  /** A `FloatingBar`. */
  renderBar: (solid: boolean) => ReactNode;
  /** A bar at the bottom that doesn't scroll. Hidden while the keyboard is open. */
  footer?: ReactNode;
  refreshControl?: React.ReactElement<RefreshControlProps>;
}

/** A page that begins with a large picture: a listing, a seller. */
export function HeroPage({
  hero,
  heroHeight,
  children,
  renderBar,
  footer,
  refreshControl,
}: HeroPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const view = useRef<ScrollView>(null);
  const { keepVisible, onScroll, onLayout } = useKeyboardScroll(view, top + TOP_BAR);
  const [scrollListeners] = useState(createScrollListeners);
  const [solid, setSolid] = useState(false);
  const solidOffset = solidFrom(heroHeight, top);
  const keyboardVisible = useKeyboardVisible();
  const isInFront = useInFront();
  const scrollOffset = useRef(0);

  return (
    <View style={styles.page}>
      <ScreenStatusBar animated style={solid ? statusBarStyle : 'light'} />
      {renderBar(solid)}
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          ref={view}
          style={styles.fill}
          contentContainerStyle={{ paddingBottom: footer ? 24 : bottom + 24 }}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={dismissOnDrag}
          scrollEventThrottle={16}
          onLayout={onLayout}
          onContentSizeChange={scrollListeners.notify}
          onScroll={(event) => {
            const { contentOffset, layoutMeasurement } = event.nativeEvent;
            // In a browser, a page has the scroll position 0 while another page is in front.
            if (!layoutMeasurement.height) return;
            // Rotating the photos of another page makes Android scroll this one, too: scrolls it back.
            if (!isInFront())
              return view.current?.scrollTo({ y: scrollOffset.current, animated: false });
            scrollOffset.current = contentOffset.y;
            onScroll(event);
            scrollListeners.notify();
            setSolid(contentOffset.y > solidOffset);
          }}
          refreshControl={refreshControl}
        >
          {hero}
          <View style={[ui.column, styles.sheet]}>
            <KeepVisibleContext value={keepVisible}>
              <ScrollListenersContext value={scrollListeners}>{children}</ScrollListenersContext>
            </KeepVisibleContext>
          </View>
        </ScrollView>
        <DataBanner bottomInset={footer && !keyboardVisible ? 0 : bottom} />
        {footer && !keyboardVisible ? (
          <View style={[styles.footer, { paddingBottom: bottom + 10 }]}>
            <View style={[ui.column, styles.buttons]}>{footer}</View>
          </View>
        ) : null}
      </KeyboardAvoidingView>
    </View>
  );
}

/** The scroll position at which the hero has moved out from behind the bar. */
const solidFrom = (heroHeight: number, statusBar: number): number =>
  Math.max(40, heroHeight - statusBar - TOP_BAR - 8);

/** How far the sheet overlaps the hero. */
export const SHEET_OVERLAP = 24;

const styles = {
  page: { flex: 1, backgroundColor: colors.bg },
  fill: { flex: 1 },
  sheet: {
    marginTop: -SHEET_OVERLAP,
    borderTopStartRadius: SHEET_OVERLAP,
    borderTopEndRadius: SHEET_OVERLAP,
    backgroundColor: colors.bg,
  },
  footer: {
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: bgTone('#E8EEF0'),
    backgroundColor: bgTone('#fff'),
    ...shadow,
  },
  buttons: { paddingHorizontal: 16 },
} as const;
