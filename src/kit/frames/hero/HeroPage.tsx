import { useRef, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View, type RefreshControlProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { onDrag } from '@/platform/keyboardDismiss';

import { DataBanner } from '../../data/DataBanner';
import { pageMoves, PageMoves } from '../../data/Near';
import { FocusReport } from '../../forms/focusReport';
import { bgTone, colors, shadow, statusBarStyle } from '../../look/theme';
import { ui } from '../../look/ui';
import { useKeyboardScroll } from '../keyboardScroll';
import { ScreenStatusBar } from '../ScreenStatusBar';
import { useInFront } from '../useInFront';
import { useKeyboardVisible } from '../useKeyboardVisible';
import { TOP_BAR } from './FloatingBar';

interface HeroPageProps {
  hero: ReactNode;
  /** Its height on the screen, the phone's status bar included. */
  heroHeight: number;
  /** The page, on a sheet that lies over the hero's lower edge. */
  children: ReactNode;
  /** A `FloatingBar`. */
  bar: (solid: boolean) => ReactNode;
  /** What stays in reach at every scroll position; it makes room for the keyboard. */
  footer?: ReactNode;
  refreshControl?: React.ReactElement<RefreshControlProps>;
}

/** A page that begins with a large picture: a listing, a seller. */
export function HeroPage({
  hero,
  heroHeight,
  children,
  bar,
  footer,
  refreshControl,
}: HeroPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const view = useRef<ScrollView>(null);
  const { reportFocus, onScroll, onLayout } = useKeyboardScroll(view, top + TOP_BAR);
  const [moves] = useState(pageMoves);
  const [solid, setSolid] = useState(false);
  const edge = solidFrom(heroHeight, top);
  const typing = useKeyboardVisible();
  const inFront = useInFront();
  const readAt = useRef(0);

  return (
    <View style={styles.page}>
      <ScreenStatusBar animated style={solid ? statusBarStyle : 'light'} />
      {bar(solid)}
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          ref={view}
          style={styles.fill}
          contentContainerStyle={{ paddingBottom: footer ? 24 : bottom + 24 }}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={onDrag}
          scrollEventThrottle={16}
          onLayout={onLayout}
          onContentSizeChange={moves.tell}
          onScroll={(event) => {
            const { contentOffset, layoutMeasurement } = event.nativeEvent;
            // A browser tells a page that went behind another one that it stands at the top.
            if (!layoutMeasurement.height) return;
            // While photos of another page turn with the phone, this one is short, and Android moves it.
            if (!inFront()) return view.current?.scrollTo({ y: readAt.current, animated: false });
            readAt.current = contentOffset.y;
            onScroll(event);
            moves.tell();
            // A state that stays as it was draws nothing.
            setSolid(contentOffset.y > edge);
          }}
          refreshControl={refreshControl}
        >
          {hero}
          <View style={[ui.column, styles.sheet]}>
            <FocusReport value={reportFocus}>
              <PageMoves value={moves}>{children}</PageMoves>
            </FocusReport>
          </View>
        </ScrollView>
        <DataBanner inset={footer && !typing ? 0 : bottom} />
        {footer && !typing ? (
          <View style={[styles.footer, { paddingBottom: bottom + 10 }]}>
            <View style={[ui.column, styles.buttons]}>{footer}</View>
          </View>
        ) : null}
      </KeyboardAvoidingView>
    </View>
  );
}

/** The scroll position behind which the bar no longer lies over the hero. */
const solidFrom = (heroHeight: number, statusBar: number): number =>
  Math.max(40, heroHeight - statusBar - TOP_BAR - 8);

/** How far the sheet lies over the hero. */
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
