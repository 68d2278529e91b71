/*
 * Fills the staff's side of the state from constant tables and a few scripted actions.
 * `seedSupport` is the entry: it deals with moderated listings, turns the tables into reports,
 * tickets and ideas, and then calls the helpers for identity papers, a disputed purchase and sent
 * codes. Accounts and listings have to be in the state beforehand, because the rows refer to them
 * by person key or title. Ages count back from the state's clock, so the cases look equally old
 * whenever the server starts.
 */
import { DAY, HOUR, MINUTE } from '@/lib/durations';

import { drawPicture } from '../drawings/draw';
import { iso } from '../http';
import { protectedDeals } from '../payments/deals';
import type { StoredPayment } from '../payments/ledger';
import type { Account, State } from '../state';
import { takeDown, type Idea } from '../support/data';
import { listingByTitle } from './listingByTitle';
import { accountOfPerson, idOfPerson, PEOPLE, type PersonKey } from './people';

/** Seeds reports, tickets, ideas and other cases for the staff, some of them closed. */
export function seedSupport(state: State): void {
  const ago = (ms: number) => state.now() - ms;
  const { reports, tickets, ideas } = state.support;

  // The listings' own status selects them, so a moderated listing needs no row in a table here;
  // each is taken down with the same reason.
  for (const listing of state.listings.values()) {
    if (listing.status === 'moderated') takeDown(state, listing, TOO_CHEAP);
  }

  // The tables are constants declared further down, so this function may run only after the module
  // has been evaluated; an earlier call would throw a ReferenceError. A row without an `outcome`
  // gets null.
  for (const { from, about, age, reason, details = '', outcome = null } of REPORTS) {
    // A person key wins over a title: 'omar' yields a report of kind 'user', and a text that is no
    // key is looked up among the listings.
    const isPerson = about in PEOPLE;
    reports.push({
      id: state.nextId(),
      at: ago(age),
      by: idOfPerson(from),
      kind: isPerson ? 'user' : 'listing',
      about: isPerson ? idOfPerson(about as PersonKey) : listingByTitle(state, about).id,
      reason,
      details,
      outcome,
    });
  }

  for (const { from, age, subject, body, answer = null } of TICKETS) {
    tickets.push({
      id: state.nextId(),
      at: ago(age),
      by: idOfPerson(from),
      subject,
      body,
      attachments: [],
      answer,
    });
  }

  // Takes `from`, `age` and `reply` out of the row, so that the spread below copies only fields
  // that belong to an idea.
  for (const { from, age, reply, ...idea } of IDEAS) {
    // Without a reply the last spread adds nothing, so both reply fields are absent. The reply's
    // age also counts back from now, not from the idea, and has to be the smaller of the two.
    ideas.push({
      ...idea,
      id: state.nextId(),
      by: idOfPerson(from),
      created_at: iso(ago(age)),
      ...(reply && { admin_reply: reply.text, replied_at: iso(ago(reply.age)) }),
    });
  }

  seedIdentityRequest(
    state,
    accountOfPerson(state, 'hossam'),
    'حسام الدين علي حسن',
    '29204150102374',
  );
  seedIdentityRequest(
    state,
    accountOfPerson(state, 'yasmin'),
    'ياسمين طارق عبد الله',
    '29611230103568',
  );
  seedComplaint(state, accountOfPerson(state, 'noha'));
  seedSentCodes(state);
}

const TOO_CHEAP = 'السعر أقل كثيرًا من المعتاد لهذه الماركة. أرسل لنا الفاتورة أو ما يثبت الأصالة.';

interface SeededCase {
  from: PersonKey;
  /**
   * Milliseconds before now, written as a multiple of a duration, as in `9 * HOUR`.
   */
  age: number;
}

