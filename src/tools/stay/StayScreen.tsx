/*
 * Opens the booking calendar of the listing named in the route and chooses what the visitor gets.
 * `Calendar` loads the data through `useStay` and builds one header, with the title and the day
 * grid, for both layouts. Days picked in that grid are kept in `stay`, from where the guest's or
 * owner's part below reads them.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CalendarOff from 'lucide-react-native/icons/calendar-off';

import { AuthGate, Empty, Feedback, Loaded } from '@/kit/data/states';
import { Screen, ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Text } from '@/kit/look/Text';

import { DayGrid } from './DayGrid';
import { GuestView } from './GuestView';
import { OwnerView } from './OwnerView';
import { useStay } from './useStay';

/** The calendar of a home that is rented by the night: guests request days, and the owner decides. */
export function StayScreen() {
  const params = useRouteParams('listing', 'currency');
  // A missing or non-numeric parameter becomes 0, which shows the hint to choose a listing first.
  const listingId = Number(params.listing) || 0;
  // The key remounts `Calendar` for another listing. Otherwise the picked days and the currency of
  // the previous one would remain in its state.
  return (
    <Screen title="تقويم الحجز" scroll={false}>
      {listingId ? (
        <Calendar key={listingId} listingId={listingId} currency={params.currency} />
      ) : (
        <Empty glyph={CalendarDays} title="اختر إعلانًا أولًا." />
      )}
    </Screen>
  );
}

function Calendar({ listingId, currency }: { listingId: number; currency?: string }) {
  const stay = useStay(listingId, currency);
  const { document, pickedDays, setPickedDays, error, notice } = stay;
  return (
    <Loaded of={document}>
      {({ calendar }) => {
        const { title, mine, enabled } = calendar;
        const header = (
          <>
            <Text userContent weight="bold" size={18}>
              {title}
            </Text>
            {enabled || mine ? (
              <DayGrid calendar={calendar} pickedDays={pickedDays} onPick={setPickedDays} />
            ) : (
              <Empty
                glyph={CalendarOff}
                title="لم يفعّل صاحب الإعلان الحجز بالتقويم بعد. تواصل معه بالرسائل."
              />
            )}
          </>
        );
        // Owners take the other branch even when booking is enabled, since they need the settings.
        // Other visitors to a disabled calendar see only the header with its explanation.
        if (enabled && !mine) return <GuestView header={header} calendar={calendar} stay={stay} />;
        return (
          <ScreenBody footer={error || notice ? <Feedback error={error} notice={notice} /> : null}>
            {header}
            {mine ? (
              <AuthGate>
                <OwnerView calendar={calendar} stay={stay} />
              </AuthGate>
            ) : null}
          </ScreenBody>
        );
      }}
    </Loaded>
  );
}
