import type { ComponentProps } from 'react';

import { card } from '../controls/menu';
import { Box, ItemNameContext } from '../look/primitives';

interface CardProps extends ComponentProps<typeof Box> {
  gap?: number;
  /** Names the card's subject. Screen readers say it after the label of each button on the card. */
  about?: string;
}

/** A white box around one item: an order, a reply, a form. */
export const Card = ({ gap = 10, about = '', style, ...rest }: CardProps) => (
  <ItemNameContext value={about}>
    <Box {...rest} style={[styles.card, { gap }, style]} />
  </ItemNameContext>
);

const styles = { card: { ...card, padding: 16 } } as const;
