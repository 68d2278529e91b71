/*
 * Edits a draft of the default location and writes it to the preferences. The draft begins as a
 * copy of what is saved, and the filters change it through the state setter. It is stored in three
 * ways: by the main button, which then leaves the screen, by the button for all areas, and at once
 * when the filters report a position or saved place. The last two stay on the screen and show a
 * notice with the saved name.
 */
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Screen } from '@/kit/frames/Screen';
import { useLeave } from '@/kit/frames/useLeave';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';
import { locationError, locationLabel, locationParams, radiusLabel } from '@/locale/locationScope';
import { getPreferences, setPreferences } from '@/locale/preferences';
import { say } from '@/locale/say';
import { withArticle } from '@/locale/withArticle';

import type { SearchQuery } from '../query';
import { patch } from '../queryChanges';
import { LocationFilters } from './LocationFilters';
import { marketIn } from './model';

/** Chooses the location for the home feed and for new searches. */
export function BrowseLocationScreen() {
  const meta = useSession((session) => session.meta);
  const leave = useLeave();
  const { run, busy } = useAction({ alerts: true });
  // The initializer runs on the first render only, so later changes to the preferences, including
  // those saved here, don't overwrite the draft.
  const [place, setPlace] = useState<SearchQuery>(() => {
    const { market, browseLocation } = getPreferences();
    return patch({ country: market }, browseLocation);
  });
  const [savedName, setSavedName] = useState('');

  const nameOf = (query: SearchQuery) => locationLabel(query, meta, marketIn(query));

  // With the place as key, a new place is saved even while the previous one is still being saved.
  const save = (query: SearchQuery) =>
    run(JSON.stringify(query), async () => {
      // An incomplete or invalid place stops here, before anything is written, and the earlier
      // notice stays.
      const problem = locationError(query);
      if (problem) throw new Error(problem);
      await setPreferences({ market: marketIn(query), browseLocation: locationParams(query) });
      // Set after the write has succeeded, and from the query that was saved: the draft may have
      // changed in the meantime.
      setSavedName(nameOf(query));
    });

  async function saveAndLeave(): Promise<void> {
    // A failed save keeps the screen open with the draft intact, so the user can correct it and
    // press again.
    if (await save(place)) leave();
  }

  function lookEverywhere(): void {
    // Keeps the country and drops all other limits. The object is passed to both calls because
    // `place` still holds the old draft until the next render, and saving that would store the old
    // location.
    const everywhere = { country: place.country };
    setPlace(everywhere);
    void save(everywhere);
  }

  // Names the draft, not the saved place, so the main button's title follows each edit before
  // anything is stored.
  const placeName = joined([nameOf(place), radiusLabel(place)]);
  return (
    <Screen
      title="أين تريد البحث؟"
      footer={
        <>
          <Feedback notice={savedName && `تم حفظ موقعك: ${savedName}`} />
          <Button
            title={say(
              `عرض الإعلانات في ${placeName}`,
              `Show listings in ${withArticle(placeName)}`,
            )}
            busy={busy}
            onPress={() => void saveAndLeave()}
          />
          <Button outline title="كل المناطق" disabled={busy} onPress={lookEverywhere} />
        </>
      }
    >
      <Text color={colors.ink2}>
        اختر مكانك الافتراضي للرئيسية ونتائج البحث. لتغيير موقع بحث واحد فقط، استخدم الفلاتر داخل
        البحث.
      </Text>
      <LocationFilters
        scope="global"
        value={place}
        edit={setPlace}
        onLocated={(next) => void save(next)}
      />
    </Screen>
  );
}
