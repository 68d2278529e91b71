/*
 * Edits and sends the reply to one thread. The text lives in the shared drafts under the thread's
 * id, so typing and picking a ready reply both replace that entry, and a successful send clears
 * it.
 */
import type { TeamThread } from '@/core/wire/studio/team';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Field } from '@/kit/forms/Field';

import { messageKey, useTeam } from '../team';

export function Composer({ thread: { id } }: { thread: TeamThread }) {
  const { state, act, busyWith, drafts, setDraft, clearDraft } = useTeam();
  const body = drafts[id];
  const key = messageKey(id);
  const send = async () => {
    // The draft is cleared after a truthy result, so a failed message stays in the field. Passing
    // the sent `body` lets `clearDraft` spare text typed meanwhile.
    if (await act('ops.message', { id, body }, { key })) clearDraft(id, body);
  };
  return (
    <>
      <Field
        label="رسالة للفريق / المشتري"
        multiline
        maxLength={3000}
        value={body ?? ''}
        onChangeText={(text) => setDraft(id, text)}
      />
      {state.hub.templates.length ? (
        <SmallButtons>
          {state.hub.templates.map((template) => (
            <SmallButton
              key={template.id}
              title={`رد جاهز: ${template.title}`}
              onPress={() => setDraft(id, template.body)}
            />
          ))}
        </SmallButtons>
      ) : null}
      <Button title="إرسال" busy={busyWith(key)} onPress={() => void send()} />
    </>
  );
}
