/*
 * Lets a member send a report about whatever the link names. `reportTarget` turns the parameters
 * into a title, a list of reasons and a function that sends; the form knows nothing else about its
 * subject. After a successful request, `onSent` swaps the form for a confirmation, while a failure
 * leaves the form in place.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useState } from 'react';

import { ApiError } from '@/core/api';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Empty } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useLeave } from '@/kit/frames/useLeave';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Locked } from '@/kit/look/primitives';
import { plainItems } from '@/lib/collections';

import { reportTarget, type ReportTarget } from './target';

/** Reports a listing, a user, a message or a featured ad to the staff. */
export function ReportScreen() {
  const target = reportTarget(useRouteParams('kind', 'listing', 'id', 'user', 'message', 'story'));
  const [isSent, setIsSent] = useState(false);
  // The frame itself does not scroll, because the form and the confirmation each bring their own
  // `ScreenBody`.
  return (
    <MemberScreen title={target.title} scroll={false}>
      {isSent ? <Confirmation /> : <ReportForm target={target} onSent={() => setIsSent(true)} />}
    </MemberScreen>
  );
}

function ReportForm({ target, onSent }: { target: ReportTarget; onSent: () => void }) {
  const { reasons } = target;
  // The first reason is chosen from the start, so there is one to send without a press. Each
  // target must therefore offer at least one.
  const [reason, setReason] = useState(reasons[0]!);
  const [details, setDetails] = useState('');
  const { run, busy } = useAction({ alerts: true });
  // Only typed details count as unsaved, not a changed reason. They stop counting while the report
  // is being sent.
  useUnsaved(Boolean(details) && !busy);

  async function send() {
    // The status 429 gets a message about the limit, and other failures pass on unchanged. Both
    // are thrown again so that `run` can show them and `onSent` is not reached.
    await target.send(reason, details).catch((failure: unknown) => {
      const tooMany = failure instanceof ApiError && failure.status === 429;
      throw tooMany ? new Error(TOO_MANY) : failure;
    });
    onSent();
  }

  return (
    <Locked while={busy}>
      <ScreenBody
        footer={<Button title="تأكيد البلاغ" busy={busy} onPress={() => void run(send)} />}
      >
        <Choices
          label="اختر السبب الذي يصف المشكلة."
          value={reason}
          items={plainItems(reasons)}
          onChange={setReason}
        />
        <Field
          multiline
          label="تفاصيل إضافية (اختياري)"
          maxLength={2000}
          value={details}
          onChangeText={setDetails}
        />
      </ScreenBody>
    </Locked>
  );
}

const TOO_MANY = 'وصلت إلى الحد المسموح من البلاغات الآن. حاول لاحقًا.';

function Confirmation() {
  const leave = useLeave();
  return (
    <ScreenBody>
      <Empty
        glyph={CircleCheck}
        title="تم استلام بلاغك"
        message="سيظهر البلاغ في قائمة المراجعة."
        action={<Button title="العودة" onPress={leave} />}
      />
    </ScreenBody>
  );
}
