import type { JourneySettings } from '@/core/wire/specialists/journeys';
import { eligibleKinds } from '@/journeys/kinds';

import { sectionOf } from '../../categories';
import { refuse, textUpTo } from '../../http';
import { listingOr404 } from '../../listing/listings';
import type { Account, Listing, State } from '../../state';
import type { Act } from '../part';
import { countOf, period } from './asking';
import { CHANGED, type JourneyRecords } from './records';

type Sent = Parameters<Act>[1];

/** The services that the owner of a listing offers, and the times when they are closed. */
export function offerActions(state: State, records: JourneyRecords): Record<string, Act> {
  const { journeyOffers } = state.specialists;

  function own(me: Account, sent: Sent): Listing {
    const listing = listingOr404(state, sent.listing);
    return listing.sellerId === me.id ? listing : refuse(403, 'هذا الإعلان ليس لك.');
  }

  function change(me: Account, sent: Sent, blocks: (now: JourneySettings) => void): void {
    const settings =
      journeyOffers.get(own(me, sent).id) ?? refuse(409, 'احفظ إعدادات الإعلان أولًا.');
    if (settings.revision !== sent.revision) refuse(409, CHANGED);
    blocks(settings);
    settings.revision++;
    records.offerPlaces(settings.listing);
  }

  return {
    'journey.configure'(me, sent) {
      const { id, sub } = own(me, sent);
      const before = journeyOffers.get(id);
      if (before && before.revision !== sent.revision) refuse(409, CHANGED);
      const kinds = eligibleKinds(sectionOf(sub).cat.slug, sub).map((kind) => kind.id);
      const enabled = [...new Set(Array.isArray(sent.enabled) ? sent.enabled.map(String) : [])];
      if (!enabled.every((kind) => kinds.includes(kind))) {
        refuse(400, 'هذه الخدمة لا تناسب قسم الإعلان.');
      }
      journeyOffers.set(id, {
        listing: id,
        owner: me.id,
        enabled,
        capacity: countOf(sent.capacity),
        terms: textUpTo(sent.terms, 2000),
        blocks: before?.blocks ?? [],
        revision: (before?.revision ?? 0) + 1,
      });
      records.offerPlaces(id);
    },

    'journey.block': (me, sent) =>
      change(me, sent, (settings) => {
        const blocks = [...settings.blocks, { id: state.nextId(), ...period(sent) }];
        settings.blocks = blocks.sort((a, b) => a.start.localeCompare(b.start));
      }),

    'journey.unblock': (me, sent) =>
      change(me, sent, (settings) => {
        settings.blocks = settings.blocks.filter(({ id }) => String(id) !== String(sent.block));
      }),
  };
}
