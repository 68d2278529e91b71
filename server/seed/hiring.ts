/*
 * Turns the tables below into job settings, applications, appointments, former applicants and
 * employer profiles, all stored in `state.specialists`. Jobs come first, because each application
 * copies the company and the task from the settings of its job. Listings, accounts, CVs and studio
 * companies are read from the state, so they have to be there before this runs. Times are counted
 * from a single reading of the clock, which keeps the records consistent with each other.
 */
import type { JobSettings } from '@/core/wire/specialists/hiring';
import { DAY, HOUR } from '@/lib/durations';
import { FIRST_STAGE } from '@/specialists/jobs/rules';

import { iso } from '../http';
import type { StoredApplicant, StoredApplication } from '../specialists/data';
import { endOfCairoDay } from '../specialists/jobs';
import type { Listing, State } from '../state';
import { toDaytime } from './daytime';
import { listingByTitle } from './listingByTitle';
import { accountOfPerson, idOfPerson, type PersonKey } from './people';

/** Seeds jobs with their terms, applications, interviews and employers. */
export function seedHiring(state: State): void {
  const { specialists } = state;
  const now = state.now();

  const companyOf = ({ sellerId }: Listing) =>
    state.studio.companies.find(({ owner }) => owner === sellerId);

  for (const { titleStart, closesInDays, team, questions = [], ...terms } of JOBS) {
    const job = listingByTitle(state, titleStart);
    // A job without `team` gets no company even if its seller owns one. With `team`, a seller who
    // owns none leads to the same empty company fields.
    const company = team ? companyOf(job) : undefined;
    // The order of the spreads matters: the job's own terms replace the usual ones, and the
    // computed fields below replace both. The deadline is made from the date alone, so the hour at
    // which the seed runs doesn't affect it within a day. With `closesInDays` at -1, the date is
    // that of a day ago, which gives a job whose deadline is already behind it.
    specialists.jobs.set(job.id, {
      ...USUAL_SETTINGS,
      ...terms,
      listing: job.id,
      company: company?.id ?? '',
      companyName: company?.name ?? '',
      deadline: endOfCairoDay(iso(now + closesInDays * DAY).slice(0, 10)),
      questions: questions.map((text) => ({ id: `q${state.nextId()}`, text })),
    });
  }

  for (const {
    from,
    titleStart,
    daysAgo,
    stages = [],
    letter = '',
    answers = {},
    assignee,
    ...rest
  } of APPLICATIONS) {
    const listing = listingByTitle(state, titleStart);
    const candidate = accountOfPerson(state, from);
    const jobSettings = specialists.jobs.get(listing.id);
    const sentAt = now - daysAgo * DAY;
    // The first stage is dated at the sending and each later one 20 hours after the one before. An
    // application sent 4 days ago with two more stages has entries 96, 76 and 56 hours back. Too
    // many stages for a small `daysAgo` would put entries in the future.
    const history = [FIRST_STAGE, ...stages].map((status, step) => ({
      at: iso(sentAt + step * 20 * HOUR),
      status,
    }));
    // The status is that of the last history entry, so the two agree. An application with no later
    // stage counts as not yet viewed; otherwise it was viewed 5 hours after sending, before the
    // first change at 20 hours. The CV is a copy without files, so replacing its top-level fields
    // leaves the member's own CV as it is. An empty task adds no `assignment`. `rest` comes last
    // so that seeded notes replace the empty ones.
    const application: StoredApplication = {
      id: state.nextId(),
      listing: listing.id,
      candidate: candidate.id,
      owner: listing.sellerId,
      name: candidate.name,
      status: history.at(-1)!.status,
      at: iso(sentAt),
      viewedAt: stages.length ? iso(sentAt + 5 * HOUR) : '',
      cv: { ...state.cvs.get(candidate.id)!, files: [] },
      coverLetter: letter,
      answers,
      company: jobSettings?.company ?? '',
      assigned: assignee ? idOfPerson(assignee) : null,
      notes: '',
      ...(jobSettings?.task && {
        assignment: { task: jobSettings.task, rubric: jobSettings.rubric },
      }),
      withdrawn: false,
      history,
      ...rest,
    };
    // Keeps the order of `APPLICATIONS`, so a new entry there belongs at the place that its
    // `daysAgo` gives it.
    specialists.applications.push(application);
  }

  for (const { from, titleStart, inHours, kind, place, note = '', status } of APPOINTMENTS) {
    const listing = listingByTitle(state, titleStart);
    const guest = accountOfPerson(state, from);
    // `toDaytime` can move the meeting by several hours, but within the same day in Cairo. If
    // `inHours` leads to 03:20, that is rounded to 03:00 and becomes 11:00, as 10 + floor(3 * 10 /
    // 24) is 11. `at` is stored as text, while `askedAt` stays in milliseconds.
    specialists.appointments.push({
      id: state.nextId(),
      listing: listing.id,
      kind,
      at: iso(toDaytime(now + inHours * HOUR)),
      duration: 30,
      place,
      note,
      status,
      host: listing.sellerId,
      guest: guest.id,
      guestName: guest.name,
      askedAt: now - DAY,
    });
  }

  specialists.applicants.push(...earlierApplicants(state));

  for (const { by, ...profile } of EMPLOYERS) {
    const owner = idOfPerson(by);
    // Keyed by the owner's id, so a second profile for the same person would replace the first.
    specialists.employers.set(owner, {
      ...profile,
      owner,
      company: '',
      updatedAt: iso(now - 9 * DAY),
    });
  }
}

