import { iso } from '../../http';
import type { State } from '../../state';
import { changeShops } from '../context';
import { endAuction, shouldEnd } from './auctions';
import { hasChanged, updateWatch } from './lists';

/** Ends auctions whose time is up, and checks the offers that members watch. */
export function handleHubDeadlines(state: State): void {
  const { studio: db } = state;
  const now = iso(state.now());
  for (const { id, owner } of db.hub.auctions.filter((auction) => shouldEnd(auction, now))) {
    changeShops(state, owner, (context) => endAuction(context, id));
  }
  for (const watch of db.hub.watches.filter((watch) => hasChanged({ db, now }, watch))) {
    changeShops(state, watch.owner, (context) => updateWatch(context, watch));
  }
}
