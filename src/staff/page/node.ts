import type { ComponentType } from 'react';

import type { AdminElement } from '@/core/wire/staffPage';

export interface AdminNodeProps<Element = AdminElement> {
  n: Element;
  /** The form around it; blank outside of forms. */
  form: string;
  inCard?: boolean;
  /** Its first words are the title of a card. */
  boldFirst?: boolean;
}

/** Draws whatever an element holds. */
export type DrawsNode = ComponentType<AdminNodeProps>;

/** For elements that hold others. */
export interface HolderProps<Element> extends AdminNodeProps<Element> {
  Node: DrawsNode;
}