/**
 * Holds a value for every setting that isn't worked out per job, and the type makes the compiler
 * insist on that. A job that gives only `experienceMin: 2` therefore ends up with a range of 2 to
 * 60.
 */
const USUAL_SETTINGS: Omit<JobSettings, 'listing' | 'companyName' | 'deadline' | 'questions'> = {
  company: '',
  salaryMin: 0,
  salaryMax: 0,
  currency: 'EGP',
  salaryPeriod: 'month',
  experienceMin: 0,
  experienceMax: 60,
  specialty: '',
  skills: '',
  employment: 'دوام كامل',
  workMode: 'حضوري',
  vacancies: 1,
  task: '',
  rubric: [],
  stages: [],
  closed: false,
};

/**
 * The type also lets `listing`, `companyName` and `deadline` through, but `seedHiring` overwrites
 * them.
 */
type SeededJob = Partial<Omit<JobSettings, 'questions' | 'company'>> & {
  titleStart: string;
  closesInDays: number;
  /** Whether the employer's company also decides on applications. */
  team?: true;
  questions?: string[];
};

const JOBS: SeededJob[] = [
  {
    titleStart: 'مطلوب مسؤول مبيعات أونلاين',
    closesInDays: 21,
    team: true,
    salaryMin: 8_000,
    salaryMax: 11_500,
    experienceMin: 1,
    experienceMax: 8,
    specialty: 'تجارة إلكترونية',
    skills: 'خدمة عملاء، إكسيل، كتابة إعلانات',
    vacancies: 2,
    workMode: 'هجين',
    questions: ['متى يمكنك بدء العمل؟', 'ما آخر راتب شهري حصلت عليه؟'],
    task: 'اكتب إعلانًا قصيرًا عن سماعة مستعملة، وردًّا على عميل يطلب خصمًا 30٪.',
    rubric: [
      { title: 'وضوح الإعلان', max: 10 },
      { title: 'أسلوب الرد', max: 10 },
    ],
    stages: ['يوم تجربة في المتجر'],
  },
  {
    titleStart: 'مطلوب محاسب خبرة سنتين',
    closesInDays: 12,
    salaryMin: 9_000,
    salaryMax: 12_000,
    experienceMin: 2,
    specialty: 'محاسبة',
    skills: 'إكسيل، تسويات بنكية، ضرائب',
  },
  {
    titleStart: 'مطور واجهات أمامية React',
    closesInDays: 30,
    salaryMin: 28_000,
    salaryMax: 38_000,
    experienceMin: 3,
    specialty: 'واجهات أمامية',
    skills: 'React، TypeScript',
    workMode: 'عن بعد',
    questions: ['أرسل رابط مشروع شاركت فيه'],
  },
  {
    titleStart: 'سائق رخصة درجة تانية',
    closesInDays: -1,
    salaryMin: 8_000,
    salaryMax: 8_800,
    employment: 'ورديات',
    vacancies: 4,
  },
];

/**
 * `notes` and `work` reach the stored application through the rest spread, whereas `answers` is
 * taken out by name to get an empty default.
 */
type SeededApplication = Partial<Pick<StoredApplication, 'notes' | 'work' | 'answers'>> & {
  from: PersonKey;
  titleStart: string;
  daysAgo: number;
  /** The stages after the first one. */
  stages?: string[];
  letter?: string;
  /** The team member to whom it is assigned. */
  assignee?: PersonKey;
};

