/*
 * Lists the shopper's buying groups with their progress, and lets the shopper join another by its
 * code. The owner of a group that is still locked can share an invitation, and the field accepts
 * that whole message: it picks out the code by its shape. Joining sends the code as the group's id
 * and reports the progress from the reply.
 */
import { useState } from 'react';

import { readJoinedGroup, type ShopperProfile } from '@/core/wire/shopper';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { Field } from '@/kit/forms/Field';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { share } from '@/platform/share';

import type { Shopper } from '../useShopper';

interface GroupsProps {
  groups: ShopperProfile['groups'];
  shopper: Shopper;
  /** The code from the link that opened the page; empty without one. */
  code: string;
}

type Group = ShopperProfile['groups'][number];

/**
 * The shortest run of letters, digits, underscores and hyphens that counts as a code. Input
 * without such a run stays in the field unchanged, so a code can also be typed one character at a
 * time.
 */
const CODE_LENGTH = 36;
/** Finds the code in a pasted invitation. */
const GROUP_CODE = new RegExp(`[\\w-]{${CODE_LENGTH},}`);

/** The shopper's buying groups, which unlock a lower price, and the field for joining one. */
export function Groups({ groups, shopper, code: linkCode }: GroupsProps) {
  // The code from the link is only the starting value. If the prop changes while this stays
  // mounted, the field keeps its text.
  const [typedCode, setTypedCode] = useState(linkCode);
  // The trimmed code is used for the length check, the busy key and the request alike, so stray
  // spaces around it don't matter.
  const code = typedCode.trim();
  return (
    <Section title="مجموعات السعر الخاص">
      {groups.length ? null : (
        <Text color={colors.ink2}>ابدأ مجموعة من صفحة منتج عليه «سعر المجموعة» وشارك الرابط.</Text>
      )}
      {groups.map((group) => (
        <Box key={group.id} style={styles.group}>
          <Text>{statusText(group)}</Text>
          {group.owner && !group.unlocked ? (
            <Button
              outline
              title="مشاركة كود المجموعة"
              onPress={() => void share.text(invitationTo(group)).catch(notifyError)}
            />
          ) : null}
        </Box>
      ))}
      <Field
        label="كود مجموعة من صديق"
        value={typedCode}
        onChangeText={(text) => setTypedCode(GROUP_CODE.exec(text)?.[0] ?? text)}
        autoCapitalize="none"
        autoCorrect={false}
      />
      <Button
        outline
        title="انضم للمجموعة"
        busy={shopper.busyWith('group.join', code)}
        disabled={code.length < CODE_LENGTH || shopper.busy}
        onPress={() =>
          void shopper.act('group.join', { id: code }, (reply) => {
            // The reply may already unlock the price, when this shopper was the last one needed.
            // Otherwise it gives the new count.
            const { unlocked, joined, needed } = readJoinedGroup(reply);
            return unlocked ? 'فُتح سعر المجموعة.' : `انضممت؛ ${joined} من ${needed}.`;
          })
        }
      />
    </Section>
  );
}

function statusText(group: Group): string {
  const role = group.owner ? 'مجموعتك' : 'انضممت';
  return [role, progressText(group)].map(translate).join(' · ');
}

/**
 * The locked case comes first, since a price can be used only once it is open. With 2 of 3 joined,
 * a locked group shows "2 of 3" and its deadline; an unlocked one shows the deadline until the
 * price is used.
 */
function progressText({ unlocked, used, expires, joined, needed }: Group): string {
  const until = momentText(expires);
  if (!unlocked) return `${joined} من ${needed} حتى ${until}`;
  return used ? 'استُخدم السعر' : `السعر مفتوح حتى ${until}`;
}

/**
 * The message holds the id twice, in the link and as plain text. The "=" before it in the link is
 * not a code character, so the search in the field starts at the id itself.
 */
const invitationTo = ({ id }: Group) =>
  [`انضم لمجموعتي على تافريو: tavrio://rewards?join=${id}`, `كود المجموعة: ${id}`]
    .map(translate)
    .join('\n');

const styles = { group: { gap: 10 } } as const;
