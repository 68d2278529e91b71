/*
 * A form for sending the team a suggestion with a topic, title, text and way of contact. All four
 * live in one state object, which `update` changes field by field. On sending, the values are
 * validated, the reply is read as a list of suggestions and handed to `onSent`, and the form is
 * cleared for the next one.
 */
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { readSuggestionList, type UserSuggestion } from '@/core/wire/suggestion';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Alert } from '@/kit/frames/Alert';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Locked } from '@/kit/look/primitives';
import { choicesOf } from '@/lib/collections';

import {
  SUGGESTION_CONTACTS,
  SUGGESTION_LIMITS,
  SUGGESTION_TOPICS,
  validateSuggestion,
  type Suggestion,
} from './model';

/**
 * Serves as the start and as the state after sending, so topic and contact also return to these
 * choices.
 */
const BLANK: Suggestion = { topic: 'feature', title: '', body: '', contact: 'app' };

export function SuggestionForm({ onSent }: { onSent: (suggestions: UserSuggestion[]) => void }) {
  const [suggestion, setSuggestion] = useState(BLANK);
  const { run, busy } = useAction({ alerts: true });
  // A changed topic or contact alone does not count as unsaved.
  useUnsaved(Boolean(suggestion.title || suggestion.body));
  const whenInFront = useWhenInFront();
  // Builds on the latest state instead of that of the render, so two changes in quick succession
  // do not undo each other.
  const update = (change: Partial<Suggestion>) =>
    setSuggestion((suggestion) => ({ ...suggestion, ...change }));

  async function send() {
    const verdict = validateSuggestion(suggestion);
    // Thrown rather than returned, so that `run` handles an invalid form like a failed request.
    // Nothing has been sent at this point.
    if (!verdict.ok) throw new Error(verdict.error);
    // The request sends the validated value and not the raw state. If it fails or its reply cannot
    // be read, the lines below do not run, and what was typed stays in the fields.
    onSent(readSuggestionList(await Api.suggest(verdict.value)));
    setSuggestion(BLANK);
    whenInFront(() =>
      Alert.alert('شكرًا لك!', 'وصل اقتراحك لفريق تافريو. ستجد حالته وردّنا عليه في «اقتراحاتي».'),
    );
  }

  return (
    <Locked while={busy}>
      <Choices
        label="نوع الاقتراح"
        value={suggestion.topic}
        items={choicesOf(SUGGESTION_TOPICS)}
        onChange={(topic) => update({ topic })}
      />
      <Field
        label="عنوان الاقتراح"
        placeholder="مثل: فلتر للإعلانات حسب سنة الصنع"
        maxLength={SUGGESTION_LIMITS.titleMax}
        value={suggestion.title}
        onChangeText={(title) => update({ title })}
      />
      <Field
        multiline
        label="اشرح فكرتك"
        placeholder="ما الفكرة؟ وكيف ستفيدك أو تفيد غيرك على تافريو؟"
        maxLength={SUGGESTION_LIMITS.bodyMax}
        value={suggestion.body}
        onChangeText={(body) => update({ body })}
      />
      <Choices
        label="التواصل معك (اختياري)"
        value={suggestion.contact}
        items={choicesOf(SUGGESTION_CONTACTS)}
        onChange={(contact) => update({ contact })}
      />
      <Button title="إرسال الاقتراح" busy={busy} onPress={() => void run(send)} />
    </Locked>
  );
}
