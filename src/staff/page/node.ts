import type { ComponentType } from 'react';

import type { AdminElement } from '@/core/wire/staffPage';

export interface AdminNodeProps<Element = AdminElement> {
  n: Element;
  /** The id of the form around the element; empty outside of forms. */
  form: string;
  inCard?: boolean;
  /** Whether the element's first piece of text is the title of a card. */
  boldFirst?: boolean;
}

/** Draws any element. It is passed as a prop, because an import would be a cycle. */
export type NodeComponent = ComponentType<AdminNodeProps>;

/** The props of elements that contain other elements. */
export interface ContainerProps<Element> extends AdminNodeProps<Element> {
  Node: NodeComponent;
}
