/*
 * Lets the staff answer support tickets, some of which are appeals against the removal of a
 * listing. A ticket waits as long as its answer is null, and that field selects the tab and the
 * form. Whether a ticket is an appeal is recorded on the decision, so the queue, the page and the
 * action each search the decisions for it. The first answer to an appeal can bring the listing
 * back; later edits replace the text and notify the member again.
 */
import type { AdminElement } from '@/core/wire/staffPage';

import type { State } from '../../state';
import { putBack, tellMember, type Decision, type Ticket } from '../../support/data';
import {
  accountLink,
  bold,
  box,
  button,
  facts,
  form,
  heading,
  link,
  linkCard,
  muted,
  p,
  pill,
  quote,
  textArea,
  timeAgo,
} from '../elements';
import { queuePage } from '../queue';
import { or404, refuseIfAnswered, requiredText, type Section, type StaffRequest } from '../section';

export const tickets: Section = {
  href: '/admin/tickets',
  label: 'تذاكر الدعم',
  icon: 'LifeBuoy',
  group: 'الدعم',
  countWaiting: (state) => ticketsIn(state, true).length,
  show: (request) => (request.id ? ticketPage(request) : queue(request)),
  acts: {
    answer(request, fields) {
      const { state } = request;
      const ticket = ticketOf(request);
      const decision = appealedDecision(state, ticket);
      // Has to be read before the new answer is stored, or no answer would ever count as the
      // first.
      const isFirst = ticket.answer === null;
      const answer = requiredText(fields, 'answer', 'اكتب الرد.');
      // The form for a first answer sends no previous text, which matches null. Once an answer is
      // stored, a second such form is refused, while an edit passes if it carries the current
      // answer.
      refuseIfAnswered(fields, ticket.answer);
      ticket.answer = answer;
      // Only 'lift' changes the decision; with 'keep' it simply stays in force. Since this is
      // limited to the first answer, editing the text later can't reverse a verdict.
      if (isFirst && decision && fields.verdict === 'lift') putBack(state, decision);
      const title = decision ? 'راجعنا اعتراضك' : 'رد فريق تافريو على تذكرتك';
      tellMember(state, ticket.by, title, `${ticket.subject}\n${ticket.answer}`, '/support');
      return 'وصل الرد إلى صاحب التذكرة.';
    },
  },
};

/** The waiting tickets, oldest first, or the answered ones, newest first. */
function ticketsIn({ support }: State, waiting: boolean): Ticket[] {
  const tickets = support.tickets.filter(({ answer }) => (answer === null) === waiting);
  // Tickets are stored oldest first, so the waiting ones need no sorting.
  return waiting ? tickets : tickets.toReversed();
}

const ticketOf = ({ state, id }: StaffRequest): Ticket =>
  or404(state.support.tickets.find((ticket) => ticket.id === id));

/**
 * Compares the objects themselves, not their ids. A ticket must therefore be the very object held
 * in the support state; a copy would no longer be recognised as an appeal.
 */
const appealedDecision = ({ support }: State, ticket: Ticket): Decision | undefined =>
  support.decisions.find(({ appeal }) => appeal === ticket);

const queue = (request: StaffRequest) =>
  queuePage(request, {
    title: 'تذاكر الدعم',
    items: ticketsIn,
    // The text is cut only above 90 characters: 90 are shown whole, while 91 become the first 90
    // and an ellipsis.
    card(ticket) {
      const { state } = request;
      return linkCard(
        `/admin/tickets/${ticket.id}`,
        p(bold(ticket.subject)),
        p(ticket.body.length > 90 ? `${ticket.body.slice(0, 90)}…` : ticket.body),
        box(
          'wrap',
          ...(appealedDecision(state, ticket) ? [p(pill('اعتراض', 'warn'))] : []),
          ...(ticket.attachments.length
            ? [p(pill(`مرفقات: ${ticket.attachments.length}`, 'info'))]
            : []),
          muted([
            state.accounts.get(ticket.by)?.name ?? 'حساب محذوف',
            ' · ',
            timeAgo(state, ticket.at),
          ]),
        ),
      );
    },
    doneTitle: 'تم الرد عليها',
    emptyTexts: { waiting: 'لا تذاكر تنتظر ردًا.', done: 'لا ردود بعد.' },
  });

function ticketPage(request: StaffRequest) {
  const { state, temporaryUrl } = request;
  const ticket = ticketOf(request);
  const decision = appealedDecision(state, ticket);
  const { by, subject, body, attachments, answer, at } = ticket;
  return {
    title: `تذكرة ${ticket.id}`,
    crumbs: [{ x: 'تذاكر الدعم' }, { x: subject }],
    nodes: [
      box(
        'card',
        heading(subject),
        p([accountLink(state, by), ' ', timeAgo(state, at)]),
        quote(body),
        ...attachments.flatMap((uri): AdminElement[] => {
          // A ticket holds only keys to its attachments. A key without a file adds nothing to the
          // page instead of a broken picture, which is why flatMap is used.
          const file = state.support.attachments.get(uri);
          if (!file) return [];
          // The files are private, so each view of the page asks for new addresses that work for a
          // limited time.
          const src = temporaryUrl(file);
          return file.type.startsWith('video/')
            ? [{ t: 'link', x: 'تشغيل الفيديو', href: src, tone: 'default' }]
            : [{ t: 'img', src }];
        }),
      ),
      ...(decision ? [decisionBox(decision)] : []),
      ...(answer === null ? [] : [box('card', heading('ردنا', 3), quote(answer))]),
      answerForm(answer, decision !== undefined),
    ],
  };
}

const decisionBox = ({ listing, reason, lifted }: Decision): AdminElement =>
  box(
    'card',
    heading('القرار محل الاعتراض', 3),
    facts({
      الإعلان: link(listing.title, `/listing/${listing.id}`),
      السبب: reason,
      الحال: lifted ? pill('عاد الإعلان', 'ok') : pill('الإعلان موقوف', 'bad'),
    }),
  );

function answerForm(answer: string | null, isAppeal: boolean): AdminElement {
  const field = textArea('answer', 'الرد', { ph: 'اكتب كما تحب أن يُكتب إليك', v: answer ?? '' });
  // Comes before the check for an appeal: once answered, an appeal gets the same edit form as any
  // ticket, without the verdict buttons. The hidden field holds the text that is being replaced.
  if (answer !== null) {
    return form('answer', [field, button('إرسال الرد المعدّل', 'primary')], {
      trigger: { x: 'تعديل الرد' },
      hidden: { previous: answer },
    });
  }
  if (!isAppeal) return form('answer', [field, button('إرسال الرد', 'primary')]);
  // Both buttons submit the same answer field and differ only in the verdict that they send, so an
  // appeal can't be decided without a reply.
  return form(
    'answer',
    [
      field,
      button('قبول الاعتراض وإعادة الإعلان', 'primary', 'verdict', 'lift'),
      button('الإبقاء على القرار', 'dangerLine', 'verdict', 'keep'),
    ],
    { confirm: 'لا يمكن التراجع عن هذا القرار.' },
  );
}
