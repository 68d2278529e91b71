/*
 * Builds the menu of actions for one notification and hands the chosen action to the caller. A
 * non-null item is what shows the sheet, and passing null removes it. Entries without a label drop
 * out, and each remaining entry except cancel reports its key together with the item.
 */
import BellOff from 'lucide-react-native/icons/bell-off';
import CheckCheck from 'lucide-react-native/icons/check-check';
import EyeOff from 'lucide-react-native/icons/eye-off';
import Mail from 'lucide-react-native/icons/mail';
import Settings from 'lucide-react-native/icons/settings';
import X from 'lucide-react-native/icons/x';

import type { NotificationItem } from '@/core/wire/notification';
import { MenuSheet, type SheetItem } from '@/kit/frames/ItemSheets';
import type { Glyph } from '@/kit/look/Icon';
import { colors } from '@/kit/look/theme';

import { wordsOf } from '../words';

export type MenuKey = 'toggleRead' | 'hide' | 'muteTarget' | 'muteType' | 'settings';

interface NotificationMenuProps {
  item: NotificationItem | null;
  onClose: () => void;
  onChoose: (item: NotificationItem, key: MenuKey) => void;
}

export function NotificationMenu({ item, onClose, onChoose }: NotificationMenuProps) {
  if (!item) return null;
  const { read, mute } = item;
  /** Returns a list with one entry; an empty list if the entry has no label. */
  const optionalEntry = (key: MenuKey, icon: Glyph, label: string | undefined): SheetItem[] => {
    // The two mute labels come from the item itself, so a notification without mute.target gets no
    // muteTarget entry, while the entries with fixed labels remain.
    if (!label) return [];
    // Among these entries, only muting a type is marked as dangerous; muting the target and hiding
    // are not.
    const danger = key === 'muteType';
    const onPress = () => onChoose(item, key);
    return [{ key, icon, label, color: colors.navy, danger, onPress }];
  };
  return (
    <MenuSheet
      visible
      title={wordsOf(item).title}
      onClose={onClose}
      items={[
        ...optionalEntry(
          'toggleRead',
          read ? Mail : CheckCheck,
          read ? 'تعليم كغير مقروء' : 'تعليم كمقروء',
        ),
        ...optionalEntry('hide', EyeOff, 'إخفاء هذا الإشعار'),
        ...optionalEntry('muteTarget', BellOff, mute.target),
        ...optionalEntry('muteType', BellOff, mute.type),
        ...optionalEntry('settings', Settings, 'إعدادات الإشعارات'),
        { key: 'cancel', icon: X, label: 'إلغاء', color: colors.ink3 },
      ]}
    />
  );
}
