/*
 * Shows one activation code and offers the steps that its state allows. A waiting code can be sent
 * through the links in the entry and then marked as sent; an expired one can be replaced. The card
 * holds no state: marking and issuing are passed up through callbacks, and the parent's busy flags
 * come back down. Only opening a link is handled here.
 */
import type { ActivationEntry } from '@/core/wire/staff';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, fgTone } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { links } from '@/platform/links';

import { cairoMoment, statusLine } from './status';

interface ActivationCardProps {
  entry: ActivationEntry;
  /**
   * Concerns this entry alone, unlike `isIssuing`, which the panel shares between all cards and
   * the form for a new code.
   */
  isMarkingSent: boolean;
  onMarkSent: () => void;
  isIssuing: boolean;
  /** Undefined if no new code can be issued. */
  onIssue: (() => void) | undefined;
}

/** An activation code, with its user, its status, and buttons that send it. */
export function ActivationCard({
  entry,
  isMarkingSent,
  onMarkSent,
  isIssuing,
  onIssue,
}: ActivationCardProps) {
  const { state, usage, purposeLabel, route, createdAt, name, phone, code } = entry;
  const { sentAt, wa, sms, sender } = entry;
  const isWaiting = state === 'waiting';
  // An expired code has no entry in COLORS, so its status line is grey, while its `usage` text
  // falls back to red.
  const color = COLORS.get(state) ?? colors.ink3;
  // Failures are caught here, so the buttons can drop the promise with `void` without leaving a
  // rejection unhandled.
  const open = (link: string) => links.open(link).catch(notifyError);
  // Opening a link doesn't mark the code as sent; staff do that with a separate button, which
  // disappears once `sentAt` is set. The links stay as long as the code waits, so it can be sent
  // again.
  return (
    <Box style={[styles.box, isWaiting && styles.waiting]}>
      {usage ? (
        <Text weight="bold" color={COLORS.get(state) ?? RED}>
          {usage}
        </Text>
      ) : null}
      <Box style={ui.between}>
        <Text weight="bold" style={styles.purpose}>
          {`${translate(purposeLabel)} · ${translate(route === 'eg' ? 'مصر' : 'دولي')}`}
        </Text>
        <Text userContent size={12} color={colors.ink3}>
          {cairoMoment(createdAt)}
        </Text>
      </Box>
      {name ? <Text userContent>{name}</Text> : <Text>رقم جديد — لا حساب بعد</Text>}
      <Text userContent selectable leftToRight>
        {phone}
      </Text>
      {code ? (
        <Text userContent selectable leftToRight weight="bold" size={28} style={styles.code}>
          {code}
        </Text>
      ) : (
        <Text color={colors.ink3}>الرمز: —</Text>
      )}
      <Text size={12} color={color}>
        {statusLine(entry)}
      </Text>
      {isWaiting && wa ? (
        <Button
          title={translate('إرسال على واتساب') + (sender ? ` ${say('من', 'from')} ${sender}` : '')}
          onPress={() => void open(wa)}
        />
      ) : null}
      {isWaiting && sms ? (
        <Button outline title="إرسال SMS" onPress={() => void open(sms)} />
      ) : null}
      {isWaiting && !sentAt ? (
        <Button outline title="تم الإرسال" busy={isMarkingSent} onPress={onMarkSent} />
      ) : null}
      {state === 'expired' && onIssue ? (
        <Button outline title="إصدار رمز جديد" busy={isIssuing} onPress={onIssue} />
      ) : null}
    </Box>
  );
}

const RED = fgTone('#D64545');
/**
 * States that are missing here get the fallback of the place that looks them up.
 */
const COLORS = new Map([
  ['waiting', fgTone('#8A5A00')],
  ['used', colors.ok],
]);

const styles = {
  box: { ...ui.box, borderColor: colors.line, backgroundColor: bgTone('#fff'), gap: 8 },
  waiting: { borderColor: fgTone('#F0D79A') },
  purpose: { flex: 1 },
  code: { letterSpacing: 5 },
} as const;
