/*
 * Provides the two sheets that open over a conversation: one for things to send, one for actions
 * on the listing and the other person. The parent holds which sheet is open and passes it in, so
 * at most one is visible. Sending is handed back through callbacks, while the menu navigates or
 * blocks by itself. The menu entries depend on the loaded thread and on whether the other side has
 * a usable id.
 */
import { useRouter } from 'expo-router';
import Ban from 'lucide-react-native/icons/ban';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Flag from 'lucide-react-native/icons/flag';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Images from 'lucide-react-native/icons/images';
import MapPin from 'lucide-react-native/icons/map-pin';
import Package from 'lucide-react-native/icons/package';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import UserRound from 'lucide-react-native/icons/user-round';

import type { ChatThread } from '@/core/wire/conversation';
import { askAndBlock } from '@/kit/data/askAndBlock';
import { notifyError } from '@/kit/data/errors';
import { AttachSheet, MenuSheet, type SheetItem } from '@/kit/frames/ItemSheets';
import { useLeave } from '@/kit/frames/useLeave';
import { colors } from '@/kit/look/theme';

import type { Panel } from '../composer/ChatPanel';
import { otherSide } from './model';

export type OpenSheet = 'attach' | 'menu';

interface ChatSheetsProps {
  /**
   * Null hides both sheets. They stay mounted and only their visible flag changes.
   */
  sheet: OpenSheet | null;
  onClose: () => void;
  thread: ChatThread | null;
  onPickPhoto: () => void;
  onOpenPanel: (panel: Panel) => void;
}

/** The sheet with the attachments, and the one with the actions on the conversation. */
export function ChatSheets({ sheet, onClose, thread, onPickPhoto, onOpenPanel }: ChatSheetsProps) {
  const menu = useMenuItems(thread);
  // The photo entry starts picking directly. The other three only open a panel, in which the user
  // completes the details before anything is sent.
  const attachments: SheetItem[] = [
    { key: 'photo', label: 'صورة', icon: Images, color: '#2563EB', onPress: onPickPhoto },
    {
      key: 'offer',
      label: 'عرض سعر',
      icon: HandCoins,
      color: '#08754F',
      onPress: () => onOpenPanel('offer'),
    },
    {
      key: 'meeting',
      label: 'مكان لقاء',
      icon: CalendarClock,
      color: '#B45309',
      onPress: () => onOpenPanel('meeting'),
    },
    {
      key: 'location',
      label: 'موقعي',
      icon: MapPin,
      color: '#BA3038',
      onPress: () => onOpenPanel('location'),
    },
  ];
  return (
    <>
      <AttachSheet visible={sheet === 'attach'} onClose={onClose} items={attachments} />
      <MenuSheet
        visible={sheet === 'menu'}
        onClose={onClose}
        title={thread?.conv.other}
        items={menu}
      />
    </>
  );
}

/**
 * Both hooks run before the early return, because React needs the same hooks in each render, with
 * or without a thread. Until the thread is loaded the menu is empty.
 */
function useMenuItems(thread: ChatThread | null): SheetItem[] {
  const router = useRouter();
  const leave = useLeave();
  if (!thread) return [];
  const { listing_id } = thread.conv;
  const { id, isSeller } = otherSide(thread.conv, thread.me);

  // Leaves the conversation only if askAndBlock returns a truthy result, otherwise the user stays
  // here. Errors are caught inside because the menu entry doesn't wait for the promise, and a
  // failure would otherwise go unhandled.
  async function block() {
    try {
      if (await askAndBlock(id)) leave();
    } catch (failure) {
      notifyError(failure);
    }
  }

  // This entry and the safety one are built ahead because they appear in both versions of the
  // menu.
  const listingItem: SheetItem = {
    key: 'listing',
    label: 'عرض الإعلان',
    icon: Package,
    color: colors.navy,
    onPress: () => router.push(`/listing/${listing_id}`),
  };
  const safetyItem: SheetItem = {
    key: 'safety',
    label: 'نصائح الأمان',
    icon: ShieldCheck,
    color: colors.navy,
    onPress: () => router.push('/safety'),
  };
  // An id of 0 or below can't be used for a profile, a report or a block, so only the two entries
  // that don't need a person remain. With an id of 7 all five are shown.
  if (id <= 0) return [listingItem, safetyItem];
  return [
    listingItem,
    {
      key: 'profile',
      label: isSeller ? 'صفحة البائع' : 'الملف الشخصي',
      icon: UserRound,
      color: colors.navy,
      onPress: () => router.push({ pathname: '/storefront', params: { seller: id } }),
    },
    safetyItem,
    {
      key: 'report',
      label: 'إبلاغ عن المستخدم',
      icon: Flag,
      color: colors.red,
      danger: true,
      // Passes the listing along with the user, so the report page also receives where the two
      // were in contact.
      onPress: () =>
        router.push({
          pathname: '/report',
          params: { kind: 'user', user: id, listing: listing_id },
        }),
    },
    {
      key: 'block',
      label: 'حظر المستخدم',
      icon: Ban,
      color: colors.red,
      danger: true,
      onPress: () => void block(),
    },
  ];
}
