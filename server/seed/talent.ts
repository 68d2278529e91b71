/*
 * Lists what members did on the careers side of the demo: their CVs, skill tests, quick
 * applications and reviews of employers. The first three are typed literals, while the reviews are
 * text with one row per line, parsed into objects when the module loads. Times are relative,
 * counted back from now in hours or days, except that an application counts forward from the
 * publication of its job.
 */
import type { QuickStatus } from '@/careers/quickStatuses';

import type { PersonKey } from './people';

/** Members who look for work. Employers find the CVs of all but the hidden ones. */
export const JOB_SEEKERS: { who: PersonKey; years: number; title: string; hidden?: true }[] = [
  { who: 'buyer', years: 4, title: 'محاسبة أولى', hidden: true },
  { who: 'ramy', years: 11, title: 'مدير حسابات' },
  { who: 'noha', years: 3, title: 'مشرفة خدمة عملاء' },
  { who: 'omar', years: 2, title: '' },
  { who: 'hossam', years: 8, title: 'سائق نقل وتوزيع' },
  { who: 'khaled', years: 6, title: 'مشرف مبيعات' },
  { who: 'hoda', years: 7, title: '' },
  { who: 'sayed', years: 12, title: 'مشرف صيانة' },
  { who: 'yasmin', years: 5, title: 'مصممة عن بعد' },
  { who: 'dina', years: 6, title: '' },
];

/** Skill tests that members have taken. */
export const TEST_ATTEMPTS: { who: PersonKey; test: number; score: number; hoursAgo: number }[] = [
  { who: 'buyer', test: 2, score: 88, hoursAgo: 900 },
  { who: 'buyer', test: 4, score: 50, hoursAgo: 7 },
  { who: 'buyer', test: 3, score: 63, hoursAgo: 300 },
  { who: 'ramy', test: 1, score: 100, hoursAgo: 2000 },
  { who: 'ramy', test: 2, score: 88, hoursAgo: 1990 },
  { who: 'noha', test: 3, score: 100, hoursAgo: 700 },
  { who: 'noha', test: 4, score: 75, hoursAgo: 690 },
  { who: 'hossam', test: 5, score: 88, hoursAgo: 500 },
  { who: 'khaled', test: 6, score: 88, hoursAgo: 1200 },
  { who: 'dina', test: 4, score: 100, hoursAgo: 400 },
];

interface SeededApplicant {
  who: PersonKey;
  /** Hours after the job was published. */
  hoursLater: number;
  /**
   * Stated per application and not taken from `JOB_SEEKERS`: 'sayed' has 12 years there and 4
   * here. An applicant needs no entry there either, as 'mostafa' shows.
   */
  experienceYears: number;
  /**
   * Required, so an applicant who wrote nothing has an empty string.
   */
  note: string;
  status: QuickStatus;
}

/** Jobs with quick applications. */
export const QUICK_JOBS: { titleStart: string; applicants: SeededApplicant[] }[] = [
  {
    titleStart: 'سائق رخصة درجة تانية',
    applicants: [
      { who: 'hossam', hoursLater: 1, experienceYears: 8, note: '', status: 'shortlisted' },
      { who: 'sayed', hoursLater: 5, experienceYears: 4, note: '', status: 'new' },
      { who: 'khaled', hoursLater: 9, experienceYears: 6, note: '', status: 'new' },
    ],
  },
  {
    titleStart: 'مندوبين مبيعات',
    applicants: [{ who: 'omar', hoursLater: 2, experienceYears: 1, note: '', status: 'new' }],
  },
  { titleStart: 'باريستا لمقهى', applicants: [] },
  {
    titleStart: 'مطلوب سائق خاص',
    applicants: [
      { who: 'hossam', hoursLater: 3, experienceYears: 8, note: '', status: 'rejected' },
      {
        who: 'mostafa',
        hoursLater: 26,
        experienceYears: 5,
        note: 'رخصة خاصة سارية، وأعرف طرق المعادي والتجمع كويس.',
        status: 'hired',
      },
    ],
  },
  {
    titleStart: 'موظف استقبال لمكتب استيراد',
    applicants: [
      {
        who: 'noha',
        hoursLater: 4,
        experienceYears: 3,
        note: 'اشتغلت في كول سنتر، وأقدر أبدأ من الأسبوع الجاي.',
        status: 'contacted',
      },
      { who: 'hoda', hoursLater: 20, experienceYears: 2, note: '', status: 'new' },
      {
        who: 'buyer',
        hoursLater: 30,
        experienceYears: 4,
        note: 'خبرة في المكاتب التجارية، ومتاحة للمقابلة بعد الظهر.',
        status: 'new',
      },
    ],
  },
];

