/*
 * Shows one request and lets the user move it on. The status decides which sections appear, and
 * the user's side, the status and the kind of service decide which steps are offered. The note
 * typed here lives in journeys, so the field, the step buttons and the rating form share one
 * draft. Opening the request, or receiving a new revision of it, also marks it as read.
 */
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import { useEffect, useEffectEvent } from 'react';

import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { IntroCard } from '@/kit/content/IntroCard';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { confirmStep } from '@/kit/frames/Alert';
import { ScreenBody } from '@/kit/frames/Screen';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { stepsFor } from '@/lib/steps';
import { joined } from '@/locale/joined';

import { NO_SHOW_POLICY, type JourneyKind } from '../kinds';
import { periodText } from '../periodText';
import { statusLabel } from '../statuses';
import { isUnread, JOURNEY_STEPS, sideIn } from '../steps';
import type { Journeys } from '../useJourneys';
import { History } from './History';
import { QuoteCard } from './QuoteCard';
import { RatingCard } from './RatingCard';

interface RequestViewProps {
  request: JourneyRequest;
  /**
   * Its fields set the order and labels of the requirements; the answers are looked up by key in
   * the request's values.
   */
  kind: JourneyKind;
  me: number;
  /** The server's time. */
  now: string;
  journeys: Journeys;
  /**
   * Opens the form for a quote; the quote step calls this instead of sending anything.
   */
  onQuote: () => void;
}

/** An open request, with its details, the steps that are possible now, and its history. */
export function RequestView({ request, kind, me, now, journeys, onQuote }: RequestViewProps) {
  const { status, quantity, values, start, end, holdUntil, quote, proof, delivery } = request;
  const side = sideIn(request, me);
  // An ended request has no note field here. When it is completed, the rating form can then show
  // the same draft without two fields editing it at once.
  const hasEnded = status === 'completed' || status === 'cancelled';
  useMarkAsRead(request, me, journeys.markRead);

  return (
    <ScreenBody>
      <IntroCard icon={ClipboardList} title={statusLabel(status)}>
        <Text userContent color={colors.ink2}>
          {joined([kind.name, side === 'provider' ? 'أنت مقدم الخدمة' : 'أنت العميل'])}
        </Text>
        <Text color={colors.ink2}>{`العدد: ${quantity}`}</Text>
        {start ? (
          <Text userContent weight="medium">
            {periodText({ start, end })}
          </Text>
        ) : null}
      </IntroCard>
      <Section title="متطلبات متفق عليها للمراجعة">
        {kind.fields.map(({ key, label }) => (
          <Box key={key}>
            <Text size={13} color={colors.ink2}>
              {label}
            </Text>
            {values[key] ? (
              <Text userContent selectable>
                {values[key]}
              </Text>
            ) : (
              <Text>غير محدد</Text>
            )}
          </Box>
        ))}
      </Section>
      {status === 'slot_offered' && holdUntil ? (
        <Text weight="bold">{`تنتهي المهلة في ${momentText(holdUntil)}`}</Text>
      ) : null}
      {status === 'completed' && request.reviewUntil ? (
        <RatingCard request={request} me={me} now={now} journeys={journeys} />
      ) : null}
      {quote ? <QuoteCard quote={quote} /> : null}
      <Report title="النموذج أو العينة المقدمة" text={proof} />
      <Report title="تقرير التسليم" text={delivery} />
      {hasEnded ? null : (
        <Field
          multiline
          label="تفاصيل الإجراء أو ملاحظة للطرف الآخر"
          maxLength={2000}
          value={journeys.note}
          onChangeText={journeys.setNote}
        />
      )}
      <Steps request={request} kind={kind} me={me} journeys={journeys} onQuote={onQuote} />
      <History request={request} me={me} />
    </ScreenBody>
  );
}

function Report({ title, text }: { title: string; text: string }) {
  // Without a text the whole section is left out, title included.
  if (!text) return null;
  return (
    <Section title={title}>
      <Text userContent selectable>
        {text}
      </Text>
    </Section>
  );
}

function Steps({ request, kind, me, journeys, onQuote }: Omit<RequestViewProps, 'now'>) {
  const { id, revision, status, start } = request;
  const { act, busyWith, note, setNote } = journeys;
  // The time is in milliseconds here because the rule for absent clients calculates with it. It is
  // read on each render, so a step that depends on time appears with the next render, not by
  // itself.
  const facts = { kind, start, now: Date.now() };
  const steps = stepsFor(JOURNEY_STEPS, status, sideIn(request, me), facts);
  const showsPolicy = kind.dated && WITH_POLICY.has(status);

  async function takeStep(step: (typeof steps)[number]) {
    // A quote needs its own form, so there is nothing to confirm or send yet.
    if (step.verb === 'quote') return onQuote();
    // The order matters: nothing is sent before the user confirms. If they decline, or act returns
    // false because another step is busy or this one failed, the note stays for another try.
    if ((await confirmStep(step)) && (await act(step.verb, { id, revision, note }))) setNote('');
  }

  // The verb can serve as the key although start and deliver occur several times in JOURNEY_STEPS:
  // their statuses and conditions exclude each other, so one request matches at most one entry of
  // each.
  return steps.map((step) => (
    <Box key={step.verb} style={styles.step}>
      {showsPolicy && step.verb === 'cancel' ? (
        <Text size={12} color={colors.ink2}>
          {NO_SHOW_POLICY}
        </Text>
      ) : null}
      <Button
        title={step.label}
        outline={step.outline}
        busy={busyWith(step.verb)}
        onPress={() => void takeStep(step)}
      />
    </Box>
  ));
}

/** Marks a request as read, once per revision. If the server ignores it, the app doesn't repeat it. */
function useMarkAsRead(request: JourneyRequest, me: number, markRead: Journeys['markRead']): void {
  const { id, revision } = request;
  // An effect event sees the latest request and markRead without making the effect depend on them.
  // With read at 3 and revision at 4 it sends; with both at 4 it doesn't.
  const mark = useEffectEvent(() => {
    if (isUnread(request, me)) markRead(id);
  });
  // A reload that brings a new object with the same revision doesn't run this again.
  useEffect(() => mark(), [id, revision, me]);
}

/** The statuses in which the rules for absent clients are shown: the service hasn't begun yet. */
const WITH_POLICY = new Set(['accepted', 'approved', 'slot_offered', 'quoted']);

const styles = { step: { gap: 14 } } as const;
