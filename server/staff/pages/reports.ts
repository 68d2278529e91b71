/*
 * Turns members' reports into one piece of work for each reported thing. The queue shows a card
 * for the newest report of a group, the page gathers the whole group, and a decision closes the
 * group and notifies those who reported. A group shares kind, about and outcome, so new reports
 * about something already decided form a new open group. Both actions first compare the outcome
 * that the form knew with the current one. Upholding then deals with the owner before it closes
 * the reports.
 */
import type { AdminElement } from '@/core/wire/staffPage';
import { uniqueBy } from '@/lib/collections';
import { counted } from '@/locale/counted';

import { previewOf } from '../../chat/conversations';
import { refuse } from '../../http';
import type { State } from '../../state';
import { takeDown, tellMember, type Report } from '../../support/data';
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
import { or404, requiredText, type FormFields, type Section, type StaffRequest } from '../section';

/** Members' reports. One decision closes all reports about the same thing. */
export const reports: Section = {
  href: '/admin/reports',
  label: 'البلاغات',
  icon: 'Flag',
  group: 'الدعم',
  // Counts reported things, not reports: three open reports about one listing add 1.
  countWaiting: (state) => newestReports(state, true).length,
  show: (request) => (request.id ? reportPage(request) : queue(request)),
  acts: {
    uphold(request, fields) {
      const { state } = request;
      const report = unchangedReport(request, fields);
      const note = requiredText(fields, 'note', 'اكتب السبب الذي يصل إلى صاحبه.');
      const { owner, listing } = subjectOf(state, report);
      // Only a listing that is still in the state can be taken down. Accounts, messages and
      // listings that are gone lead to a plain warning with the note.
      if (report.kind === 'listing' && listing) {
        takeDown(state, listing, note);
        tellMember(state, owner, 'أوقفنا إعلانًا لك', `${listing.title}\n${note}`, '/support');
      } else {
        tellMember(state, owner, 'تنبيه من فريق تافريو', note);
      }
      closeReports(state, report, 'upheld');
      return 'أبلغنا صاحب المخالفة ومن أرسل البلاغ.';
    },
    dismiss(request, fields) {
      // The dismiss form sends no previous outcome, which counts as an empty one. So this passes
      // only while the report is open, and a report that is already dismissed or upheld gives 409.
      closeReports(request.state, unchangedReport(request, fields), 'dismissed');
      return 'أُغلق البلاغ وأُبلغ من أرسله.';
    },
  },
};

const KINDS = { listing: 'إعلان مبوّب', user: 'حساب', message: 'رسالة' };

const isSame = (a: Report, b: Report) => a.kind === b.kind && a.about === b.about;

/** For each reported thing the newest report about it, the newest first. */
function newestReports({ support }: State, isOpen: boolean): Report[] {
  // The copy is reversed before duplicates are dropped, so that the newest report stands for its
  // group. With report 1 on listing 7, report 2 on user 7 and report 3 on listing 7, the result is
  // 3, 2.
  const newestFirst = support.reports.toReversed();
  // The key includes the kind because a listing and an account can have the same number.
  return uniqueBy(
    newestFirst.filter(({ outcome }) => (outcome === null) === isOpen),
    ({ kind, about }) => `${kind} ${about}`,
  );
}

const reportOf = ({ state, id }: StaffRequest): Report =>
  or404(state.support.reports.find((report) => report.id === id));

/** The report of the page. Refuses if its outcome has changed since the form was opened. */
function unchangedReport(request: StaffRequest, { previous = '' }: FormFields): Report {
  const report = reportOf(request);
  // An open report has the outcome null, which a form field can't hold, so it is compared as an
  // empty text. A form opened before a colleague's dismissal sends nothing and is refused, while
  // one opened after it sends 'dismissed' and passes.
  return (report.outcome ?? '') === previous ? report : refuse(409, 'بُتّ في هذا البلاغ بالفعل.');
}

/** The reports about the same thing with the same outcome. A decision applies to all of them. */
const relatedReports = ({ support }: State, report: Report): Report[] =>
  support.reports.filter(
    (candidate) => isSame(candidate, report) && candidate.outcome === report.outcome,
  );

function closeReports(state: State, report: Report, outcome: 'upheld' | 'dismissed'): void {
  const { name } = subjectOf(state, report);
  const [title, body] =
    outcome === 'upheld'
      ? ['راجعنا بلاغك واتخذنا إجراءً', 'شكرًا لك، بلاغك يحمي غيرك.']
      : ['راجعنا بلاغك ولم نجد مخالفة', 'شكرًا على اهتمامك.'];
  // The group is selected completely before the loop starts. This matters because the loop changes
  // the outcome by which the group is found, also on the report that was passed in.
  for (const related of relatedReports(state, report)) {
    related.outcome = outcome;
    tellMember(state, related.by, title, `${name}\n${body}`, null, 2);
  }
}

