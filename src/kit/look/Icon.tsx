import type { ComponentType } from 'react';

import { compactLength } from './scale';
import { colors, fgTone } from './theme';

/** Anything that draws itself at a size and in a colour: the line icons, and the app's own marks. */
export type Glyph = ComponentType<{ size?: number; color?: string }>;

export interface IconProps {
  of: Glyph;
  size?: number;
  color?: string;
  /** Filled shapes, such as a chosen star. */
  fill?: string;
  strokeWidth?: number;
}

export function Icon({ of: Drawing, size = 24, color = colors.ink, ...rest }: IconProps) {
  return <Drawing {...rest} size={compactLength(size)} color={fgTone(color)} />;
}
