/*
 * Lets a member read their support tickets and the decisions on their listings, file a ticket or
 * appeal, and store and fetch attachments. The handlers share the arrays and the file map in
 * `state.support`, and both `/support` routes answer with the view that `supportOf` builds.
 * Uploads must come first, since a ticket accepts only URIs already stored under its author's id.
 * An appeal is an ordinary ticket that a decision also points to, so an answer set on that one
 * object shows in both lists.
 */
import { Hono } from 'hono';

import type { ModerationDecision, Support, SupportTicket } from '@/core/wire/support';
import { MAX_BYTES } from '@/lib/fileSizes';

import { fileResponse } from '../files';
import { fields, idOf, iso, member, refuse, text, type Call, type HonoEnv } from '../http';
import type { State } from '../state';
import type { Decision, Ticket } from './data';

const IN_REVIEW = 'قيد المراجعة';

/** Tickets, appeals against decisions, and the private files that go with them. */
export function tickets(state: State): Hono<HonoEnv> {
  const { tickets, decisions, attachments: files } = state.support;

  // A decision belongs to the seller of its listing. Both the view and the appeal lookup depend on
  // this, so a member can't appeal against someone else's decision.
  const decisionsAgainst = (accountId: number) =>
    decisions.filter(({ listing }) => listing.sellerId === accountId);

  function supportOf(call: Call): Support {
    const { id: myId } = member(call);
    return {
      items: tickets
        .filter(({ by }) => by === myId)
        .map(ticketRecord)
        .toReversed(),
      decisions: decisionsAgainst(myId)
        .map((decision) => decisionRecord(decision, state.now()))
        .toReversed(),
    };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/support', (call) => call.json(supportOf(call)))
    .post('/api/m/support', async (call) => {
      const authorId = member(call).id;
      const input = await fields(call);
      const [subject, body] = [text(input.subject), text(input.body)];
      if (!subject || !body) refuse(400, 'اكتب الموضوع والرسالة.');
      // Anything but an array counts as no attachments. Entries become strings because they serve
      // as keys of `files`.
      const attachments = (Array.isArray(input.attachments) ? input.attachments : []).map(String);
      const isOwnFile = (uri: string) => files.get(uri)?.owner === authorId;
      if (attachments.length > 5 || !attachments.every(isOwnFile)) refuse(400, 'راجع المرفقات.');

      const id = state.nextId();
      const ticket = {
        id,
        at: state.now(),
        by: authorId,
        subject,
        body,
        attachments,
        answer: null,
      };
      // Runs before the push, so a refused appeal leaves no ticket behind and only uses up an id.
      if (input.decision !== undefined) {
        const decision = decisionsAgainst(authorId).find(
          (decision) => decision.id === idOf(input.decision),
        );
        if (!decision || !canAppeal(decision, state.now())) {
          return refuse(409, 'لا يمكن الاعتراض على هذا القرار.');
        }
        decision.appeal = ticket;
      }
      tickets.push(ticket);
      return call.json(supportOf(call));
    })

    .post('/api/m/support-media', async (call) => {
      const ownerId = member(call).id;
      // A body that can't be read as a form becomes null and gets the same 400 as a missing file.
      const file = (await call.req.formData().catch(() => null))?.get('file');
      if (!(file instanceof Blob) || !/^(image|video)\//.test(file.type)) {
        return refuse(400, 'أرفق صورة أو فيديو.');
      }
      if (file.size > MAX_BYTES.attachment) refuse(413, 'الحد 20 ميجا لكل مرفق.');
      const extension = file.type.startsWith('video/') ? 'mp4' : 'jpg';
      // The key is the whole path, because the GET route looks files up by `call.req.path`. Change
      // the two together.
      const uri = `/api/m/support-media/${state.nextId()}.${extension}`;
      files.set(uri, {
        owner: ownerId,
        name: uri,
        type: file.type,
        bytes: await file.arrayBuffer(),
      });
      return call.json({ uri });
    })
    .get('/api/m/support-media/:name', (call) => {
      const file = files.get(call.req.path);
      // Another member's file gets the same 404 as a missing one, so the reply doesn't reveal that
      // it exists.
      if (!file || file.owner !== member(call).id) return refuse(404, 'المرفق غير موجود.');
      return fileResponse(file);
    });
}

/**
 * `appeal` stays set after an answer, so a decision can be appealed once. At the exact moment of
 * `until` it is already too late.
 */
const canAppeal = ({ appeal, lifted, until }: Decision, now: number) =>
  !appeal && !lifted && now < until;

/** The ticket as its author gets it. `SupportTicket` has no field for the answer: the status contains it. */
const ticketRecord = ({ id, subject, body, attachments, answer }: Ticket): SupportTicket => ({
  id,
  subject,
  body,
  attachments,
  status: answer === null ? IN_REVIEW : `رد فريق تافريو: ${answer}`,
});

function decisionRecord(decision: Decision, now: number): ModerationDecision {
  const { id, listing, reason, appeal, lifted, until } = decision;
  // Shown only once the appeal has an answer; until then the status is `IN_REVIEW`.
  const verdict = lifted ? 'قُبل الاعتراض' : 'رُفض الاعتراض';
  return {
    id,
    title: `أوقفنا إعلانك «${listing.title}»`,
    reason,
    appeal: appeal && {
      id: appeal.id,
      status: appeal.answer === null ? IN_REVIEW : verdict,
      ...(appeal.answer !== null && { reply: appeal.answer }),
    },
    appeal_open: canAppeal(decision, now),
    appeal_until: iso(until),
  };
}
