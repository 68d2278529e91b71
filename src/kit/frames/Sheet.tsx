import X from 'lucide-react-native/icons/x';
import {
  startTransition,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react';
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  type ScrollViewProps,
  type TextInput,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useUnfinished } from '@/core/unfinished';

import { IconButton } from '../controls/IconButton';
import { afterPaint } from '../data/afterPaint';
import { FirstFieldContext } from '../forms/firstField';
import { KeepVisibleContext, noScroll } from '../forms/keepVisible';
import { useNativeDriver, useReducedMotion } from '../look/motion';
import { Box, Tap } from '../look/primitives';
import { compactStyle } from '../look/scale';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';
import { ui } from '../look/ui';
import { mayLeave } from './Alert';
import { useKeyboardScroll } from './keyboardScroll';
import { PageModal } from './PageModal';
import { useSidePadding } from './useSidePadding';

interface SheetProps {
  visible: boolean;
  /** Runs once the panel has slid away; the caller then sets `visible` to false. */
  onClose: () => void;
  /** The panel has unsaved input: asks before it closes. */
  unsaved?: boolean;
  /** Shown above the body, next to a close button. */
  title?: string;
  /** Uses 90% of the screen's height, even for little content. */
  tall?: boolean;
  /** A bar below the body. */
  footer?: ReactNode;
  /**
   * The body, or a function that gets `close`. A callback passed to `close` runs after the panel has closed.
   */
  children: ReactNode | ((close: CloseSheet) => ReactNode);
}

type CloseSheet = (afterClose?: () => void) => void;

/** A panel that slides up over the dimmed screen. All bottom panels of the app use it. */
export function Sheet({
  visible,
  onClose,
  unsaved = false,
  title,
  tall,
  footer,
  children,
}: SheetProps) {
  const firstField = useRef<TextInput>(null);
  const { mounted, progress, close } = useSheetMotion(visible, onClose, firstField);
  useUnfinished(mounted && unsaved);
  async function leave() {
    if (!unsaved || (await mayLeave(unsaved))) close();
  }
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const sidePadding = useSidePadding();
  if (!mounted) return null;
  // Room for the phone's navigation bar: below the footer, or else at the end of the scrolling body.
  const bottomPadding = { paddingBottom: bottom + 12 };
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <PageModal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => void leave()}
    >
      <KeyboardAvoidingView
        behavior="padding"
        pointerEvents="box-none"
        style={[styles.container, sidePadding]}
      >
        <Animated.View
          style={[
            compactStyle([
              ui.column,
              styles.panel,
              tall && styles.tall,
              footer ? bottomPadding : null,
            ]),
            { transform: [{ translateY }] },
          ]}
        >
          <Box style={styles.handleStrip}>
            <Box style={styles.handle} />
          </Box>
          {title ? (
            <Box style={styles.header}>
              <Text accessibilityRole="header" weight="bold" size={18} style={styles.title}>
                {title}
              </Text>
              <IconButton
                of={X}
                label="إغلاق"
                size={22}
                hitSlop={10}
                onPress={() => void leave()}
              />
            </Box>
          ) : null}
          <DeferredContent late={tall}>
            <Body
              style={tall ? styles.tallBody : styles.body}
              contentContainerStyle={footer ? null : compactStyle(bottomPadding)}
            >
              <FirstFieldContext value={firstField}>
                {typeof children === 'function' ? children(close) : children}
              </FirstFieldContext>
            </Body>
            {footer ? (
              <Box style={styles.footer}>
                <KeepVisibleContext value={noScroll}>{footer}</KeepVisibleContext>
              </Box>
            ) : null}
          </DeferredContent>
        </Animated.View>
      </KeyboardAvoidingView>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: progress }]}>
        <Tap
          accessibilityLabel="إغلاق"
          pressedColor="transparent"
          onPress={() => void leave()}
          style={styles.fill}
        />
      </Animated.View>
    </PageModal>
  );
}

