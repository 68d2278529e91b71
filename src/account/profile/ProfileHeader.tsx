/*
 * Draws the card at the top of the user's own profile, purely from props. Pressing the card opens
 * the public storefront, while the pencil and the email line lead to their own pages. Optional
 * parts drop out when their value is missing, and an email address that is still loading holds its
 * place with a blank line. Two helpers build the texts for the kind of account and the email, and
 * one component draws the detail lines, pressable or not.
 */
import { useRouter } from 'expo-router';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Building from 'lucide-react-native/icons/building-2';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Mail from 'lucide-react-native/icons/mail';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import UserRound from 'lucide-react-native/icons/user-round';

import type { SessionUser } from '@/core/wire/user';
import { Avatar } from '@/kit/content/Avatar';
import { Pill } from '@/kit/content/Pill';
import { card, Chevron } from '@/kit/controls/menu';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { timeOf } from '@/lib/dates';
import { asWritten, ltr } from '@/lib/ltr';
import { translate } from '@/locale/translate';

interface ProfileHeaderProps {
  user: SessionUser;
  /**
   * The caller picks it from the profile's details or the account.
   */
  avatar: string | null;
  /**
   * An empty string leaves the line out.
   */
  headline: string;
  /** Undefined while it loads; null if it couldn't be loaded. */
  email: { address: string; verified: boolean } | null | undefined;
  /**
   * Shown for business accounts only; an empty string is skipped.
   */
  businessKind: string;
}

export function ProfileHeader({ user, avatar, headline, email, businessKind }: ProfileHeaderProps) {
  const router = useRouter();
  // Shared by the card and the link at its end, so that both open the same page. The id becomes a
  // string because route parameters are text.
  const openPublic = () =>
    router.push({ pathname: '/storefront', params: { seller: String(user.id) } });
  // Null leaves the line about membership out. The year is taken in the phone's time zone: 23:30
  // UTC on 31 December already counts as the next year at UTC+2.
  const joinTime = timeOf(user.created_at);
  // Spaces are removed before the check below, so a number made only of spaces gives no line. "010
  // 1234 5678" is shown as 01012345678.
  const phone = user.phone.replace(/\s/g, '');

  return (
    // The whole card can be pressed. Screen readers use the link at its end instead.
    <Tap accessible={false} role="none" focusable={false} onPress={openPublic} style={styles.card}>
      <Box style={styles.top}>
        <Avatar name={user.name} image={avatar} size={84} />
        <Box style={styles.who}>
          <Box style={styles.name}>
            <Text userContent weight="bold" size={20} numberOfLines={2} style={styles.shrinks}>
              {user.name}
            </Text>
            {user.verified ? (
              <Box accessible accessibilityLabel={translate('حساب موثّق')}>
                <Icon of={BadgeCheck} size={22} color="#fff" fill={colors.accent} />
              </Box>
            ) : null}
          </Box>
          {headline ? (
            <Text userContent size={12} color={colors.ink2} numberOfLines={1}>
              {headline}
            </Text>
          ) : null}
        </Box>
        <Tap
          accessibilityLabel="تعديل الملف"
          hitSlop={8}
          onPress={() => router.push('/edit-profile')}
          style={styles.edit}
        >
          <Icon of={Pencil} size={18} color={colors.navy} />
        </Tap>
      </Box>
      <Box style={styles.pills}>
        <Pill
          userContent
          lines={4}
          icon={user.account_type === 'business' ? Building : UserRound}
          label={accountKind(user, businessKind)}
        />
        {user.verified ? <Pill label="موثّق" tone="green" icon={ShieldCheck} /> : null}
      </Box>
      <Box style={styles.lines}>
        {phone ? <DetailLine icon={Phone} label={ltr(phone)} /> : null}
        {email === null ? null : (
          <DetailLine
            icon={Mail}
            label={email && emailLine(email)}
            onPress={() => router.push('/account-security')}
          />
        )}
        {joinTime === null ? null : (
          <DetailLine
            icon={CalendarDays}
            label={`${translate('عضو منذ')} ${new Date(joinTime).getFullYear()}`}
          />
        )}
      </Box>
      <Tap onPress={openPublic} style={styles.public}>
        <Text weight="bold" color={colors.navy}>
          عرض صفحتي العامة
        </Text>
        <Chevron color={colors.navy} />
      </Tap>
    </Tap>
  );
}

/**
 * What one line below the pills needs. Leaving a line out altogether is up to the header, which
 * doesn't render it then.
 */
interface DetailLineProps {
  icon: Glyph;
  /** Undefined while it loads. The line then keeps its height. */
  label: string | undefined;
  /**
   * Without it, the line is plain text and no button.
   */
  onPress?: () => void;
}

/**
 * Draws an icon with a text in one of three forms: a blank row, a plain row or a pressable one.
 * They share the same style, so a line doesn't change its height when its text arrives.
 */
function DetailLine({ icon, label, onPress }: DetailLineProps) {
  // An empty text counts as missing, too. The minimum height of 24 in the style keeps the blank
  // row open, so the lines below don't jump.
  if (!label) return <Box style={styles.meta} />;
  const line = (
    <>
      <Icon of={icon} size={15} color={colors.accent} />
      <Text userContent size={13} numberOfLines={1} style={styles.shrinks}>
        {label}
      </Text>
    </>
  );
  if (!onPress) return <Box style={styles.meta}>{line}</Box>;
  return (
    <Tap userContent accessibilityLabel={label} hitSlop={6} onPress={onPress} style={styles.meta}>
      {line}
    </Tap>
  );
}

/**
 * Builds the label of the first pill. A personal account gets a fixed text, even if a business
 * name is still stored for it.
 */
function accountKind(user: SessionUser, businessKind: string): string {
  const name = user.business_name;
  if (user.account_type !== 'business') return translate('حساب شخصي');
  // Empty parts are removed before joining, so no separator is left dangling. The name "Nour" with
  // an empty kind gives two parts and one dot; without both, only the first text remains.
  return [translate('حساب تجاري'), name && asWritten(name), businessKind]
    .filter(Boolean)
    .join(' · ');
}

/**
 * Needs an email that has loaded; the header deals with undefined and null before calling it.
 */
function emailLine({ address, verified }: { address: string; verified: boolean }): string {
  // An account without an address gets an invitation to add one instead of a blank line. Pressing
  // it leads to the security page, like pressing an address does.
  if (!address) return translate('أضف بريدك الإلكتروني');
  // The address is wrapped by itself, so the Arabic note after it stays outside the left-to-right
  // part.
  return verified ? ltr(address) : `${ltr(address)} · ${translate('غير موثّق')}`;
}

/**
 * The negative margin of the last link reaches into the card's padding of 14, which leaves 4 below
 * it. The radius of 22 is more than half of the pencil button's 38, so that button is a full
 * circle.
 */
const styles = {
  card: { ...card, padding: 14, gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  who: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  edit: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    width: 38,
    height: 38,
    borderRadius: 22,
    backgroundColor: colors.lightSoft,
  },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  lines: { gap: 4 },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  public: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: bgTone('#EEF2F4'),
    marginBottom: -10,
    paddingTop: 4,
  },
} as const;
