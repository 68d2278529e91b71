/*
 * Shows how buyers have interacted with one listing, as a grid of four counts. The listing id
 * comes from the route, the reply of the metrics request is parsed by readListingMetrics, and
 * Loaded hands the counts to the grid once they are there. The table at the end decides which
 * counts appear, in which order and with which look.
 */
import Eye from 'lucide-react-native/icons/eye';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Phone from 'lucide-react-native/icons/phone';
import Users from 'lucide-react-native/icons/users';

import { Api } from '@/core/marketApi';
import { readListingMetrics, type ListingMetrics } from '@/core/wire/ownListings';
import { card, IconTile } from '@/kit/controls/menu';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { num } from '@/kit/look/format';
import type { Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import type { Tone } from '@/kit/look/tones';

/** The number of views, calls, interested buyers and messages of a listing. */
export function InsightsScreen() {
  // The hooks live in a child component, so the request starts only when MemberScreen renders its
  // content.
  return (
    <MemberScreen title="أداء الإعلان">
      <Insights />
    </MemberScreen>
  );
}

function Insights() {
  // Route parameters are text, so an id of "42" becomes the number 42 for the request.
  const listingId = Number(useRouteParams('id').id);
  const metrics = useResource(() => Api.metrics(listingId).then(readListingMetrics), [listingId]);
  // The heading and the closing note stand outside Loaded, so they do not depend on the request
  // having succeeded.
  return (
    <>
      <Box style={styles.heading}>
        <Text accessibilityRole="header" weight="black" size={24}>
          كل تفاعل له قيمة
        </Text>
        <Text color={colors.ink2}>إحصاءات التفاعل المسجلة لهذا الإعلان.</Text>
      </Box>
      <Loaded of={metrics}>
        {(counts) => (
          <Box style={styles.grid}>
            {COUNTS.map(({ key, label, icon, tone }) => (
              <Box key={key} accessible style={styles.cell}>
                <IconTile Icon={icon} tone={tone} />
                <Text
                  weight="black"
                  size={30}
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  minimumFontScale={0.6}
                >
                  {num(counts[key])}
                </Text>
                <Text color={colors.ink2}>{label}</Text>
              </Box>
            ))}
          </Box>
        )}
      </Loaded>
      <Text size={13} color={colors.ink2}>
        ضغطات الاتصال لا تعني مكالمات مكتملة. المهتمون هم أصحاب المحادثات المتعلقة بالإعلان.
      </Text>
    </>
  );
}

/**
 * A new tile needs only a new row here. The type of key ties each row to a field of
 * ListingMetrics, so a renamed metric fails to compile instead of leaving a tile without a number.
 * Keys must be unique, since they also identify the tiles to React.
 */
const COUNTS: { key: keyof ListingMetrics; label: string; icon: Glyph; tone: Tone }[] = [
  { key: 'views', label: 'المشاهدات', icon: Eye, tone: 'blue' },
  { key: 'calls', label: 'ضغطات الاتصال', icon: Phone, tone: 'green' },
  { key: 'leads', label: 'المهتمون', icon: Users, tone: 'violet' },
  { key: 'messages', label: 'الرسائل', icon: MessageCircle, tone: 'mint' },
];

/**
 * A basis of 45% puts two tiles in a row, because a third would need 135% of the width. Growing
 * then fills what the gap leaves, and the four tiles form two rows.
 */
const styles = {
  heading: { gap: 4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  cell: { ...card, flexGrow: 1, flexBasis: '45%', gap: 6, padding: 16 },
} as const;
