import { useRouter, type Href } from 'expo-router';
import type { ReactNode } from 'react';

import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { SmallButton } from '@/kit/controls/SmallButton';

interface LinkRowProps {
  items: readonly { label: string; path: string }[];
  /** Stands before the links. */
  children?: ReactNode;
}

/** Ways on from a section, in one line that is moved sideways. */
export function LinkRow({ items, children }: LinkRowProps) {
  const router = useRouter();
  return (
    <HorizontalScroll>
      {children}
      {items.map(({ label, path }) => (
        <SmallButton key={path} leads title={label} onPress={() => router.push(path as Href)} />
      ))}
    </HorizontalScroll>
  );
}
