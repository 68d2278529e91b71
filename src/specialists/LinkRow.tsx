import { useRouter, type Href } from 'expo-router';
import type { ReactNode } from 'react';

import { Scroll } from '@/kit/primitives';

import { SmallAction } from './SmallAction';

interface LinkRowProps {
  items: readonly { label: string; path: string }[];
  /** Stands before the links. */
  children?: ReactNode;
}

/** Ways on from a section, in one line that is moved sideways. */
export function LinkRow({ items, children }: LinkRowProps) {
  const router = useRouter();
  return (
    <Scroll
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bleed}
      contentContainerStyle={styles.row}
    >
      {children}
      {items.map(({ label, path }) => (
        <SmallAction key={path} leads label={label} onPress={() => router.push(path as Href)} />
      ))}
    </Scroll>
  );
}

const styles = {
  // To the edges of the page, past the section's own.
  bleed: { marginHorizontal: -20 },
  row: { gap: 8, paddingHorizontal: 20 },
} as const;
