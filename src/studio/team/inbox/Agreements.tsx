/*
 * Shows the two things that a thread can ask its members to accept: a deal at a fixed price and a
 * meeting. Both boxes pass their list of confirmations and their end time to `AgreeButton`, which
 * decides whether the viewer can still accept. Accepting sends `ops.confirm` with the thread's id
 * and the kind.
 */
import { money } from '@/core/amounts';
import type { TeamThread } from '@/core/wire/studio/team';
import { Button } from '@/kit/controls/Button';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten, ltr } from '@/lib/ltr';
import { translate } from '@/locale/translate';

import { TintedBox } from '../../TintedBox';
import { useTeam } from '../team';

interface PinnedDealProps {
  thread: TeamThread;
  deal: NonNullable<TeamThread['deal']>;
}

/** The price that the store has offered to this buyer, until it expires. */
export function PinnedDeal({ thread, deal }: PinnedDealProps) {
  const { price, currency, quantity, delivery, expires, confirmed, ordered } = deal;
  // This is about the buyer, whoever is looking. A seller who has agreed still reads that the
  // buyer's answer is awaited, and a thread without a buyer counts as not agreed.
  const hasAgreed = thread.buyer !== undefined && confirmed.includes(thread.buyer);
  // Once ordered, the deal shows neither its expiry nor the button. `ltr` keeps the price, the
  // sign and the quantity in this order within the Arabic line.
  return (
    <TintedBox>
      <Text weight="bold">تفاصيل الصفقة المثبتة</Text>
      <Text>{`${ltr(`${money(price, currency)} × ${quantity}`)} · ${asWritten(delivery)}`}</Text>
      <Text size={13} color={colors.ink2}>
        {ordered
          ? 'طُلبت بهذا السعر؛ الطلب التالي يحتاج اتفاقًا جديدًا.'
          : `صالحة حتى ${momentText(expires)} · ${translate(hasAgreed ? 'وافق المشتري' : 'بانتظار المشتري')}`}
      </Text>
      {ordered ? null : (
        <>
          <Text size={13} color={colors.ink2}>
            هذه تفاصيل اتفاق؛ إتمام الطلب والدفع التجريبي من السلة.
          </Text>
          <AgreeButton
            title="أوافق على التفاصيل"
            thread={thread}
            kind="deal"
            confirmed={confirmed}
            until={expires}
          />
        </>
      )}
    </TintedBox>
  );
}

interface ProposedMeetingProps {
  thread: TeamThread;
  meeting: NonNullable<TeamThread['meeting']>;
}

/**
 * Shows the place, the time and how many members have agreed. The meeting's own time serves as the
 * deadline, so it can't be confirmed once it has begun.
 */
export function ProposedMeeting({ thread, meeting }: ProposedMeetingProps) {
  const { name, address, at, confirmed } = meeting;
  return (
    <TintedBox>
      <Text weight="bold">مكان اللقاء المقترح</Text>
      <Text userContent>{`${name} · ${address}`}</Text>
      <Text>{momentText(at)}</Text>
      <Text size={13} color={colors.ink2}>{`عدد الموافقين: ${confirmed.length}`}</Text>
      <AgreeButton
        title="تأكيد اللقاء"
        thread={thread}
        kind="meeting"
        confirmed={confirmed}
        until={at}
      />
    </TintedBox>
  );
}

interface AgreeProps {
  title: string;
  thread: TeamThread;
  kind: 'deal' | 'meeting';
  confirmed: readonly number[];
  until: string;
}

/** The button that accepts a deal or meeting; null if the member has accepted it or it has expired. */
function AgreeButton({ title, thread: { id }, kind, confirmed, until }: AgreeProps) {
  const { state, myId, act, busyWith } = useTeam();
  // The times are compared without parsing, so both must have the same sortable format. A deadline
  // equal to `state.now` counts as expired. As `now` belongs to the document, an open page hides
  // the button only when it gets a newer state.
  if (confirmed.includes(myId) || until <= state.now) return null;
  // A thread can have a deal and a meeting at once; the kind in the key keeps their busy states
  // apart.
  const key = `${kind} ${id}`;
  return (
    <Button
      title={title}
      busy={busyWith(key)}
      onPress={() => void act('ops.confirm', { id, kind }, { key })}
    />
  );
}
