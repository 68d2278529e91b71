import { later } from '../later';
import { answerTo } from '../seed/answers';
import type { State } from '../state';
import { answerWhileAway } from './autoReply';
import { otherSide, addMessage, type Conversation, type Message } from './talk';

const READ_AFTER = 700;
const TYPE_AFTER = 1200;
const ANSWER_AFTER = 3200;

/** Adds a member's message. If nobody is signed in as the other member, the server answers in their name. */
export function sendMessage(
  state: State,
  conversation: Conversation,
  sent: Pick<Message, 'sender'> & Partial<Message>,
): void {
  const message = addMessage(state, conversation, sent);
  const { sender } = message;
  if (sender === conversation.buyer) answerWhileAway(state, conversation);
  const other = otherSide(conversation, sender);
  if (!isSimulated(state, other)) return;

  // Only the last of several messages in a row is answered.
  const whileNewest = (reply: () => void) => () => {
    const newest = conversation.messages.findLast((one) => one.sender === sender);
    if (newest === message && isSimulated(state, other)) reply();
  };
  later(
    state,
    READ_AFTER,
    whileNewest(() => markRead(state, conversation, other)),
  );
  later(
    state,
    TYPE_AFTER,
    whileNewest(() => state.live.typing(conversation.id, sender)),
  );
  later(
    state,
    ANSWER_AFTER,
    whileNewest(() => {
      const open = conversation.messages.findLast(
        (one) => one.sender === sender && isOpenProposal(one),
      );
      const body = answerTo(state, conversation, open ?? message);
      addMessage(state, conversation, { sender: other, body });
    }),
  );
}

/** Marks the other side's messages as read. */
export function markRead(state: State, conversation: Conversation, reader: number): void {
  const fresh = conversation.messages.filter(
    ({ sender, readAt }) => sender !== reader && readAt === null,
  );
  if (!fresh.length) return;
  for (const message of fresh) message.readAt = state.now();
  state.live.changed(conversation.id);
}

const isOpenProposal = ({ status, meta }: Message) =>
  status === 'pending' || meta?.status === 'proposed';

/** Whether the account exists and nobody is signed in to it. */
function isSimulated({ accounts, tokens, now }: State, account: number): boolean {
  const isHere = [...tokens.values()].some((one) => one.account === account && one.expires > now());
  return accounts.has(account) && !isHere;
}
