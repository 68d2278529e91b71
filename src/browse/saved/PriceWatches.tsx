/*
 * Lists the listings whose price the user watches, each with its status, a link to the listing and
 * a button that stops the alert. A stopped alert is taken out of the loaded data, so the list
 * needs no reload, and the section disappears with its last entry.
 */
import { useRouter } from 'expo-router';
import TrendingDown from 'lucide-react-native/icons/trending-down';

import { Api } from '@/core/marketApi';
import { readWatchedListings } from '@/core/wire/alerts';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { useAction } from '@/kit/data/useAction';
import { useQuietResource } from '@/kit/data/useResource';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { priceStatus } from './texts';

/** The user's price alerts. Shows nothing if there are none. */
export function PriceWatches() {
  const router = useRouter();
  const { data, setData } = useQuietResource(() => Api.priceWatches().then(readWatchedListings));
  // Runs are told apart by listing id, so only the pressed entry shows as busy.
  const { run, busyWith } = useAction({ alerts: true });
  // Also covers the time before the data has loaded.
  if (!data?.length) return null;

  const stop = (id: number) =>
    run(id, async () => {
      // Awaited before the entry is removed: if the request fails, the alert stays in the list.
      await Api.setPriceWatch(id, false);
      // Filters the latest data, not the list from the render, so two alerts stopped at nearly the
      // same time don't bring each other back.
      setData((watches) => watches && watches.filter(({ listing }) => listing !== id));
    });

  return (
    <Box style={styles.column}>
      <SectionTitle title="تنبيهات انخفاض السعر" />
      {data.map((watched) => {
        // The arrow turns green only below the base price: with a base of 100, 90 is green and 100
        // stays grey.
        const { listing, title, price, base_price: base } = watched;
        return (
          <Box key={listing} style={[ui.box, styles.card]}>
            <Tap onPress={() => router.push(`/listing/${listing}`)} style={ui.row}>
              <Icon of={TrendingDown} color={price < base ? colors.ok : colors.ink3} />
              <Text userContent weight="bold" size={15} numberOfLines={2} style={styles.grow}>
                {title}
              </Text>
            </Tap>
            <Text userContent size={13} color={colors.ink2}>
              {priceStatus(watched)}
            </Text>
            <Tap busy={busyWith(listing)} onPress={() => void stop(listing)} style={styles.stop}>
              <Text weight="medium" color={colors.red}>
                إيقاف التنبيه
              </Text>
            </Tap>
          </Box>
        );
      })}
    </Box>
  );
}

const styles = {
  column: { gap: 12 },
  card: { gap: 4, backgroundColor: colors.card },
  grow: { flex: 1 },
  stop: { alignSelf: 'flex-start' },
} as const;
