/*
 * Lets a visitor request a stay and see their earlier requests. The days picked in the header's
 * grid arrive through `stay` and become a range, which feeds both the estimate in `Terms` and the
 * request that `send` makes. The form itself holds only the number of guests and the note, while
 * picked days, busy state, error and notice live in the shared `stay` object. The booking cards
 * get that same object.
 */
import type { ReactNode } from 'react';

import { priceText } from '@/classifieds/prices';
import { useSession } from '@/core/SessionProvider';
import type { StayCalendar } from '@/core/wire/stay';
import { Section } from '@/kit/content/Section';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { AuthGate, Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';

import { BookingCard } from './BookingCard';
import { nightsOf, rangeOf } from './days';
import type { Stay } from './useStay';

interface GuestViewProps {
  /** The calendar, which is shown above the form. */
  header: ReactNode;
  calendar: StayCalendar;
  stay: Stay;
}

/** The form with which a guest requests the picked days. */
export function GuestView({ header, calendar, stay }: GuestViewProps) {
  const { pickedDays, busy, busyWith, change, error, notice } = stay;
  const form = useForm(REQUEST_FIELDS, { guests: 2 });
  // Null until arrival and departure are both picked. Until then the button is disabled and
  // `Terms` gets 0 nights.
  const range = rangeOf(pickedDays);
  // The footer is outside `AuthGate`, so it has to check the session itself before it offers the
  // button.
  const signedIn = useSession((session) => session.user !== null);

  const send = () =>
    form.submit(async ({ guests, note }) => {
      // An empty or 0 guest count is sent as 1. Spreading a null range would add no dates at all,
      // so this call relies on the button being disabled without a range.
      const isSent = await change('stay.request', { ...range, guests: guests || 1, note });
      // The note belongs to this request, not to the next one.
      if (isSent) form.set('note', '');
    });

  return (
    <ScreenBody
      footer={
        signedIn ? (
          <>
            <Feedback error={error} notice={notice} />
            <Button
              title="إرسال طلب الحجز"
              busy={busyWith('stay.request')}
              disabled={!range || busy}
              onPress={() => void send()}
            />
          </>
        ) : null
      }
    >
      {header}
      <AuthGate>
        <Section>
          <Terms
            calendar={calendar}
            currency={stay.currency}
            nights={range ? nightsOf(range) : 0}
          />
          <FormFields form={form} />
          <Text size={12} color={colors.ink2}>
            لا دفع عبر تافريو. بعد قبول المالك اتفقا على الاستلام، ولا تحوّل عربونًا قبل المعاينة.
          </Text>
        </Section>
        {calendar.myBookings.length ? (
          <>
            <SectionTitle title={say('طلباتي', 'My requests')} />
            {calendar.myBookings.map((booking) => (
              <BookingCard key={booking.id} booking={booking} role="guest" stayActions={stay} />
            ))}
          </>
        ) : null}
      </AuthGate>
    </ScreenBody>
  );
}

/**
 * The keys are the names that `send` destructures, and `guests` also has an initial value in
 * `useForm`: rename them together.
 */
const REQUEST_FIELDS = [
  { key: 'guests', label: 'عدد الضيوف', kind: 'whole' },
  { key: 'note', label: 'ملاحظة للمالك (اختياري)', kind: 'lines', maxLength: 500 },
] as const;

interface TermsProps {
  calendar: StayCalendar;
  currency?: string;
  nights: number;
}

function Terms({ calendar, currency, nights }: TermsProps) {
  // A price of 0 hides the whole price line, and a `maxGuests` of 0 drops the guest limit from the
  // text.
  const { nightlyPrice, minNights, maxGuests, rules } = calendar;
  const price = priceText({ price: nightlyPrice, currency });
  // 2 nights at 1,500 give 3,000. With 0 nights this is computed but not shown.
  const total = priceText({ price: nightlyPrice * nights, currency });
  return (
    <Box style={styles.terms}>
      {nightlyPrice ? (
        <Text weight="bold" size={16}>
          {nights
            ? `سعر الليلة المعلن: ${price} · الإجمالي التقريبي ${total}`
            : `سعر الليلة المعلن: ${price}`}
        </Text>
      ) : null}
      <Text size={13} color={colors.ink2}>
        {maxGuests
          ? `أقل مدة: ${counted(minNights, 'ليلة')} · حتى ${countedAfterPreposition(maxGuests, 'ضيف')}`
          : `أقل مدة: ${counted(minNights, 'ليلة')}`}
      </Text>
      {rules ? (
        <Text userContent size={13}>
          {rules}
        </Text>
      ) : null}
    </Box>
  );
}

const styles = { terms: { gap: 4 } } as const;
