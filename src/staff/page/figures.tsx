/*
 * Draws the read-only parts of a staff page: large figures, bars, lists of facts and pictures.
 * Figures and Bars wrap each item in LinkBox, which makes it pressable only if it has an address
 * and then passes that address to openLink from AdminContext. Facts leaves its values to Rich,
 * whose pieces can carry links of their own. Nothing here keeps state, so what is drawn follows
 * from the props and the context.
 */
import { use, type ReactNode } from 'react';

import { media } from '@/core/media';
import type { AdminElement } from '@/core/wire/staffPage';
import { RetryImage } from '@/kit/content/RetryImage';
import { Chevron } from '@/kit/controls/menu';
import { fittingSize } from '@/kit/look/fittingSize';
import { Box, Tap } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { layoutDirection } from '@/platform/direction';

import { AdminContext } from './context';
import { cardStyle, hintColor, isShort } from './looks';
import { Rich } from './Rich';

/**
 * Takes the items type from the wire element with the given t, so a change to the wire format
 * shows up here as a type error.
 */
type ItemsProps<Kind extends 'kpis' | 'bars' | 'dl'> = Pick<
  Extract<AdminElement, { t: Kind }>,
  'items'
>;

/** Large numbers, two to a row. */
export function Figures({ items, inCard }: ItemsProps<'kpis'> & { inCard: boolean }) {
  // A single figure within a card takes the whole row. Outside a card it starts from the half
  // width and grows.
  const isAlone = inCard && items.length === 1;
  return (
    <Box style={styles.figures}>
      {items.map(({ label, value, hint, tone, href }, index) => (
        <LinkBox
          key={index}
          href={href}
          style={[cardStyle(inCard), isAlone ? styles.whole : styles.half]}
        >
          <Box style={styles.label}>
            <Text size={13.5} color={colors.ink2} numberOfLines={2} style={styles.words}>
              {label}
            </Text>
            {href ? <Chevron size={15} /> : null}
          </Box>
          <Text
            userContent
            size={fittingSize(27, String(value), 9)}
            weight="black"
            adjustsFontSizeToFit
            numberOfLines={1}
            style={styles.value}
          >
            {typeof value === 'string' ? ltr(value) : value}
          </Text>
          {hint ? (
            <Text size={12.5} color={hintColor(tone)} numberOfLines={2}>
              {hint}
            </Text>
          ) : null}
        </LinkBox>
      ))}
    </Box>
  );
}

export function Bars({ items }: ItemsProps<'bars'>) {
  // The percentage is clamped before it becomes a width: 130 gives "100%" and -5 gives "0%". The
  // value beside the label is shown as it came, without clamping.
  return (
    <Box style={styles.bars}>
      {items.map(({ label, value, pct, href }, index) => (
        <LinkBox key={index} href={href} style={styles.bar}>
          <Box style={styles.label}>
            <Text numberOfLines={1} style={styles.words}>
              {label}
            </Text>
            <Text userContent weight="bold">
              {value}
            </Text>
          </Box>
          <Box style={styles.track}>
            <Box style={[styles.fill, { width: `${Math.min(100, Math.max(0, pct))}%` }]} />
          </Box>
        </LinkBox>
      ))}
    </Box>
  );
}

/** A link if there is an address, otherwise a plain box. */
function LinkBox({
  href,
  style,
  children,
}: {
  /**
   * Both undefined and an empty string count as no address.
   */
  href: string | undefined;
  style: object;
  children: ReactNode;
}) {
  const { openLink } = use(AdminContext);
  // Without an address there is no Tap, so the item has neither the link role nor a pressed
  // colour.
  if (!href) return <Box style={style}>{children}</Box>;
  return (
    <Tap
      accessibilityRole="link"
      onPress={() => openLink(href)}
      pressedColor={colors.lightSoft}
      style={style}
    >
      {children}
    </Tap>
  );
}

/** A list of labels with their values. */
export function Facts({ items }: ItemsProps<'dl'>) {
  // Key and value share a line only if there is a key and the value is short. Otherwise the value
  // goes below, or stands alone. The dividing line is drawn above each item except the first, so
  // none is left at the end.
  return (
    <Box>
      {items.map(({ k, v }, index) => (
        <Box
          key={index}
          style={[k && isShort(v) ? styles.pair : styles.stack, index > 0 && styles.hairline]}
        >
          {k ? <Text color={colors.ink2}>{k}</Text> : null}
          <Rich c={v} size={14.5} />
        </Box>
      ))}
    </Box>
  );
}

export function Picture({ src, small }: { src?: string; small?: boolean }) {
  // If media gives no address for the source, nothing is drawn and no empty frame takes up space.
  const uri = media(src);
  if (!uri) return null;
  // A small picture fills its square and may be cropped, while a large one is shown whole within
  // its frame.
  return (
    <RetryImage
      source={{ uri }}
      contentFit={small ? 'cover' : 'contain'}
      style={small ? styles.thumb : styles.picture}
    />
  );
}

/**
 * Shared by both layouts of a fact, so that rows keep the same vertical padding whichever one is
 * used.
 */
const fact = { paddingVertical: 10 };

/**
 * Two halves of 48% leave 4% for the gap of 8: at a width of 360 they take 345.6 + 8 = 353.6 and
 * fit. Below a width of 200 the gap no longer fits and each figure gets its own row. An odd last
 * figure grows to fill its row. In "picture", a width of 320 gives a height of 200 before
 * compactStyle is applied.
 */
const styles = {
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  half: { flexBasis: '48%', flexGrow: 1, justifyContent: 'flex-start', gap: 4 },
  whole: { flexBasis: '100%', gap: 4 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flex: 1 },
  value: { writingDirection: 'ltr', textAlign: layoutDirection.textStart },
  bars: { gap: 10 },
  bar: { gap: 6 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.g2 },
  fill: { height: 6, borderRadius: 3, backgroundColor: colors.accent },
  pair: {
    ...fact,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 4,
  },
  stack: { ...fact, gap: 4 },
  hairline: { borderTopWidth: 1, borderTopColor: bgTone('#EDF0F4') },
  thumb: compactStyle({ width: 64, height: 64, borderRadius: 10, backgroundColor: colors.g2 }),
  picture: compactStyle({
    width: '100%',
    aspectRatio: 1.6,
    borderRadius: 12,
    backgroundColor: colors.g2,
  } as const),
} as const;
