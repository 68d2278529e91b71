/*
 * Lists the questions asked about the store's products and lets staff answer them. A press opens a
 * form that repeats the question, and its text goes out through `sendAnswer` together with the
 * question's id.
 */
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';

import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import type { PageForm } from '@/kit/forms/FormOver';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asWritten } from '@/lib/ltr';

import { useSelling } from './selling';

export function QuestionsSection() {
  // `desk` may be missing, in which case the list shows its empty text.
  const { desk, open, sendAnswer } = useSelling();
  return (
    <CardList
      items={desk?.questions ?? []}
      keyOf={({ id }) => id}
      empty={<Empty glyph={MessageCircleQuestionMark} title="لا توجد أسئلة على منتجاتك." />}
    >
      {({ id, title, body, answered }) => (
        <Card about={title}>
          <Text userContent size={13} color={colors.ink2}>
            {title}
          </Text>
          <Text userContent weight="bold">
            {body}
          </Text>
          <Box style={ui.between}>
            <Text size={13} color={answered ? colors.ok : colors.red}>
              {answered ? 'تمت الإجابة' : 'بانتظار إجابتك'}
            </Text>
            <SmallButton
              title="أجب"
              onPress={() =>
                open(
                  answerForm(body, (reply) =>
                    sendAnswer('qa.answer', { question: id, body: reply }),
                  ),
                )
              }
            />
          </Box>
        </Card>
      )}
    </CardList>
  );
}

/**
 * Knows nothing of the question's id: the caller's `save` holds it. The question serves as the
 * intro, so that it stays in view while the answer is typed.
 */
const answerForm = (
  question: string,
  save: (body: string) => Promise<void>,
): PageForm<typeof ANSWER_FIELDS> => ({
  title: 'إجابة المتجر',
  intro: asWritten(question),
  fields: ANSWER_FIELDS,
  // Unwraps the one field, since the callback expects the plain text.
  save: ({ body }) => save(body),
});

/**
 * An answer is required and may have up to 500 characters. `as const` lets the form infer that
 * `save` receives `body`.
 */
const ANSWER_FIELDS = [
  { key: 'body', label: 'الإجابة', kind: 'lines', required: true, maxLength: 500 },
] as const;
