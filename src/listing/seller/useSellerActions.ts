/*
 * Builds what the buttons on a seller's page do. The hook holds the parts that need React, such as
 * navigation, session and busy state, and returns `actionsOn`, which `useSeller` calls with the
 * loaded profile and its derived view. Requests that go through `run` have a name, and `busyWith`
 * looks up the same name for the flags. A new follow state is written back with `setData`, from
 * which the page is derived again.
 */
import { useRouter } from 'expo-router';

import { SITE } from '@/core/build';
import { startChat } from '@/core/contact';
import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readFollow, type SellerProfile } from '@/core/wire/seller';
import { askAndBlock } from '@/kit/data/askAndBlock';
import { notifyError } from '@/kit/data/errors';
import { useAction } from '@/kit/data/useAction';
import type { ResourceState } from '@/kit/data/useResource';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Alert } from '@/kit/frames/Alert';
import { openExternal } from '@/kit/frames/links';
import { useInFront } from '@/kit/frames/useInFront';
import { useLeave } from '@/kit/frames/useLeave';
import { translate } from '@/locale/translate';
import { share } from '@/platform/share';

import { dial } from '../contact';
import { withFollow } from '../follow';
import type { viewOf } from './model';

/**
 * Derived from the object that `actionsOn` returns, so a new action needs no second declaration.
 */
export type SellerActions = ReturnType<ReturnType<typeof useSellerActions>['actionsOn']>;

interface SellerActionsInput {
  seller: number;
  isOwn: boolean;
  setData: ResourceState<SellerProfile>['setData'];
}

/** Actions of visitors on a seller's page, and of sellers on their own. */
export function useSellerActions({ seller, isOwn, setData }: SellerActionsInput) {
  const router = useRouter();
  const inFront = useInFront();
  const leave = useLeave();
  const signInFirst = useSignInFirst();
  const signedIn = useSession((session) => session.user !== null);
  const { run, busyWith } = useAction({ alerts: true });

  async function setFollowing(shouldFollow: boolean) {
    // If the answer has no `following`, the requested state is assumed. `setData` leaves data that
    // is still null untouched.
    const { following = shouldFollow } = readFollow(await Api.follow(seller, shouldFollow));
    setData((data) => data && withFollow(data, following));
  }

  async function openChat(listingId: number) {
    const id = await startChat(listingId);
    // Starting the chat takes time. If the user has moved to another screen meanwhile, they aren't
    // pulled into the chat.
    if (inFront()) router.push({ pathname: '/chat/[id]', params: { id } });
  }

  async function block() {
    // The page is left only if the block went through; otherwise the user stays on it.
    if (await askAndBlock(seller)) leave();
  }

  function actionsOn(
    profile: SellerProfile,
    { title, phoneItem, contactItem }: ReturnType<typeof viewOf>,
  ) {
    return {
      canReport: signedIn && !isOwn,
      canBlock: signedIn && !isOwn,

      // The target state is the opposite of the profile passed to `actionsOn`, so the actions must
      // be rebuilt after each change, as `useSeller` does when it renders.
      follow: () => signInFirst(() => void run('follow', () => setFollowing(!profile.following))),

      message: () =>
        signInFirst(() => {
          if (isOwn) return router.push('/messages');
          // `contactItem` is the first active listing or else the first of any status, so the
          // alert below appears only for a seller without listings.
          if (contactItem) return void run('message', () => openChat(contactItem.id));
          Alert.alert(
            'مراسلة',
            'لا توجد إعلانات نشطة لهذا المعلن الآن. تابعه ليصلك إشعار عند نشر إعلان جديد.',
          );
        }),

      call() {
        // Dialling doesn't go through `run`, so its errors need their own handler. Guests aren't
        // sent to sign in here; `dial` is told whether there is a session.
        if (phoneItem) return void dial(phoneItem, { signedIn }).catch(notifyError);
        Alert.alert('اتصال', 'لم يُظهر المعلن رقمه. راسله داخل تافريو وسيصلك رده في الرسائل.');
      },

      share: () =>
        void share.text(`${title}\n${translate('على تافريو')}: ${SITE.home}`).catch(notifyError),

      // The report names the seller's first listing, or 0 if there is none.
      report: () =>
        router.push({
          pathname: '/report',
          params: { kind: 'user', user: seller, listing: profile.items[0]?.id ?? 0 },
        }),

      block: () => void run('block', block),
      website: () => openExternal(profile.details?.website),
      allListings: () => router.push({ pathname: '/(tabs)', params: { seller } }),
      signIn: () => router.push('/auth'),
      publish: () => router.push('/(tabs)/publish'),
      myAds: () => router.push('/(tabs)/my-ads'),
      editProfile: () => router.push('/edit-profile'),
      studio: () => router.push('/studio'),
    };
  }

  return { actionsOn, followBusy: busyWith('follow'), messaging: busyWith('message') };
}
