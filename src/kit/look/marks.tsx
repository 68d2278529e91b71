import { useId, type ComponentProps } from 'react';
import { Circle, Mask, Path, Rect, Svg } from 'react-native-svg';

import { translate } from '@/locale/translate';

import { BACK_SHAPE, BRAND_NAVY, FRONT_SHAPE, GAP_WIDTH, VIEW_SIZE } from './brandShapes';
import { Box } from './primitives';
import { compactLength, naturalLength, naturalStyle } from './scale';
import { Text } from './Text';
import { colors, fgTone } from './theme';

/** The front shape with its upper right corner cut off, like a price tag. */
const TAG_SHAPE =
  'M40.9 22A10 10 0 0 1 48.9 13.7L67.5 10.2A5 5 0 0 1 71.8 11.5L84.9 23.7A5 5 0 0 1 86.5 28.1L83.1 49.1A10 10 0 0 1 75.1 57.3L48 62.4A10 10 0 0 1 36.2 51Z';
const VIEW = `0 0 ${VIEW_SIZE} ${VIEW_SIZE}`;
const HOLE = { cx: 68, cy: 26, r: 5 };

interface BrandMarkProps {
  size?: number;
  /** Draws the mark exactly in `size`. Other marks are drawn at 95% of it. */
  natural?: boolean;
  /** White, for dark backgrounds and photos. */
  light?: boolean;
}

export function BrandMark({ size = 38, natural = false, light = false }: BrandMarkProps) {
  const gapId = useMaskId('brandGap');
  const color = light ? '#FFFFFF' : fgTone(BRAND_NAVY);
  const drawnSize = compactLength(natural ? naturalLength(size) : size);
  return (
    <Labelled label="رمز تافريو: مساحتان متداخلتان">
      <Svg width={drawnSize} height={drawnSize} viewBox={VIEW}>
        <GapMask id={gapId} around={FRONT_SHAPE} />
        <Path d={BACK_SHAPE} fill={color} mask={`url(#${gapId})`} />
        <Path d={FRONT_SHAPE} fill={color} />
      </Svg>
    </Labelled>
  );
}

interface LogoProps extends BrandMarkProps {
  /** The size of the symbol. The name's size doesn't change. */
  size?: number;
}

export function Logo({ size = 38, natural = false, light = false }: LogoProps) {
  return (
    <Labelled label="تافريو" style={natural ? styles.naturalLogo : styles.logo}>
      <Box aria-hidden>
        <BrandMark size={size} natural={natural} light={light} />
      </Box>
      <Text natural={natural} size={28} weight="black" color={light ? '#fff' : colors.navy}>
        تافريو
      </Text>
    </Labelled>
  );
}

interface ServicesMarkProps {
  size?: number;
  color?: string;
  filled?: boolean;
}

/** The brand symbol with a price tag as its front shape. */
export function ServicesMark({
  size = 26,
  color = colors.navy,
  filled = false,
}: ServicesMarkProps) {
  const id = useMaskId('service');
  const drawnSize = compactLength(size);
  const paint = filled
    ? { fill: color }
    : { fill: 'none', stroke: color, strokeWidth: 6, strokeLinejoin: 'round' as const };
  return (
    <Svg width={drawnSize} height={drawnSize} viewBox={VIEW} fill="none" aria-hidden>
      <GapMask id={`${id}gap`} around={TAG_SHAPE} />
      <Mask id={`${id}hole`} {...WHOLE_BOX}>
        <Rect width={VIEW_SIZE} height={VIEW_SIZE} fill="white" />
        <Circle {...HOLE} fill="black" />
      </Mask>
      <Path d={BACK_SHAPE} {...paint} mask={`url(#${id}gap)`} />
      <Path d={TAG_SHAPE} {...paint} mask={filled ? `url(#${id}hole)` : undefined} />
      {filled ? null : <Circle {...HOLE} fill={color} />}
    </Svg>
  );
}

interface SaveMarkProps {
  size?: number;
  color: string;
  /** An outline in this colour, for marks that lie over a photo. */
  halo?: string;
}

/** The icon for saved listings: a bookmark in front of another. */
export function SaveMark({ size = 26, color, halo }: SaveMarkProps) {
  const drawnSize = compactLength(size);
  return (
    <Svg width={drawnSize} height={drawnSize} viewBox="0 0 24 24" fill="none" aria-hidden>
      {halo ? bookmarks({ color: halo, line: 3.6, edge: 2.4, opacity: 0.9 }) : null}
      {bookmarks({ color, line: 1.8, edge: 0.4 })}
    </Svg>
  );
}

/** A plain function, not a component, to keep the cards of long lists cheap. */
function bookmarks({
  color,
  line,
  edge,
  opacity,
}: {
  color: string;
  line: number;
  edge: number;
  opacity?: number;
}) {
  return (
    <>
      <Path
        d="M9.2 2.9H16.4A3 3 0 0 1 19.4 5.9V16.5"
        stroke={color}
        strokeWidth={line}
        opacity={opacity}
        strokeLinecap="round"
      />
      <Path
        d="M6.9 5.9H13.3A2.4 2.4 0 0 1 15.7 8.3V20.2A1 1 0 0 1 14.1 21L10.1 18L6.1 21A1 1 0 0 1 4.5 20.2V8.3A2.4 2.4 0 0 1 6.9 5.9Z"
        fill={color}
        stroke={color}
        strokeWidth={edge}
        opacity={opacity}
        strokeLinejoin="round"
      />
    </>
  );
}

/** A mask that hides a shape and a narrow band around it. */
function GapMask({ id, around }: { id: string; around: string }) {
  return (
    <Mask id={id} {...WHOLE_BOX}>
      <Rect width={VIEW_SIZE} height={VIEW_SIZE} fill="white" />
      <Path
        d={around}
        fill="black"
        stroke="black"
        strokeWidth={GAP_WIDTH * 2}
        strokeLinejoin="round"
      />
    </Mask>
  );
}

const WHOLE_BOX = {
  maskUnits: 'userSpaceOnUse',
  x: 0,
  y: 0,
  width: VIEW_SIZE,
  height: VIEW_SIZE,
} as const;

/** Mask ids are global in a browser's page, so each mark needs its own. */
const useMaskId = (name: string) => name + useId().replace(/[^a-zA-Z0-9]/g, '');

function Labelled({ label, ...rest }: { label: string } & ComponentProps<typeof Box>) {
  return (
    <Box {...rest} accessible accessibilityRole="image" accessibilityLabel={translate(label)} />
  );
}

const row = { flexDirection: 'row', alignItems: 'center', gap: 9 } as const;
const styles = { logo: row, naturalLogo: naturalStyle({ ...row }) };
