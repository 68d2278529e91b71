/*
 * Shows the listing's place as a row that opens the map. Real estate with known coordinates gets a
 * second row, which leads to the area guide inside the app.
 */
import { useRouter } from 'expo-router';
import MapIcon from 'lucide-react-native/icons/map';
import MapPin from 'lucide-react-native/icons/map-pin';

import type { ListingDetail } from '@/core/wire/listing';
import { Section, SectionRows } from '@/kit/content/Section';
import { Chevron, IconTile, MenuRow } from '@/kit/controls/menu';
import { notifyError } from '@/kit/data/errors';
import { openMap } from '@/kit/frames/links';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

/** The approximate place, with a link to the map. */
export function Location({ listing }: { listing: ListingDetail }) {
  const router = useRouter();
  const { gov, city = '', lat, lng, cat_slug } = listing;
  // A governorate with the same name as its city is dropped, so 'القاهرة' in both fields gives the
  // name once. Different names are joined, the governorate first. Missing ones vanish in
  // `flatMap`, and with neither the text is empty.
  const place = [gov === city ? '' : gov, city]
    .flatMap((name) => (name ? translate(name) : []))
    .join(' · ');
  // A failure to open the map is reported through `notifyError`. For the guide the coordinates are
  // compared with `null`, because 0 is a valid latitude or longitude that a check for truthiness
  // would reject.
  return (
    <Section title="الموقع">
      <Tap onPress={() => void openMap(lat, lng).catch(notifyError)} style={styles.row}>
        <IconTile Icon={MapPin} tone="mint" size={44} />
        <Box style={styles.words}>
          <Text userContent weight="bold">
            {place}
          </Text>
          <Text size={13} color={colors.ink2}>
            عرض الموقع التقريبي على الخريطة
          </Text>
        </Box>
        <Chevron />
      </Tap>
      {cat_slug === 'real-estate' && lat !== null && lng !== null ? (
        <SectionRows>
          <MenuRow
            last
            item={{
              title: 'دليل المنطقة والخدمات القريبة',
              Icon: MapIcon,
              path: '/area-guide',
              // The path alone would open the guide without a place, so the coordinates and the
              // city as `title` are passed as parameters.
              onPress: () =>
                router.push({ pathname: '/area-guide', params: { lat, lng, title: city } }),
            }}
          />
        </SectionRows>
      ) : null}
    </Section>
  );
}

/**
 * `flex: 1` lets the words fill the space between the icon and the chevron, which pushes the
 * chevron to the end of the row.
 */
const styles = {
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 2 },
} as const;
