import Flag from 'lucide-react-native/icons/flag';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import UserRoundX from 'lucide-react-native/icons/user-round-x';
import { useRouter } from 'expo-router';

import type { ListingDetail } from '@/core/wire/listing';
import { IconTile, MenuRow } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useSignedIn } from '@/kit/useSignedIn';

import { Section, SectionRows } from '../frame/Section';

/** How to buy safely, and whom to tell when something is wrong. */
export function Safety({ listing, mine }: { listing: ListingDetail; mine: boolean }) {
  const router = useRouter();
  const need = useSignedIn();
  const { id, user_id: user = 0 } = listing;
  const report = (params: object) => () =>
    need(() => router.push({ pathname: '/report', params: { ...params } }));
  return (
    <Section>
      <Box style={styles.row}>
        <IconTile Icon={ShieldCheck} tone="green" />
        <Box style={styles.words}>
          <Text weight="bold" size={16}>
            سلامتك أولًا
          </Text>
          <Text size={13} color={colors.ink2}>
            عاين المنتج قبل الدفع، وتواصل عبر رسائل تافريو، ولا تشارك رموز التحقق مع أحد.
          </Text>
        </Box>
      </Box>
      <SectionRows>
        <MenuRow
          last={mine || user <= 0}
          item={{
            title: 'إبلاغ عن الإعلان',
            Icon: Flag,
            path: '/report',
            tone: 'red',
            onPress: report({ id }),
          }}
        />
        {mine || user <= 0 ? null : (
          <MenuRow
            last
            item={{
              title: 'إبلاغ عن المعلن',
              Icon: UserRoundX,
              path: '/report',
              tone: 'red',
              onPress: report({ kind: 'user', user, listing: id }),
            }}
          />
        )}
      </SectionRows>
    </Section>
  );
}

const styles = {
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 2 },
} as const;
