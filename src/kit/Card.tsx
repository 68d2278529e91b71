import type { ComponentProps } from 'react';

import { card } from './menu';
import { Box } from './primitives';

interface CardProps extends ComponentProps<typeof Box> {
  gap?: number;
}

/** The white ground of one thing among others: an order, a reply, a form. */
export const Card = ({ gap = 10, style, ...rest }: CardProps) => (
  <Box {...rest} style={[styles.card, { gap }, style]} />
);

const styles = { card: { ...card, padding: 16 } } as const;
