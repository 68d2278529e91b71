import { later } from '../later';
import { answerTo } from '../seed/answers';
import type { State } from '../state';
import { sendAutoReply } from './autoReply';
import { addMessage, otherSide, type Conversation, type Message } from './talk';

const READ_AFTER_MS = 700;
const TYPING_AFTER_MS = 1200;
const ANSWER_AFTER_MS = 3200;

/** Adds a member's message. If nobody is signed in as the other member, the server answers in their name. */
export function sendMessage(
  state: State,
  conversation: Conversation,
  draft: Pick<Message, 'sender'> & Partial<Message>,
): void {
  const message = addMessage(state, conversation, draft);
  const { sender } = message;
  if (sender === conversation.buyer) sendAutoReply(state, conversation);
  const recipient = otherSide(conversation, sender);
  if (!isSignedOut(state, recipient)) return;

  // Only the last of several messages in a row is answered.
  const laterIfNewest = (ms: number, callback: () => void) =>
    later(state, ms, () => {
      const newest = conversation.messages.findLast((entry) => entry.sender === sender);
      if (newest === message && isSignedOut(state, recipient)) callback();
    });
  laterIfNewest(READ_AFTER_MS, () => markRead(state, conversation, recipient));
  laterIfNewest(TYPING_AFTER_MS, () => state.live.reportTyping(conversation.id, sender));
  laterIfNewest(ANSWER_AFTER_MS, () => {
    const proposal = conversation.messages.findLast(
      (entry) => entry.sender === sender && isOpenProposal(entry),
    );
    const body = answerTo(state, conversation, proposal ?? message);
    addMessage(state, conversation, { sender: recipient, body });
  });
}

/** Marks the other side's messages as read. */
export function markRead(state: State, conversation: Conversation, reader: number): void {
  const unreadMessages = conversation.messages.filter(
    ({ sender, readAt }) => sender !== reader && readAt === null,
  );
  if (!unreadMessages.length) return;
  for (const message of unreadMessages) message.readAt = state.now();
  state.live.reportChange(conversation.id);
}

const isOpenProposal = ({ status, meta }: Message) =>
  status === 'pending' || meta?.status === 'proposed';

/** Whether the account exists and nobody is signed in to it. */
function isSignedOut({ accounts, tokens, now }: State, account: number): boolean {
  const isSignedIn = [...tokens.values()].some(
    (signIn) => signIn.account === account && signIn.expires > now(),
  );
  return accounts.has(account) && !isSignedIn;
}
