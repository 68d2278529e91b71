import type { SpecialistOffer } from '@/core/wire/specialists/devices';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { MarketCode } from '@/locale/markets';
import { DEVICE_CHECKS } from '@/specialists/checks';
import { DEVICE_GRADES } from '@/specialists/devices/model';

import { refuse, text, textUpTo } from '../http';
import type { State } from '../state';
import type { Act, SpecialistPart } from './part';
import { inspect, stillWaiting } from './inspection';
import { amount, checks, day, oneOf, photo } from './typed';

/** Devices in the shops, and the condition that their sellers report. */
export function devicePart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'offers' | 'devices'>> {
  const { devices } = state.specialists;

  const save: Act = (me, sent) => {
    const { id: offer, seller } = offerOr404(state, sent.offer);
    if (seller !== me.id) refuse(403, 'هذا الجهاز ليس لك.');
    const before = devices.get(offer);
    devices.set(offer, {
      offer,
      grade: oneOf(DEVICE_GRADES, sent.grade),
      battery: text(sent.battery) ? amount(sent.battery, { most: 100 }) : null,
      measuredAt: day(sent.measuredAt),
      batteryProof: photo(sent.batteryProof),
      repairs: textUpTo(sent.repairs, 4000),
      defects: textUpTo(sent.defects, 4000),
      checks: checks(DEVICE_CHECKS, sent.checks),
      warrantyBy: textUpTo(sent.warrantyBy, 1000),
      warrantyUntil: day(sent.warrantyUntil),
      verificationPhoto: photo(sent.verificationPhoto),
      // A random code that the seller photographs with the device, to prove that the photo is new.
      verificationCode: before?.verificationCode || crypto.randomUUID().slice(0, 6).toUpperCase(),
      privateSerial: textUpTo(sent.privateSerial, 100),
      ...stillWaiting(before),
    });
  };

  return {
    actions: {
      'device.save': save,

      'device.request'({ id: asker }, sent) {
        const { id: key, title, seller } = offerOr404(state, sent.offer);
        if (!devices.has(key)) refuse(409, 'لم يضف البائع تقرير الحالة بعد.');
        const route = `/specialists?section=devices&offer=${key}`;
        inspect(state, devices, { key, title, route, seller, asker });
      },
    },

    dataFor({ id }, market) {
      const offers = offersIn(state, market, id);
      const sellers = new Map(offers.map((offer) => [offer.id, offer.seller]));
      const reports = [...devices.values()].filter(({ offer }) => sellers.has(offer));
      return {
        offers,
        devices: reports.map((report) => {
          const isOwn = sellers.get(report.offer) === id;
          return isOwn ? report : { ...report, verificationCode: '', privateSerial: '' };
        }),
      };
    },
  };
}

/** The member's own offers come first, then those with a report about their condition. */
function offersIn(state: State, market: MarketCode, me: number): SpecialistOffer[] {
  const { studio, specialists } = state;
  const categories = new Map(studio.products.map(({ id, category }) => [id, category]));
  const rank = ({ id, seller }: SpecialistOffer) =>
    (seller === me ? 0 : 2) + (specialists.devices.has(id) ? 0 : 1);
  return studio.offers
    .filter(({ active, country, seller }) => seller === me || (active && country === market))
    .map(({ id, title, variant, sellerName, seller, product }) => ({
      id,
      // Several sellers offer the same model, so the title names the seller.
      title: [title, variant, sellerName].filter(Boolean).join(' · '),
      category: categories.get(product),
      seller,
    }))
    .sort((a, b) => rank(a) - rank(b));
}

export const offerOr404 = ({ studio }: State, id: unknown) =>
  studio.offers.find((offer) => offer.id === id) ?? refuse(404, 'هذا العرض لم يعد موجودًا.');
