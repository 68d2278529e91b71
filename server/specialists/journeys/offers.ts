/*
 * Lets the owner of a listing choose its services and close periods of time. The settings must be
 * saved once before a period can be closed or opened. Each change has to name the current
 * revision, so that two open screens can't overwrite each other, and raises it by one. Places are
 * offered last, once the new settings are in force.
 */
import type { JourneySettings } from '@/core/wire/specialists/journeys';
import { eligibleKinds } from '@/journeys/kinds';

import { sectionOf } from '../../categories';
import { refuse, textUpTo } from '../../http';
import { listingOr404 } from '../../listing/listings';
import type { Account, Listing, State } from '../../state';
import type { Act } from '../part';
import { CHANGED, type JourneyRecords } from './records';
import { readCount, readPeriod } from './requestAction';

type Body = Parameters<Act>[1];

/** The services that the owner of a listing offers, and the times when they are closed. */
export function offerActions(state: State, records: JourneyRecords): Record<string, Act> {
  const { journeySettings } = state.specialists;

  function ownListing(me: Account, body: Body): Listing {
    const listing = listingOr404(state, body.listing);
    return listing.sellerId === me.id ? listing : refuse(403, 'هذا الإعلان ليس لك.');
  }

  function update(me: Account, body: Body, edit: (settings: JourneySettings) => void): void {
    // If the edit refuses, as with a period that can't be read, the revision isn't raised and no
    // places are offered.
    const settings =
      journeySettings.get(ownListing(me, body).id) ?? refuse(409, 'احفظ إعدادات الإعلان أولًا.');
    if (settings.revision !== body.revision) refuse(409, CHANGED);
    edit(settings);
    settings.revision++;
    records.offerPlaces(settings.listing);
  }

  return {
    'journey.configure'(me, body) {
      const { id, sub } = ownListing(me, body);
      const oldSettings = journeySettings.get(id);
      // The first save has no revision to compare. After that it must match, so a form opened at
      // revision 4 is refused once the settings are at 5.
      if (oldSettings && oldSettings.revision !== body.revision) refuse(409, CHANGED);
      const kinds = eligibleKinds(sectionOf(sub).cat.slug, sub).map((kind) => kind.id);
      // Anything but a list reads as no services. An empty list passes the check below, and that
      // is how an owner stops offering services.
      const enabledKinds = [
        ...new Set(Array.isArray(body.enabled) ? body.enabled.map(String) : []),
      ];
      if (!enabledKinds.every((kind) => kinds.includes(kind))) {
        refuse(400, 'هذه الخدمة لا تناسب قسم الإعلان.');
      }
      // Replaces the whole entry, so the closed periods must be carried over by hand. The first
      // save gets revision 1.
      journeySettings.set(id, {
        listing: id,
        owner: me.id,
        enabled: enabledKinds,
        capacity: readCount(body.capacity),
        terms: textUpTo(body.terms, 2000),
        blocks: oldSettings?.blocks ?? [],
        revision: (oldSettings?.revision ?? 0) + 1,
      });
      records.offerPlaces(id);
    },

    'journey.block': (me, body) =>
      update(me, body, (settings) => {
        const blocks = [...settings.blocks, { id: state.nextId(), ...readPeriod(body) }];
        settings.blocks = blocks.sort((a, b) => a.start.localeCompare(b.start));
      }),

    'journey.unblock': (me, body) =>
      update(me, body, (settings) => {
        // An unknown id removes nothing, but the revision still goes up.
        settings.blocks = settings.blocks.filter(({ id }) => String(id) !== String(body.block));
      }),
  };
}
