/*
 * Switches between the list of skill tests and one open test, and keeps the last result to show
 * above the list. Starting a test loads its questions into `openTest`, which replaces the list
 * with `TestForm`. When the form reports an outcome, `finish` stores it, closes the test and
 * reloads the list.
 */
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { vtGet } from '@/core/topics';
import type { Id } from '@/core/wire/id';
import {
  readSkillTest,
  readSkillTests,
  type SkillTest,
  type SkillTestResult,
} from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { BadgeList } from '../badges/BadgeList';
import { badgeCache } from '../badges/SkillBadges';
import { TestCard } from './TestCard';
import { TestForm } from './TestForm';

/** The list of skill tests, or the open one. A passed test gives a badge on the user's CV. */
export function SkillTests() {
  const userId = useSession((session) => session.user?.id);
  // The reply holds the user's badges and attempts, so it is loaded again when the user changes.
  const tests = useResource(async () => readSkillTests(await vtGet('talent', 'tests')), [userId]);
  const { run, busyWith, error } = useAction();
  const [openTest, setOpenTest] = useState<SkillTest>();
  const [result, setResult] = useState<SkillTestResult>();

  // The id names the running action, so `busyWith` marks the pressed card and not the others.
  const start = (id: Id) =>
    void run(id, async () => {
      // Cleared before loading, so the result of an earlier test is gone even if this one fails to
      // open.
      setResult(undefined);
      setOpenTest(readSkillTest(await vtGet('talent', 'test', { id })));
    });

  function finish(outcome: SkillTestResult) {
    // A pass changes the user's badges, so the cached ones are dropped; otherwise views that read
    // the cache could still show the old set. A failed test leaves them as they are.
    if (outcome.passed && userId) badgeCache.forget(userId);
    setResult(outcome);
    setOpenTest(undefined);
    // Not awaited: the result shows at once, while the new badge and the next allowed attempt
    // follow with the reload.
    void tests.reload();
  }

  // This return comes after all the hooks, so the list's data and the result survive while a test
  // is open.
  if (openTest)
    return <TestForm test={openTest} onDone={finish} onCancel={() => setOpenTest(undefined)} />;
  return (
    <ScreenBody footer={error ? <Feedback error={error} /> : null}>
      {result ? <Result result={result} /> : null}
      <Loaded of={tests}>
        {(data) => (
          <>
            <Card gap={8}>
              <Text weight="bold">شاراتك</Text>
              {data.badges.length ? (
                <BadgeList badges={data.badges} />
              ) : (
                <Text color={colors.ink2}>
                  لا شارات بعد. الشارة تظهر على سيرتك لأصحاب العمل عند النجاح.
                </Text>
              )}
            </Card>
            {data.tests.length ? null : <Text color={colors.ink2}>لا اختبارات متاحة حاليًا.</Text>}
            {data.tests.map((test) => (
              <TestCard
                key={test.id}
                test={test}
                busy={busyWith(test.id)}
                onStart={() => start(test.id)}
              />
            ))}
          </>
        )}
      </Loaded>
    </ScreenBody>
  );
}

/**
 * The polite live region lets a screen reader announce the score when it is free, without cutting
 * off what it is saying.
 */
function Result({ result: { score, passed, message } }: { result: SkillTestResult }) {
  return (
    <Card
      accessibilityLiveRegion="polite"
      gap={8}
      style={{ backgroundColor: passed ? colors.okSoft : colors.redSoft }}
    >
      <Text weight="bold" size={18} color={passed ? colors.ok : colors.red}>
        {`النتيجة: ${score}٪`}
      </Text>
      <Text>{message}</Text>
    </Card>
  );
}
