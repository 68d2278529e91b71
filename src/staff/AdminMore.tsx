/*
 * Lists the sections of the staff area that the server's menu contains, in one card per group,
 * followed by a card with the ways out: to the app and to the browser. The menu comes from the
 * store behind `useAdminNav`, which other screens share. `grouped` arranges its sections, `Row`
 * draws each one, and `open` decides how a pressed section is reached.
 */
import { useRouter, type Href } from 'expo-router';
import Monitor from 'lucide-react-native/icons/monitor';

import { API_URL } from '@/core/settings';
import type { AdminSection } from '@/core/wire/staff';
import { CountBadge } from '@/kit/content/CountBadge';
import { card, Chevron, IconTile } from '@/kit/controls/menu';
import { ErrorState, Loading } from '@/kit/data/states';
import { openExternal } from '@/kit/frames/links';
import { Screen } from '@/kit/frames/Screen';
import type { Glyph } from '@/kit/look/Icon';
import { BrandMark } from '@/kit/look/marks';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { BackToAppButton } from './BackToAppButton';
import { useAdminNav } from './nav';
import { pageRoute } from './page/target';
import { ADMIN_TABS, adminIcon } from './tabs';

/** Every section of the staff area. */
export function AdminMore() {
  const router = useRouter();
  // Polls every minute here, twice as often as the hook's default. The menu survives a failed
  // request, so the error below replaces the list only if no menu has been loaded yet.
  const { nav, error, reload } = useAdminNav(60_000);

  function open(href: string) {
    const isTab = href === '/admin' || ADMIN_TABS.some(({ path }) => path === href);
    // A section that has a tab is switched to, which avoids a second copy of the tab's screen.
    // Others are pushed as pages, so that going back leads here again.
    if (isTab) router.navigate(href as Href);
    else router.push(pageRoute(href));
  }

  return (
    <Screen title={say('كل الأقسام', 'All sections')} back={false} action={<BackToAppButton />}>
      {nav ? (
        <>
          <Text color={colors.ink2}>{joined([nav.name, nav.role])}</Text>
          {grouped(nav.sections).map(([group, sections]) => (
            <Box key={group} style={styles.group}>
              {group ? (
                <Text weight="bold" color={colors.navy}>
                  {group}
                </Text>
              ) : null}
              <Box style={styles.card}>
                {sections.map(({ href, label, icon, count }, index) => (
                  <Row
                    key={href}
                    glyph={adminIcon(icon)}
                    title={href === '/admin' ? 'الرئيسية' : label}
                    count={count}
                    last={index === sections.length - 1}
                    onPress={() => open(href)}
                  />
                ))}
              </Box>
            </Box>
          ))}
          <Box style={styles.card}>
            <Row
              glyph={BrandMark}
              title="العودة إلى التطبيق"
              onPress={() => router.dismissTo('/')}
            />
            <Row
              glyph={Monitor}
              title="فتح اللوحة في المتصفح"
              hint="بحساب الإدارة نفسه"
              last
              onPress={() => openExternal(`${API_URL}/admin`)}
            />
          </Box>
        </>
      ) : error ? (
        <ErrorState error={error} retry={reload} />
      ) : (
        <Loading />
      )}
    </Screen>
  );
}

/** The sections by group. The groups are in the order of their first sections. */
function grouped(sections: readonly AdminSection[]): [string, AdminSection[]][] {
  // A Map keeps its keys in the order in which they were first set. Sections of the groups A, B, A
  // thus give A with the first and third section, then B with the second, even though the A
  // sections weren't adjacent.
  const groups = new Map<string, AdminSection[]>();
  for (const section of sections) {
    // Sections without a group gather under the empty name, which the screen shows as a card
    // without a heading.
    const { group = '' } = section;
    groups.set(group, [...(groups.get(group) ?? []), section]);
  }
  return [...groups];
}

interface RowProps {
  glyph: Glyph;
  title: string;
  hint?: string;
  /**
   * Zero or undefined shows a chevron in place of the badge, and adds nothing to the spoken label.
   */
  count?: number;
  /**
   * Leaves out the line under the row; set it on the final row of a card.
   */
  last?: boolean;
  onPress: () => void;
}

function Row({ glyph, title, hint, count = 0, last = false, onPress }: RowProps) {
  // The label is translated by hand because the count is appended to it: the combined text would
  // not be found as a translation key.
  return (
    <Tap
      userContent
      accessibilityLabel={translate(title) + (count ? ` — ${count}` : '')}
      onPress={onPress}
      pressedColor={colors.lightSoft}
      style={[styles.row, last ? null : styles.hairline]}
    >
      <IconTile Icon={glyph} />
      <Box style={styles.title}>
        <Text weight="medium" size={15}>
          {title}
        </Text>
        {hint ? (
          <Text size={13} color={colors.ink2}>
            {hint}
          </Text>
        ) : null}
      </Box>
      {count ? <CountBadge count={count} size={24} /> : <Chevron />}
    </Tap>
  );
}

const styles = {
  group: { gap: 8 },
  card: { ...card, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  hairline: { borderBottomWidth: 1, borderBottomColor: bgTone('#EEF2F4') },
  title: { flex: 1 },
} as const;
