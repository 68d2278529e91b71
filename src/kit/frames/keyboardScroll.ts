import { useEffect, useRef, type RefObject } from 'react';
import {
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type TextInput,
  type View,
} from 'react-native';

interface Band {
  top: number;
  height: number;
}

/**
 * How far to scroll so that an element is visible between the top edge and the keyboard. If it is too tall, shows
 * its end, where the user types. If other things belong to the input, shows their beginning.
 */
export function scrollDistance(
  view: Band,
  { top, height }: Band,
  keyboardTop: number,
  hasSurroundings = false,
): number {
  const toShowEnd = top + height - Math.min(view.top + view.height, keyboardTop) + 24;
  const toShowStart = top - view.top - 12;
  if (toShowEnd <= 0) return Math.min(0, toShowStart);
  return hasSurroundings ? Math.min(toShowEnd, toShowStart) : toShowEnd;
}

/**
 * Keeps the focused field of a scroll view visible while the keyboard is open. `covered` is the height of a
 * bar over the top of the view.
 */
export function useKeyboardScroll(scroll: RefObject<ScrollView | null>, covered = 0) {
  const tracked = useRef({
    target: null as TextInput | View | null,
    surroundings: null as View | null,
    offset: 0,
    keyboardTop: Infinity,
    timer: undefined as ReturnType<typeof setTimeout> | undefined,
  });

  function scrollToTarget() {
    const { target, surroundings, keyboardTop } = tracked.current;
    const view = scroll.current;
    if (!view || !target) return;
    // An input is kept visible while it has the focus; other elements are scrolled to once.
    const isInput = 'isFocused' in target;
    if (isInput && !target.isFocused()) return;
    if (!isInput) tracked.current.target = null;
    view.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) => {
      (surroundings ?? target).measureInWindow(
        (_elementX, elementTop, _elementWidth, elementHeight) => {
          const element = { top: elementTop, height: elementHeight };
          const visibleArea = { top: top + covered, height: height - covered };
          const distance = scrollDistance(visibleArea, element, keyboardTop, surroundings !== null);
          const y = Math.max(0, tracked.current.offset + distance);
          if (distance) view.scrollTo({ y, animated: true });
        },
      );
    });
  }

  function schedule() {
    clearTimeout(tracked.current.timer);
    tracked.current.timer = setTimeout(scrollToTarget, 120);
  }

  useEffect(() => {
    const state = tracked.current;
    const showListener = Keyboard.addListener('keyboardDidShow', (event) => {
      state.keyboardTop = event.endCoordinates.screenY;
      schedule();
    });
    const hideListener = Keyboard.addListener('keyboardDidHide', () => {
      state.keyboardTop = Infinity;
    });
    return () => {
      showListener.remove();
      hideListener.remove();
      clearTimeout(state.timer);
    };
  }, []);

  return {
    keepVisible(target: TextInput | View | null, surroundings: View | null = null) {
      tracked.current.target = target;
      tracked.current.surroundings = surroundings;
      if (target) schedule();
    },
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      tracked.current.offset = event.nativeEvent.contentOffset.y;
    },
    onLayout: schedule,
  };
}
