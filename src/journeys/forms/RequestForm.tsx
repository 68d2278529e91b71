/*
 * Shows the questions of one kind of service and sends the answers as a `request` action. What the
 * user types goes into the page's drafts, not into the form, so it's still there when the form is
 * opened again. After a successful send, the order is fixed: read back the newest request, drop
 * the draft, then hand the new id to `onSent` if the form is still open.
 */
import Handshake from 'lucide-react-native/icons/handshake';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { IntroCard } from '@/kit/content/IntroCard';
import { Section } from '@/kit/content/Section';
import { Choice } from '@/kit/controls/Choice';
import { Field } from '@/kit/forms/Field';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import type { JourneyKind } from '../kinds';
import { isoOf, tomorrowAt } from '../moments';
import { settingsOf, type Journeys } from '../useJourneys';
import { FormBody } from './FormBody';
import { MomentFields } from './MomentFields';
import { useDraft, type DraftsState } from './useDraft';

/**
 * Also the base of the settings form's props, which adds its own listing and drafts.
 */
export interface JourneyFormProps {
  state: SpecialistsState;
  journeys: Journeys;
  onClose: () => void;
}

interface RequestFormProps extends JourneyFormProps {
  listingId: number;
  kind: JourneyKind;
  drafts: DraftsState;
  onSent: (requestId: string) => void;
}

/** The form that requests a service from the owner of a listing. */
export function RequestForm({
  state,
  journeys,
  listingId,
  kind,
  drafts,
  onClose,
  onSent,
}: RequestFormProps) {
  const { act, newest, busy, busyWith } = journeys;
  // The name joins kind and listing, such as `rental 42`, so two services of one listing keep
  // separate drafts. The settings form uses `configure 42` in the same store, so no kind may get
  // the id `configure`.
  const { draft, write, forget } = useDraft(drafts, `${kind.id} ${listingId}`, createDraft);
  const { values, quantity, start, end, wait } = draft;
  const terms = settingsOf(state, listingId)?.terms;

  // Has to be asked after the wait in `send`, since the user can close the form while the request
  // is on its way.
  const isOpen = useStillOpen();
  async function send() {
    // The body is passed as a function because `isoOf` throws on an incomplete time, and `act` can
    // then show that error. A question without an answer is sent as an empty string. For a kind
    // that isn't dated, the spread of `false` adds nothing, so `start` and `end` are left out.
    const isSent = await act('request', () => ({
      listing: listingId,
      kind: kind.id,
      wait,
      quantity,
      values: Object.fromEntries(kind.fields.map(({ key }) => [key, values[key] ?? ''])),
      ...(kind.dated && { start: isoOf(start), end: isoOf(end) }),
    }));
    // The newest request is first in the list.
    const newRequest = isSent && newest()?.journeys.requests[0];
    // A failed send ends here with the draft untouched, so the user can correct it and try again.
    if (!newRequest) return;
    forget();
    if (isOpen()) onSent(String(newRequest.id));
  }

  // `write` merges only the top level of the draft, so an answer is written together with a copy
  // of the other `values`; without the copy they would be lost. A required label is translated
  // before its asterisk is added, because the text with the asterisk is no longer the text to look
  // up.
  return (
    <FormBody
      action="إرسال الطلب لصاحب الإعلان"
      busy={busyWith('request')}
      disabled={busy}
      onSend={() => void send()}
      onClose={onClose}
    >
      <IntroCard
        icon={Handshake}
        title={kind.name}
        userContent
        text={state.listings.find(({ id }) => id === listingId)?.title}
      />
      <Text>{kind.intro}</Text>
      <Text size={12} color={colors.ink2}>
        يصل هذا الطلب لصاحب الإعلان. لا يُحجز الموعد إلا بعد عرض السعر وموافقتك.
      </Text>
      {kind.fields.map(({ key, label, required }) => (
        <Field
          key={key}
          multiline
          label={required ? `${translate(label)} *` : label}
          maxLength={1000}
          value={values[key] ?? ''}
          onChangeText={(text) => write({ values: { ...values, [key]: text } })}
        />
      ))}
      <Field
        label="العدد أو الوحدات المطلوبة"
        keyboardType="number-pad"
        value={quantity}
        onChangeText={(text) => write({ quantity: text })}
      />
      {kind.dated ? (
        <>
          <MomentFields
            label={say('البداية', 'Start')}
            value={start}
            onChange={(next) => write({ start: next })}
          />
          <MomentFields label="النهاية" value={end} onChange={(next) => write({ end: next })} />
          <Text size={12} color={colors.ink2}>
            تُراجع السعة مجددًا عند قبول العرض لمنع تعارض الحجوزات.
          </Text>
          <Box style={styles.wait}>
            <Choice
              label="انتظار المواعيد الممتلئة (مهلة التأكيد 15 دقيقة)"
              selected={wait}
              onPress={() => write({ wait: !wait })}
            />
          </Box>
        </>
      ) : null}
      {terms ? (
        <Section title="شروط مقدم الخدمة">
          <Text userContent>{terms}</Text>
        </Section>
      ) : null}
    </FormBody>
  );
}

/**
 * A function, so that "tomorrow" is worked out when a form opens and not when the module loads.
 * The quantity is text because it feeds a text field.
 */
const createDraft = () => ({
  values: {} as Readonly<Record<string, string>>,
  quantity: '1',
  start: tomorrowAt('10:00'),
  end: tomorrowAt('11:00'),
  wait: false,
});

const styles = { wait: { alignItems: 'flex-start' } } as const;
