/*
 * Finds the user's position and turns the search into one around it. If the position lies in
 * another market, the user chooses between the two markets first, and either button then starts
 * the search. Since locating and answering take time, the code reads the search and `edit` from a
 * ref instead of from the render in which the user pressed.
 */
import { useLayoutEffect, useRef } from 'react';

import { useSession } from '@/core/SessionProvider';
import { showLocationFailure } from '@/kit/data/locationFailure';
import { useAction } from '@/kit/data/useAction';
import { Alert } from '@/kit/frames/Alert';
import type { Point } from '@/lib/distance';
import { locationParams } from '@/locale/locationScope';
import { regions, type MarketCode } from '@/locale/markets';
import { detectMarket, NEAR_LIMIT_KM, nearestPlace } from '@/locale/places';
import { locateMe } from '@/locale/position';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { withArticle } from '@/locale/withArticle';

import type { SearchQuery } from '../query';
import type { Edit } from '../queryChanges';
import { aroundPoint, marketIn, withMarket } from './model';

/** Searches around the user's position, and asks before it changes the market. */
export function useSearchHere(value: SearchQuery, edit: Edit) {
  const govs = useSession((session) => session.meta.govs);
  const { run, busy } = useAction();

  // Finding the position takes a while, and the search may change meanwhile.
  const newest = useRef({ value, edit });
  // Without a dependency list this runs after every render, so the ref holds the props of the
  // latest one.
  useLayoutEffect(() => {
    newest.current = { value, edit };
  });

  // The market must change first: `withMarket` clears the location, and `aroundPoint` looks for
  // the nearest place in the query's market.
  function searchAround(point: Point, market?: MarketCode): void {
    newest.current.edit((query) =>
      aroundPoint(market ? withMarket(query, market) : query, point, 'gps', govs),
    );
  }

  async function locate(): Promise<void> {
    const placeBefore = placeKeyOf(newest.current.value);
    const point = await locateMe().catch(showLocationFailure);
    // Stops if there is no position, or if the user has chosen another place meanwhile.
    if (!point || placeKeyOf(newest.current.value) !== placeBefore) return;
    const market = marketIn(newest.current.value);
    const detected = detectMarket(point, govs);
    // Nothing is changed yet; the search waits for an answer. An undetected market counts as the
    // current one.
    if (detected && detected !== market) return askForMarket(market, detected, point);
    searchAround(point);
    const nearest = nearestPlace(point, market, govs);
    // The search has already been changed here, so this is just a notice.
    if (nearest && nearest.km > NEAR_LIMIT_KM) {
      Alert.alert(
        'خارج المناطق المعروفة',
        `أقرب مدينة لدينا: ${nearest.place.name} (≈ ${Math.round(nearest.km)} كم). سنعرض الإعلانات حول موقعك.`,
      );
    }
  }

  function askForMarket(market: MarketCode, detected: MarketCode, point: Point): void {
    const { name } = regions[detected];
    const { name: currentName } = regions[market];
    Alert.alert('تغيير سوق التصفح؟', `يبدو أنك في ${name}. هل تريد التصفح في سوق ${name}؟`, [
      {
        text: say(`أبقى في ${currentName}`, `Stay in ${withArticle(translate(currentName))}`),
        style: 'cancel',
        onPress: () => searchAround(point),
      },
      {
        text: say(`سوق ${name}`, `Browse ${withArticle(translate(name))}`),
        onPress: () => searchAround(point, detected),
      },
    ]);
  }

  return { locate: () => void run(locate), locating: busy };
}

/**
 * Makes a text because two new arrays would never be equal. Changes outside the market and the
 * location parameters don't stop a running search for the position.
 */
const placeKeyOf = (query: SearchQuery) => JSON.stringify([marketIn(query), locationParams(query)]);
