import { useState } from 'react';

import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** More characters than this can be folded. */
const LONG = 260;

/** What a seller wrote about a thing or a shop: folded while it is long. */
export function LongText({ children }: { children: string }) {
  const [open, setOpen] = useState(false);
  return (
    <Box>
      <Text userContent size={15} numberOfLines={open ? undefined : 6} style={styles.text}>
        {children}
      </Text>
      {children.length > LONG ? (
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
