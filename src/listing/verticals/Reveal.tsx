import { useState, type ReactNode } from 'react';

import { ActionButton } from '@/kit/controls/ActionButton';
import type { Glyph } from '@/kit/look/Icon';

interface RevealProps {
  title: string;
  icon: Glyph;
  children: ReactNode;
}

/** A button that is replaced by its content when it is pressed. */
export function Reveal({ title, icon, children }: RevealProps) {
  const [open, setOpen] = useState(false);
  if (open) return children;
  return <ActionButton kind="outline" title={title} icon={icon} onPress={() => setOpen(true)} />;
}
