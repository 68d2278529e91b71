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

/** A card that can't be drawn draws nothing, and the list around it stays. */
export class CardGuard extends Component<Props, State> {
  override state: State = { item: null, failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  /** Lists draw one listing after another with the same card. */
  static getDerivedStateFromProps = ({ item }: Props, state: State) =>
    state.item === item ? null : { item, failed: false };

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
