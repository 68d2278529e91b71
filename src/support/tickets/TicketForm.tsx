/*
 * Collects a subject, a message and attachments and sends them as a ticket, which is an appeal
 * when the parent passes a decision id. Attachments are uploaded as soon as they are picked, so
 * the form keeps only their addresses and sends those. Both actions go through one useAction,
 * whose busy names lock the form while sending and block sending while uploading. A successful
 * send hands the new support data to the parent and then empties the form.
 */
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import type { Id } from '@/core/wire/id';
import { readSupport, type Support } from '@/core/wire/support';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';

import { fileName, MAX_ATTACHMENTS, uploadPickedAttachments } from './attachments';

interface TicketFormProps {
  /** The id of the decision that the ticket appeals against. */
  decisionId: Id | undefined;
  onClearDecision: () => void;
  /**
   * Receives the complete support data from the answer, not just the new ticket.
   */
  onSent: (support: Support) => void;
}

export function TicketForm({ decisionId, onClearDecision, onSent }: TicketFormProps) {
  const [subject, setSubject] = useSubject(decisionId);
  const [body, setBody] = useState('');
  const [attachments, setAttachments] = useState<string[]>([]);
  const { run, busyWith } = useAction({ alerts: true });

  // The subject doesn't count as unsaved work, since choosing a decision fills it in without any
  // typing.
  useUnsaved(Boolean(body || attachments.length));

  async function pick() {
    const uris = await uploadPickedAttachments();
    // Null means that nothing was picked, and the present attachments stay. A new pick replaces
    // them, so the number stays within MAX_ATTACHMENTS.
    if (uris) setAttachments(uris);
  }

  async function send() {
    // Must come first: if the request or the reading of its answer throws, nothing below runs and
    // the user's input stays for another try.
    onSent(readSupport(await Api.ticket(subject, body, attachments, decisionId)));
    onClearDecision();
    // Needed for an ordinary ticket: the decision id was undefined already, so useSubject sees no
    // change and wouldn't clear the subject.
    setSubject('');
    setBody('');
    setAttachments([]);
  }

  return (
    <Locked while={busyWith('send')}>
      {decisionId === undefined ? null : (
        <>
          <Text>اشرح ما تريد تصحيحه وأرفق ما يدعم طلبك. يمكنك متابعة رد المراجع هنا.</Text>
          <Button outline title="إلغاء اختيار القرار" onPress={onClearDecision} />
        </>
      )}
      <SectionTitle title="تذكرة جديدة" />
      <Text size={13} color={colors.ink2}>
        تُحفظ التذكرة في المشروع للمراجعة.
      </Text>
      <Field label="الموضوع" value={subject} onChangeText={setSubject} />
      <Field multiline label="كيف يمكننا مساعدتك؟" value={body} onChangeText={setBody} />
      <Button
        outline
        title={say(
          `إرفاق صور أو فيديو (${attachments.length}/${MAX_ATTACHMENTS})`,
          `Attach photos or video (${attachments.length}/${MAX_ATTACHMENTS})`,
        )}
        busy={busyWith('attach')}
        onPress={() => void run('attach', pick)}
      />
      {attachments.map((uri) => (
        <Box key={uri} style={ui.between}>
          <Text size={13} numberOfLines={1} style={styles.name}>
            {fileName(uri)}
          </Text>
          <Button
            outline
            title="إزالة المرفق"
            onPress={() =>
              setAttachments((attachments) => attachments.filter((file) => file !== uri))
            }
          />
        </Box>
      ))}
      <Button
        title="إرسال التذكرة"
        busy={busyWith('send')}
        // Files that are still being uploaded would be left out.
        disabled={busyWith('attach')}
        onPress={() => void run('send', send)}
      />
    </Locked>
  );
}

/** The typed subject. Choosing another decision replaces it, and choosing none clears it. */
function useSubject(decisionId: Id | undefined) {
  const [subject, setSubject] = useState('');
  // Remembers the id that the subject was last matched to. Both start equal, so the first render
  // leaves the subject empty.
  const [lastDecisionId, setLastDecisionId] = useState(decisionId);
  if (lastDecisionId !== decisionId) {
    // Setting state during rendering makes React render again at once, before the old subject is
    // displayed. This line ends the cycle, as the ids are equal the next time.
    setLastDecisionId(decisionId);
    // Going from undefined to 7 gives "اعتراض على قرار 7", and back to undefined gives an empty
    // subject. Typing in between is kept until the id changes.
    setSubject(decisionId === undefined ? '' : `اعتراض على قرار ${decisionId}`);
  }
  return [subject, setSubject] as const;
}

const styles = { name: { flex: 1 } } as const;
