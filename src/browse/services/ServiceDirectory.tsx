import { useRouter, type Href } from 'expo-router';
import { useState } from 'react';

import { card, Chevron, IconTile } from '@/kit/menu';
import { Box, Tap } from '@/kit/primitives';
import { SearchField } from '@/kit/SearchField';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';

import { groups, type Service } from './groups';
import { matchingGroups } from './model';

/** Every service, with a search among them. */
export function ServiceDirectory() {
  const [typed, setTyped] = useState('');
  const found = matchingGroups(groups, typed);
  return (
    <Box style={styles.column}>
      <SearchField value={typed} onChange={setTyped} placeholder="ابحث عن خدمة" />
      {found.length ? null : (
        <Text color={colors.ink2}>لم نجد خدمة بهذا الاسم. جرّب كلمة أخرى.</Text>
      )}
      {found.map(({ title, items }) => (
        <Box key={title} style={styles.group}>
          <Text accessibilityRole="header" weight="bold" size={21}>
            {title}
          </Text>
          <Box style={[card, styles.card]}>
            {items.map((service, at) => (
              <ServiceRow key={service.path} service={service} first={at === 0} />
            ))}
          </Box>
        </Box>
      ))}
    </Box>
  );
}

function ServiceRow({ service, first }: { service: Service; first: boolean }) {
  const router = useRouter();
  const { title, detail, path, Icon } = service;
  return (
    <Tap
      accessibilityLabel={title}
      onPress={() => router.push(path as Href)}
      pressedColor={bgTone('#F5F8F9')}
      style={first ? styles.row : styles.nextRow}
    >
      <IconTile Icon={Icon} size={44} />
      <Box style={styles.texts}>
        <Text weight="bold" size={15}>
          {title}
        </Text>
        <Text size={12} color={colors.ink2}>
          {detail}
        </Text>
      </Box>
      <Chevron />
    </Tap>
  );
}

const row = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  paddingHorizontal: 14,
  paddingVertical: 12,
} as const;

const styles = {
  column: { gap: 22 },
  group: { gap: 10 },
  card: { overflow: 'hidden' },
  row,
  nextRow: { ...row, borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4') },
  texts: { flex: 1, gap: 2 },
} as const;
