/*
 * Takes one service from the front of nativeServices for each name in TINTS and draws it as a card
 * that can be pressed. The order of nativeServices therefore decides both which services appear
 * and which colour each one gets. A press hands the service's path to onOpen, and the caller does
 * the navigation.
 */
import { Chevron } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';

import { nativeServices } from './nativeServices';

/** Cards for the first three native services, each in its own colour. */
export function NewTools({ onOpen }: { onOpen: (path: string) => void }) {
  return (
    <Box style={styles.column}>
      <Box>
        <Text size={13} weight="bold" color={colors.ok}>
          أدوات جديدة لك
        </Text>
        <Text accessibilityRole="header" weight="bold" size={20}>
          قبل ما تبدأ، رتّب خطوتك
        </Text>
        <Text size={13} color={colors.ink2}>
          تعمل مباشرة، وتحفظ خطتك على جهازك.
        </Text>
      </Box>
      {nativeServices.slice(0, TINTS.length).map(({ title, detail, path, Icon: glyph }, index) => {
        // Index 0 gives mint, 1 amber and 2 blue. The `!` holds because the slice is never longer
        // than TINTS.
        const { fill, text } = tones[TINTS[index]!];
        return (
          <Tap
            key={path}
            accessibilityLabel={title}
            onPress={() => onOpen(path)}
            style={[styles.tool, { backgroundColor: fill }]}
          >
            <Icon of={glyph} size={28} color={text} />
            <Box style={styles.words}>
              <Text weight="bold" size={17}>
                {title}
              </Text>
              <Text size={13} color={tones.grey.text}>
                {detail}
              </Text>
              <Text weight="bold" size={13} color={text}>
                ابدأ الآن
              </Text>
            </Box>
            <Chevron color={text} />
          </Tap>
        );
      })}
    </Box>
  );
}

/**
 * The length also sets the number of cards: a fourth name would bring in the fourth service. Each
 * name must be a key of `tones`.
 */
const TINTS = ['mint', 'amber', 'blue'] as const;

const styles = {
  column: { gap: 12 },
  tool: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 16,
    borderRadius: radius.surface,
  },
  words: { flex: 1, gap: 4 },
} as const;