/** The scrolling body. It keeps the focused field visible, and has a line at the top once it is scrolled. */
function Body({ children, ...viewProps }: ScrollViewProps) {
  const scroll = useRef<ScrollView>(null);
  const { keepVisible, onScroll, ...layoutProps } = useKeyboardScroll(scroll);
  const [isScrolled, setIsScrolled] = useState(false);
  return (
    <>
      <Box style={[styles.edge, isScrolled && styles.line]} />
      <ScrollView
        {...viewProps}
        {...layoutProps}
        ref={scroll}
        onScroll={(event) => {
          onScroll(event);
          setIsScrolled(event.nativeEvent.contentOffset.y > 0);
        }}
        scrollEventThrottle={32}
        keyboardShouldPersistTaps="handled"
      >
        <KeepVisibleContext value={keepVisible}>{children}</KeepVisibleContext>
      </ScrollView>
    </>
  );
}

/** Renders the content of a tall panel only after its first paint, so that it opens without delay. */
function DeferredContent({ late, children }: { late: boolean | undefined; children: ReactNode }) {
  const [isReady, setIsReady] = useState(!late);
  useEffect(() => {
    if (isReady) return;
    return afterPaint(() => startTransition(() => setIsReady(true)));
  }, [isReady]);
  return isReady ? children : null;
}

/** On some phones touches stop working if a picker opens while the panel is still closing. */
const ACTION_DELAY_MS = 120;
/** Android shows no keyboard for a modal that has only just opened. */
const KEYBOARD_DELAY_MS = 120;

const FULLY_OPEN = new Animated.Value(1);

function useSheetMotion(
  visible: boolean,
  onClose: () => void,
  firstField: RefObject<TextInput | null>,
) {
  const [mounted, setMounted] = useState(visible);
  const [wasVisible, setWasVisible] = useState(visible);
  // The panel is mounted as soon as it is visible, but stays until it has slid away.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setMounted(true);
  }
  const [progress] = useState(() => new Animated.Value(0));
  const isOpen = useRef(false);
  const reducedMotion = useReducedMotion();

  function animate(toValue: number, duration: number, easing: (t: number) => number) {
    return Animated.timing(progress, {
      toValue,
      duration: reducedMotion ? 0 : duration,
      easing,
      useNativeDriver,
    });
  }

  const close: CloseSheet = (afterClose) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    animate(0, 180, Easing.in(Easing.quad)).start(() => {
      if (isOpen.current) return;
      setMounted(false);
      onClose();
      if (afterClose) setTimeout(afterClose, ACTION_DELAY_MS);
    });
  };

  const openOrClose = useEffectEvent((opens: boolean) => {
    if (!opens) return close();
    isOpen.current = true;
    progress.setValue(0);
    animate(1, 240, Easing.out(Easing.cubic)).start(({ finished }) => {
      if (finished) setTimeout(() => firstField.current?.focus(), KEYBOARD_DELAY_MS);
    });
  });
  useEffect(() => openOrClose(visible), [visible]);

  // With reduced motion the panel is fully open from the start.
  return { mounted, progress: reducedMotion ? FULLY_OPEN : progress, close };
}

const styles = {
  fill: { flex: 1 },
  backdrop: { backgroundColor: 'rgba(11,32,54,0.38)' },
  /** Rendered before the backdrop, so that screen readers reach the panel first, but drawn above it. */
  container: { flex: 1, justifyContent: 'flex-end', zIndex: 1 },
  panel: {
    maxHeight: '85%',
    backgroundColor: bgTone('#fff'),
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
  },
  handleStrip: { alignItems: 'center', paddingVertical: 8 },
  handle: { width: 38, height: 4, borderRadius: 2, backgroundColor: colors.g3 },
  tall: { height: '90%', maxHeight: '90%' },
  header: { flexDirection: 'row', alignItems: 'center', paddingStart: 20, paddingEnd: 8 },
  title: { flex: 1 },
  edge: { height: 1 },
  line: { backgroundColor: bgTone('#F0F2F5') },
  body: { flexGrow: 0, flexShrink: 1, outlineColor: 'transparent' },
  tallBody: { flex: 1, outlineColor: 'transparent' },
  footer: {
    paddingHorizontal: 20,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: bgTone('#F0F2F5'),
  },
} as const;
