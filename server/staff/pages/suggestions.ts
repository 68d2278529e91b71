/*
 * Lets the staff read members' suggestions, give them a status and reply if they wish. The status
 * alone sorts them: 'new' is waiting, and everything else belongs to the second tab. Status and
 * reply are saved by one form, so the action works out which of the two has changed and refuses if
 * neither has. The form also carries the reply that was stored when the page was opened, so that a
 * newer one isn't overwritten.
 */
import { labelOf } from '@/lib/collections';
import {
  isSuggestionStatus,
  SUGGESTION_STATUSES,
  SUGGESTION_TOPICS,
} from '@/support/suggestions/model';

import { iso, refuse } from '../../http';
import type { State } from '../../state';
import { tellMember, type Idea } from '../../support/data';
import {
  accountLink,
  bold,
  box,
  button,
  facts,
  form,
  heading,
  linkCard,
  ltr,
  muted,
  p,
  pill,
  quote,
  textArea,
  timeAgo,
} from '../elements';
import { queuePage } from '../queue';
import { or404, refuseIfAnswered, type Section, type StaffRequest } from '../section';

export const suggestions: Section = {
  href: '/admin/suggestions',
  label: 'الاقتراحات',
  icon: 'Lightbulb',
  group: 'الدعم',
  countWaiting: (state) => ideasIn(state, true).length,
  show: (request) => (request.id ? ideaPage(request) : queue(request)),
  acts: {
    decide(request, fields) {
      const { state } = request;
      const { status, reply } = fields;
      const idea = ideaOf(request);
      // Must come before the status is stored and used as a key for its label further down.
      if (!isSuggestionStatus(status)) return refuse(400, 'اختر حالة الاقتراح.');
      const answer = String(reply ?? '').trim();
      // The form is filled in with the stored reply, so an untouched one comes back and must not
      // count as new. If 'Thanks' is stored and ' Thanks ' arrives, the trimmed texts are equal
      // and only a change of status can be saved.
      const hasNewReply = answer !== '' && answer !== idea.admin_reply;
      if (status === idea.status && !hasNewReply) refuse(400, 'غيّر الحالة أو اكتب ردًا أولًا.');
      // Stands before the first assignment, so that a refused request leaves both status and reply
      // as they were.
      refuseIfAnswered(fields, idea.admin_reply);
      idea.status = status;
      // Clearing the field doesn't delete a reply: an empty text is not new, and the stored reply
      // keeps its date.
      if (hasNewReply) {
        idea.admin_reply = answer;
        idea.replied_at = iso(state.now());
      }
      // Empty parts are dropped, so a change of status without a reply gives two lines. An
      // untouched earlier reply is sent along again.
      const news = [idea.title, SUGGESTION_STATUSES[status], answer].filter(Boolean).join('\n');
      tellMember(state, idea.by, 'جديد في اقتراحك', news, '/suggestions', 2);
      return 'حُفظ، وأُبلغ صاحب الاقتراح.';
    },
  },
};

/**
 * The queue passes its waiting flag as isNew. Both tabs are in reverse order of storage.
 */
const ideasIn = ({ support }: State, isNew: boolean): Idea[] =>
  support.ideas.filter(({ status }) => (status === 'new') === isNew).toReversed();

const ideaOf = ({ state, id }: StaffRequest): Idea =>
  or404(state.support.ideas.find((idea) => idea.id === id));

const queue = (request: StaffRequest) =>
  queuePage(request, {
    title: 'الاقتراحات',
    items: ideasIn,
    card: (idea) =>
      linkCard(
        `/admin/suggestions/${idea.id}`,
        p(bold(idea.title)),
        box(
          'wrap',
          p([pill(labelOf(SUGGESTION_TOPICS, idea.topic), 'info'), ' ', statusPill(idea)]),
          muted(timeAgo(request.state, Date.parse(idea.created_at))),
        ),
      ),
    doneTitle: 'اطّلعنا عليها',
    emptyTexts: { waiting: 'لا اقتراحات جديدة.', done: 'لم نطّلع على اقتراح بعد.' },
  });

const statusPill = ({ status }: Idea) =>
  pill(labelOf(SUGGESTION_STATUSES, status), status === 'done' ? 'ok' : 'plain');

function ideaPage(request: StaffRequest) {
  const { state } = request;
  const idea = ideaOf(request);
  // The number is shown only if the member chose the phone as contact. Otherwise this is false or
  // undefined, and spreading it adds no row.
  const phone = idea.contact === 'phone' && state.accounts.get(idea.by)?.phone;
  return {
    title: 'اقتراح',
    crumbs: [{ x: 'الاقتراحات' }, { x: idea.title }],
    nodes: [
      box(
        'card',
        heading(idea.title),
        p([accountLink(state, idea.by), ' ', timeAgo(state, Date.parse(idea.created_at))]),
        quote(idea.body),
        facts({
          الموضوع: labelOf(SUGGESTION_TOPICS, idea.topic),
          ...(phone && { 'يمكن الاتصال به': { ...ltr(phone), href: `tel:${phone}` } }),
        }),
      ),
      form(
        'decide',
        [
          {
            t: 'sel',
            name: 'status',
            label: 'الحالة',
            opts: Object.entries(SUGGESTION_STATUSES).map(([v, x]) => ({
              v,
              x,
              on: v === idea.status,
            })),
          },
          textArea('reply', 'الرد على صاحبه', { req: false, v: idea.admin_reply ?? '' }),
          button('حفظ'),
        ],
        { title: 'ما القرار؟', hidden: { previous: idea.admin_reply ?? '' } },
      ),
    ],
  };
}
