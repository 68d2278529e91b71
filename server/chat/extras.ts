import { Hono } from 'hono';

import { MEETING_PLACES } from '@/chat/meetingPlaces';
import { timeOf } from '@/lib/dates';

import { fields, idOf, iso, member, refuse, text, type Caller } from '../http';
import { meetingChanged } from '../inbox/news';
import { notify } from '../notices';
import type { State } from '../state';
import { sendMessage } from './sendMessage';
import { otherSide, ownConversation, refuseBlocked, type Message } from './talk';

/** Routes for messages with a proposed meeting or a shared location. */
export function chatExtras(state: State): Hono<Caller> {
  return new Hono<Caller>()
    .post('/api/m/conversations/:id/extras', async (call) => {
      const conversation = ownConversation(state, call, call.req.param('id'));
      refuseBlocked(state, conversation);
      const body = await fields(call);
      const said = body.kind === 'meeting' ? meeting(body) : location(body);
      sendMessage(state, conversation, { sender: member(call).id, ...said });
      return call.json({});
    })

    .patch('/api/m/conversations/:id/extras', async (call) => {
      const me = member(call).id;
      const conversation = ownConversation(state, call, call.req.param('id'));
      const { message, accept, alternative, cancel } = await fields(call);
      const id = idOf(message);
      const proposal = conversation.messages.find((one) => one.id === id && one.kind === 'meeting');
      if (!proposal?.meta) return refuse(404, 'اقتراح اللقاء غير موجود.');
      const { meta } = proposal;
      const answer = accept === true ? 'accepted' : 'declined';
      const status = cancel === true ? 'cancelled' : answer;
      if (status === 'cancelled') {
        if (meta.status !== 'accepted') refuse(409, 'هذا الموعد غير مؤكد.');
      } else {
        if (proposal.sender !== otherSide(conversation, me))
          refuse(403, 'لا يمكنك الرد على اقتراحك. انتظر رد الطرف الآخر.');
        if (meta.status !== 'proposed') refuse(409, 'تم الرد على هذا الاقتراح.');
        if (status === 'accepted') {
          const at = alternative === true ? meta.alternative : meta.at;
          if (!at) return refuse(400, 'لا يوجد موعد بديل.');
          if (Date.parse(at) <= state.now()) refuse(409, 'موعد اللقاء غير متاح.');
          meta.at = at;
        }
      }
      meta.status = status;
      const listing = state.listings.get(conversation.listing);
      if (listing) {
        notify(state, otherSide(conversation, me), meetingChanged(conversation, status, listing));
      }
      state.live.reportChange(conversation.id);
      return call.json({});
    });
}

type Said = Pick<Message, 'kind' | 'meta'>;

function meeting(body: Record<string, unknown>): Said {
  const name = text(body.name);
  const at = timeOf(body.at);
  const alternative = timeOf(body.alternative);
  const note = text(body.note);
  const place = MEETING_PLACES.find(({ key }) => key === body.place)?.key;
  if (!place || name.length < 3 || name.length > 120) refuse(400, 'اكتب اسم المكان بوضوح.');
  if (at === null) return refuse(400, 'اختر موعدًا صحيحًا.');
  return {
    kind: 'meeting',
    meta: {
      place,
      name,
      at: iso(at),
      ...(alternative !== null && { alternative: iso(alternative) }),
      ...(note && { note: note.slice(0, 200) }),
      status: 'proposed',
    },
  };
}

function location({ kind, lat, lng, approx, label }: Record<string, unknown>): Said {
  const known =
    kind === 'location' &&
    typeof lat === 'number' &&
    typeof lng === 'number' &&
    Math.abs(lat) <= 90 &&
    Math.abs(lng) <= 180;
  if (!known) return refuse(400, 'الموقع غير صالح.');
  const words = text(label).slice(0, 80);
  const meta = { lat, lng, approx: approx !== false, ...(words && { label: words }) };
  return { kind: 'location', meta };
}
