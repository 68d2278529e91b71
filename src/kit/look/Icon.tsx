import type { ComponentType } from 'react';

import { compactLength } from './scale';
import { colors, fgTone } from './theme';

/** An icon component: a line icon or one of the app's own marks. */
export type Glyph = ComponentType<{ size?: number; color?: string }>;

export interface IconProps {
  of: Glyph;
  size?: number;
  color?: string;
  /** The fill colour, as for a selected star. */
  fill?: string;
  strokeWidth?: number;
}

export function Icon({ of: Drawing, size = 24, color = colors.ink, ...rest }: IconProps) {
  return <Drawing {...rest} size={compactLength(size)} color={fgTone(color)} />;
}
