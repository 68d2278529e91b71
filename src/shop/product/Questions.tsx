/*
 * Shows the questions about a product with their answers, and lets the shopper ask, answer, delete
 * and report. Asking, deleting and reporting go through `page.act`, which tracks them under a key,
 * while answering happens in a sheet that sends its own request and then reloads the page. Asking,
 * answering and reporting pass through `signInFirst`. The list itself is never edited here:
 * changes arrive with the reloaded `page.data`.
 */
import Flag from 'lucide-react-native/icons/flag';
import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import type { ShopQuestion } from '@/core/wire/shop/product';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { IconButton } from '@/kit/controls/IconButton';
import { LazyRows } from '@/kit/data/lazy';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Field } from '@/kit/forms/Field';
import { FormSheet } from '@/kit/forms/FormSheet';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { dayLabel } from '../dayLabel';
import type { ProductPage } from './productPage';

/**
 * Counted after trimming: seven letters and three spaces make 7, so the send button stays
 * disabled. It applies to questions, not to answers.
 */
const MIN_LENGTH = 8;
/**
 * Shared by the question field and the answer sheet.
 */
const MAX_LENGTH = 500;

export function Questions({ page }: { page: ProductPage }) {
  const { questions } = page.data;
  // Holds the question being answered, or undefined while the sheet is closed. Since the whole
  // object is kept, the sheet has its text and id even if a reload replaces the list meanwhile.
  const [questionToAnswer, setQuestionToAnswer] = useState<ShopQuestion>();
  return (
    <Section title="أسئلة وأجوبة">
      <QuestionForm page={page} />
      <LazyRows items={questions} rowHeight={170}>
        {(question) => (
          <Question
            key={question.id}
            question={question}
            page={page}
            onAnswer={() => setQuestionToAnswer(question)}
          />
        )}
      </LazyRows>
      {questions.length ? null : <Text color={colors.ink2}>لا توجد أسئلة بعد.</Text>}
      {questionToAnswer ? (
        <FormSheet
          visible
          onClose={() => setQuestionToAnswer(undefined)}
          title="إجابة"
          intro={asWritten(questionToAnswer.body)}
          action="تأكيد"
          fields={[
            { key: 'body', label: 'إجابتك', kind: 'lines', required: true, maxLength: MAX_LENGTH },
          ]}
          save={async ({ body }) => {
            // A failed request rejects `save`, so the reload below is not reached and the failure
            // is passed to `FormSheet`.
            await commerce.act('qa.answer', { question: questionToAnswer.id, body });
            // Not awaited, so `save` finishes without waiting for the fresh data.
            void page.reload();
          }}
        />
      ) : null}
    </Section>
  );
}

function QuestionForm({ page }: { page: ProductPage }) {
  const signInFirst = useSignInFirst();
  const [text, setText] = useState('');
  // Must be the same key that `send` passes to `page.act`; otherwise the button would not show its
  // own request as running.
  const busy = page.busyWith('ask');
  // Blank text does not count as unsaved, and neither does text that is being sent at the moment.
  useUnsaved(Boolean(text.trim()) && !busy);
  const productId = page.data.product.id;
  const send = () =>
    void page.act(
      'ask',
      async () => {
        // `text` is the value from the render in which the button was pressed, and it is sent
        // untrimmed. If the request throws, the line that empties the field is skipped and the
        // question stays there for another attempt.
        await commerce.act('qa.ask', { product: productId, body: text });
        // Keeps a text that was changed while the question was being sent.
        setText((latestText) => (latestText === text ? '' : latestText));
      },
      'نُشر سؤالك وأُبلغ البائع.',
    );
  return (
    <>
      <Field
        multiline
        maxLength={MAX_LENGTH}
        label="اسأل عن المنتج (بدون أرقام هواتف أو روابط)"
        value={text}
        onChangeText={setText}
      />
      <Button
        outline
        title="إرسال السؤال"
        busy={busy}
        disabled={text.trim().length < MIN_LENGTH}
        onPress={() => signInFirst(send)}
      />
    </>
  );
}

interface QuestionProps {
  question: ShopQuestion;
  page: ProductPage;
  /**
   * Called after the sign-in step; the parent then opens the answer sheet for this question.
   */
  onAnswer: () => void;
}

/**
 * Draws one question, its answers and its buttons. The shopper's own question can be deleted, any
 * other one reported; answering is offered for both.
 */
function Question({ question, page, onAnswer }: QuestionProps) {
  const signInFirst = useSignInFirst();
  const { id, body, name, at, mine, answers } = question;
  // Deleting and reporting both run under the question's id, so a request for one question does
  // not make the delete button of another look busy.
  const busy = page.busyWith(id);
  return (
    <Box style={styles.question}>
      <Text userContent weight="bold">{`${translate('س:')} ${asWritten(body)}`}</Text>
      <Text userContent size={12} color={colors.ink2}>
        {joined([name, dayLabel(at)])}
      </Text>
      {answers.map((answer) => (
        <Answer key={answer.id} answer={answer} />
      ))}
      <ItemNameContext value={body}>
        <Box style={styles.row}>
          <Button outline title="أجب" onPress={() => signInFirst(onAnswer)} />
          {mine ? (
            <Button
              outline
              title="حذف"
              busy={busy}
              onPress={() => void page.act(id, () => commerce.act('qa.delete', { id }))}
            />
          ) : (
            <IconButton
              of={Flag}
              label="إبلاغ عن السؤال"
              onPress={() =>
                signInFirst(
                  () => void page.act(id, () => commerce.act('qa.report', { id }), 'وصلنا بلاغك.'),
                )
              }
            />
          )}
        </Box>
      </ItemNameContext>
    </Box>
  );
}

/**
 * An answer from the seller carries a fixed shop label instead of a name, and this takes
 * precedence if `buyer` is set too. Other answers show the name, followed by a note if the writer
 * bought the product.
 */
function Answer({ answer }: { answer: ShopQuestion['answers'][number] }) {
  const { body, name, seller, buyer } = answer;
  return (
    <Box>
      <Text userContent>{`${translate('ج:')} ${asWritten(body)}`}</Text>
      <Text userContent size={12} color={seller ? colors.ok : colors.ink2}>
        {seller ? translate('إجابة المتجر') : joined([name, buyer && 'اشترى المنتج'])}
      </Text>
    </Box>
  );
}

const styles = {
  question: { gap: 6, padding: 12, borderRadius: 14, backgroundColor: colors.bg },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
} as const;
