import { useEffect, useState } from 'react';

import { appActivity } from '@/platform/appState';

import { FeedApi } from '../feed';
import type { HomeFeedRow } from './feedRows';

const SEND_EVERY_MS = 10_000;

/** A row counts as seen once half of it was visible for a second. */
const viewabilityConfig = { itemVisiblePercentThreshold: 50, minimumViewTime: 1000 };

/** Props for a list. While `counting` is true, they report the listings that the user sees. */
export function useImpressions(counting: boolean) {
  const [tally] = useState(newTally);
  useEffect(() => {
    if (!counting) return;
    tally.start();
    const timer = setInterval(tally.send, SEND_EVERY_MS);
    const stopListening = appActivity.onInactive(tally.send);
    return () => {
      clearInterval(timer);
      stopListening();
      tally.stop();
    };
  }, [tally, counting]);
  return { viewabilityConfig, onViewableItemsChanged: tally.onViewableItemsChanged };
}

function newTally() {
  const seenIds = new Set<number>();
  let counting = false;

  function send(): void {
    const ids = [...seenIds];
    seenIds.clear();
    void FeedApi.impressions(ids);
  }

  return {
    start(): void {
      counting = true;
    },
    stop(): void {
      counting = false;
      send();
    },
    send,
    onViewableItemsChanged({ viewableItems }: { viewableItems: { item: HomeFeedRow }[] }): void {
      if (!counting) return;
      for (const { item } of viewableItems) {
        if (item.kind !== 'ads') continue;
        for (const { id } of item.cards) if (id > 0) seenIds.add(id);
      }
    },
  };
}
