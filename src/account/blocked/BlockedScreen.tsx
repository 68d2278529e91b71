/*
 * Lists the accounts a member has blocked, each with a button to unblock it. Unblocking changes
 * the server first and then reloads the list, so a row disappears because the new list lacks it,
 * not through a local edit.
 */
import ShieldBan from 'lucide-react-native/icons/shield-ban';

import { AccountApi } from '@/core/accountApi';
import { setBlocked } from '@/core/contact';
import { readBlockedAccounts } from '@/core/wire/user';
import { Avatar } from '@/kit/content/Avatar';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { Empty, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';

export function BlockedScreen() {
  return (
    <MemberScreen title="الحسابات المحظورة">
      <Blocked />
    </MemberScreen>
  );
}

/**
 * Stays separate from the frame, so the list is requested by the content of MemberScreen and not
 * by the screen around it.
 */
function Blocked() {
  const blocked = useResource(() => AccountApi.blocked().then(readBlockedAccounts));
  // Keyed by user id: the pressed row alone shows as busy, and a failure appears as an alert.
  const { run, busyWith } = useAction({ alerts: true });

  async function unblock(userId: number) {
    await setBlocked(userId, false);
    // Awaited inside the action, so the button stays busy until the new list has arrived. If
    // setBlocked fails, there is no reload.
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
              onPress={() => void run(id, () => unblock(id))}
            />
          </Box>
        ))
      }
    </Loaded>
  );
}

/**
 * The shared card style comes first, so the values written after it take precedence.
 */
const styles = {
  account: { ...card, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  name: { flex: 1 },
} as const;
