/*
 * Lets visitors review a completed appointment and lets the advertiser answer the reviews. The
 * review form offers the visits it is given and sends one review at a time. Each review card shows
 * the rating, the text and the reply, and contains a reply form only if it receives a function to
 * send with. Both forms send through the document's `send`, passed in by the page.
 */
import type { BrokerProfile, ReviewableAppointment } from '@/core/wire/specialists/brokers';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import type { LiveDocument } from '@/kit/data/useDocument';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';

type Send = LiveDocument<SpecialistsState>['send'];

interface VisitReviewProps {
  visits: readonly ReviewableAppointment[];
  listings: SpecialistsState['listings'];
  send: Send;
}

/** The form for reviewing a viewing that has taken place. */
export function VisitReviewForm({ visits, listings, send }: VisitReviewProps) {
  // A visit is labelled with its listing's title, or with its date if the listing isn't among
  // those given. Five stars are preselected, so the rating always has a value to start from.
  const form = useForm(
    [
      {
        key: 'appointment',
        label: 'الموعد المكتمل',
        kind: 'choice',
        items: visits.map(({ id, listing, at }) => ({
          value: id,
          label: listings.find((entry) => entry.id === listing)?.title ?? momentText(at),
        })),
      },
      {
        key: 'rating',
        label: 'التقييم',
        kind: 'choice',
        required: true,
        items: [1, 2, 3, 4, 5].map((value) => ({ value, label: String(value) })),
      },
      { key: 'body', label: 'تجربتك مع الموعد', kind: 'lines', maxLength: 1000 },
    ],
    { rating: 5 },
  );
  // Only typed text counts as unsaved, not a chosen visit or rating, and text of mere spaces
  // doesn't count. While the form is being sent the warning is off.
  useUnsaved(Boolean(String(form.entries['body']).trim()) && !form.busy);
  const publish = () =>
    form.submit(async (entries) => {
      // The fields are cleared after this has resolved. If it throws, the lines below don't run
      // and the visitor's text remains for another try.
      await send('broker.review', entries);
      // Clearing the visit also disables the button, so a second press can't send the same review
      // again. The rating keeps its last value.
      form.set('appointment', null);
      form.set('body', '');
    });
  return (
    <Card>
      <Text weight="bold">قيّم موعدك المسجل</Text>
      <FormFields form={form} />
      <Button
        title="نشر تقييم الموعد"
        busy={form.busy}
        disabled={!form.entries['appointment']}
        onPress={() => void publish()}
      />
      <Feedback error={form.error} />
    </Card>
  );
}

type BrokerReview = BrokerProfile['reviews'][number];

/** A visitor's review with the advertiser's reply. With `sendReply` the reply can be edited. */
export function ReviewCard({ review, sendReply }: { review: BrokerReview; sendReply?: Send }) {
  // The saved reply is shown to everybody. The advertiser also gets it as the starting text of the
  // form below, so saving again edits that reply.
  const { authorName, rating, body, reply } = review;
  return (
    <Card>
      <Text userContent weight="bold">{`${authorName} · ${rating}/5`}</Text>
      {body ? <Text userContent>{body}</Text> : null}
      {reply ? (
        <>
          <Text weight="bold">رد المعلن</Text>
          <Text userContent>{reply}</Text>
        </>
      ) : null}
      {sendReply ? <ReplyForm review={review} send={sendReply} /> : null}
    </Card>
  );
}

function ReplyForm({ review: { id, reply }, send }: { review: BrokerReview; send: Send }) {
  // Errors show as alerts, because this card disappears if the review was deleted meanwhile.
  const form = useForm(REPLY_FIELDS, { reply }, { alerts: true });
  // `Feedback` gets only the notice of success here, since errors already go to alerts.
  return (
    <>
      <FormFields form={form} />
      <Button
        outline
        title="حفظ الرد"
        busy={form.busy}
        onPress={() =>
          void form.submit((entries) => send('broker.reply', { id, ...entries }), 'حُفظ الرد.')
        }
      />
      <Feedback notice={form.notice} />
    </>
  );
}

/**
 * Defined outside the component because it depends on no props, so each render passes the same
 * array.
 */
const REPLY_FIELDS = [
  { key: 'reply', label: 'ردك على التقييم', kind: 'lines', maxLength: 1000 },
] as const;
