/*
 * Draws the seller's block on a listing's page: a row that opens the seller's page, and below it
 * chips for a verified identity and for how the seller responds. The line under the name is joined
 * from whatever factsOf finds in the listing. Missing data just shortens the block, since each
 * badge, chip and fact has its own condition.
 */
import { useRouter } from 'expo-router';
import BadgeCheck from 'lucide-react-native/icons/badge-check';

import { kindText } from '@/classifieds/businessKinds';
import { responseLabel } from '@/classifieds/listing';
import type { ListingDetail } from '@/core/wire/listing';
import { Avatar } from '@/kit/content/Avatar';
import { Pill } from '@/kit/content/Pill';
import { Section } from '@/kit/content/Section';
import { Chevron } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { timeOf } from '@/lib/dates';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

/** The seller, with badges and a link to their page. */
export function Seller({ listing }: { listing: ListingDetail }) {
  const router = useRouter();
  // The name falls back to an empty string because the avatar, the accessibility label and the
  // route's parameters all use it.
  const { user_id: id, seller: name = '', verified, seller_avatar } = listing;
  // Worked out before the markup because it decides two things: whether the row of chips exists,
  // and whether it has a second chip.
  const responseText = responseLabel(listing.seller_response);
  return (
    <Section title="المعلن">
      <Tap
        userContent
        accessibilityLabel={name}
        onPress={() => router.push({ pathname: '/seller', params: { id, name } })}
        style={styles.row}
      >
        <Avatar name={name} image={seller_avatar} size={56} />
        <Box style={styles.words}>
          <Box style={styles.name}>
            <Text userContent weight="bold" size={16} numberOfLines={1} style={styles.shrink}>
              {name}
            </Text>
            {verified ? <Icon of={BadgeCheck} size={18} color={colors.ok} /> : null}
          </Box>
          <Text userContent size={13} color={colors.ink2}>
            {factsOf(listing).join(' · ')}
          </Text>
        </Box>
        <Chevron />
      </Tap>
      {verified || responseText ? (
        <Box style={styles.chips}>
          {verified ? <Pill tone="green" label="هوية موثقة" /> : null}
          {responseText ? <Pill tone="green" label={responseText} /> : null}
        </Box>
      ) : null}
    </Section>
  );
}

/**
 * Collects the facts in a fixed order: kind of business, year of joining, number of listings. With
 * a join date in 2021 and no business or count, the result is a single text, so no separator dot
 * appears.
 */
function factsOf({ seller_business, seller_since, seller_count }: ListingDetail): string[] {
  const since = timeOf(seller_since);
  const facts: string[] = [];
  if (seller_business?.label) facts.push(kindText(seller_business.label));
  // The test is against null, so a timestamp of 0 would still give a year. getFullYear uses the
  // device's time zone, which can shift a date close to New Year.
  if (since !== null) facts.push(`${translate('عضو منذ')} ${new Date(since).getFullYear()}`);
  // A count of 0 is left out, just like a missing one.
  if (seller_count) facts.push(counted(seller_count, 'إعلان'));
  return facts;
}

const styles = {
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  shrink: { flexShrink: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
} as const;
