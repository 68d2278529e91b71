/*
 * Shows one received application and lets the user phone the applicant or pick another status. The
 * card keeps no state of its own: the picked status and the one that follows a call both go up
 * through `onStatusChange`, and the card shows whatever status comes back in `application`.
 */
import type { ReceivedApplication } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { notifyError } from '@/kit/data/errors';
import { openPhone } from '@/kit/frames/links';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { choicesOf } from '@/lib/collections';
import { localMoment } from '@/lib/dates';
import { ltr } from '@/lib/ltr';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import { QUICK_STATUS_LABELS, statusAfterCall } from '../quickStatuses';
import { statusText } from './statusText';

interface ReceivedCardProps {
  application: ReceivedApplication;
  onStatusChange: (status: string) => void;
}

/**
 * Built once from the label table, so the picker and `statusText` take their labels from the same
 * place.
 */
const STATUSES = choicesOf(QUICK_STATUS_LABELS);

/** An application to one of the user's jobs. */
export function ReceivedCard({ application, onStatusChange }: ReceivedCardProps) {
  const { name, title, area, experienceYears: years, status, note, at, phone } = application;

  async function call() {
    try {
      // Awaited so that a failure to open the phone returns early and leaves the status as it was.
      await openPhone(phone);
    } catch (failure) {
      return notifyError(failure);
    }
    // A call moves 'new' to 'contacted'. For 'shortlisted' the answer is null, so calling again
    // doesn't set an application back.
    const next = statusAfterCall(status);
    if (next) onStatusChange(next);
  }

  return (
    <Card gap={8} about={name}>
      <Text userContent weight="bold" size={16}>
        {`${name} · ${title}`}
      </Text>
      <Text userContent>
        {joined([
          area,
          say(
            `خبرة ${countedAfterPreposition(years, 'سنة')}`,
            `${counted(years, 'سنة')} of experience`,
          ),
          statusText(status),
        ])}
      </Text>
      {note ? <Text userContent>{note}</Text> : null}
      <Text userContent size={12} color={colors.ink2}>
        {ltr(localMoment(at).replace('T', ' '))}
      </Text>
      <Button outline title={`اتصال ${phone}`} onPress={() => void call()} />
      <Choices oneLine value={status} items={STATUSES} onChange={onStatusChange} />
    </Card>
  );
}
