/*
 * Shows the inbox's menu of actions, most of which open another screen. Showing only unread
 * conversations is different: it calls back to the inbox, which owns the filter. The entries for
 * automatic replies, notifications and blocked accounts are spread into the middle of the list
 * only for a signed-in user, so the entries around them keep their order either way.
 */
import { useRouter } from 'expo-router';
import Bell from 'lucide-react-native/icons/bell';
import MailOpen from 'lucide-react-native/icons/mail-open';
import MessageCirclePlus from 'lucide-react-native/icons/message-circle-plus';
import MessageSquareReply from 'lucide-react-native/icons/message-square-reply';
import ShieldBan from 'lucide-react-native/icons/shield-ban';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { useSession } from '@/core/SessionProvider';
import { MenuSheet } from '@/kit/frames/ItemSheets';
import { colors } from '@/kit/look/theme';

/**
 * The parent owns the visibility: the menu keeps no state of its own and only reports through the
 * callbacks.
 */
interface InboxMenuProps {
  visible: boolean;
  onClose: () => void;
  onShowUnread: () => void;
}

export function InboxMenu({ visible, onClose, onShowUnread }: InboxMenuProps) {
  // Selects a boolean instead of the user, so that other changes to the account don't matter here.
  const signedIn = useSession((session) => session.user !== null);
  const router = useRouter();
  // Returns a handler instead of navigating at once, because it is called while the items are
  // being built, during render.
  const linkTo = (path: string) => () => router.push(path);
  return (
    <MenuSheet
      visible={visible}
      onClose={onClose}
      title="إجراءات الرسائل"
      items={[
        {
          key: 'new',
          label: 'محادثة جديدة من الإعلانات',
          icon: MessageCirclePlus,
          color: colors.navy,
          onPress: linkTo('/(tabs)/categories'),
        },
        {
          key: 'unread',
          label: 'عرض غير المقروءة فقط',
          icon: MailOpen,
          color: colors.navy,
          onPress: onShowUnread,
        },
        ...(signedIn
          ? [
              {
                key: 'auto-reply',
                label: 'الرد التلقائي على الرسائل',
                icon: MessageSquareReply,
                color: colors.navy,
                onPress: linkTo('/auto-reply'),
              },
              {
                key: 'notices',
                label: 'إشعارات الرسائل',
                icon: Bell,
                color: colors.navy,
                onPress: linkTo('/notification-settings'),
              },
              {
                key: 'blocked',
                label: 'الحسابات المحظورة',
                icon: ShieldBan,
                color: colors.navy,
                onPress: linkTo('/blocked-users'),
              },
            ]
          : []),
        {
          key: 'safety',
          label: 'نصائح الأمان في المراسلة',
          icon: ShieldCheck,
          color: colors.navy,
          onPress: linkTo('/safety'),
        },
      ]}
    />
  );
}
