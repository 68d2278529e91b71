/*
 * Shows one staff decision with its reason and reference, and where its appeal stands. An appeal
 * that exists is shown with its status and reply; otherwise an open decision offers the appeal
 * button, and a closed one says that the time is over. The component keeps no state: the parent
 * decides which decision is chosen and hears of a press through onAppeal.
 */
import type { ModerationDecision } from '@/core/wire/support';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

interface DecisionProps {
  decision: ModerationDecision;
  /**
   * True while the ticket form is set to appeal this decision. The card then gets a navy border
   * and loses its button.
   */
  chosen: boolean;
  onAppeal: () => void;
}

/** A decision of the staff against the user, with a button to appeal as long as that is possible. */
export function Decision({ decision, chosen, onAppeal }: DecisionProps) {
  const { id, title, reason, appeal, appeal_open, appeal_until } = decision;
  // Keeps the first ten characters, which is the day in a timestamp that starts with YYYY-MM-DD.
  // Without an end date this stays empty, and the line about the deadline is left out.
  const day = appeal_until && ltr(appeal_until.slice(0, 10));
  return (
    <Card gap={8} style={chosen && styles.chosen}>
      <Text weight="bold">{title}</Text>
      <Text>{reason}</Text>
      <Text size={13} color={colors.ink2}>
        {say(`مرجع القرار ${id}`, `Decision reference ${id}`)}
      </Text>
      {appeal ? (
        <Text color={colors.ok}>
          {`${say('اعتراض', 'Appeal')} ${ltr(`#${appeal.id}`)} · ${translate(appeal.status)} ${translate(appeal.reply ?? '')}`.trim()}
        </Text>
      ) : appeal_open ? (
        <>
          {day ? (
            <Text size={13} color={colors.ink2}>
              {say(`الاعتراض متاح حتى ${day}`, `You can appeal until ${day}`)}
            </Text>
          ) : null}
          {chosen ? null : <Button outline title="تقديم اعتراض" onPress={onAppeal} />}
        </>
      ) : (
        <Text color={colors.ink2}>انتهت مهلة الاعتراض على هذا القرار.</Text>
      )}
    </Card>
  );
}

const styles = {
  chosen: { borderColor: colors.navy },
} as const;
