/*
 * Lets a viewer write to the seller without leaving the story. A quick reply and the typed text
 * both go through `send`, which asks for sign-in first, tidies the text and starts the chat. After
 * success the quick replies give way to a confirmation with a link to that chat. The story is
 * paused for as long as the field has the focus.
 */
import { useRouter } from 'expo-router';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Send from 'lucide-react-native/icons/send-horizontal';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { startChat } from '@/core/contact';
import { useUnfinished } from '@/core/unfinished';
import type { Story } from '@/core/wire/story';
import { useAction } from '@/kit/data/useAction';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Icon } from '@/kit/look/Icon';
import { Box, Input, Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { fonts } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { shortName } from '../groups';
import type { SetPaused } from './pause';

/**
 * Each text is also the React key of its button, so they must differ. What gets sent is the
 * translation, not the text in this list.
 */
const QUICK_REPLIES = ['هل ما زال متاحًا؟', 'ما آخر سعر؟', 'أين مكان المعاينة؟'];
/**
 * Applied twice: to the field while typing or pasting, and to the tidied text before it is sent.
 */
const MAX_LENGTH = 1000;

interface RepliesProps {
  story: Story;
  /** The seller's name. */
  sellerName: string;
  setPaused: SetPaused;
}

/**
 * Quick replies and a text field. They send a message to the seller, in the chat about the story's listing.
 */
export function Replies({ story, sellerName, setPaused }: RepliesProps) {
  const signInFirst = useSignInFirst();
  const { run, busy } = useAction({ alerts: true });
  const [reply, setReply] = useState('');
  const isEmpty = !reply.trim();
  // A draft of nothing but spaces doesn't count as unfinished.
  useUnfinished(!isEmpty);
  // Remembers the story because this component stays mounted while the viewer moves within one
  // seller's stories. After a reply to story 12, story 13 shows the quick replies again, and going
  // back to 12 shows the confirmation.
  const [sentReply, setSentReply] = useState<{ storyId: number; chatId: number }>();
  const endPause = useEffectEvent(() => setPaused('reply', false));
  // The field can disappear without a blur, for instance when the next seller's stories begin.
  // Without this cleanup the `reply` pause would stay set and the clock would stand still.
  useEffect(() => () => endPause(), []);

  function send(text: string): void {
    signInFirst(() => {
      // Turns line breaks and runs of spaces into single spaces, then cuts: "  Hi \n there "
      // becomes "Hi there".
      const body = text.replace(/\s+/g, ' ').trim().slice(0, MAX_LENGTH);
      const { id, listing } = story;
      // The empty check is needed here too, since the keyboard's send key calls `send` even while
      // the button is disabled.
      if (!listing || !body) return;
      void run(async () => {
        // The chat is awaited before the state is set, so the confirmation never appears for a
        // message that failed.
        setSentReply({ storyId: id, chatId: await startChat(listing, { body }) });
        // Runs only after success; a failed message stays in the field for another try.
        setReply('');
      });
    });
  }

  return (
    <>
      {sentReply?.storyId === story.id ? (
        <ReplySent sellerName={sellerName} chatId={sentReply.chatId} />
      ) : (
        <Scroll
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.quick}
        >
          {QUICK_REPLIES.map((text) => (
            <Tap
              key={text}
              disabled={busy}
              onPress={() => send(translate(text))}
              style={styles.chip}
            >
              <Text size={13} weight="medium" color="#fff">
                {text}
              </Text>
            </Tap>
          ))}
        </Scroll>
      )}
      <Box style={styles.row}>
        <Input
          value={reply}
          onChangeText={(text) => setReply(text.slice(0, MAX_LENGTH))}
          onFocus={() => setPaused('reply', true)}
          onBlur={() => setPaused('reply', false)}
          placeholder={`${translate('ردّ على')} ${shortName(sellerName)}…`}
          placeholderTextColor="rgba(255,255,255,0.75)"
          accessibilityLabel={`${translate('رسالة إلى')} ${sellerName}`}
          returnKeyType="send"
          onSubmitEditing={() => send(reply)}
          style={[styles.field, layoutDirection.isRtl() ? styles.rtl : styles.ltr]}
        />
        <Tap
          accessibilityLabel="إرسال"
          disabled={isEmpty}
          busy={busy}
          onPress={() => send(reply)}
          style={styles.send}
        >
          {busy ? (
            <ActivityIndicator color="#fff" />
          ) : (
            <Box style={layoutDirection.isRtl() && styles.mirrored}>
              <Icon of={Send} size={20} color="#fff" />
            </Box>
          )}
        </Tap>
      </Box>
    </>
  );
}

/**
 * The live region lets a screen reader announce the confirmation when it replaces the quick
 * replies.
 */
function ReplySent({ sellerName, chatId }: { sellerName: string; chatId: number }) {
  const router = useRouter();
  return (
    <Box accessibilityLiveRegion="polite" style={styles.row}>
      <Icon of={CircleCheck} size={20} color="#5FE0C8" />
      <Text userContent color="#fff" numberOfLines={1} style={styles.told}>
        {`${translate('أُرسلت رسالتك إلى')} ${sellerName}`}
      </Text>
      <Tap onPress={() => router.push(`/chat/${chatId}`)}>
        <Text weight="bold" color="#fff" style={styles.link}>
          فتح المحادثة
        </Text>
      </Tap>
    </Box>
  );
}

/**
 * The strip's margin of -12 cancels the side padding of the panel around it, so the quick replies
 * scroll to the screen's edges. The padding of 12 inside lines the first one up with the field
 * again. Change these together with the panel's padding.
 */
const styles = {
  strip: { marginHorizontal: -12, flexGrow: 0 },
  quick: { gap: 8, paddingHorizontal: 12 },
  chip: {
    paddingHorizontal: 14,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.35)',
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 46 },
  told: { flex: 1 },
  link: { textDecorationLine: 'underline' },
  field: {
    flex: 1,
    height: 46,
    borderRadius: 23,
    paddingHorizontal: 16,
    fontFamily: fonts.regular,
    fontSize: 15,
    color: '#fff',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  rtl: { textAlign: 'right', writingDirection: 'rtl' },
  ltr: { textAlign: 'left', writingDirection: 'ltr' },
  send: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    backgroundColor: '#0B8573',
  },
  mirrored: { transform: [{ scaleX: -1 }] },
} as const;
