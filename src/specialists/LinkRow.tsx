import { useRouter, type Href } from 'expo-router';
import type { ReactNode } from 'react';

import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { SmallButton } from '@/kit/controls/SmallButton';

interface LinkRowProps {
  items: readonly { label: string; path: string }[];
  /** Shown before the links. */
  children?: ReactNode;
}

/** Links from a section to other pages, in one line that scrolls sideways. */
export function LinkRow({ items, children }: LinkRowProps) {
  const router = useRouter();
  return (
    <HorizontalScroll>
      {children}
      {items.map(({ label, path }) => (
        <SmallButton key={path} opensPage title={label} onPress={() => router.push(path as Href)} />
      ))}
    </HorizontalScroll>
  );
}
