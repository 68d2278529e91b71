import { flag, list, maybe, number, or, orNull, record, table, text, type Read } from '@/lib/read';

import { readId } from '../id';
import { readResume, type ResumeFile } from '../privateFiles';

const cvFields = {
  headline: or(text, ''),
  experience: or(text, ''),
  education: or(text, ''),
  skills: or(text, ''),
  /** An https link to somebody's work. */
  portfolio: or(text, ''),
  /** How they agree to be reached. */
  contact: or(text, ''),
  /** The PDFs that go with it. */
  files: list(readResume),
};

/** Somebody's own CV; without a headline it isn't complete. */
export type CvProfile = Read<typeof readCv>;
const readCv = record({ ...cvFields, visibility: maybe(text) });

const NO_CV: CvProfile = {
  headline: '',
  experience: '',
  education: '',
  skills: '',
  portfolio: '',
  contact: '',
  files: [] as ResumeFile[],
};

/** What a practical test is judged by. */
export type Criterion = Read<typeof readCriterion>;
const readCriterion = record({ title: text, max: number });

/** What an employer says about one job listing. */
export type JobSettings = Read<typeof readJob>;
const readJob = record({
  listing: number,
  /** The hiring team, or empty where the listing's owner decides alone. */
  company: or(readId, ''),
  companyName: or(text, ''),
  salaryMin: or(number, 0),
  salaryMax: or(number, 0),
  currency: or(text, 'EGP'),
  /** "hour", "day", "month" or "year". */
  salaryPeriod: or(text, 'month'),
  /** Years. */
  experienceMin: or(number, 0),
  experienceMax: or(number, 60),
  specialty: or(text, ''),
  skills: or(text, ''),
  employment: or(text, ''),
  workMode: or(text, ''),
  /** ISO time; empty is no limit. */
  deadline: or(text, ''),
  vacancies: or(number, 1),
  questions: list(record({ id: readId, text })),
  /** A practical test, and what it is judged by. */
  task: or(text, ''),
  rubric: list(readCriterion),
  /** Beyond the usual ones. */
  stages: list(text),
  closed: or(flag, false),
});

/** A CV that was sent to a job, and how far it has come. */
export type JobApplication = Read<typeof readApplication>;
const readApplication = record({
  id: readId,
  listing: number,
  candidate: number,
  owner: number,
  name: or(text, ''),
  /** A stage's Arabic name. */
  status: or(text, ''),
  at: or(text, ''),
  viewedAt: or(text, ''),
  /** As it was when it was sent; gone once the application is withdrawn. */
  cv: or(record(cvFields), NO_CV),
  coverLetter: or(text, ''),
  /** By question. */
  answers: table(text),
  /** The viewer decides about it. */
  canReview: or(flag, false),
  company: or(readId, ''),
  /** Who of the team looks after it. */
  assigned: orNull(number),
  /** Never shown to the candidate. */
  notes: or(text, ''),
  assignment: maybe(record({ task: or(text, ''), rubric: list(readCriterion) })),
  work: maybe(record({ body: text })),
  assessment: maybe(
    record({
      scores: list(record({ title: text, score: number, max: number })),
      feedback: or(text, ''),
    }),
  ),
  withdrawn: or(flag, false),
  history: list(record({ at: text, status: text })),
});

/** The people of a company who hire together. */
export type HiringTeam = Read<typeof readTeam>;
const readTeam = record({
  id: readId,
  name: text,
  members: list(record({ user: number, name: text, role: text })),
});

export const hiringFields = {
  profile: or(readCv, NO_CV),
  /** Every CV file, attached or not. */
  files: list(readResume),
  jobs: list(readJob),
  applications: list(readApplication),
  hiringTeams: list(readTeam),
};
