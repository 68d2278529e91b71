import type { ComponentProps } from 'react';

import { card } from '../controls/menu';
import { About, Box } from '../look/primitives';

interface CardProps extends ComponentProps<typeof Box> {
  gap?: number;
  /** What is on it, where its buttons could be those of any other card. */
  about?: string;
}

/** The white ground of one thing among others: an order, a reply, a form. */
export const Card = ({ gap = 10, about = '', style, ...rest }: CardProps) => (
  <About value={about}>
    <Box {...rest} style={[styles.card, { gap }, style]} />
  </About>
);

const styles = { card: { ...card, padding: 16 } } as const;
