/*
 * Stacks what a visitor sees first about a seller: identity, follow and share buttons, statistics,
 * pills, and then optional blocks for verification, a short description and a website. The
 * optional blocks depend on profile data that may be absent, and each disappears without leaving a
 * gap. Actions and tab changes go through the page object, so the header keeps no state.
 */
import Globe from 'lucide-react-native/icons/globe';
import Share2 from 'lucide-react-native/icons/share-2';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { ActionButton } from '@/kit/controls/ActionButton';
import { card, MenuRow } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { FollowButton } from './FollowButton';
import { SellerIdentity } from './SellerIdentity';
import { SellerPills } from './SellerPills';
import { SellerStats } from './SellerStats';
import type { SellerPageState } from './useSeller';

/**
 * Expects a setTab that also scrolls: SellerBody passes one in, and with the plain version a tap
 * on the description could switch a tab that is off screen.
 */
export function SellerHeader({ page }: { page: SellerPageState }) {
  const { company, details, store } = page.profile;
  // The first text that is not empty wins: the personal bio, then the company's description, then
  // the store's. An empty bio therefore does not hide a company's text, which a nullish fallback
  // would allow.
  const blurb = details?.bio || company?.description || store.description;
  return (
    <Box style={styles.header}>
      <SellerIdentity page={page} />
      <Box style={styles.actions}>
        {page.isOwn ? null : <FollowButton page={page} kind="primary" followedKind="soft" />}
        <ActionButton
          flex={1}
          kind="outline"
          icon={Share2}
          title={page.isOwn ? 'مشاركة ملفي' : 'مشاركة'}
          onPress={page.actions.share}
        />
      </Box>
      <SellerStats page={page} />
      <SellerPills page={page} />
      {company?.verification ? (
        <Box style={styles.verified}>
          <Icon of={ShieldCheck} size={18} color={colors.ok} />
          <Text size={13} color={colors.ok} style={styles.grow}>
            شركة موثقة بعد مراجعة الهوية والتفويض
          </Text>
        </Box>
      ) : null}
      {blurb ? (
        <Tap onPress={() => page.setTab('about')} style={styles.blurb}>
          <Text userContent numberOfLines={3} style={styles.words}>
            {blurb}
          </Text>
          <Text size={13} weight="bold" color={colors.navy}>
            عرض المزيد
          </Text>
        </Tap>
      ) : null}
      {details?.website ? (
        <Box style={styles.link}>
          <MenuRow
            last
            item={{ title: 'الموقع الإلكتروني', Icon: Globe, onPress: page.actions.website }}
          />
        </Box>
      ) : null}
    </Box>
  );
}

/**
 * The shared card style is spread first so that padding and gap set here take precedence. Hidden
 * overflow on the link card clips the menu row to the rounded corners.
 */
const styles = {
  header: { gap: 14 },
  actions: { flexDirection: 'row', gap: 10 },
  verified: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 14,
    paddingHorizontal: 14,
    paddingVertical: 10,
    backgroundColor: colors.okSoft,
  },
  grow: { flex: 1 },
  blurb: { ...card, padding: 16, gap: 6 },
  words: { lineHeight: 23 },
  link: { ...card, overflow: 'hidden' },
} as const;
