/*
 * Draws one of the seller's listings with its state, its warnings and the actions that this state
 * permits. What to show is derived from the item by ownState, both for the card and for its
 * toolbar, so the two agree. The card holds no state: an action is handed to sendChange, and its
 * effect appears when the parent passes a new item. Actions that open another screen go through
 * the router instead.
 */
import { useRouter } from 'expo-router';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Bookmark from 'lucide-react-native/icons/bookmark';
import BookmarkX from 'lucide-react-native/icons/bookmark-x';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import Eye from 'lucide-react-native/icons/eye';
import PackageCheck from 'lucide-react-native/icons/package-check';
import Pencil from 'lucide-react-native/icons/pencil';
import Rocket from 'lucide-react-native/icons/rocket';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import Trash from 'lucide-react-native/icons/trash-2';

import { ListingCard } from '@/classifieds/ListingCard';
import { noteDeletion } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import type { OwnListing } from '@/core/wire/ownListings';
import { Button } from '@/kit/controls/Button';
import { confirm } from '@/kit/frames/Alert';
import { Icon } from '@/kit/look/Icon';
import { Box, ItemNameContext, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';
import { ui } from '@/kit/look/ui';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';

import { ownState } from './model';
import { QuietButton, ToolBar, type Tool } from './ToolBar';

interface OwnListingCardProps {
  item: OwnListing;
  /** Whether buyers recently searched for such goods and found none. Confirming the stock answers them. */
  hasDemand: boolean;
  /**
   * Whether promotion is available in the app at all. The state of the listing must permit it too
   * before the tool appears.
   */
  promotable: boolean;
  /** Whether an action on this listing is running. */
  working: boolean;
  /** Whether an action on any listing is running. */
  locked: boolean;
  /**
   * Takes a function and not a running promise, so the parent decides when the request starts and
   * can mark this listing as busy first.
   */
  sendChange: (listingId: number, request: () => Promise<unknown>) => void;
}

/** A seller's own listing, with its state and the actions on it. */
export function OwnListingCard(props: OwnListingCardProps) {
  const { item, hasDemand, working, locked, sendChange } = props;
  const { id } = item;
  const state = ownState(item);
  const tools = useTools(props);
  // Locked covers only the renewal and confirmation buttons. The toolbar is outside it, and its
  // tools carry their own locked flag.
  return (
    <Box testID="own-listing" style={styles.card}>
      <ListingCard frameless item={item} expandHorizontal={0} />
      <ItemNameContext value={item.title}>
        <Box style={styles.body}>
          <Box style={ui.between}>
            <Text
              weight={state.isHidden ? 'bold' : 'medium'}
              color={state.isHidden ? AMBER : colors.ink}
            >
              {state.label}
            </Text>
            <Box style={styles.views}>
              <Icon of={Eye} size={16} color={colors.ink3} />
              <Text size={13} color={colors.ink2}>
                {counted(item.views, 'مشاهدة')}
              </Text>
            </Box>
          </Box>
          {state.ending ? (
            <Text size={13} weight="medium" color={AMBER}>
              {state.ending}
            </Text>
          ) : null}
          {state.note ? (
            <Text size={13} color={colors.ink2}>
              {state.note}
            </Text>
          ) : null}
          <Locked while={locked}>
            {state.canRenew ? (
              <Button
                title="تجديد الإعلان"
                busy={working}
                onPress={() => sendChange(id, () => Api.renewListing(id))}
              />
            ) : null}
            {state.canConfirmStock ? (
              <QuietButton
                icon={PackageCheck}
                title="تأكيد التوفر"
                onPress={() => sendChange(id, () => Api.stockFeedback(id, 'confirm', hasDemand))}
              />
            ) : null}
          </Locked>
        </Box>
        <ToolBar tools={tools} />
      </ItemNameContext>
    </Box>
  );
}

/**
 * Builds the toolbar for the current state of the listing. For reserved and sold, null means that
 * the action does not apply and its tool is left out, while true and false choose between undoing
 * and doing it. Testing them for truth alone would confuse false with null.
 */
function useTools({ item, promotable, working, locked, sendChange }: OwnListingCardProps): Tool[] {
  const router = useRouter();
  const { id } = item;
  const { reserved, canPromote, canEdit, sold } = ownState(item);

  async function remove() {
    // The question comes before sendChange, so nothing is locked while the seller decides, and
    // declining sends no request.
    const confirmed = await confirm('حذف الإعلان', 'هل تريد إزالة هذا الإعلان من السوق؟', {
      action: 'حذف',
      danger: true,
    });
    // The deletion is noted only after the request has succeeded. If the request fails, the note
    // is skipped and the failure still reaches sendChange, which reloads the list.
    if (confirmed) sendChange(id, () => Api.setStatus(id, 'deleted').then(() => noteDeletion(id)));
  }

  // Insights and promotion only open a screen and change nothing, so they carry no lock and remain
  // usable during an action. Editing is locked although it also just opens a screen.
  const tools: (Tool | null)[] = [
    reserved === null
      ? null
      : {
          label: reserved ? say('إلغاء الحجز', 'Cancel reservation') : 'تحديد كمحجوز',
          icon: reserved ? BookmarkX : Bookmark,
          busy: working,
          locked,
          // Sends the opposite of the state shown: a listing with reserved false is sent true.
          onPress: () => sendChange(id, () => Api.reserveListing(id, !reserved)),
        },
    {
      label: 'إحصاءات الإعلان',
      icon: ChartColumn,
      onPress: () => router.push({ pathname: '/insights', params: { id } }),
    },
    canPromote && promotable
      ? {
          label: 'روّج الإعلان (رفع / تمييز / تحديث تلقائي)',
          icon: Rocket,
          // This route calls its parameter listing, whereas insights and editing take id.
          onPress: () => router.push({ pathname: '/promote', params: { listing: id } }),
        }
      : null,
    {
      label: 'تعديل',
      icon: Pencil,
      locked,
      disabled: !canEdit,
      // The disabled flag comes from the listing's own state and lasts as long as that does;
      // locked ends with the running action.
      onPress: () => router.push({ pathname: '/edit-listing', params: { id } }),
    },
    { label: 'حذف', icon: Trash, danger: true, locked, onPress: () => void remove() },
    sold === null
      ? null
      : {
          label: sold ? 'إعادة النشر' : 'تحديد كمباع',
          icon: sold ? RotateCcw : BadgeCheck,
          busy: working,
          locked,
          // One tool serves both directions: a sold listing is sent "active", any other "sold".
          onPress: () => sendChange(id, () => Api.setStatus(id, sold ? 'active' : 'sold')),
        },
  ];
  // Drops the tools that do not apply. The explicit comparison with null also lets TypeScript
  // narrow the result to Tool[].
  return tools.filter((tool) => tool !== null);
}

/**
 * Marks what needs the seller's attention: the label of a hidden listing and the notice of its
 * approaching end.
 */
const AMBER = tones.amber.text;

/**
 * The inner ListingCard is frameless, so this box supplies the border, and hiding the overflow
 * clips the content to its rounded corners.
 */
const styles = {
  card: {
    marginBottom: 18,
    borderWidth: 1,
    borderColor: bgTone('#E5ECE9'),
    borderRadius: radius.surface,
    backgroundColor: colors.card,
    overflow: 'hidden',
  },
  body: { padding: 14, gap: 10 },
  views: { flexDirection: 'row', alignItems: 'center', gap: 5 },
} as const;
