/*
 * Shows one test of the list with the user's standing in it: a badge, or else the last score. The
 * start button is there only when the user has no badge and no waiting time left; the parent loads
 * the test when it is pressed.
 */
import type { SkillTestSummary } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { useByMinute } from '@/kit/data/useNow';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { timeOf } from '@/lib/dates';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

interface TestCardProps {
  test: SkillTestSummary;
  busy: boolean;
  onStart: () => void;
}

export function TestCard({ test, busy, onStart }: TestCardProps) {
  const { title, skill, questions, pass_pct, description, badge, last, retryAt } = test;
  // Checked against the passing time, so the button can return while the card stays on screen. A
  // missing `retryAt` counts as 0, which lies in the past and means no wait.
  const mustWait = useByMinute((time) => (timeOf(retryAt) ?? 0) > time);
  // The badge goes before the last attempt: with a badge at 90 and a last score of 40, the card
  // shows 90.
  return (
    <Card gap={8}>
      <Text weight="bold" size={16}>
        {title}
      </Text>
      <Text userContent color={colors.ink2}>
        {say(
          `${skill} · ${counted(questions, 'سؤال')} · النجاح ${pass_pct}٪`,
          `${translate(skill)} · ${counted(questions, 'سؤال')} · pass mark ${pass_pct}%`,
        )}
      </Text>
      {description ? <Text size={13}>{description}</Text> : null}
      {badge ? (
        <Text weight="medium" color={colors.ok}>{`✓ حصلت على الشارة (${badge.score}٪)`}</Text>
      ) : last ? (
        <Text color={colors.ink2}>{`آخر محاولة: ${last.score}٪`}</Text>
      ) : null}
      {retryAt && mustWait ? (
        <Text userContent color={colors.ink2}>
          {say(
            `إعادة المحاولة بعد ${momentText(retryAt)}`,
            `Try again after ${momentText(retryAt)}`,
          )}
        </Text>
      ) : null}
      {badge || mustWait ? null : (
        <Button outline title="ابدأ الاختبار" busy={busy} onPress={onStart} />
      )}
    </Card>
  );
}