/** Newest first. */
const APPLICATIONS: SeededApplication[] = [
  {
    from: 'omar',
    titleStart: 'مطلوب مسؤول مبيعات أونلاين',
    daysAgo: 1,
    letter: 'بنيت متجرًا إلكترونيًا من الصفر، وأعرف ما يسأل عنه العملاء قبل الشراء.',
    answers: { 'متى يمكنك بدء العمل؟': 'بعد أسبوعين', 'ما آخر راتب شهري حصلت عليه؟': '7,500' },
  },
  {
    from: 'khaled',
    titleStart: 'مطلوب مسؤول مبيعات أونلاين',
    daysAgo: 4,
    assignee: 'noha',
    stages: ['قائمة قصيرة', 'اختبار عملي'],
    answers: { 'متى يمكنك بدء العمل؟': 'فورًا', 'ما آخر راتب شهري حصلت عليه؟': '10,000' },
    notes: 'خبرة ميدانية قوية، ونحتاج نتأكد من الكتابة.',
    work: {
      body: 'سماعة بلوتوث بحالة الجديد، بطاريتها يومين، ومعاها علبتها. \n— أهلًا بحضرتك، السعر عليه خصم فعلًا، وأقدر أضيف توصيل مجاني.',
    },
  },
  {
    from: 'buyer',
    titleStart: 'مطلوب محاسب خبرة سنتين',
    daysAgo: 6,
    stages: ['قائمة قصيرة', 'مقابلة'],
    letter: 'أعددت قوائم مالية شهرية لشركة أغذية أربع سنوات، وأسكن بالقرب منكم.',
  },
];

const APPOINTMENTS: {
  from: PersonKey;
  titleStart: string;
  inHours: number;
  kind: string;
  place: string;
  note?: string;
  status: string;
}[] = [
  {
    from: 'buyer',
    titleStart: 'مطلوب محاسب خبرة سنتين',
    inHours: 49,
    kind: 'interview',
    place: 'معرض بيت السيارات، شارع عباس العقاد، الدور الأول',
    note: 'أحضري أصل المؤهل وصورة البطاقة.',
    status: 'proposed',
  },
  {
    from: 'khaled',
    titleStart: 'مطلوب مسؤول مبيعات أونلاين',
    inHours: 26,
    kind: 'interview',
    place: 'مكالمة فيديو: https://meet.example/tavrio-sales',
    status: 'confirmed',
  },
];

/**
 * `satisfies` checks the entries but keeps each `by` as a literal key, which `idOfPerson` needs. A
 * plain array would widen it to a string.
 */
const EMPLOYERS = [
  {
    by: 'autohouse',
    name: 'بيت السيارات',
    industry: 'تجارة السيارات',
    size: '25 موظفًا',
    about: 'معرض سيارات مستعملة بفحص معتمد، يعمل في مدينة نصر منذ 2009.',
    locations: 'مدينة نصر: شارع عباس العقاد\nالتجمع الخامس: شارع التسعين',
    benefits: 'تأمينات من أول يوم، وإجازة يومين، وبدل انتقال.',
    website: 'https://autohouse.example',
  },
  {
    by: 'software',
    name: 'نون للبرمجيات',
    industry: 'برمجيات',
    size: '14 موظفًا',
    about: 'نبني متاجر ولوحات تحكم لشركات صغيرة. مراجعة كود حقيقية ومواعيد مرنة.',
    locations: '',
    benefits: 'عمل عن بعد، وميزانية تعلم سنوية.',
    website: '',
  },
] satisfies { by: PersonKey; [field: string]: string }[];

/** Applicants for an earlier job of the demo seller, which no longer exists. */
const earlierApplicants = (state: State): StoredApplicant[] =>
  (
    [
      ['hossam', 'دعوة مقابلة'],
      ['sayed', 'قيد المراجعة'],
      ['hoda', 'قيد المراجعة'],
    ] as const
  ).map(([key, status]) => {
    const { id: candidate, name } = accountOfPerson(state, key);
    // Each of these people needs a CV in the state, since taking fields out of a missing one
    // throws.
    const { headline, experience, skills, contact } = state.cvs.get(candidate)!;
    return {
      id: state.nextId(),
      owner: idOfPerson('seller'),
      candidate,
      title: 'مندوب توصيل وتركيب أجهزة',
      name,
      cv: { title: headline, experience, skills, contact },
      status,
    };
  });
