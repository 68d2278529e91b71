import { useRouter } from 'expo-router';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import { useState } from 'react';

import { Button } from '@/kit/Button';
import { ScreenBody } from '@/kit/Screen';
import { Empty } from '@/kit/states';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useRouteParams } from '@/kit/useRouteParams';

import { useTeam } from '../team';
import { ThreadCard } from './ThreadCard';

/** Every conversation about an offer; the one that somebody is in stands open. */
export function InboxSection() {
  const router = useRouter();
  const { threads } = useTeam().state.operations;
  const { thread: named } = useRouteParams('thread');
  const shown = named ? threads.filter(({ id }) => String(id) === named) : threads;
  const [chosen, setChosen] = useState<string | number>();
  const open = chosen ?? shown[0]?.id;

  return (
    <ScreenBody>
      <Text size={13} color={colors.ink2}>
        محادثات عروض الكتالوج. محادثات الإعلانات السابقة باقية في الرسائل. لا يُكشف رقم هاتفك هنا.
      </Text>
      {threads.length === 0 ? (
        <Empty
          glyph={MessagesSquare}
          title="لا محادثات بعد"
          action={
            <Button title="اختر منتجًا للتواصل مع بائعه" onPress={() => router.push('/studio')} />
          }
        />
      ) : shown.length === 0 ? (
        <Empty glyph={MessagesSquare} title="هذه المحادثة لم تعد متاحة لك" />
      ) : null}
      {shown.map((thread) => (
        <ThreadCard
          key={thread.id}
          thread={thread}
          open={thread.id === open}
          onToggle={() => setChosen(thread.id === open ? '' : thread.id)}
        />
      ))}
    </ScreenBody>
  );
}
