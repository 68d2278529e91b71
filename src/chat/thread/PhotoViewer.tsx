/*
 * Lays a nearly black layer over the screen and fits one photo into it. The parent owns the state:
 * a uri opens the viewer, and onClose has to set it back to null, because nothing here hides the
 * modal by itself.
 */
import X from 'lucide-react-native/icons/x';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { privateMediaSource } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { IconButton } from '@/kit/controls/IconButton';
import { PageModal } from '@/kit/frames/PageModal';
import { ScreenStatusBar } from '@/kit/frames/ScreenStatusBar';
import { useSidePadding } from '@/kit/frames/useSidePadding';

interface PhotoViewerProps {
  /** Null while the viewer is closed. */
  uri: string | null;
  /**
   * Called by the close button and when the modal itself asks to be closed.
   */
  onClose: () => void;
}

/** Shows a photo of the conversation full screen. */
export function PhotoViewer({ uri, onClose }: PhotoViewerProps) {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const sides = useSidePadding();
  // In a window 800 high the photo gets a box of 640, and "contain" shows all of it without
  // cropping. The button is positioned absolutely, so the layer's padding doesn't move it. That is
  // why the top inset and `paddingEnd` are added by hand: with a `paddingEnd` of 16 it sits 26
  // from the edge.
  return (
    <PageModal
      transparent
      visible={uri !== null}
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View style={[styles.layer, sides]}>
        <ScreenStatusBar style="light" />
        {uri ? (
          <RetryImage
            source={privateMediaSource(uri)}
            contentFit="contain"
            style={{ width: '100%', height: height * 0.8 }}
          />
        ) : null}
        <View style={[styles.close, { top: top + 8, end: 10 + sides.paddingEnd }]}>
          <IconButton of={X} label="إغلاق" color="#fff" onPress={onClose} />
        </View>
      </View>
    </PageModal>
  );
}

const styles = {
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.94)',
  },
  close: { position: 'absolute' },
} as const;
