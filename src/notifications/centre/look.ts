/*
 * Chooses the icon, colors and label of a notification from its `kind` and `icon`. `lookOf` starts
 * with the complete look of the kind and lays the entry of the icon table over it if that name is
 * known. Names that a table lacks fall back instead of failing, so an entry with a new name can
 * still be drawn.
 */
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import Bell from 'lucide-react-native/icons/bell';
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';
import Clock from 'lucide-react-native/icons/clock';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Heart from 'lucide-react-native/icons/heart';
import Megaphone from 'lucide-react-native/icons/megaphone';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import MessageSquare from 'lucide-react-native/icons/message-square';
import Search from 'lucide-react-native/icons/search';
import ShieldAlert from 'lucide-react-native/icons/shield-alert';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Store from 'lucide-react-native/icons/store';
import Tag from 'lucide-react-native/icons/tag';
import TrendingDown from 'lucide-react-native/icons/trending-down';
import UserPlus from 'lucide-react-native/icons/user-plus';

import type { NotificationItem } from '@/core/wire/notification';
import type { Glyph } from '@/kit/look/Icon';
import { bgTone, colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { say } from '@/locale/say';

interface Look {
  Icon: Glyph;
  color: string;
  /** Color behind the icon. */
  bg: string;
  label: string;
}

const look = (Icon: Glyph, color: string, bg: string, label: string): Look => ({
  Icon,
  color,
  bg,
  label,
});

const { navy, ok, red, saved, ink2, light, lightSoft, okSoft, redSoft, g2 } = colors;
/**
 * A literal outside the theme, so a change of `colors` doesn't reach it.
 */
const AMBER = '#9A6A08';

/**
 * The keys must equal the `kind` values: an entry whose kind isn't found here gets the default
 * look. Labels may repeat, as they do for the last two, so they can't identify a kind.
 */
const KIND_LOOKS = {
  messages: look(MessageCircle, navy, light, 'الرسائل والعروض'),
  orders: look(ShoppingBag, ok, okSoft, 'الطلبات'),
  listings: look(Tag, navy, lightSoft, 'إعلاناتي'),
  alerts: look(TrendingDown, AMBER, bgTone('#FFF4DB'), 'تنبيه'),
  follows: look(Store, navy, lightSoft, 'متجر تتابعه'),
  business: look(BriefcaseBusiness, navy, g2, 'أعمالي'),
  account: look(ShieldCheck, red, redSoft, 'الحساب'),
  announcements: look(Megaphone, navy, g2, 'من تافريو'),
  promotions: look(BadgePercent, ok, okSoft, 'من تافريو'),
};

const DEFAULT_LOOK = look(Bell, navy, g2, 'إشعار');

/**
 * Has no `bg`, because spreading one over the kind's look would replace its background. Without
 * `english`, the label is returned as it stands and `say` isn't called.
 */
const icon = (Icon: Glyph, color: string, label: string, english?: string) => ({
  Icon,
  color,
  label,
  english,
});

const ICON_LOOKS = {
  heart: icon(Heart, saved, 'حفظ', 'Saved'),
  search: icon(Search, AMBER, 'تنبيه بحث'),
  price: icon(TrendingDown, ok, 'انخفاض سعر'),
  offer: icon(HandCoins, navy, 'عرض سعر'),
  comment: icon(MessageSquare, navy, 'تعليق'),
  follower: icon(UserPlus, navy, 'متابع', 'Follower'),
  store: icon(Store, navy, 'متجر تتابعه'),
  order: icon(ShoppingBag, ok, 'طلب', 'Order'),
  security: icon(ShieldAlert, red, 'الأمان'),
  clock: icon(Clock, AMBER, 'صلاحية الإعلان'),
  tag: icon(Tag, ink2, 'بيع'),
  promo: icon(BadgePercent, ok, 'عرض'),
  megaphone: icon(Megaphone, navy, 'من تافريو'),
  briefcase: icon(BriefcaseBusiness, navy, 'أعمالي'),
};

/** The background depends on `kind`; icon, color and label depend on `icon`, if the app knows its name. */
export function lookOf({ kind, icon: iconName }: Pick<NotificationItem, 'kind' | 'icon'>): Look {
  // Either branch gives a complete look, so a background exists whatever the kind is.
  const kindLook = hasKey(KIND_LOOKS, kind) ? KIND_LOOKS[kind] : DEFAULT_LOOK;
  // An unknown icon name keeps everything from the kind, including its label.
  if (!hasKey(ICON_LOOKS, iconName)) return kindLook;
  // Takes `english` out so that it doesn't end up in the result. `style` is left with `Icon` and
  // `color`.
  const { english, label, ...style } = ICON_LOOKS[iconName];
  // Later spreads win: kind `listings` with icon `heart` keeps the `lightSoft` background, but
  // gets the heart, the `saved` color and the label for 'Saved'.
  return { ...kindLook, ...style, label: english ? say(label, english) : label };
}
