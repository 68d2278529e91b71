/*
 * Lists the hub's saved replies, each with a button that shares its text, and offers a form to
 * save another. The form opens through the workspace and its values go out as 'hub.template'.
 * Sharing doesn't pass through the workspace's `send` or `act`, so its failures are caught here
 * and handed to `notifyError`.
 */
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { Text } from '@/kit/look/Text';
import { share } from '@/platform/share';

import { MAX_TEXT_LENGTH, MAX_TITLE_LENGTH } from '../texts';
import { useWorkspace } from '../workspace';

/** Saved replies that the member sends often. */
export function Templates() {
  const { state, open, send } = useWorkspace();
  return (
    <>
      <Button
        outline
        title="قالب رد جاهز"
        onPress={() =>
          open({
            title: 'رد جاهز',
            fields: [
              { key: 'title', label: 'اسم القالب', required: true, maxLength: MAX_TITLE_LENGTH },
              {
                key: 'body',
                label: 'نص الرد',
                kind: 'lines',
                required: true,
                maxLength: MAX_TEXT_LENGTH,
              },
            ],
            // The values are sent as they are, so the field keys `title` and `body` are also the
            // property names in the message.
            save: (template) => send('hub.template', template),
          })
        }
      />
      {state.hub.templates.map(({ id, title, body }) => (
        <Card key={id} about={title}>
          <Text userContent weight="bold">
            {title}
          </Text>
          <Text userContent>{body}</Text>
          <Button
            outline
            title="مشاركة نص الرد"
            onPress={() => void share.text(body).catch(notifyError)}
          />
        </Card>
      ))}
    </>
  );
}
