/*
 * Shows the small visual elements: pills, avatars, stars, brand marks and images. Each exported
 * component covers one group and varies its props to bring out the different looks. The star input
 * alone has state; everything else is fixed. Colours in the style table are read once, when the
 * module loads.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import { useState } from 'react';

import { media } from '@/core/media';

import { Avatar } from '../content/Avatar';
import { Pill } from '../content/Pill';
import { RetryImage } from '../content/RetryImage';
import { Stars } from '../content/Stars';
import { BrandMark, Logo, SaveMark, ServicesMark } from '../look/marks';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors, lightColors, radius } from '../look/theme';
import type { Tone } from '../look/tones';
import { ui } from '../look/ui';

/**
 * The tone serves as the key, so each tone may occur only once in `PILLS`. The extra mint pill
 * with an icon stands outside the mapped list and doesn't clash.
 */
export function PillExamples() {
  return (
    <Box style={styles.wrap}>
      {PILLS.map(([label, tone]) => (
        <Pill key={tone} label={label} tone={tone} />
      ))}
      <Pill label="موثّق" tone="mint" icon={BadgeCheck} />
    </Box>
  );
}

/**
 * The three avatars cover a picture, a name without a picture, and neither. The stars appear
 * twice: 4.4 without a handler, as a fractional rating to read, and a whole number that changes
 * through `setStars`.
 */
export function PersonExamples() {
  const [stars, setStars] = useState(4);
  return (
    <Box style={ui.box}>
      <Box style={ui.row}>
        <Avatar name="ندى كمال" image="/media/sofa-sage-4.jpg" />
        <Avatar name="ندى كمال" />
        <Avatar name="" />
        <Box style={styles.rest}>
          <Text userContent weight="medium">
            ندى كمال
          </Text>
          <Stars value={4.4} />
        </Box>
      </Box>
      <Stars value={stars} onChange={setStars} />
    </Box>
  );
}

/**
 * The middle box has a navy ground because the light logo and the white mark would not stand out
 * on a pale one.
 */
export function MarkExamples() {
  return (
    <>
      <Box style={[ui.box, ui.between]}>
        <Logo />
        <BrandMark size={44} />
      </Box>
      <Box style={[ui.box, ui.between, styles.navy]}>
        <Logo light />
        <SaveMark color="#fff" />
        <SaveMark color={colors.saved} halo="#fff" />
      </Box>
      <Box style={[ui.box, ui.row]}>
        <ServicesMark size={32} />
        <ServicesMark size={32} filled />
        <SaveMark size={32} color={colors.navy} />
      </Box>
    </>
  );
}

/** Images that load, and one that never does. */
export function ImageExamples() {
  return (
    <Box style={styles.images}>
      {['/media/sedan-white-3.jpg', '/media/sofa-sage-4.jpg', '/missing.jpg'].map((path) => (
        <RetryImage
          key={path}
          source={{ uri: media(path) }}
          contentFit="cover"
          transition={150}
          style={styles.image}
        />
      ))}
    </Box>
  );
}

/**
 * Pairs of label and tone; `Tone` makes the compiler reject a tone that doesn't exist.
 */
const PILLS: [string, Tone][] = [
  ['مميز', 'navy'],
  ['متاح', 'mint'],
  ['قيد المراجعة', 'amber'],
  ['مرفوض', 'red'],
  ['تم البيع', 'green'],
  ['جديد', 'blue'],
  ['مزاد', 'violet'],
  ['منتهي', 'grey'],
];

/**
 * `navy` takes its colour from `lightColors`, not `colors`, so the ground under the white marks
 * doesn't depend on the chosen appearance.
 */
const styles = {
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  rest: { flex: 1, gap: 2 },
  navy: { backgroundColor: lightColors.navy },
  images: { flexDirection: 'row', gap: 10 },
  image: { flex: 1, aspectRatio: 1, borderRadius: radius.md, backgroundColor: colors.g2 },
} as const;
