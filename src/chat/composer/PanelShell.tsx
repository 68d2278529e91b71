/*
 * Gives the panels a common frame: a title with a close button, content that scrolls, and a footer
 * below it. The content is locked while busy, but the close button isn't, so a panel can be closed
 * during a send.
 */
import X from 'lucide-react-native/icons/x';
import { useRef, type ReactNode } from 'react';
import { useWindowDimensions, type ScrollView } from 'react-native';

import { IconButton } from '@/kit/controls/IconButton';
import { KeepVisibleContext } from '@/kit/forms/keepVisible';
import { useKeyboardScroll } from '@/kit/frames/keyboardScroll';
import { useBackButton } from '@/kit/frames/useBackButton';
import { Box, Locked, Scroll } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { ui } from '@/kit/look/ui';

interface PanelShellProps {
  title: string;
  /** The panel's content is being sent. */
  busy: boolean;
  onClose: () => void;
  children: ReactNode;
  /** Buttons that stay visible while the rest scrolls. */
  footer: ReactNode;
}

/** A panel above the input. Part of the conversation stays visible above the panel. */
export function PanelShell({ title, busy, onClose, children, footer }: PanelShellProps) {
  // The back button runs the same onClose as the button in the title row.
  useBackButton(onClose);
  const { height } = useWindowDimensions();
  const scroll = useRef<ScrollView>(null);
  // keepVisible goes to the fields through the context, and the other values go to the scroll
  // view, which must carry the same ref.
  const { keepVisible, ...keepInSight } = useKeyboardScroll(scroll);
  // The content gets at most 42% of the window height, for example 336 of 800, and follows a
  // rotation. The footer lies outside Locked, so its buttons must be given busy themselves.
  return (
    <Box style={styles.panel}>
      <Box style={ui.between}>
        <Text weight="bold" size={16} accessibilityRole="header" accessibilityLiveRegion="polite">
          {title}
        </Text>
        <IconButton of={X} size={20} label="إغلاق" onPress={onClose} />
      </Box>
      <Box style={styles.body}>
        <Scroll
          {...keepInSight}
          ref={scroll}
          scrollEventThrottle={32}
          style={[styles.scroll, naturalStyle({ maxHeight: Math.round(height * 0.42) })]}
          contentContainerStyle={styles.content}
        >
          <KeepVisibleContext value={keepVisible}>
            <Locked while={busy}>{children}</Locked>
          </KeepVisibleContext>
        </Scroll>
        {footer}
      </Box>
    </Box>
  );
}

/**
 * Panel, body and scroll view must all be able to shrink; if one couldn't, the footer could be
 * pushed out of view. Without growth, short content takes no more height than it needs.
 */
const styles = {
  // On a small phone with an open keyboard the panel must shrink.
  panel: { flexShrink: 1, paddingHorizontal: 6 },
  body: { flexShrink: 1, gap: 10 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12, paddingBottom: 2 },
} as const;
