import { Hono } from 'hono';

import type { AutoReplySettings } from '@/core/wire/conversation';
import { DAY } from '@/lib/durations';

import { fields, member, refuse, text, type Caller } from '../http';
import type { State } from '../state';
import { addMessage, type Conversation } from './talk';

const RECENTLY_WRITTEN_MS = 10 * 60_000;
const MIN_INTERVAL_MS = DAY;
const OFF: AutoReplySettings = { enabled: false, text: '' };

/** Routes for the seller's automatic reply. */
export function autoReply(state: State): Hono<Caller> {
  return new Hono<Caller>()
    .get('/api/m/auto-reply', (call) => call.json(state.autoReplies.get(member(call).id) ?? OFF))

    .put('/api/m/auto-reply', async (call) => {
      const { id } = member(call);
      const body = await fields(call);
      const next = { enabled: body.enabled === true, text: text(body.text) };
      if (next.text.length > 500) refuse(400, 'الرد أطول من 500 حرف.');
      if (next.enabled && !next.text) refuse(400, 'اكتب نص الرد أولًا.');
      state.autoReplies.set(id, next);
      return call.json(next);
    });
}

/** Sends the seller's automatic reply at most once a day, and not if the seller has just written. */
export function answerWhileAway(state: State, conversation: Conversation): void {
  const { seller, messages } = conversation;
  const settings = state.autoReplies.get(seller) ?? OFF;
  if (!settings.enabled) return;

  const now = state.now();
  const sellerMessages = messages.filter(({ sender }) => sender === seller);
  const repliedToday = sellerMessages.some(
    ({ at, meta }) => meta?.auto && now - at < MIN_INTERVAL_MS,
  );
  const justWrote = sellerMessages.some(
    ({ at, meta }) => !meta?.auto && now - at < RECENTLY_WRITTEN_MS,
  );
  if (repliedToday || justWrote) return;
  addMessage(state, conversation, { sender: seller, body: settings.text, meta: { auto: true } });
}
