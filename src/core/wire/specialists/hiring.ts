import { flag, list, maybe, number, or, orNull, record, table, text, type Read } from '@/lib/read';

import { readId } from '../id';
import { readResume, type ResumeFile } from '../privateFiles';

const cvFields = {
  headline: or(text, ''),
  experience: or(text, ''),
  education: or(text, ''),
  skills: or(text, ''),
  /** An https link to work samples. */
  portfolio: or(text, ''),
  contact: or(text, ''),
  /** The attached PDFs. */
  files: list(readResume),
};

/** The member's own CV. Without a headline it counts as incomplete. */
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

/** A criterion for judging a practical test. */
export type Criterion = Read<typeof readCriterion>;
const readCriterion = record({ title: text, max: number });

/** An employer's details about a job listing. */
export type JobSettings = Read<typeof readJob>;
const readJob = record({
  listing: number,
  /** The hiring team; empty if the listing's owner decides alone. */
  company: or(readId, ''),
  companyName: or(text, ''),
  salaryMin: or(number, 0),
  salaryMax: or(number, 0),
  currency: or(text, 'EGP'),
  /** "hour", "day", "month" or "year". */
  salaryPeriod: or(text, 'month'),
  /** In years. */
  experienceMin: or(number, 0),
  experienceMax: or(number, 60),
  specialty: or(text, ''),
  skills: or(text, ''),
  employment: or(text, ''),
  workMode: or(text, ''),
  /** ISO time; empty for no deadline. */
  deadline: or(text, ''),
  vacancies: or(number, 1),
  questions: list(record({ id: readId, text })),
  /** The instructions for a practical test. */
  task: or(text, ''),
  /** The criteria for judging the test. */
  rubric: list(readCriterion),
  /** The employer's additional stages of the selection. */
  stages: list(text),
  closed: or(flag, false),
});

export type JobApplication = Read<typeof readApplication>;
const readApplication = record({
  id: readId,
  listing: number,
  candidate: number,
  owner: number,
  name: or(text, ''),
  /** The Arabic name of a stage. */
  status: or(text, ''),
  at: or(text, ''),
  viewedAt: or(text, ''),
  /** A copy made when the candidate applied; missing once they have withdrawn the application. */
  cv: or(record(cvFields), NO_CV),
  coverLetter: or(text, ''),
  /** The answers by the question's id. */
  answers: table(text),
  /** Whether the viewer may decide about the application. */
  canReview: or(flag, false),
  company: or(readId, ''),
  /** The id of the team member who handles the application. */
  assigned: orNull(number),
  /** The team's notes, which the candidate never sees. */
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

/** A company's members who handle applications together. */
export type HiringTeam = Read<typeof readTeam>;
const readTeam = record({
  id: readId,
  name: text,
  members: list(record({ user: number, name: text, role: text })),
});

export const hiringFields = {
  profile: or(readCv, NO_CV),
  /** All uploaded CV files, including those that aren't attached to the CV. */
  files: list(readResume),
  jobs: list(readJob),
  applications: list(readApplication),
  hiringTeams: list(readTeam),
};
