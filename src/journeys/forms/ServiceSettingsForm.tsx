/*
 * Lets an owner choose the services of a listing with their capacity and terms, and close or
 * reopen periods. The two parts save differently: services, capacity and terms collect in a draft
 * and are sent together by the form's button, while closing or reopening a period is sent at once
 * as its own action. Both send the `revision` of the current settings. The periods appear only
 * when settings exist, because their actions take the listing and revision from them.
 */
import { useState } from 'react';

import type { JourneySettings } from '@/core/wire/specialists/journeys';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { Field } from '@/kit/forms/Field';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { toggled } from '@/lib/collections';

import { eligibleKinds } from '../kinds';
import { isoOf, tomorrowAt } from '../moments';
import { periodText } from '../periodText';
import { settingsOf, type Journeys } from '../useJourneys';
import { FormBody } from './FormBody';
import { MomentFields } from './MomentFields';
import type { JourneyFormProps } from './RequestForm';
import { useDraft, type DraftsState } from './useDraft';

/** The owner's settings for a listing: its services, their capacity and terms, and closed periods. */
export function ServiceSettingsForm({
  state,
  journeys,
  listingId,
  drafts,
  onClose,
}: JourneyFormProps & { listingId: number; drafts: DraftsState }) {
  const { act, busy, busyWith } = journeys;
  // Can be undefined; the form then starts with capacity 1, no services and empty terms.
  const settings = settingsOf(state, listingId);
  const listing = state.listings.find((listing) => listing.id === listingId);
  // A listing that isn't found counts as category '', which matches no kind, so no choices are
  // shown.
  const kinds = eligibleKinds(listing?.category ?? '', listing?.subSlug);
  // These starting values are computed once, when the form mounts, so settings that arrive later
  // don't replace what the fields show. Capacity turns into text for its field: 3 becomes '3'.
  const { draft, write, forget } = useDraft(drafts, `configure ${listingId}`, () => ({
    capacity: String(settings?.capacity ?? 1),
    // Leaves out services that the listing's category doesn't allow: the server would refuse to save.
    enabled: (settings?.enabled ?? []).filter((kindId) => kinds.some((kind) => kind.id === kindId)),
    terms: settings?.terms ?? '',
  }));
  const { capacity, enabled, terms } = draft;

  // Checked after the save, so that `onClose` isn't called for a form that the user has already
  // left.
  const isOpen = useStillOpen();
  async function save() {
    // The revision comes from the current settings, not from the draft, so it keeps up when
    // closing a period changes the settings while this form is open. It's undefined while there
    // are no settings.
    const body = { listing: listingId, revision: settings?.revision, ...draft };
    if (!(await act('configure', body))) return;
    // With the draft gone, the next opening starts from the saved settings. A failed save returns
    // before this and keeps what was typed.
    forget();
    if (isOpen()) onClose();
  }

  return (
    <FormBody
      action="حفظ إعدادات الإعلان"
      busy={busyWith('configure')}
      disabled={busy}
      onSend={() => void save()}
      onClose={onClose}
    >
      <Text userContent weight="bold" size={18}>
        {listing?.title}
      </Text>
      <Text color={colors.ink2}>فعّل فقط الخدمات التي تقدمها لهذا الإعلان.</Text>
      <Box style={styles.kinds}>
        {kinds.map((kind) => (
          <Choice
            key={kind.id}
            label={kind.name}
            selected={enabled.includes(kind.id)}
            onPress={() => write({ enabled: toggled(enabled, kind.id) })}
          />
        ))}
      </Box>
      <Field
        label="السعة المتاحة في الوقت نفسه"
        keyboardType="number-pad"
        value={capacity}
        onChangeText={(text) => write({ capacity: text })}
      />
      <Field
        multiline
        label="شروط الخدمة والإلغاء والضمان"
        maxLength={2000}
        value={terms}
        onChangeText={(text) => write({ terms: text })}
      />
      {settings ? <ClosedPeriods settings={settings} journeys={journeys} /> : null}
    </FormBody>
  );
}

/**
 * The new period lives in local state, not in the draft: the form's save button doesn't send it,
 * and it's lost when the form closes. While an action runs, `busy` disables the buttons here, so a
 * second change can't go out with the same revision.
 */
function ClosedPeriods({ settings, journeys }: { settings: JourneySettings; journeys: Journeys }) {
  const { listing, revision, blocks } = settings;
  const { act, busy, busyWith } = journeys;
  // The initializer is a function, so the default time is worked out on the first render only and
  // later renders keep the user's choice.
  const [start, setStart] = useState(() => tomorrowAt('10:00'));
  const [end, setEnd] = useState(() => tomorrowAt('11:00'));
  return (
    <Section title="فترات عدم التوفر">
      {blocks.map((block) => (
        <Box key={block.id} style={styles.block}>
          <Text userContent>{periodText(block)}</Text>
          <Button
            outline
            title="إتاحة هذه الفترة"
            disabled={busy}
            onPress={() => void act('unblock', { listing, revision, block: block.id })}
          />
        </Box>
      ))}
      <MomentFields label="بداية الإغلاق" value={start} onChange={setStart} />
      <MomentFields label="نهاية الإغلاق" value={end} onChange={setEnd} />
      <Button
        outline
        title="إغلاق الفترة"
        busy={busyWith('block')}
        disabled={busy}
        onPress={() =>
          // `isoOf` throws if a time is incomplete, and `act` shows that error.
          void act('block', () => ({ listing, revision, start: isoOf(start), end: isoOf(end) }))
        }
      />
    </Section>
  );
}

const styles = {
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  block: { gap: 8 },
} as const;