/** `about` is the beginning of a listing's title, or a person. */
const REPORTS: (SeededCase & {
  /**
   * A plain string, because titles are free text; a misspelled person key therefore compiles and
   * is then searched for as a title.
   */
  about: string;
  reason: string;
  details?: string;
  outcome?: 'upheld' | 'dismissed';
})[] = [
  { from: 'dina', about: 'فيات 128', age: 6 * DAY, reason: 'إعلان مكرر', outcome: 'dismissed' },
  {
    from: 'tarek',
    about: 'بلايستيشن 4',
    age: 9 * HOUR,
    reason: 'سلعة ممنوعة',
    details: 'مكتوب إنه معدل وعليه ألعاب منسوخة.',
  },
  { from: 'mona', about: 'بلايستيشن 4', age: 5 * HOUR, reason: 'سلعة ممنوعة' },
  {
    from: 'noha',
    about: 'omar',
    age: 3 * HOUR,
    reason: 'احتيال أو طلب تحويل مسبق',
    details: 'طلب عربون على فودافون كاش قبل المعاينة، وبعدها بطّل يرد.',
  },
  {
    from: 'dina',
    about: 'موبايل لا يعمل',
    age: 50 * MINUTE,
    reason: 'معلومات مضللة',
    details: 'الصور لموبايل تاني خالص.',
  },
];

const TICKETS: (SeededCase & { subject: string; body: string; answer?: string })[] = [
  {
    from: 'sayed',
    age: 4 * DAY,
    subject: 'مش عارف أغيّر صورة الإعلان',
    body: 'كل ما أضغط تعديل يرجعني لنفس الصور القديمة.',
    answer: 'افتح الإعلان من «إعلاناتي» ثم «تعديل»، واحذف الصورة القديمة قبل إضافة الجديدة.',
  },
  {
    from: 'hoda',
    age: 20 * HOUR,
    subject: 'رقمي ظاهر للناس',
    body: 'بيكلموني ناس كتير بالليل. عايزة التواصل يكون بالرسائل بس.',
  },
  {
    from: 'khaled',
    age: 2 * HOUR,
    subject: 'دفعت تمييز ولم يظهر',
    body: 'دفعت تمييز الإعلان بفوري من ساعة، ولسه الإعلان عادي في البحث.',
  },
];

/**
 * Drops the five fields that `seedSupport` works out itself. A required field added to `Idea`
 * causes a compile error in the table until the rows have it.
 */
type SeededIdea = SeededCase &
  Omit<Idea, 'id' | 'by' | 'created_at' | 'admin_reply' | 'replied_at'> & {
    reply?: { age: number; text: string };
  };

/**
 * The buyer's two ideas repeat those of `earlierSuggestions`, with the same texts, statuses and
 * ages. A change to one copy has to be made in the other, or the two lists disagree.
 */
const IDEAS: SeededIdea[] = [
  {
    from: 'buyer',
    age: 90 * DAY,
    topic: 'categories',
    title: 'قسم للآلات الموسيقية',
    body: 'العود والجيتار يضيعان بين الهوايات.',
    status: 'studying',
    contact: 'app',
  },
  {
    from: 'buyer',
    age: 64 * DAY,
    topic: 'feature',
    title: 'تنبيه عند انخفاض السعر',
    body: 'أحفظ إعلانات كثيرة وأنسى مراجعتها. لو وصلني تنبيه عندما ينزل السعر لوفّرت وقتي.',
    status: 'done',
    contact: 'app',
    reply: { age: 12 * DAY, text: 'فكرة وصلتنا من كثيرين. افتح أي إعلان وفعّل تنبيه السعر.' },
  },
  {
    from: 'amr',
    age: 2 * DAY,
    topic: 'feature',
    title: 'مقارنة سيارتين جنب بعض',
    body: 'أختار إعلانين وأشوف الموديل والعداد والسعر في جدول واحد.',
    status: 'new',
    contact: 'phone',
  },
  {
    from: 'yasmin',
    age: 7 * HOUR,
    topic: 'design',
    title: 'خط أكبر في المحادثات',
    body: 'والدتي تستخدم التطبيق وتجد صعوبة في قراءة الرسائل.',
    status: 'new',
    contact: 'app',
  },
];

