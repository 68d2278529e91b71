/*
 * Builds the page definitions of two auction forms, one that opens an auction for an offer from a
 * given list and one that places a bid. Neither sends anything by itself: the entries end up in
 * the `save` callback, which the caller supplies.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';
import { inDays } from '@/lib/dates';

import { CONSENT_ITEMS } from '../texts';

type Save = (fields: object) => Promise<void>;

export const auctionForm = (offers: readonly CatalogOffer[], save: Save): PageForm =>
  anyForm({
    title: 'مزاد معاينة',
    fields: [
      {
        key: 'offer',
        label: 'سلعة من مخزوني',
        kind: 'choice',
        items: offers.map(({ id, title }) => ({ value: id, label: title })),
      },
      { key: 'start', label: 'بداية المزايدة', kind: 'money', required: true },
      { key: 'reserve', label: 'السعر الاحتياطي الخاص', kind: 'money' },
      { key: 'increment', label: 'أقل زيادة', kind: 'money', required: true },
      { key: 'ends', label: 'الانتهاء YYYY-MM-DDTHH:mm', kind: 'moment', required: true },
    ],
    initial: { start: 100_00, reserve: 100_00, increment: 10_00, ends: inDays(7) },
    // The offer and the reserve aren't required, so both get a fallback here. A cleared reserve is
    // sent as 0, not as the initial 100_00.
    save: ({ offer, start, reserve, increment, ends }) =>
      save({ offer: offer ?? '', start, reserve: reserve ?? 0, increment, ends }),
  });

/**
 * `lowestBid` is only the amount that the field starts with.
 */
export const bidForm = (lowestBid: number, save: Save): PageForm =>
  anyForm({
    title: 'عرض غير ملزم',
    fields: [
      { key: 'amount', label: 'قيمة العرض', kind: 'money', required: true, suggested: true },
      {
        key: 'consent',
        label: 'أفهم أن هذا عرض معاينة غير ملزم',
        kind: 'choice',
        required: true,
        items: CONSENT_ITEMS,
      },
    ],
    initial: { amount: lowestBid, consent: false },
    save,
  });
