/*
 * Draws a group by turning its children into `Node` elements and choosing a wrapper from the kind
 * `k`. Row kinds are tested first, then the fixed layouts, and what is left becomes a card, which
 * opens a link if the group has `href`.
 */
import { use } from 'react';

import type { AdminBox as BoxElement } from '@/core/wire/staffPage';
import { Box, Tap } from '@/kit/look/primitives';

import { AdminContext } from './context';
import { cardStyle } from './looks';
import type { ContainerProps } from './node';
import { WrappingRow } from './WrappingRow';

/** A group of elements. Only a group with a frame can be a link. */
export function AdminBox({ n, form, inCard = false, boldFirst, Node }: ContainerProps<BoxElement>) {
  const { openLink } = use(AdminContext);
  const { k = '', c, href } = n;
  // `Node` comes in as a prop because AdminNode imports this module, and importing it back would
  // make a cycle.
  const children = c.map((element, index) => (
    <Node
      key={index}
      n={element}
      form={form}
      inCard={inCard || k === 'card'}
      boldFirst={boldFirst && index === 0}
    />
  ));
  if (k === 'row' || k === 'wrap')
    return <WrappingRow spread={k === 'row'}>{children}</WrappingRow>;
  // A group without a kind has '' here, which matches no layout, so it ends as a card.
  const layout = LAYOUTS.get(k);
  if (layout) return <Box style={layout}>{children}</Box>;
  if (!href) return <Box style={cardStyle(inCard)}>{children}</Box>;
  return (
    <Tap accessibilityRole="link" onPress={() => openLink(href)} style={cardStyle(inCard)}>
      {children}
    </Tap>
  );
}

const LAYOUTS = new Map<string, object>([
  ['quote', cardStyle(true)],
  ['empty', { alignItems: 'center', gap: 10, padding: 24 }],
  ['plain', { gap: 10 }],
]);
