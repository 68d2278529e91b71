import { Hono } from 'hono';

import type { ModerationDecision, Support } from '@/core/wire/support';

import { served, type Kept } from '../files';
import { fields, idOf, iso, member, refuse, text, type Call, type Caller } from '../http';
import { ownOf, type State } from '../state';

const DAY = 86_400_000;
const LARGEST = 20_971_520;
const IN_REVIEW = 'قيد المراجعة';

/** Tickets, objections to decisions, and the private files that go with them. */
export function tickets(state: State): Hono<Caller> {
  const kept = new Map<number, Support>();
  const uploads = new Map<string, Kept>();
  const start = state.now();

  const own = (call: Call) => {
    const { id } = member(call);
    return ownOf(kept, id, () => ({ items: [], decisions: decisionsAgainst(id) }));
  };

  /** Listings that were held back when the market opened. */
  const decisionsAgainst = (account: number): ModerationDecision[] =>
    [...state.listings.values()]
      .filter(({ sellerId, status }) => sellerId === account && status === 'moderated')
      .map(() => ({
        id: state.nextId(),
        title: 'أُوقف إعلان لك حتى المراجعة',
        reason: 'السعر أقل كثيرًا من المعتاد لهذه الماركة. أرسل لنا الفاتورة أو ما يثبت الأصالة.',
        appeal: null,
        appeal_open: true,
        appeal_until: iso(start + 14 * DAY),
      }));

  return new Hono<Caller>()
    .get('/api/m/support', (call) => call.json(own(call)))
    .post('/api/m/support', async (call) => {
      const { items, decisions } = own(call);
      const sent = await fields(call);
      const [subject, body] = [text(sent.subject), text(sent.body)];
      if (!subject || !body) refuse(400, 'اكتب الموضوع والرسالة.');
      const attachments = (Array.isArray(sent.attachments) ? sent.attachments : []).map(String);
      const theirs = (uri: string) => uploads.get(uri)?.owner === member(call).id;
      if (attachments.length > 5 || !attachments.every(theirs)) refuse(400, 'راجع المرفقات.');

      const id = state.nextId();
      if (sent.decision !== undefined) {
        const decision = decisions.find((one) => one.id === idOf(sent.decision));
        if (!decision || decision.appeal) return refuse(409, 'لا يمكن الاعتراض على هذا القرار.');
        decision.appeal = { id, status: IN_REVIEW };
      }
      items.unshift({ id, subject, body, attachments, status: IN_REVIEW });
      return call.json({ items, decisions });
    })

    .post('/api/m/support-media', async (call) => {
      const owner = member(call).id;
      const file = (await call.req.formData().catch(() => null))?.get('file');
      if (!(file instanceof Blob) || !/^(image|video)\//.test(file.type)) {
        return refuse(400, 'أرفق صورة أو فيديو.');
      }
      if (file.size > LARGEST) refuse(413, 'الحد 20 ميجا لكل مرفق.');
      const ending = file.type.startsWith('video/') ? 'mp4' : 'jpg';
      const uri = `/api/m/support-media/${state.nextId()}.${ending}`;
      uploads.set(uri, { owner, name: uri, type: file.type, bytes: await file.arrayBuffer() });
      return call.json({ uri });
    })
    .get('/api/m/support-media/:name', (call) => {
      const file = uploads.get(call.req.path);
      if (!file || file.owner !== member(call).id) return refuse(404, 'المرفق غير موجود.');
      return served(file);
    });
}
