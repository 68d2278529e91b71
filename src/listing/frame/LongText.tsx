import { useState } from 'react';

import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** Texts with more characters than this are collapsed. */
const MAX_LENGTH = 260;

/** A seller's text. If it is long, only the first lines show until the user expands it. */
export function LongText({ children }: { children: string }) {
  const [open, setOpen] = useState(false);
  const isLong = children.length > MAX_LENGTH;
  return (
    <Box>
      <Text
        userContent
        size={15}
        numberOfLines={isLong && !open ? 6 : undefined}
        style={styles.text}
      >
        {children}
      </Text>
      {isLong ? (
        <Tap onPress={() => setOpen(!open)} expanded={open} style={styles.toggle}>
          <Text weight="bold" color={colors.navy}>
            {open ? 'عرض أقل' : 'عرض المزيد'}
          </Text>
        </Tap>
      ) : null}
    </Box>
  );
}

const styles = { text: { lineHeight: 26 }, toggle: { alignSelf: 'flex-start' } } as const;
