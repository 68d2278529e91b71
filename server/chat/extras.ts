/*
 * Lets a member put a proposed meeting or a location into a conversation, and lets the two sides
 * settle a meeting afterwards. The post route has readMeeting or readLocation check the body and
 * passes the content to sendMessage. The patch route finds the stored proposal and edits its meta
 * in place: 'proposed' becomes 'accepted' or 'declined', and only 'accepted' can become
 * 'cancelled'.
 */
import { Hono } from 'hono';

import { MEETING_PLACES } from '@/chat/meetingPlaces';
import { timeOf } from '@/lib/dates';

import { fields, idOf, iso, member, refuse, text, type HonoEnv } from '../http';
import { meetingNews } from '../inbox/news';
import { notify } from '../notices';
import type { State } from '../state';
import { sendMessage } from './sendMessage';
import { otherSide, ownConversation, refuseBlocked, type Message } from './talk';

/** Routes for messages with a proposed meeting or a shared location. */
export function chatExtras(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .post('/api/m/conversations/:id/extras', async (call) => {
      const conversation = ownConversation(state, call, call.req.param('id'));
      refuseBlocked(state, conversation);
      const body = await fields(call);
      // Any kind other than 'meeting' lands in readLocation, which refuses it unless it is
      // 'location'.
      const content = body.kind === 'meeting' ? readMeeting(body) : readLocation(body);
      sendMessage(state, conversation, { sender: member(call).id, ...content });
      return call.json({});
    })

    .patch('/api/m/conversations/:id/extras', async (call) => {
      const myId = member(call).id;
      const conversation = ownConversation(state, call, call.req.param('id'));
      const { message, accept, alternative, cancel } = await fields(call);
      const id = idOf(message);
      const proposal = conversation.messages.find(
        (entry) => entry.id === id && entry.kind === 'meeting',
      );
      if (!proposal?.meta) return refuse(404, 'اقتراح اللقاء غير موجود.');
      const { meta } = proposal;
      // Only a literal true accepts; a missing or odd value declines. A true cancel overrides
      // both.
      const answer = accept === true ? 'accepted' : 'declined';
      const status = cancel === true ? 'cancelled' : answer;
      if (status === 'cancelled') {
        // Either side may cancel a confirmed meeting, so the sender is not checked in this branch.
        if (meta.status !== 'accepted') refuse(409, 'هذا الموعد غير مؤكد.');
      } else {
        if (proposal.sender !== otherSide(conversation, myId))
          refuse(403, 'لا يمكنك الرد على اقتراحك. انتظر رد الطرف الآخر.');
        if (meta.status !== 'proposed') refuse(409, 'تم الرد على هذا الاقتراح.');
        if (status === 'accepted') {
          // Asking for the alternative of a proposal that has none leaves time undefined and ends
          // in the 400.
          const time = alternative === true ? meta.alternative : meta.at;
          if (!time) return refuse(400, 'لا يوجد موعد بديل.');
          if (Date.parse(time) <= state.now()) refuse(409, 'موعد اللقاء غير متاح.');
          // From here on at holds the agreed time, whichever of the two was picked.
          meta.at = time;
        }
      }
      // Set after all checks, so a refused request leaves the proposal as it was.
      meta.status = status;
      const listing = state.listings.get(conversation.listing);
      if (listing) {
        notify(state, otherSide(conversation, myId), meetingNews(conversation, status, listing));
      }
      // The proposal was edited without addMessage, so open streams must be told here.
      state.live.reportChange(conversation.id);
      return call.json({});
    });
}

type MessageContent = Pick<Message, 'kind' | 'meta'>;

function readMeeting(body: Record<string, unknown>): MessageContent {
  const name = text(body.name);
  const time = timeOf(body.at);
  const alternative = timeOf(body.alternative);
  const note = text(body.note);
  // An unknown place key becomes undefined and is refused on the next check.
  const place = MEETING_PLACES.find(({ key }) => key === body.place)?.key;
  if (!place || name.length < 3 || name.length > 120) refuse(400, 'اكتب اسم المكان بوضوح.');
  if (time === null) return refuse(400, 'اختر موعدًا صحيحًا.');
  return {
    kind: 'meeting',
    meta: {
      place,
      name,
      at: iso(time),
      ...(alternative !== null && { alternative: iso(alternative) }),
      ...(note && { note: note.slice(0, 200) }),
      status: 'proposed',
    },
  };
}

function readLocation({ kind, lat, lng, approx, label }: Record<string, unknown>): MessageContent {
  // The limits are inclusive: latitude 90 passes and 90.5 does not. NaN fails the comparisons too.
  const isValid =
    kind === 'location' &&
    typeof lat === 'number' &&
    typeof lng === 'number' &&
    Math.abs(lat) <= 90 &&
    Math.abs(lng) <= 180;
  if (!isValid) return refuse(400, 'الموقع غير صالح.');
  const placeLabel = text(label).slice(0, 80);
  // A location counts as approximate unless the sender passes false.
  const meta = { lat, lng, approx: approx !== false, ...(placeLabel && { label: placeLabel }) };
  return { kind: 'location', meta };
}
