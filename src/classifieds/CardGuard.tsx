import { Component, type ReactNode } from 'react';

import type { ListingRecord } from '@/core/wire/listing';

interface Props {
  item: ListingRecord;
  children: ReactNode;
}

interface State {
  item: ListingRecord | null;
  failed: boolean;
}

/** An error boundary: a card that fails to render shows nothing, and the rest of the list stays. */
export class CardGuard extends Component<Props, State> {
  override state: State = { item: null, failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  /** Lists reuse a card for other listings, and each of them gets a new try. */
  static getDerivedStateFromProps = ({ item }: Props, state: State) =>
    state.item === item ? null : { item, failed: false };

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
