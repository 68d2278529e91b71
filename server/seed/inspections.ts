/*
 * Builds complete inspections from the table at the end and adds them to `state.inspections`. For
 * each entry it picks a partner, then derives dates, offer, result and report file from the few
 * facts given. Ids come from the state's shared counter, and the id of the inspection also forms
 * its report number. Listings have to be seeded first, because an entry with `titleStart` looks
 * its listing up by title.
 */
import { DAY } from '@/lib/durations';

import { iso } from '../http';
import type { Inspection } from '../partners/inspections';
import type { State } from '../state';
import { listingByTitle } from './listingByTitle';
import { PARTNERS } from './partners';
import { storePdf } from './pdf';
import { idOfPerson, type PersonKey } from './people';

interface SeededInspection extends Pick<Inspection, 'kind' | 'status' | 'details'> {
  customer: PersonKey;
  titleStart?: string;
  /** Done by the demo seller, who is a partner; otherwise by the first firm for this kind. */
  bySeller?: true;
  offer?: [amount: number, note: string, status: 'open' | 'accepted'];
  /**
   * The three omitted fields are filled in by `storedResult`, so an entry gives only the age of
   * the result in days.
   */
  result?: Omit<NonNullable<Inspection['result']>, 'at' | 'by' | 'reportNo'> & { daysAgo: number };
  /**
   * Nothing ties this to `result`: a file is stored whenever there are lines here.
   */
  report?: readonly string[];
}

/** Seeds finished inspections, and those that wait for a partner. */
export function seedInspections(state: State): void {
  const dateAfter = (days: number) => iso(state.now() + days * DAY).slice(0, 10);
  for (const seeded of INSPECTIONS) {
    const { kind, status, titleStart, offer, result, report, bySeller } = seeded;
    const customer = idOfPerson(seeded.customer);
    // Partners with an account are candidates only for `bySeller` entries, and those without one
    // only for the rest.
    const partners = PARTNERS.filter(({ account }) => (bySeller ? account : !account));
    // The first match in the order of `PARTNERS` wins. The assertion hides a missing partner, so
    // each seeded kind needs one in the chosen group.
    const partner = partners.find(({ kinds }) => kinds.includes(kind))!;
    // Taken before the object is built, because the result and the first line of the PDF both
    // carry it. With id 57, both say TV-57.
    const id = state.nextId();
    // Only an entry without a result gets a preferred date, two days ahead, and that includes the
    // cancelled one. An offer runs for 6 days from now, even if it has been accepted.
    state.inspections.push({
      id,
      kind,
      customer,
      listing: titleStart ? listingByTitle(state, titleStart).id : null,
      partner,
      status,
      details: { ...seeded.details, ...(!result && { preferredDate: dateAfter(2) }) },
      offers: offer
        ? [
            {
              id: state.nextId(),
              amount: offer[0],
              note: offer[1],
              status: offer[2],
              until: state.now() + 6 * DAY,
            },
          ]
        : [],
      result: result ? storedResult(result, id, state.now()) : null,
      files: report
        ? [
            storePdf(state, 'تقرير الفحص.pdf', [`Inspection report TV-${id}`, ...report], {
              owner: customer,
              // For an inspection done by the demo seller, this lets the partner's account read a
              // file that belongs to the customer.
              mayRead: (account) => account === partner.account,
            }),
          ]
        : [],
    });
  }
}

/**
 * Drops `daysAgo`, which isn't part of the stored result, and turns it into a time: 16 becomes the
 * moment 16 days before `now`.
 */
const storedResult = (
  { daysAgo, ...result }: NonNullable<SeededInspection['result']>,
  inspection: number,
  now: number,
): NonNullable<Inspection['result']> => ({
  ...result,
  at: iso(now - daysAgo * DAY),
  by: 'partner',
  reportNo: `TV-${inspection}`,
});

/**
 * The report lines repeat figures from the result by hand, such as the battery at 84% and the
 * odometer at 86,400 km, so change both together.
 */
const INSPECTIONS: readonly SeededInspection[] = [
  {
    customer: 'buyer',
    kind: 'car_inspection',
    titleStart: 'هيونداي إلنترا AD',
    status: 'offered',
    details: { place: 'مدينة نصر، أمام النادي الأهلي', time: 'morning', phone: '01012345678' },
    offer: [850, 'يشمل الانتقال وقياس الدهان والفحص بالكمبيوتر.', 'open'],
  },
  {
    customer: 'buyer',
    kind: 'functional_test',
    status: 'completed',
    details: { place: 'وسط البلد', phone: '01012345678' },
    result: {
      daysAgo: 9,
      outcome: 'review',
      summary: 'الجهاز يعمل جيدًا، لكن السماعة السفلية ضعيفة وتحتاج تنظيفًا أو تغييرًا.',
      checks: {
        'الشاشة واللمس': 'pass',
        الكاميرات: 'pass',
        'السماعات والميكروفون': 'attention',
        'الشبكة والواي فاي': 'pass',
        الشحن: 'pass',
        'خلو الجهاز من أقفال الحسابات': 'untested',
      },
      battery: 84,
      odometer: null,
    },
    report: [
      'Screen and touch: sound',
      'Cameras: sound',
      'Loudspeaker: weak',
      'Battery health: 84%',
    ],
  },
  {
    customer: 'buyer',
    kind: 'authenticity',
    status: 'cancelled',
    details: { item: 'شنطة جلد', place: 'الدقي', phone: '01012345678' },
  },
  {
    customer: 'karim',
    kind: 'car_inspection',
    bySeller: true,
    status: 'assigned',
    details: {
      place: 'مدينة نصر، شارع الطيران',
      time: 'noon',
      phone: '01098765432',
      notes: 'المالك موافق على الفحص، وعايز أتأكد من الفتيس بالذات.',
    },
  },
  {
    customer: 'dina',
    kind: 'functional_test',
    bySeller: true,
    status: 'in_progress',
    details: { place: 'الدقي، ميدان المساحة', time: 'evening', phone: '01055512345' },
  },
  {
    customer: 'tarek',
    kind: 'car_inspection',
    bySeller: true,
    status: 'completed',
    details: { place: 'الشيخ زايد', phone: '01033312345' },
    offer: [900, 'المعاينة في الشيخ زايد.', 'accepted'],
    result: {
      daysAgo: 16,
      outcome: 'pass',
      summary: 'سيارة مستخدمة بعناية. دهان الرفرف الأيمن تجميلي، والباقي فبريكا.',
      checks: { المحرك: 'pass', الفتيس: 'pass', 'الهيكل والشاسيه': 'attention', الفرامل: 'pass' },
      battery: null,
      odometer: 86400,
    },
    report: ['Engine: sound', 'Gearbox: sound', 'Right fender: repainted', 'Odometer: 86,400 km'],
  },
];
