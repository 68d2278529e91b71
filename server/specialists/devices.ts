/*
 * Shows the shops' offers together with the condition reports that sellers write about them, one
 * report per offer id. Saving is reserved for the offer's seller, and an inspection can be
 * requested only once a report exists. When the document is read, the visible offers are chosen
 * first; they then decide which reports go along and which of those keep their private fields.
 */
import type { SpecialistOffer } from '@/core/wire/specialists/devices';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { MarketCode } from '@/locale/markets';
import { DEVICE_CHECKS } from '@/specialists/checks';
import { DEVICE_GRADES } from '@/specialists/devices/model';

import { refuse, text, textUpTo } from '../http';
import type { State } from '../state';
import { readChecks, readChoice, readDay, readNumber, readPhoto } from './formFields';
import { pendingInspection, simulateInspection } from './inspection';
import type { Act, SpecialistPart } from './part';

/** Devices in the shops, and the condition that their sellers report. */
export function devicePart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'offers' | 'devices'>> {
  const { devices } = state.specialists;

  // Replaces the whole report apart from what is carried over from the old one: the verification
  // code and whatever pendingInspection takes from it.
  const save: Act = (me, body) => {
    const { id: offerId, seller } = offerOr404(state, body.offer);
    // The seller comes from the stored offer, never from the body.
    if (seller !== me.id) refuse(403, 'هذا الجهاز ليس لك.');
    const oldReport = devices.get(offerId);
    // An empty battery field is stored as null, which keeps "not given" apart from 0. The code
    // survives later saves, so a photo taken with it still fits. A new one is the start of a UUID:
    // 'a1b2c3d4-…' gives 'A1B2C3'.
    devices.set(offerId, {
      offer: offerId,
      grade: readChoice(DEVICE_GRADES, body.grade),
      battery: text(body.battery) ? readNumber(body.battery, { most: 100 }) : null,
      measuredAt: readDay(body.measuredAt),
      batteryProof: readPhoto(body.batteryProof),
      repairs: textUpTo(body.repairs, 4000),
      defects: textUpTo(body.defects, 4000),
      checks: readChecks(DEVICE_CHECKS, body.checks),
      warrantyBy: textUpTo(body.warrantyBy, 1000),
      warrantyUntil: readDay(body.warrantyUntil),
      verificationPhoto: readPhoto(body.verificationPhoto),
      // A random code that the seller photographs with the device, to prove that the photo is new.
      verificationCode:
        oldReport?.verificationCode || crypto.randomUUID().slice(0, 6).toUpperCase(),
      privateSerial: textUpTo(body.privateSerial, 100),
      ...pendingInspection(oldReport),
    });
  };

  return {
    actions: {
      'device.save': save,

      'device.request'({ id: asker }, body) {
        const { id: key, title, seller } = offerOr404(state, body.offer);
        if (!devices.has(key)) refuse(409, 'لم يضف البائع تقرير الحالة بعد.');
        const route = `/specialists?section=devices&offer=${key}`;
        simulateInspection(state, devices, { key, title, route, seller, asker });
      },
    },

    dataFor({ id: myId }, market) {
      const offers = offersIn(state, market, myId);
      // Doubles as the visibility filter: a report whose offer isn't in this map is left out.
      const sellers = new Map(offers.map((offer) => [offer.id, offer.seller]));
      const reports = [...devices.values()].filter(({ offer }) => sellers.has(offer));
      return {
        offers,
        devices: reports.map((report) => {
          const isOwn = sellers.get(report.offer) === myId;
          // Other viewers get a copy with both fields emptied, so the shape stays the same and the
          // stored report keeps its values.
          return isOwn ? report : { ...report, verificationCode: '', privateSerial: '' };
        }),
      };
    },
  };
}

/** The member's own offers come first, then those with a report about their condition. */
function offersIn(state: State, market: MarketCode, memberId: number): SpecialistOffer[] {
  const { studio, specialists } = state;
  const categories = new Map(studio.products.map(({ id, category }) => [id, category]));
  // Ownership outweighs the report: 0 is an own offer with a report, 1 an own one without, 2
  // another seller's with a report and 3 without.
  const rank = ({ id, seller }: SpecialistOffer) =>
    (seller === memberId ? 0 : 2) + (specialists.devices.has(id) ? 0 : 1);
  // Sellers see their own offers even when these are inactive or belong to another market. Sorting
  // works on the new array from `map`, so the studio's order is untouched, and offers of equal
  // rank keep that order.
  return studio.offers
    .filter(({ active, country, seller }) => seller === memberId || (active && country === market))
    .map(({ id, title, variant, sellerName, seller, product }) => ({
      id,
      // Several sellers offer the same model, so the title names the seller.
      title: [title, variant, sellerName].filter(Boolean).join(' · '),
      category: categories.get(product),
      seller,
    }))
    .sort((a, b) => rank(a) - rank(b));
}

/**
 * The id is compared without conversion, so one of another type is answered like an unknown offer.
 */
export const offerOr404 = ({ studio }: State, id: unknown) =>
  studio.offers.find((offer) => offer.id === id) ?? refuse(404, 'هذا العرض لم يعد موجودًا.');
