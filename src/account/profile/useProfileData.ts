import { businessLabel } from '@/classifieds/businessKinds';
import { AccountApi, Comms } from '@/core/accountApi';
import { useSavedRevision } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import { readAccountAttributes } from '@/core/wire/business';
import { readProfileDetails } from '@/core/wire/profileDetails';
import { readSecurity } from '@/core/wire/security';
import type { SessionUser } from '@/core/wire/user';
import { useQuietResource, useResource, type ResourceState } from '@/kit/data/useResource';
import { numberOf } from '@/lib/digits';
import { list, number, or, orNull, record, text } from '@/lib/read';
import { isEnglish } from '@/locale/language';

import type { ProfileCounts } from './model';

/** Loads the account tab's data, except for the user. Leaves out parts that can't be loaded. */
export function useProfileData({ id, account_type }: SessionUser) {
  const details = useResource(() => AccountApi.details().then(readProfileDetails), [id]);
  const stats = useCounts(id);
  const email = useResource(loadEmail, [id]);
  const { data: kind } = useQuietResource(
    async () => (account_type === 'business' ? loadKind() : ''),
    [id, account_type],
  );
  return {
    details: details.data,
    detailsLoading: details.loading,
    stats,
    /** Undefined while it loads; null if it couldn't be loaded. */
    email: email.data ?? (email.loading ? undefined : null),
    businessKind: kind ?? '',
  };
}

/** The numbers come from three requests. If one fails, its numbers keep their last values. */
function useCounts(userId: number): ProfileCounts {
  const listings = useResource(() => Api.myListings().then(readMyListings), [userId]);
  const favourites = useResource(
    () => Api.favorites().then(readFavourites),
    [userId],
    useSavedRevision(),
  );
  const seller = useResource(() => Api.sellerProfile(userId).then(readFollowers), [userId]);
  return {
    active: countIn(
      listings,
      ({ items }) => items.filter(({ status }) => status === 'active').length,
    ),
    views: countIn(listings, ({ items }) => items.reduce((sum, { views }) => sum + views, 0)),
    saved: countIn(favourites, ({ items }) => items.length),
    followers: countIn(seller, ({ followers }) => followers),
  };
}

function countIn<T>({ data, loading }: ResourceState<T>, count: (data: T) => number | null) {
  if (data !== null) return count(data);
  return loading ? undefined : null;
}

async function loadEmail(): Promise<{ address: string; verified: boolean }> {
  const { email } = readSecurity(await Comms.security());
  return { address: email.email ?? email.pendingEmail ?? '', verified: email.verified };
}

async function loadKind(): Promise<string> {
  const { business } = readAccountAttributes(await AccountApi.attributes());
  return businessLabel(business.type, business.subtype, isEnglish());
}

/** The server may send the number of views as text. */
const readCount = (value: unknown) => numberOf(value) || 0;

// These readers check only the fields that are counted.
const readMyListings = record({ items: list(record({ status: or(text, ''), views: readCount })) });
const readFavourites = record({ items: list(record({ id: number })) });
const readFollowers = record({ followers: orNull(number) });
