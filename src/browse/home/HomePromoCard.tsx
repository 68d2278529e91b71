/*
 * Draws one promotion as a single pressable card, with its words, icon and destination looked up
 * in a table by kind. The signed-in account can change which entry is used, and an entry without a
 * path calls back to the parent instead of navigating.
 */
import { useRouter, type Href } from 'expo-router';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Briefcase from 'lucide-react-native/icons/briefcase';
import PackageOpen from 'lucide-react-native/icons/package-open';
import Plus from 'lucide-react-native/icons/plus';
import Store from 'lucide-react-native/icons/store';
import UserPlus from 'lucide-react-native/icons/user-plus';

import { useSession } from '@/core/SessionProvider';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { BrandMark } from '@/kit/look/marks';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { layoutDirection } from '@/platform/direction';

import type { HomePromo } from './promo';

/** A promotion in the home feed, such as an invitation to sell something. */
export function HomePromoCard({
  kind,
  onBrowseJobs,
}: {
  /**
   * Chosen by the parent; the card decides nothing but the switch from `jobs` to `employer`.
   */
  kind: HomePromo;
  onBrowseJobs: () => void;
}) {
  const router = useRouter();
  // Without a signed-in user the comparison is with undefined and gives false, so guests see the
  // ordinary card.
  const isBusiness = useSession((session) => session.user?.account_type === 'business');
  // A business that would be invited to look for a job gets the invitation to hire instead. For
  // the other kinds the account type makes no difference: `store` stays `store`.
  const { icon, title, body, path } = CARDS[kind === 'jobs' && isBusiness ? 'employer' : kind];
  // Points forward in the reading direction, which is left in a right-to-left layout.
  const arrow = layoutDirection.isRtl() ? ArrowLeft : ArrowRight;
  return (
    <Tap onPress={() => (path ? router.push(path as Href) : onBrowseJobs())} style={styles.card}>
      <Box style={styles.tile}>
        {icon ? <Icon of={icon} size={30} color={colors.navy} /> : <BrandMark size={40} />}
      </Box>
      <Box style={styles.words}>
        <Text weight="bold" size={19} color="#fff">
          {title}
        </Text>
        <Text size={13} color="#D6E2EC">
          {body}
        </Text>
      </Box>
      <Icon of={path ? Plus : arrow} size={22} color="#fff" />
    </Tap>
  );
}

interface Card {
  /** Without an icon the card shows the brand mark. */
  icon?: Glyph;
  /**
   * The title and body are drawn as they stand here, without a call to `translate` or `say`.
   */
  title: string;
  body: string;
  /** Without a path a press searches for jobs. */
  path?: string;
}

/**
 * The `Record` type makes the compiler ask for an entry when a kind is added to `HomePromo`.
 * `employer` is added to the keys here because it is reached through `jobs`. `jobs` has no path,
 * so it shows the arrow and calls `onBrowseJobs`; the others show a plus and open their route.
 */
const CARDS: Record<HomePromo | 'employer', Card> = {
  sell: {
    title: 'عندك حاجة للبيع؟',
    body: 'ابدأ بإعلانك الأول على تافريو',
    path: '/(tabs)/publish',
  },
  store: {
    icon: Store,
    title: 'عندك منتجات وتريد عرضها؟',
    body: 'افتح متجرك واعرض منتجاتك على تافريو',
    path: '/studio?section=company',
  },
  jobs: {
    icon: Briefcase,
    title: 'تبحث عن وظيفة؟',
    body: 'تصفّح أحدث فرص العمل القريبة منك',
  },
  declutter: {
    icon: PackageOpen,
    title: 'عندك شيء لا تحتاجه؟',
    body: 'اعرضه للبيع؛ فهناك من يحتاجه',
    path: '/(tabs)/publish',
  },
  employer: {
    icon: UserPlus,
    title: 'هل تبحث عن موظفين؟',
    body: 'أنشئ ملف صاحب العمل وانشر وظائفك وتابع المتقدمين',
    path: '/employer',
  },
};

/**
 * The tile has a fixed size of 56, so the words start at the same place beside an icon of 30 or
 * the brand mark of 40. `flex: 1` on the words pushes the last icon to the end of the card.
 */
const styles = {
  card: {
    flexDirection: 'row',
    gap: 14,
    padding: 16,
    borderRadius: radius.surface,
    backgroundColor: colors.primary,
  },
  tile: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: bgTone('#fff'),
  },
  words: { flex: 1 },
} as const;
