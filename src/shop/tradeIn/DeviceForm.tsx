/*
 * Draws the inputs that describe a used device: its model, and the questions about its condition.
 * Neither component holds state; values come from the trade-in form and changes go back through
 * `pick`, `write` and `answer`. The list of models and the questions come from the loaded trade-in
 * info.
 */
import { memo } from 'react';

import { money } from '@/core/amounts';
import type { TradeinInfo } from '@/core/wire/tradeIn';
import { Choices } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { choicesOf } from '@/lib/collections';
import { say } from '@/locale/say';

import type { TradeInForm } from './useTradeInForm';

/** Chooses the device's model from those that stores have a price for, or takes a typed one. */
export function ModelPicker({ models, form }: Pick<TradeinInfo, 'models'> & { form: TradeInForm }) {
  // The picker's value joins brand and model with "|", which `pick` splits again, so "Apple|iPhone
  // 13" fills both fields. The first item has an empty value and leads back to typing: the two
  // text fields show whenever `pickedModel` is empty, also when there is no list to pick from.
  return (
    <>
      {models.length ? (
        <Picker
          label="الموديل"
          value={form.pickedModel}
          items={[
            { value: '', label: 'اختر الموديل' },
            ...models.map(({ brand, model, best }) => ({
              value: `${brand}|${model}`,
              label: `${brand} ${model} — ${say(`حتى ${money(best)}`, `up to ${money(best)}`)}`,
            })),
          ]}
          onChange={form.pick}
        />
      ) : (
        <Text color={colors.ink2}>لا توجد جداول استبدال منشورة بعد.</Text>
      )}
      {form.pickedModel ? null : (
        <>
          <Field
            label="أو اكتب الماركة"
            value={form.brand}
            onChangeText={(text) => form.write('brand', text)}
            maxLength={50}
          />
          <Field
            label="والموديل"
            value={form.model}
            onChangeText={(text) => form.write('model', text)}
            maxLength={70}
          />
        </>
      )}
    </>
  );
}

interface ConditionProps
  extends Pick<TradeinInfo, 'questions'>, Pick<TradeInForm, 'answers' | 'answer'> {}

/** Memoized, so that the long list isn't rendered for each letter typed into the model's name. */
export const ConditionQuestions = memo(function ConditionQuestions({
  questions,
  answers,
  answer,
}: ConditionProps) {
  // The question's key links its choices to `answers`. A question without an answer has the value
  // undefined, and a cleared choice is stored as an empty string, which `isComplete` treats as
  // unanswered.
  return Object.entries(questions).map(([key, { label, options }]) => (
    <Choices<string | undefined>
      key={key}
      label={label}
      value={answers[key]}
      items={choicesOf<string>(options)}
      onChange={(option) => answer(key, option ?? '')}
    />
  ));
});
