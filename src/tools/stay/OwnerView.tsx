/*
 * Gives the owner a form that closes the picked days, the booking requests, the closed ranges with
 * a button to reopen each, and the booking settings. What is shown comes from `calendar`, while
 * changes go out through `stay`, which also knows which button is busy. Days picked in the grid
 * arrive as `stay.pickedDays`, and the closing form appears only once they make a full range.
 * `Settings` edits its own copy of the stored values, so it has to report unsaved changes.
 */
import { useState } from 'react';

import type { StayCalendar } from '@/core/wire/stay';
import { Section } from '@/kit/content/Section';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { currencyLabel } from '@/locale/markets';

import { BookingCard } from './BookingCard';
import { rangeOf } from './days';
import { rangeText } from './rangeText';
import type { Stay } from './useStay';

interface OwnerViewProps {
  calendar: StayCalendar;
  stay: Stay;
}

/** Lets the owner answer requests, close days and set the terms. */
export function OwnerView({ calendar, stay }: OwnerViewProps) {
  // Taking `id` and `note` out of a block leaves its range for `rangeText`. Each reopen button has
  // its own busy key, such as `open 7`: under the shared action name, all of them would look busy
  // at once.
  const { blocks, bookings } = calendar;
  return (
    <>
      {rangeOf(stay.pickedDays) ? <CloseDates stay={stay} /> : null}
      <SectionTitle title="طلبات الحجز" />
      {bookings.length ? (
        bookings.map((booking) => (
          <BookingCard key={booking.id} booking={booking} role="owner" stayActions={stay} />
        ))
      ) : (
        <Text color={colors.ink2}>لا طلبات بعد.</Text>
      )}
      {blocks.length ? (
        <Section title="تواريخ مغلقة">
          {blocks.map(({ id, note, ...range }) => (
            <Box key={id} style={ui.between}>
              <Text userContent style={styles.grow}>{`${rangeText(range)} ${note}`}</Text>
              <Box style={styles.open}>
                <Button
                  outline
                  title="فتح"
                  busy={stay.busyWith(`open ${id}`)}
                  onPress={() => void stay.change('stay.unblock', { id }, '', `open ${id}`)}
                />
              </Box>
            </Box>
          ))}
        </Section>
      ) : null}
      <Settings calendar={calendar} stay={stay} />
    </>
  );
}

function CloseDates({ stay }: { stay: Stay }) {
  const [note, setNote] = useState('');
  // Success clears the picked days, which unmounts this form together with its note, unless
  // another range was picked meanwhile. After a failure both stay for another try.
  const close = () =>
    stay.change('stay.block', { ...rangeOf(stay.pickedDays), note }, 'أُغلقت التواريخ.');
  return (
    <Section>
      <Field label="ملاحظة الإغلاق (اختياري)" maxLength={120} value={note} onChangeText={setNote} />
      <Button
        title="إغلاق هذه التواريخ"
        busy={stay.busyWith('stay.block')}
        onPress={() => void close()}
      />
    </Section>
  );
}

function Settings({ calendar, stay }: OwnerViewProps) {
  // These are only the form's initial values: when the calendar reloads, typed settings are kept.
  const { configured, enabled, nightlyPrice, minNights, maxGuests, rules } = calendar;
  // A calendar that was never configured starts as enabled, so the first save switches booking on
  // unless the owner chooses otherwise. A stored price or guest limit of 0 shows as an empty
  // field.
  const form = useForm(settingsFields(stay.currency), {
    enabled: !configured || enabled,
    nightlyPrice: nightlyPrice || null,
    minNights: minNights || 1,
    maxGuests: maxGuests || null,
    rules,
  });
  // A running save doesn't count as unsaved. If it fails, the changes count again.
  useUnsaved(form.changed && !form.busy);
  const save = () =>
    form.submit(async (entries) => {
      // Turns empty fields back into stored numbers: price and guest limit become 0, and an empty
      // or 0 minimum stay becomes 1 night.
      const settings = {
        ...entries,
        nightlyPrice: entries.nightlyPrice ?? 0,
        minNights: entries.minNights || 1,
        maxGuests: entries.maxGuests ?? 0,
      };
      // The page already shows the error. Throwing tells the form that its changes are still unsaved.
      if (!(await stay.change('stay.save', settings, 'حُفظت الإعدادات.'))) throw new Error();
    });
  return (
    <Section title="إعدادات الحجز">
      <FormFields form={form} />
      <Button title="حفظ الإعدادات" busy={stay.busyWith('stay.save')} onPress={() => void save()} />
    </Section>
  );
}

/**
 * A function, because the price label names the listing's currency. The keys must match the form's
 * initial values and the saved settings.
 */
const settingsFields = (currency?: string) =>
  [
    {
      key: 'enabled',
      label: '',
      kind: 'choice',
      required: true,
      items: [
        { value: true, label: 'الحجز مفعّل' },
        { value: false, label: 'متوقف' },
      ],
    },
    { key: 'nightlyPrice', label: `سعر الليلة (${currencyLabel(currency)})`, kind: 'whole' },
    { key: 'minNights', label: 'أقل عدد ليالٍ', kind: 'whole' },
    { key: 'maxGuests', label: 'أقصى عدد ضيوف (0 بلا حد)', kind: 'whole' },
    { key: 'rules', label: 'شروط الإقامة', kind: 'lines', maxLength: 1000 },
  ] as const;

const styles = {
  grow: { flex: 1 },
  open: { minWidth: 90 },
} as const;
