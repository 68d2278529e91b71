/*
 * Lets the owner of a file show its ticked checks to the other side of a conversation for a chosen
 * number of hours, and take such permissions back. The recipient and the duration are held here
 * until the button sends them through `changeFile`. The permissions listed below it come from the
 * `shares` prop, so a new or withdrawn one shows when the parent passes a newer list.
 */
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readConversations } from '@/core/wire/conversation';
import type { ExpertRecord, ExpertShare } from '@/core/wire/specialists/expert';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { useQuietResource } from '@/kit/data/useResource';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import { countTicked } from '../model';
import type { ChangeFile } from './changeFile';

interface SharingProps {
  file: ExpertRecord;
  shares: readonly ExpertShare[];
  changeFile: ChangeFile;
  busyWith: (key: string) => boolean;
}

/** Shares the finished checks with somebody from the user's conversations, for a limited time. */
export function Sharing({ file, shares, changeFile, busyWith }: SharingProps) {
  const me = useSession((session) => session.user?.id);
  // Until the conversations have arrived, the picker has an empty list, so nobody can be chosen.
  const { data: conversations } = useQuietResource(() =>
    Api.conversations().then(readConversations),
  );
  // 0 means that nothing is chosen yet, which keeps the button disabled. The request names the
  // conversation, not a person.
  const [conversationId, setConversationId] = useState(0);
  const [hours, setHours] = useState<number>(24);
  // The button also needs a ticked item, since the rules refuse a share without any. Of `shares`,
  // just those that this user gave for this file can be withdrawn here, each with its own busy
  // key.
  return (
    <Section title="مشاركة ملخص المعاينة">
      <Text size={13} color={colors.ink2}>
        يرى المستلم عنوان الملف والبنود التي علّمتها مكتملة والتاريخ.
      </Text>
      <Picker
        label="المستلم والإعلان"
        value={conversationId}
        items={(conversations ?? []).map(({ id, other, title }) => ({
          value: id,
          label: joined([other, title]),
        }))}
        onChange={setConversationId}
      />
      <Choices
        label="مدة الإذن"
        value={hours}
        items={DURATIONS.map(({ value, label, english }) => ({
          value,
          label: say(label, english),
        }))}
        onChange={setHours}
      />
      <Button
        title="مشاركة البنود المكتملة"
        disabled={!conversationId || !countTicked(file)}
        busy={busyWith('expert.share')}
        onPress={() => void changeFile('expert.share', { conversation: conversationId, hours })}
      />
      {shares
        .filter(({ owner, record }) => owner === me && record === file.id)
        .map(({ id, expires }) => (
          <SmallButtons key={id}>
            <SmallButton
              danger
              title={`سحب إذن ينتهي ${momentText(expires)}`}
              busy={busyWith(`revoke ${id}`)}
              onPress={() => void changeFile('expert.revoke', { share: id }, `revoke ${id}`)}
            />
          </SmallButtons>
        ))}
    </Section>
  );
}

/**
 * Lengths in hours, so a week is 7 × 24 = 168. The rules refuse other lengths, such as 48, so a
 * new entry must be allowed there too.
 */
const DURATIONS = [
  { value: 1, label: 'ساعة', english: '1 hour' },
  { value: 24, label: 'يوم', english: '1 day' },
  { value: 168, label: 'أسبوع', english: '1 week' },
];
