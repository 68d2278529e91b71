/*
 * Opens one media file in a full-screen modal: videos go to the player, and pictures to a frame
 * with zoom buttons. `LargePicture` turns the zoom into a picture size, and two nested scroll
 * views, one for each axis, move over it. A press changes `zoom`, the new size changes the scroll
 * content, and each scroll view then centres itself in `onContentSizeChange`.
 */
import { useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { media } from '@/core/media';
import type { UploadKind } from '@/core/uploadApi';
import { VideoAttachment } from '@/kit/content/attachments';
import { RetryImage } from '@/kit/content/RetryImage';
import { Button } from '@/kit/controls/Button';
import { PageModal } from '@/kit/frames/PageModal';
import { Screen } from '@/kit/frames/Screen';
import { useSidePadding } from '@/kit/frames/useSidePadding';
import { useReducedMotion } from '@/kit/look/motion';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

import { MEDIA_KINDS } from './mediaKinds';

interface MediaViewerProps {
  kind: UploadKind;
  uri: string;
  onClose: () => void;
}

/** Shows one file of a listing full screen. */
export function MediaViewer({ kind, uri, onClose }: MediaViewerProps) {
  const reducedMotion = useReducedMotion();
  // The `!` relies on `MEDIA_KINDS` having an entry for the given kind; without one, reading
  // `title` would throw here.
  const { title } = MEDIA_KINDS.find((mediaKind) => mediaKind.kind === kind)!;
  // Uses the address as given when `media` returns null or undefined for it.
  const address = media(uri) ?? uri;
  return (
    <PageModal visible animationType={reducedMotion ? 'none' : 'slide'} onRequestClose={onClose}>
      <View style={[ui.page, useSidePadding()]}>
        <Screen title={title} onBack={onClose}>
          {kind === 'video' ? (
            <VideoAttachment uri={address} />
          ) : (
            <LargePicture title={title} uri={address} wide={kind === 'panorama'} />
          )}
        </Screen>
      </View>
    </PageModal>
  );
}

/**
 * Going from 1 to `MAX_ZOOM` takes six presses. Halves are exact in floating point, so the buttons
 * can compare `zoom` with 1 and `MAX_ZOOM` by equality.
 */
const ZOOM_STEP = 0.5;
const MAX_ZOOM = 4;

function LargePicture({ title, uri, wide }: { title: string; uri: string; wide: boolean }) {
  const { width: windowWidth, height } = useWindowDimensions();
  const width = Math.min(windowWidth, ui.column.maxWidth);
  const [zoom, setZoom] = useState(1);
  const horizontalScroll = useRef<ScrollView>(null);
  const verticalScroll = useRef<ScrollView>(null);
  // The frame is a little taller than the picture at zoom 1: in a window 800 high, 440 against
  // 400. Vertical scrolling therefore starts at zoom 1.5, where the picture is 600 high and is
  // centred at (600 - 440) / 2 = 80.
  const frameHeight = height * 0.55;
  // The visible part is taken to be 40 narrower than the column. The horizontal centring below
  // uses the same 40, so the two must change together. With a `width` of 390, a floor plan is 350
  // wide at zoom 1 and a panorama 700, which therefore opens at (700 - 350) / 2 = 175.
  const size = {
    width: (width - 40) * zoom * (wide ? 2 : 1),
    height: height * 0.5 * zoom,
  };
  return (
    <>
      <Text size={13} color={colors.ink2}>
        {wide
          ? 'اسحب أفقيًا لاستعراض الصورة البانورامية.'
          : 'استخدم أزرار التكبير واسحب لاستعراض المخطط.'}
      </Text>
      <Box style={styles.buttons}>
        <Box style={styles.button}>
          <Button
            title="تكبير"
            repeats
            disabled={zoom === MAX_ZOOM}
            onPress={() => setZoom(Math.min(MAX_ZOOM, zoom + ZOOM_STEP))}
          />
        </Box>
        <Box style={styles.button}>
          <Button
            title="تصغير"
            repeats
            outline
            disabled={zoom === 1}
            onPress={() => setZoom(Math.max(1, zoom - ZOOM_STEP))}
          />
        </Box>
      </Box>
      {/* Zooming keeps the middle of the picture in sight. */}
      <ScrollView
        horizontal
        ref={horizontalScroll}
        onContentSizeChange={(contentWidth) =>
          horizontalScroll.current?.scrollTo({
            x: (contentWidth - (width - 40)) / 2,
            animated: false,
          })
        }
        style={[styles.frame, { height: frameHeight }]}
      >
        <ScrollView
          nestedScrollEnabled
          ref={verticalScroll}
          onContentSizeChange={(_, contentHeight) =>
            verticalScroll.current?.scrollTo({
              y: (contentHeight - frameHeight) / 2,
              animated: false,
            })
          }
        >
          <RetryImage
            source={uri}
            contentFit="contain"
            accessibilityLabel={translate(title)}
            style={size}
          />
        </ScrollView>
      </ScrollView>
      <Text size={12} color={colors.ink2}>
        صورة يضيفها المعلن؛ ليست توثيقًا للمساحة أو جولة ثلاثية الأبعاد.
      </Text>
    </>
  );
}

/**
 * `flexGrow: 0` keeps the horizontal scroll view at the `height` set on it, since a scroll view
 * otherwise grows into free space.
 */
const styles = {
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  /** Pictures scroll from left to right in Arabic, too. */
  frame: {
    direction: 'ltr',
    flexGrow: 0,
    borderRadius: radius.surface,
    backgroundColor: bgTone('#fff'),
  },
} as const;
