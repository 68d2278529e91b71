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
 * How far to scroll so that an element is visible between the top edge and the keyboard. If it is too tall,
 * shows the end of an input, where the user types, but the beginning of a block (`isBlock`).
 */
export function correction(
  view: Band,
  { top, height }: Band,
  keyboardTop: number,
  isBlock = false,
): number {
  const below = top + height - Math.min(view.top + view.height, keyboardTop) + 24;
  const above = top - view.top - 12;
  if (below > 0) return isBlock ? Math.min(below, above) : below;
  return Math.min(0, above);
}

/**
 * Keeps the focused field of a scroll view visible while the keyboard is open. `covered` is the height of a
 * bar over the top of the view.
 */
export function useKeyboardScroll(scroll: RefObject<ScrollView | null>, covered = 0) {
  const tracked = useRef({
    target: null as TextInput | View | null,
    block: null as View | null,
    offset: 0,
    keyboardTop: Infinity,
    timer: undefined as ReturnType<typeof setTimeout> | undefined,
  });

  function check() {
    const { target, block, keyboardTop } = tracked.current;
    const view = scroll.current;
    if (!view || !target) return;
    // An input is kept visible while it has the focus; other elements are scrolled to once.
    const isInput = 'isFocused' in target;
    if (isInput && !target.isFocused()) return;
    if (!isInput) tracked.current.target = null;
    view.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) => {
      (block ?? target).measureInWindow((_inputX, inputTop, _inputWidth, inputHeight) => {
        const input = { top: inputTop, height: inputHeight };
        const visibleArea = { top: top + covered, height: height - covered };
        const distance = correction(visibleArea, input, keyboardTop, block !== null);
        const y = Math.max(0, tracked.current.offset + distance);
        if (distance) view.scrollTo({ y, animated: true });
      });
    });
  }

  function schedule() {
    clearTimeout(tracked.current.timer);
    tracked.current.timer = setTimeout(check, 120);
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
    keepVisible(target: TextInput | View | null, block: View | null = null) {
      tracked.current.target = target;
      tracked.current.block = block;
      if (target) schedule();
    },
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      tracked.current.offset = event.nativeEvent.contentOffset.y;
    },
    onLayout: schedule,
  };
}
