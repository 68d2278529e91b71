import ShieldBan from 'lucide-react-native/icons/shield-ban';

import { AccountApi } from '@/core/accountApi';
import { setBlocked } from '@/core/contact';
import { readBlockedAccounts } from '@/core/wire/user';
import { Avatar } from '@/kit/Avatar';
import { Button } from '@/kit/Button';
import { MemberScreen } from '@/kit/MemberScreen';
import { card } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { removal } from '@/kit/removal';
import { Empty, Loaded } from '@/kit/states';
import { Text } from '@/kit/Text';
import { useAction } from '@/kit/useAction';
import { useResource } from '@/kit/useResource';

/** Whom somebody doesn't want to hear of, and the way back. */
export function BlockedScreen() {
  return (
    <MemberScreen title="الحسابات المحظورة">
      <Blocked />
    </MemberScreen>
  );
}

function Blocked() {
  const blocked = useResource(() => AccountApi.blocked().then(readBlockedAccounts));
  const { run, busyWith } = useAction({ alerts: true });

  async function unblock(user: number) {
    await setBlocked(user, false);
    await blocked.reload();
  }

  return (
    <Loaded of={blocked} empty={<Empty glyph={ShieldBan} title="لا توجد حسابات محظورة" />}>
      {(accounts) =>
        accounts.map(({ id, name }) => (
          <Box key={id} style={styles.account}>
            <Avatar name={name} />
            <Text userContent weight="bold" style={styles.name}>
              {name}
            </Text>
            <Button
              outline
              title="إلغاء الحظر"
              busy={busyWith(id)}
              onPress={removal(() => void run(id, () => unblock(id)))}
            />
          </Box>
        ))
      }
    </Loaded>
  );
}

const styles = {
  account: { ...card, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  name: { flex: 1 },
} as const;