function seedIdentityRequest(
  state: State,
  account: Account,
  fullName: string,
  nationalId: string,
): void {
  // Gets the drawing's name from the avatar's path: '/media/man-blue-3.jpg' becomes 'man-blue-3'.
  // Without the `g` flag only the prefix would be cut off and the ending would stay.
  const selfie = drawPicture(
    (account.avatar ?? 'man-blue-3').replace(/^\/media\/|\.jpg$/g, ''),
    640,
  );
  account.identityRequest = { status: 'pending' };
  // Photos come in the order front, back, selfie and are named paper-0 to paper-2. The empty name
  // makes `identityCard` draw the back. The drawings are SVG text, so they are encoded to bytes.
  state.identityPapers.set(account.id, {
    at: state.now() - 5 * HOUR,
    fullName,
    nationalId,
    photos: [identityCard(fullName, nationalId), identityCard('', ''), selfie].map(
      (drawing, index) => ({
        owner: account.id,
        name: `paper-${index}`,
        type: 'image/svg+xml',
        bytes: new TextEncoder().encode(drawing).buffer,
      }),
    ),
  });
}

/** An invented identity card: its front with a name and a number, or its back without them. */
const identityCard = (name: string, number: string): string =>
  '<svg xmlns="http://www.w3.org/2000/svg" width="640" height="400" viewBox="0 0 640 400">' +
  '<rect width="640" height="400" rx="28" fill="#E8E2D2"/>' +
  (name
    ? '<rect x="40" y="90" width="150" height="190" rx="12" fill="#BFB59C"/>' +
      `<text x="600" y="150" direction="rtl" font-size="34" font-family="sans-serif" fill="#34373D">${name}</text>` +
      `<text x="230" y="340" font-size="36" letter-spacing="5" font-family="monospace" fill="#34373D">${number}</text>`
    : '<rect y="60" width="640" height="70" fill="#4B4A45"/><rect x="40" y="180" width="380" height="24" fill="#BFB59C"/><rect x="40" y="226" width="300" height="24" fill="#BFB59C"/>') +
  '</svg>';

/** Seeds a purchase through escrow that the buyer complains about. */
function seedComplaint(state: State, buyer: Account): void {
  const deals = protectedDeals(state);
  const listing = listingByTitle(state, 'باور بانك 20000');
  // Made before the payment because it ties the steps together: `grant` holds the deal under this
  // id, and the dispute names it.
  const id = crypto.randomUUID();
  // In hundredths. A listing price of 500 gives 50,000 here and 51,000 as the amount to pay, 2%
  // more, rounded to a whole number. `hold` receives the price without the 2%.
  const price = listing.price * 100;
  const purchase = {
    title: listing.title,
    amount: Math.round(price * 1.02),
    purpose: 'escrow',
    grant(payment: StoredPayment) {
      deals.hold(
        { id, listing, buyer: buyer.id, price, delivery: 'meetup', to: '', guarantee: false },
        payment,
      );
      return true;
    },
  };
  // The deal is held only inside `grant`, so the payment has to be opened and settled before the
  // dispute can refer to it.
  state.payments.settle(state.payments.open(buyer.id, purchase, 'card'), 'paid');
  const reason = 'بيشحن موبايل واحد بس، والمنفذ التاني مش شغال.';
  deals.takeStep(buyer, { id, step: 'dispute', reason });
}

/** Seeds the codes that were sent for registrations and new passwords. */
function seedSentCodes(state: State): void {
  // The third row reads the phone of account 5, which must exist by now or the line throws.
  const codes: [to: string, purpose: string, age: number, used?: true][] = [
    ['01098765432', 'register', 26 * HOUR, true],
    ['+966501234567', 'register', 7 * HOUR],
    [state.accounts.get(5)!.phone, 'reset', 40 * MINUTE, true],
    ['01155512345', 'register', 2 * MINUTE],
  ];
  for (const [to, purpose, age, used] of codes) {
    const sentAt = state.now() - age;
    // The remainder lies between 0 and 899,999, so the code has six digits and no leading zero: a
    // `sentAt` of 1,000,000 gives 900000. With a life of five minutes, the code of 2 minutes ago
    // has 3 minutes left, while the unused one of 7 hours ago has expired.
    state.codes.all.push({
      id: state.codes.all.length + 1,
      purpose,
      to,
      code: String(100_000 + ((sentAt * 7919) % 900_000)),
      at: sentAt,
      expires: sentAt + 5 * MINUTE,
      tries: used ? 1 : 0,
      auto: true,
      ...(used && { usedAt: sentAt + MINUTE }),
    });
  }
}
