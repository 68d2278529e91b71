import { useState } from 'react';

import { isMissing } from '@/core/api';
import { Api } from '@/core/marketApi';
import { vtGet, vtPost } from '@/core/topics';
import type { Id } from '@/core/wire/id';
import { readListingPageData } from '@/core/wire/listing';
import { readStayAnswer, readStayCalendar, type StayAnswer } from '@/core/wire/stay';
import { useDocument } from '@/kit/data/useDocument';
import { confirmStep } from '@/kit/frames/Alert';

import type { PickedDays } from './days';
import type { StayStep } from './steps';

export type Stay = ReturnType<typeof useStay>;

/** Loads and changes a listing's booking calendar. Without `knownCurrency` it looks the currency up. */
export function useStay(listingId: number, knownCurrency?: string) {
  const [pickedDays, setPickedDays] = useState<PickedDays | null>(null);
  const [currency, setCurrency] = useState(knownCurrency);
  const { document, act, busy, busyWith, error, notice } = useDocument<StayAnswer>(
    {
      async load() {
        const [calendar, listingCurrency] = await Promise.all([
          vtGet('property-tools', 'stay', { listing: listingId }),
          currency ?? currencyOf(listingId),
        ]);
        setCurrency(listingCurrency);
        return { calendar: readStayCalendar(calendar) };
      },
      act: async (action, fields) =>
        readStayAnswer(await vtPost('property-tools', action, { listing: listingId, ...fields })),
    },
    [listingId],
  );

  async function change(action: string, fields: object, doneText?: string, key = action) {
    const succeeded = await act(action, fields, { key, done: doneText });
    // Keeps days that the user has picked in the meantime: they are for the next request.
    if (succeeded) setPickedDays((days) => (days === pickedDays ? null : days));
    return succeeded;
  }

  return {
    document,
    /** The currency of the price per night. */
    currency,
    pickedDays,
    setPickedDays,
    busy,
    busyWith,
    error,
    notice: notice || document.data?.message,
    change,
    /** Takes a step with a booking. If the step is final, the user has to confirm it first. */
    async takeStep(step: StayStep, id: Id) {
      const { action, decision, doneText } = step;
      const fields = { id, decision, reason: decision === 'decline' ? '' : undefined };
      if (await confirmStep(step)) await change(action, fields, doneText, stepKey(id, decision));
    },
  };
}

/** Loads the listing's currency, which the calendar's reply doesn't contain. */
async function currencyOf(listingId: number): Promise<string | undefined> {
  try {
    return readListingPageData(await Api.listing(listingId)).listing.currency;
  } catch (failure) {
    // The listing is gone, but guests who have booked still need the calendar.
    if (isMissing(failure)) return undefined;
    throw failure;
  }
}

export const stepKey = (id: Id, decision = '') => `${id} ${decision}`;
