/*
 * Reads and replaces a member's profile details. The avatar is kept on the account as well as in
 * the details, and each PUT writes both, so that they agree.
 */
import { Hono } from 'hono';

import { validateProfile } from '@/account/profile/detailsRules';
import { emptyProfile, type ProfileDetails } from '@/core/wire/profileDetails';

import { fields, member, orRefuse, type HonoEnv } from '../http';
import type { Account, State } from '../state';

/** The details on a member's public profile. */
export function profileDetails(state: State): Hono<HonoEnv> {
  // The account's avatar overrides the stored one. Members without details get an empty profile.
  const detailsOf = ({ id, avatar }: Account): ProfileDetails => ({
    ...(state.details.get(id) ?? emptyProfile()),
    avatar: avatar ?? '',
  });

  return new Hono<HonoEnv>()
    .get('/api/m/profile-details', (call) => call.json(detailsOf(member(call))))

    .put('/api/m/profile-details', async (call) => {
      const account = member(call);
      const body = await fields(call);
      // Read before the new details are stored, so that the validation gets the current pictures.
      const { avatar, cover } = detailsOf(account);
      const newDetails = orRefuse(() => validateProfile(body, false, [avatar, cover]));
      state.details.set(account.id, newDetails);
      // Listings and chats show the account's avatar.
      account.avatar = newDetails.avatar || null;
      return call.json(newDetails);
    });
}
