/*
 * Shows the questions of an open test, collects one option for each and sends them together. The
 * answers live here as a list of option numbers until the server's result goes to `onDone`.
 * Cancelling or leaving with answers chosen asks first.
 */
import { useState } from 'react';

import { vtPost } from '@/core/topics';
import { readTestResult, type SkillTest, type SkillTestResult } from '@/core/wire/talent';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { mayLeave } from '@/kit/frames/Alert';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

interface TestFormProps {
  test: SkillTest;
  onDone: (result: SkillTestResult) => void;
  onCancel: () => void;
}

/**
 * Options are numbered from 0, so 0 is a real answer and can't stand for an empty one.
 */
const NO_CHOICE = -1;

/** An open skill test. Only the server knows the right answers. */
export function TestForm({ test, onDone, onCancel }: TestFormProps) {
  const { id, title, passPct, questions } = test;
  // One slot for each question, made on the first render only. Three questions start as [-1, -1,
  // -1].
  const [answers, setAnswers] = useState(() => questions.map(() => NO_CHOICE));
  const { run, busy, error } = useAction();
  const hasBegun = answers.some((answer) => answer !== NO_CHOICE);
  useUnsaved(hasBegun && !busy);
  // Copies the list and replaces one slot: `choose(1, 2)` turns [-1, -1, -1] into [-1, 2, -1]. It
  // relies on a question's `index` being its position in `questions`.
  const choose = (index: number, option: number) =>
    setAnswers((answers) => answers.map((answer, i) => (i === index ? option : answer)));
  // The whole list is sent in question order. The button stays disabled while it holds a -1, so no
  // unanswered question goes out. If the request fails, `onDone` isn't called and the answers
  // remain.
  const submit = () =>
    run(async () =>
      onDone(readTestResult(await vtPost('talent', 'test.submit', { test: id, answers }))),
    );

  async function cancel() {
    // Without a chosen answer there is nothing to lose, which `hasBegun` tells `mayLeave`.
    if (await mayLeave(hasBegun)) onCancel();
  }

  return (
    <ScreenBody
      footer={
        <>
          <Feedback error={error} />
          <Button
            title="تسليم الإجابات"
            busy={busy}
            disabled={answers.includes(NO_CHOICE)}
            onPress={() => void submit()}
          />
        </>
      }
    >
      <Box>
        <Text weight="bold" size={17}>
          {title}
        </Text>
        <Text size={13} color={colors.ink2}>
          {`النجاح من ${passPct}٪. التصحيح على خادم تافريو، ومحاولة واحدة كل 24 ساعة.`}
        </Text>
      </Box>
      {questions.map(({ index, q, options }) => (
        <Choices
          key={index}
          userContent
          label={`${index + 1}. ${q}`}
          value={answers[index] ?? NO_CHOICE}
          items={options.map((label, value) => ({ value, label }))}
          onChange={(option) => choose(index, option)}
        />
      ))}
      <Button outline title="إلغاء" disabled={busy} onPress={() => void cancel()} />
    </ScreenBody>
  );
}
