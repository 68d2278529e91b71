import { forgetLastCode } from '@/account/signIn/lastCode';
import { openingBanners } from '@/browse/banners/loadBanners';
import { forgetAnchor, openingFeed } from '@/browse/home/openingFeed';
import { clearRecentSearches } from '@/browse/recentSearches';
import { stopWaitingForDrafts } from '@/chat/useDraft';
import { applyAttrOverrides } from '@/classifieds/categories';
import { clearPrivateExports } from '@/core/privateFiles';
import { createSession } from '@/core/session';
import { API_URL } from '@/core/settings';
import { setUpdateNotifier } from '@/core/update';
import { loadPreferences, setPreferences } from '@/locale/preferences';
import { clearPlaces } from '@/locale/savedPlaces';
import { clearPersonalNotifications } from '@/notifications/inbox';
import { unregisterPush } from '@/notifications/pushRegistration';
import { cancelAllReminders } from '@/notifications/reminders';
import { updateNotifier } from '@/notifications/updateNotice';
import { forgetPictures } from '@/platform/image';
import { forgetVoices } from '@/platform/voicePlayer';
import { clearPublishDraft, publishDraftScope } from '@/publish/drafts';
import { forgetSeenStories } from '@/stories/seen';
import { clearPlans } from '@/tools/planning/plan';

import { openAlone } from './navigation';

/** The session, with the functions of higher layers that it calls: see `SessionCallbacks`. */
export const session = createSession({
  // A module runs when its import is first used (Metro's `inlineRequires`). Passing the functions themselves
  // would run all their modules at startup.
  loadPreferences: () => loadPreferences(),
  applyFields: (fields) => applyAttrOverrides(fields),
  cancelReminders: () => cancelAllReminders(),
  // Photos from conversations are in the image cache, voice notes in the player's memory.
  clearPrivateFiles: () =>
    Promise.allSettled([
      clearPrivateExports(),
      stopWaitingForDrafts(),
      forgetPictures(),
      forgetVoices(),
    ]),
  forgetPush: () => unregisterPush(),
  clearNotifications: () => clearPersonalNotifications(),
  clearUserData: (userId) =>
    Promise.allSettled([
      clearPublishDraft(publishDraftScope('live', userId, API_URL)),
      clearRecentSearches(),
      clearPlaces(),
      // The search location may be the user's home.
      setPreferences({ browseLocation: {} }),
      clearPlans(userId),
      forgetLastCode(),
      forgetSeenStories(),
      forgetAnchor(),
    ]),
  openHome: () => openAlone('(tabs)'),
  openWelcome: () => openAlone('welcome'),
});

setUpdateNotifier(updateNotifier);

// Home's first requests go out while the router and its screens are still being built.
const stopWaiting = session.store.subscribe(({ onboarded, ready }) => {
  if (onboarded || ready) stopWaiting();
  if (!onboarded) return;
  openingBanners.ask();
  openingFeed.ask();
});
