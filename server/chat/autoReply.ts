/*
 * Stores each seller's automatic reply and sends it into a conversation when it is due. The routes
 * check the settings before saving them, so sendAutoReply can use an enabled text as it is. When
 * to stay silent is worked out from the conversation's own messages, with no separate record of
 * replies sent.
 */
import { Hono } from 'hono';

import type { AutoReplySettings } from '@/core/wire/conversation';
import { DAY } from '@/lib/durations';

import { fields, member, refuse, text, type HonoEnv } from '../http';
import type { State } from '../state';
import { addMessage, type Conversation } from './talk';

const RECENTLY_WRITTEN_MS = 10 * 60_000;
const MIN_INTERVAL_MS = DAY;
const NO_AUTO_REPLY: AutoReplySettings = { enabled: false, text: '' };

/** Routes for the seller's automatic reply. */
export function autoReply(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .get('/api/m/auto-reply', (call) =>
      call.json(state.autoReplies.get(member(call).id) ?? NO_AUTO_REPLY),
    )

    .put('/api/m/auto-reply', async (call) => {
      const { id } = member(call);
      const body = await fields(call);
      const settings = { enabled: body.enabled === true, text: text(body.text) };
      if (settings.text.length > 500) refuse(400, 'الرد أطول من 500 حرف.');
      // Checked only when enabling, so a seller can switch the reply off with no text.
      if (settings.enabled && !settings.text) refuse(400, 'اكتب نص الرد أولًا.');
      state.autoReplies.set(id, settings);
      return call.json(settings);
    });
}

/** Sends the seller's automatic reply at most once a day, and not if the seller has just written. */
export function sendAutoReply(state: State, conversation: Conversation): void {
  const { seller, messages } = conversation;
  const settings = state.autoReplies.get(seller) ?? NO_AUTO_REPLY;
  if (!settings.enabled) return;

  const now = state.now();
  const sellerMessages = messages.filter(({ sender }) => sender === seller);
  // A reply sent at 10:00 blocks another until 10:00 the next day, in this conversation only.
  const repliedToday = sellerMessages.some(
    ({ at, meta }) => meta?.auto && now - at < MIN_INTERVAL_MS,
  );
  // Automatic messages don't count as the seller writing.
  const justWrote = sellerMessages.some(
    ({ at, meta }) => !meta?.auto && now - at < RECENTLY_WRITTEN_MS,
  );
  if (repliedToday || justWrote) return;
  // The auto mark is what the two checks above recognise on later calls.
  addMessage(state, conversation, { sender: seller, body: settings.text, meta: { auto: true } });
}
