import CheckCheck from 'lucide-react-native/icons/check-check';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useLayoutEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Icon, type Glyph } from '@/kit/look/Icon';
import { useReducedMotion } from '@/kit/look/motion';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { layoutDirection } from '@/platform/direction';

import { SWIPE_DISTANCE, swipeMotion } from './swipe';

interface SwipeRowProps {
  read: boolean;
  onToggleRead: () => void;
  onHide: () => void;
  /** Called with a function that tells whether the last touch was a swipe and not a press. */
  children: (wasDragged: () => boolean) => ReactNode;
}

/** A row that can be swiped: one way marks it as read or unread, the other way hides it. */
export function SwipeRow({ read, onToggleRead, onHide, children }: SwipeRowProps) {
  const reducedMotion = useReducedMotion();
  const rtl = layoutDirection.isRtl();
  const [motion] = useState(swipeMotion);
  useLayoutEffect(() =>
    motion.update({ rtl, reducedMotion, onSwipeForward: onToggleRead, onSwipeBack: onHide }),
  );

  const { offset, panHandlers, wasDragged } = motion;
  const forwardDirection = rtl ? -1 : 1;
  return (
    <View style={styles.frame}>
      <SwipeAction
        offset={offset}
        towards={forwardDirection}
        color={colors.primary}
        glyph={CheckCheck}
        label={read ? 'غير مقروء' : 'مقروء'}
      />
      <SwipeAction
        offset={offset}
        towards={-forwardDirection}
        color="#3D4A55"
        glyph={EyeOff}
        label="إخفاء"
      />
      <Animated.View {...panHandlers} style={{ transform: [{ translateX: offset }] }}>
        {children(wasDragged)}
      </Animated.View>
    </View>
  );
}

interface SwipeActionProps {
  offset: Animated.Value;
  /** Direction of the swipe that uncovers it: 1 is to the right, -1 to the left. */
  towards: number;
  color: string;
  glyph: Glyph;
  label: string;
}

/** Colored area behind a swiped row, with the icon and name of the action. */
function SwipeAction({ offset, towards, color, glyph, label }: SwipeActionProps) {
  const toRight = towards > 0;
  const opacity = offset.interpolate({
    inputRange: toRight ? [0, 10, SWIPE_DISTANCE] : [-SWIPE_DISTANCE, -10, 0],
    outputRange: toRight ? [0, 0.2, 1] : [1, 0.2, 0],
    extrapolate: 'clamp',
  });
  // A swipe to the right uncovers the left edge, which is the end in Arabic.
  const atStart = toRight !== layoutDirection.isRtl();
  return (
    <Animated.View
      aria-hidden
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, styles.under, { backgroundColor: color, opacity }]}
    >
      <Box style={[styles.sign, { alignSelf: atStart ? 'flex-start' : 'flex-end' }]}>
        <Icon of={glyph} size={22} color="#fff" />
        <Text size={12} weight="bold" color="#fff">
          {label}
        </Text>
      </Box>
    </Animated.View>
  );
}

const styles = {
  frame: { borderRadius: radius.surface },
  under: { borderRadius: radius.surface, justifyContent: 'center' },
  sign: { alignItems: 'center', gap: 2, paddingHorizontal: 18 },
} as const;
