/*
 * Loads the auto-reply settings, shows them in a form and saves them. AutoReply fetches them and
 * hands them to Settings, which fills the form from them. On a save, the server's answer goes
 * through the same reader as the first load and becomes the form's new content, so the page then
 * shows what the server kept.
 */
import { useState } from 'react';

import { Cl } from '@/core/listingApi';
import { readAutoReply, type AutoReplySettings } from '@/core/wire/conversation';
import { Card } from '@/kit/content/Card';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { FormFields } from '@/kit/forms/FormFields';
import { typedIn, type FormField } from '@/kit/forms/formModel';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

export function AutoReplyScreen() {
  return (
    <MemberScreen title="الرد التلقائي" scroll={false}>
      <AutoReply />
    </MemberScreen>
  );
}

function AutoReply() {
  const settings = useResource(() => Cl.autoReply().then(readAutoReply));
  return <Loaded of={settings}>{(autoReply) => <Settings saved={autoReply} />}</Loaded>;
}

function Settings({ saved }: { saved: AutoReplySettings }) {
  const form = useForm(FIELDS, saved);
  const [notice, setNotice] = useState('');

  // Takes the switch from the values passed in, but the text from the form itself.
  async function save({ enabled }: AutoReplySettings): Promise<void> {
    // Removes the message of an earlier save first; if this save fails, it would otherwise still
    // claim success.
    setNotice('');
    // The text is sent as typed, including spaces at its ends.
    const { text = '' } = typedIn(form);
    // If the request or the reader throws, the reset and the notice below are skipped.
    const reply = readAutoReply(await Cl.saveAutoReply(enabled, String(text)));
    form.reset(reply);
    // Follows the answer, not the request: switched on but answered with false gives the "stopped"
    // message.
    setNotice(reply.enabled ? 'سيُرسل ردك تلقائيًا عند غيابك.' : 'أُوقف الرد التلقائي.');
  }

  return (
    <FormPage form={{ ...form, notice }} action="حفظ" save={save}>
      <Card gap={6}>
        <Text weight="bold">متى يُرسل؟</Text>
        <Text color={colors.ink2}>
          عند وصول رسالة من مشترٍ ولم ترد في المحادثة خلال آخر 10 دقائق. يُرسل مرة واحدة كل 24 ساعة
          لكل محادثة، ويظهر للمشتري بعلامة «رد تلقائي».
        </Text>
      </Card>
      <FormFields form={form} />
    </FormPage>
  );
}

const FIELDS = [
  {
    key: 'enabled',
    label: ({ enabled }) => (enabled ? 'الرد التلقائي مفعّل' : 'تفعيل الرد التلقائي'),
    kind: 'switch',
  },
  {
    key: 'text',
    label: 'نص الرد',
    kind: 'lines',
    maxLength: 500,
    placeholder: 'أهلًا بك، أنا غير متاح الآن وسأرد عليك قريبًا.',
  },
] as const satisfies readonly FormField[];
