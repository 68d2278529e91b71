/*
 * Turns a table of applicants into rental applications for seeded listings and stores their papers
 * as PDF files along the way. It returns the applications without adding them to the state, but
 * the files and used ids do change the state, so each call stores another set of papers. Listings
 * must exist beforehand, because applicants are matched to them by title.
 */
import { DAY } from '@/lib/durations';

import { iso } from '../http';
import type { Rental } from '../rentals';
import type { State } from '../state';
import { listingByTitle } from './listingByTitle';
import { storePdf } from './pdf';
import { idOfPerson, type PersonKey } from './people';

/**
 * An application in short form. `status` and `consent` pass through unchanged, and the other
 * fields are converted.
 */
interface SeededRental extends Pick<Rental, 'status' | 'consent'> {
  tenant: PersonKey;
  titleStart: string;
  /**
   * Days from now, so the move-in date stays in the future whenever the seed runs.
   */
  moveInDays: number;
  /**
   * Only the answers that differ from the defaults. `moveIn` is excluded because it is calculated.
   */
  details: Partial<Omit<Rental['details'], 'moveIn'>>;
  /**
   * A file name followed by the lines printed on the page. The name may be Arabic, but the lines
   * must be in Latin letters, which is all the PDF font has.
   */
  papers?: [name: string, ...lines: string[]][];
  note?: string;
}

/**
 * The defaults come first, the applicant's answers override them, and `moveIn` comes last. `omar`
 * keeps one occupant and the default duration but replaces the employer, and 12 days from now
 * becomes a date without a time. Unlike the property seed, `listing` holds the result of the
 * lookup itself, not its id. An application takes its id before its papers take theirs.
 */
export const seededRentals = (state: State): Rental[] =>
  RENTALS.map(({ tenant, titleStart, moveInDays, details, papers = [], note = '', ...rest }) => ({
    ...rest,
    id: state.nextId(),
    listing: listingByTitle(state, titleStart),
    tenant: idOfPerson(tenant),
    details: {
      occupants: '1',
      employment: 'employee',
      employer: '',
      jobTitle: '',
      monthlyIncome: 0,
      duration: 'سنة قابلة للتجديد',
      pets: false,
      message: '',
      references: [],
      ...details,
      moveIn: iso(state.now() + moveInDays * DAY).slice(0, 10),
    },
    files: papers.map(([name, ...lines]) =>
      storePdf(state, name, lines, { owner: idOfPerson(tenant) }),
    ),
    screening: null,
    note,
  }));

/**
 * Has to match the beginning of the listing's title.
 */
const FLAT = 'شقة للإيجار مفروشة بالمعادي';

/**
 * The rows cover different outcomes: submitted, shortlisted and declined. `omar` has two papers
 * and `buyer` one, so three PDFs are stored; the others get an empty `files` list.
 */
const RENTALS: readonly SeededRental[] = [
  {
    tenant: 'omar',
    titleStart: FLAT,
    status: 'submitted',
    consent: true,
    moveInDays: 12,
    details: {
      employer: 'شركة برمجيات في القرية الذكية',
      jobTitle: 'مهندس اختبار',
      monthlyIncome: 48000,
      message: 'منقول قريب من شغلي الجديد، وهادي ومش مدخن. ممكن أعاين أي يوم بعد 5.',
      references: [{ name: 'م. حسن البدري', phone: '01066612345', relation: 'مديري السابق' }],
    },
    papers: [
      ['مفردات المرتب.pdf', 'Salary statement', 'Omar El Shafei, test engineer', '48,000 EGP'],
      ['خطاب جهة العمل.pdf', 'To whom it may concern', 'Omar El Shafei works with us since May.'],
    ],
  },
  {
    tenant: 'mona',
    titleStart: FLAT,
    status: 'shortlisted',
    consent: false,
    moveInDays: 25,
    details: {
      occupants: '3',
      employment: 'self',
      employer: 'مكتب ديكور',
      monthlyIncome: 70000,
      duration: 'سنتان',
      pets: true,
      message: 'أنا وابنتي وقطة واحدة. أفضّل عقدًا موثقًا.',
    },
    note: 'أهلًا بك. هل يناسبك السبت للمعاينة؟',
  },
  {
    tenant: 'hossam',
    titleStart: FLAT,
    status: 'declined',
    consent: true,
    moveInDays: 5,
    details: { occupants: '6', employment: 'student', monthlyIncome: 9000, duration: '3 شهور' },
    note: 'أعتذر، الشقة مناسبة لثلاثة أفراد على الأكثر.',
  },
  {
    tenant: 'buyer',
    titleStart: 'شقة للإيجار غير مفروشة في مدينة نصر',
    status: 'shortlisted',
    consent: true,
    moveInDays: 20,
    details: {
      occupants: '2',
      employer: 'بنك',
      jobTitle: 'محاسبة',
      monthlyIncome: 26000,
      message: 'أنا وأختي، وعملنا في نفس الحي.',
      references: [{ name: 'أستاذة سلوى', phone: '01077712345', relation: 'مالكة سابقة' }],
    },
    papers: [['شهادة دخل.pdf', 'Income certificate', 'Sara Mahmoud, accountant', '26,000 EGP']],
    note: 'طلبك مناسب. سأتصل بك هذا الأسبوع لتحديد المعاينة.',
  },
];
