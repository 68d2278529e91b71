/*
 * Looks up whether the seller already has a listing like the one being typed, and shows up to
 * three matches as links. The hook turns the relevant inputs into a lookup subject, waits for a
 * pause, sends the check and returns the matches. While there are none, nothing is drawn.
 */
import { useRouter } from 'expo-router';

import { Cl } from '@/core/listingApi';
import { readDuplicates, type DuplicateListing } from '@/core/wire/ownListings';
import { useLookup } from '@/kit/data/useLookup';
import { num } from '@/kit/look/format';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { radius } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';

import type { QualityInput } from './model';

export interface PublishQualityProps extends QualityInput {
  sub: string;
  phone: string;
  /** Id of the listing being edited, which is no duplicate of itself. */
  exclude?: number;
}

/** Warns if the seller already has a listing for the same thing. */
export function Duplicates({ listing }: { listing: PublishQualityProps }) {
  const router = useRouter();
  const duplicates = useDuplicates(listing);
  if (!duplicates.length) return null;
  return (
    <Box accessibilityRole="alert" style={styles.box}>
      <Text weight="bold" color={tones.amber.text}>
        يبدو أن لديك إعلانًا مشابهًا
      </Text>
      <Text size={13}>
        الإعلانات المكررة تُراجع وقد تُخفى. جدّد إعلانك القائم أو عدّله بدل نشر نسخة جديدة.
      </Text>
      {duplicates.slice(0, 3).map(({ id, title, price }) => (
        <Tap
          key={id}
          accessibilityRole="link"
          onPress={() => router.push({ pathname: '/listing/[id]', params: { id } })}
        >
          <Text userContent size={13} weight="medium" style={styles.link}>
            {`${title} — ${num(price)}`}
          </Text>
        </Tap>
      ))}
    </Box>
  );
}

/** The check waits for a pause in typing, so that it isn't sent for each letter. */
const PAUSE_MS = 600;

function useDuplicates(listing: PublishQualityProps): readonly DuplicateListing[] {
  // The spec field definitions are left out of the request; everything else the form passes in is
  // sent.
  const { fields: _fields, ...input } = listing;
  const { title, price, sub, phone, exclude } = listing;
  // A title under five characters after trimming gives null, and no request is sent. Otherwise the
  // subject is a string, so equal inputs compare equal across renders, and editing the body or
  // photos alone doesn't change it.
  const subject =
    title.trim().length < 5 ? null : JSON.stringify([title, price, sub, phone, exclude]);
  const reply = useLookup(subject, () => Cl.check(input).then(readDuplicates), {
    delayMs: PAUSE_MS,
    keepPrevious: true,
  });
  // Before the first reply there is nothing to show, so the list is empty rather than undefined.
  return reply?.duplicates ?? [];
}

const styles = {
  box: {
    gap: 8,
    padding: 16,
    borderRadius: radius.surface,
    backgroundColor: tones.amber.fill,
  },
  link: { textDecorationLine: 'underline' },
} as const;
