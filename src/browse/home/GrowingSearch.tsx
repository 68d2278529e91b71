/*
 * Shows an absolutely placed search field whose start and width are animated from one area to
 * another. A single animated value drives both, running from 0 to 1 when the component mounts and
 * back to 0 when it closes. The parent opens the field by mounting it and should unmount it in
 * `onClosed`, since a closed field stays drawn at its small size. The X and a submitted search
 * both go through `close`, so they end the same way.
 */
import Search from 'lucide-react-native/icons/search';
import X from 'lucide-react-native/icons/x';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Keyboard, type TextInput } from 'react-native';

import { IconButton } from '@/kit/controls/IconButton';
import { useBackButton } from '@/kit/frames/useBackButton';
import { Icon } from '@/kit/look/Icon';
import { useReducedMotion } from '@/kit/look/motion';
import { Input } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { bgTone, colors, fonts } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import type { Growth } from './growth';

/** A search field that grows out of the header's search button and covers the app's name. */
export function GrowingSearch({
  growth: { top, height, from, to },
  onSubmit,
  onClosed,
}: {
  growth: Growth;
  onSubmit: (text: string) => void;
  /** Called once the field has shrunk back. */
  onClosed: () => void;
}) {
  const [text, setText] = useState('');
  // 0 stands for the `from` area and 1 for `to`. The lazy initializer creates the value once, so
  // renders caused by typing don't restart the animation.
  const [progress] = useState(() => new Animated.Value(0));
  const input = useRef<TextInput>(null);
  const reducedMotion = useReducedMotion();

  // Reduced motion sets the duration to 0 instead of skipping the animation, because focusing the
  // field and calling `onClosed` both depend on the callback given to `start`.
  function move(toValue: number, duration: number, easing: (t: number) => number) {
    return Animated.timing(progress, {
      toValue,
      duration: reducedMotion ? 0 : duration,
      easing,
      // The native driver can't animate a width.
      useNativeDriver: false,
    });
  }

  // An effect event reads the current `reducedMotion` without becoming a dependency, so a change
  // of that setting doesn't open the field again.
  const open = useEffectEvent(() =>
    move(1, 220, Easing.out(Easing.cubic)).start(
      // Doesn't focus the field if the user closed it while it was opening.
      ({ finished }) => finished && input.current?.focus(),
    ),
  );
  // Stopping the value on unmount ends a running opening with `finished` false, so its callback
  // doesn't try to focus an input that is going away.
  useEffect(() => {
    open();
    return () => progress.stopAnimation();
  }, [progress]);

  // Starting a new timing on the same value ends the one in progress. A field closed at progress
  // 0.4 therefore shrinks from 0.4, not from its full width.
  function close() {
    Keyboard.dismiss();
    move(0, 180, Easing.in(Easing.cubic)).start(onClosed);
  }

  useBackButton(close);

  // Blank text leaves the field open. `submitBehavior="submit"` keeps the focus in that case, so
  // the user can go on typing; after a real search, `close` dismisses the keyboard.
  function submit() {
    const words = text.trim();
    if (!words) return;
    onSubmit(words);
    close();
  }

  // Maps progress linearly onto a range: from a width of 44 to 300, progress 0.5 gives 172. The
  // easing is already part of the progress.
  const between = (a: number, b: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [a, b] });
  return (
    <Animated.View
      style={[
        styles.field,
        {
          top,
          height,
          start: between(from.start, to.start),
          width: between(from.width, to.width),
        },
      ]}
    >
      <Icon of={Search} size={21} color={colors.navy} />
      <Input
        ref={input}
        value={text}
        onChangeText={setText}
        onSubmitEditing={submit}
        submitBehavior="submit"
        placeholder={translate('ابحث في السوق')}
        accessibilityLabel={translate('ابحث في السوق')}
        placeholderTextColor={colors.ink3}
        returnKeyType="search"
        maxLength={200}
        style={styles.input}
      />
      <IconButton of={X} label="إغلاق البحث" size={20} color={colors.ink3} onPress={close} />
    </Animated.View>
  );
}

/**
 * At a width of 44 the border of 1, the padding of 11 and the icon of 21 leave 11 at the end, so
 * the icon sits about where a centred one would. `overflow: 'hidden'` clips the input and the X
 * until there is room for them.
 */
const styles = {
  field: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 11,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.navy,
    borderRadius: 14,
    backgroundColor: bgTone('#fff'),
  },
  input: naturalStyle({
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: 8,
    paddingVertical: 0,
    fontFamily: fonts.regular,
    fontSize: 16,
    textAlign: layoutDirection.textStart,
    color: colors.ink,
    outlineStyle: 'solid',
    outlineWidth: 0,
  } as const),
} as const;