/**
 * The shape of one parsed row. Only the destructuring in `map` ties the columns to these fields,
 * so a new column has to be added there and in each row.
 */
interface SeededReview {
  who: PersonKey;
  employer: PersonKey;
  daysAgo: number;
  rating: number;
  /**
   * The parsed object is cast, so the compiler does not check the rows: a misspelled relation or
   * person key would reach whoever reads the reviews.
   */
  relation: 'current' | 'former';
  title: string;
  pros: string;
  /**
   * An empty string when the row ends with a bar, as the second one does. Without that bar it
   * would be undefined, in spite of its type.
   */
  cons: string;
}

/** "who | employer | days ago | stars | relation | title | pros | cons" */
export const EMPLOYEE_REVIEWS: SeededReview[] = `
buyer|autohouse|120|4|former|مكان منظم وتتعلم فيه بسرعة|الراتب في ميعاده والزملاء متعاونون.|ضغط شديد آخر كل شهر.
karim|autohouse|45|5|current|إدارة محترمة|تأمينات من أول يوم وإجازة يومان.|
ramy|autohouse|210|3|former|خبرة جيدة وفرص ترقية قليلة|تعلمت الإقفال الشهري كاملًا.|الزيادة السنوية أقل من المتوقع.
omar|software|30|5|current|فريق صغير ومراجعة كود حقيقية|مواعيد مرنة وعمل عن بعد فعلًا.|الاجتماعات أحيانًا متأخرة.
yasmin|software|95|4|former|مشروعات متنوعة|حرية في التصميم وعملاء محترمون.|المهل ضيقة في المواسم.
noha|appliances|60|3|former|مناسب للطلبة|ورديات مسائية ثابتة.|لا توجد عمولة على المبيعات.
hossam|industry|75|4|current|شغل ثابت وبدل وجبة|السيارات جديدة والصيانة منتظمة.|المواصلات بعيدة عن القاهرة.
sayed|industry|150|2|former|ورديات طويلة|المرتب لا يتأخر.|الوردية تمتد كثيرًا دون مقابل إضافي.
dina|academy|40|5|current|بيئة تحترم المعلم|تدريب مستمر وفصول صغيرة.|
hoda|academy|170|4|former|تجربة لطيفة|إدارة متفهمة.|العقد سنوي فقط.
khaled|phones|55|3|former|مبيعات بعمولة عادلة|العمولة تُحسب بوضوح.|الوقوف طوال اليوم متعب.
omar|phones|140|4|former|بداية جيدة|تدريب قبل العمل.|الزحام في المواسم.
mostafa|seller|12|5|current|أسرة محترمة|مواعيد واضحة والراتب في أول الشهر.|
hoda|seller|300|4|former|مكتب هادئ|معاملة طيبة ووقت للراحة.|المكان صغير.
`
  .trim()
  .split('\n')
  .map((line) => {
    // Relies on seven bars per row; another one inside a text would shift the columns after it and
    // drop the last part. The `trim` above removes the line breaks next to the backticks, without
    // which an empty line would become a review with no employer and NaN days. Rows start at the
    // margin, because spaces before a later row would end up in `who`.
    const [employee, employer, days, rating, relation, title, pros, cons] = line.split('|');
    // The parts are strings, so the two numbers are converted: the first row gives 120 days and a
    // rating of 4. A text that is no number would give NaN without an error.
    return {
      who: employee,
      employer,
      daysAgo: Number(days),
      rating: Number(rating),
      relation,
      title,
      pros,
      cons,
    } as SeededReview;
  });