/** The title of the reported thing, and its owner. */
function subjectOf(state: State, { kind, about }: Report) {
  // What about refers to depends on the kind: a listing's id, an account's id or a message's id.
  // Where the thing can't be found, a fixed text takes the place of its name.
  if (kind === 'listing') {
    const listing = state.listings.get(about);
    return { name: listing?.title ?? 'إعلان محذوف', owner: listing?.sellerId ?? 0, listing };
  }
  if (kind === 'user') {
    // The reported account is its own owner, so its id is returned even if the account no longer
    // exists.
    return { name: state.accounts.get(about)?.name ?? 'حساب محذوف', owner: about };
  }
  // A report holds only the message's id and not its conversation, so the messages of all
  // conversations are searched.
  const message = [...state.conversations.values()]
    .flatMap(({ messages }) => messages)
    .find(({ id }) => id === about);
  // The fallback text serves two cases: a message that wasn't found and one whose preview is
  // empty.
  return { name: (message && previewOf(message)) || 'رسالة بلا نص', owner: message?.sender ?? 0 };
}

const queue = (request: StaffRequest) =>
  queuePage(request, {
    title: 'البلاغات',
    items: newestReports,
    card(report) {
      const { state } = request;
      // The group includes the card's own report, so 1 means that nobody else reported it, and the
      // number is shown from 2 up. On the second tab only reports with the same outcome are
      // counted.
      const count = relatedReports(state, report).length;
      return linkCard(
        `/admin/reports/${report.id}`,
        p(bold(subjectOf(state, report).name)),
        box(
          'wrap',
          p([pill(KINDS[report.kind], 'plain'), ' ', pill(report.reason, 'warn')]),
          muted([...(count > 1 ? [counted(count, 'بلاغ'), ' · '] : []), timeAgo(state, report.at)]),
        ),
      );
    },
    doneTitle: 'تم البت فيها',
    emptyTexts: { waiting: 'لا بلاغات تنتظر.', done: 'لم يُبت في بلاغ بعد.' },
  });

function reportPage(request: StaffRequest) {
  const { state } = request;
  const report = reportOf(request);
  // No listing comes back for accounts and messages, and then the picture and the link to the
  // listing are left out.
  const { name, owner, listing } = subjectOf(state, report);
  const nodes: AdminElement[] = [
    box(
      'card',
      heading(name),
      ...(listing?.images[0]
        ? [{ t: 'img', src: listing.images[0], small: true } satisfies AdminElement]
        : []),
      facts({
        النوع: KINDS[report.kind],
        صاحبه: accountLink(state, owner),
        ...(listing && { الإعلان: link('فتح الإعلان', `/listing/${listing.id}`) }),
      }),
    ),
    heading('ما وصلنا عنه'),
    ...relatedReports(state, report)
      .toReversed()
      .map((related) =>
        box(
          'card',
          p([accountLink(state, related.by), ' ', pill(related.reason, 'warn')]),
          ...(related.details ? [quote(related.details)] : []),
          muted(timeAgo(state, related.at)),
        ),
      ),
  ];
  // The alert is added after the other nodes are built, so it has to be put in front to stand at
  // the top of the page.
  if (report.outcome) {
    const isUpheld = report.outcome === 'upheld';
    const outcomeText = isUpheld ? 'اتُّخذ إجراء، وأُبلغ من أرسل البلاغ.' : 'أُغلق دون إجراء.';
    nodes.unshift({ t: 'alert', tone: isUpheld ? 'ok' : 'info', c: [{ x: outcomeText }] });
  }
  // The staff can still act on a report that they dismissed by mistake.
  if (report.outcome !== 'upheld') {
    const [openLabel, sendLabel] =
      report.kind === 'listing'
        ? ['إيقاف الإعلان', 'إيقاف وإبلاغ']
        : ['تنبيه صاحبه', 'إرسال التنبيه'];
    // The hidden field carries the outcome as this page shows it, for the comparison in
    // unchangedReport. Without it a dismissed report could not be upheld later.
    nodes.push(
      form('uphold', [textArea('note', 'السبب كما يصل إلى صاحبه'), button(sendLabel, 'danger')], {
        trigger: { x: openLabel, tone: 'danger' },
        hidden: { previous: report.outcome ?? '' },
      }),
    );
  }
  if (!report.outcome) {
    nodes.push(form('dismiss', [muted('لا مخالفة هنا.'), button('إغلاق دون إجراء')]));
  }
  return { title: 'بلاغ', crumbs: [{ x: 'البلاغات' }, { x: KINDS[report.kind] }], nodes };
}
