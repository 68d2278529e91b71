/*
 * Draws the lower part of the viewer: the card of the advertised listing, and under it one row
 * that depends on who is looking. The owner gets the view count, other viewers get the reply
 * field. It keeps no state: the story, the group and the pause function come from the viewer and
 * are passed down.
 */
import { useRouter } from 'expo-router';
import Eye from 'lucide-react-native/icons/eye';
import Plus from 'lucide-react-native/icons/plus';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Story } from '@/core/wire/story';
import { gradient } from '@/kit/look/gradient';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { ui } from '@/kit/look/ui';
import { counted } from '@/locale/counted';
import { DIGITAL_PURCHASES } from '@/shop/amounts';

import type { StoryGroup } from '../groups';
import { ListingPanel } from './ListingPanel';
import type { SetPaused } from './pause';
import { Replies } from './Replies';

interface BottomPanelProps {
  story: Story;
  group: StoryGroup;
  /**
   * The viewer sets this when the group or the story itself is marked `mine`. It also hides the
   * save button in the listing card.
   */
  isOwn: boolean;
  setPaused: SetPaused;
}

/** A story's listing, and below it a reply field, or for the story's owner the number of views. */
export function BottomPanel({ story, group, isOwn, setPaused }: BottomPanelProps) {
  const { bottom } = useSafeAreaInsets();
  // With `box-none` the two boxes take no touches themselves, so a tap beside the controls reaches
  // the viewer's touch layer behind them.
  return (
    <Box pointerEvents="box-none" style={[naturalStyle({ paddingBottom: bottom + 12 }), SHADE]}>
      <Box pointerEvents="box-none" style={[ui.column, styles.panel]}>
        <ListingPanel story={story} isOwn={isOwn} />
        {isOwn ? (
          <OwnRow views={story.views ?? 0} />
        ) : (
          // The key drops a text that was typed for the previous seller.
          <Replies
            key={group.key}
            story={story}
            sellerName={group.seller.name}
            setPaused={setPaused}
          />
        )}
      </Box>
    </Box>
  );
}

/**
 * The count is already translated text, hence `userContent`. A story without a count arrives here
 * as 0.
 */
function OwnRow({ views }: { views: number }) {
  const router = useRouter();
  return (
    <Box style={styles.row}>
      <Box accessible accessibilityLabel={counted(views, 'مشاهدة')} style={styles.views}>
        <Icon of={Eye} size={18} color="#fff" />
        <Text userContent weight="bold" color="#fff">
          {counted(views, 'مشاهدة')}
        </Text>
      </Box>
      {DIGITAL_PURCHASES ? (
        <Tap onPress={() => router.push('/stories')} style={styles.another}>
          <Icon of={Plus} size={18} color="#fff" />
          <Text weight="bold" color="#fff">
            إعلان مميز جديد
          </Text>
        </Tap>
      ) : null}
    </Box>
  );
}

const SHADE = gradient('linear-gradient(to top, rgba(0,0,0,0.75), transparent)');

/**
 * Radius 22 is half the 44 height of `views`, which makes its ends fully round.
 */
const pill = { flexDirection: 'row', alignItems: 'center', gap: 8, borderRadius: 22 } as const;

const styles = {
  panel: { paddingHorizontal: 12, paddingTop: 16, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  views: { ...pill, height: 44, paddingHorizontal: 14, backgroundColor: 'rgba(255,255,255,0.16)' },
  another: { ...pill, paddingHorizontal: 18, backgroundColor: '#0B8573' },
} as const;
