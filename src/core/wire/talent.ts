import {
  flag,
  list,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

import { readId } from './id';

/** A passed skill test. */
export type SkillBadge = Read<typeof readSkillBadge>;
const readSkillBadge = record({
  /** The test's id. */
  test: readId,
  skill: text,
  /** In percent. */
  score: number,
});

/** The badges by account id. */
export const readSkillBadges = record({ badges: table(list(readSkillBadge)) });

const readJobName = record({ id: number, title: text });

/** The member's profile in the employers' search. */
export type TalentProfile = Read<typeof readTalentProfile>;
export const readTalentProfile = record({
  openToWork: or(flag, false),
  /** Whether the CV is complete enough to be shown. */
  cvReady: or(flag, false),
  cv: or(record({ headline: or(text, '') }), { headline: '' }),
  badges: list(readSkillBadge),
  /** The cities to choose from, each with its governorate. */
  cities: list(record({ id: number, name: text, gov: text })),
  cityId: orNull(number),
  experienceYears: or(number, 0),
  desiredTitle: or(text, ''),
});

export type JobSuggestion = Read<typeof readSuggestion>;
const readSuggestion = record({
  /** The listing's id. */
  id: number,
  title: text,
  /** The slug of the subcategory. */
  sub: or(text, ''),
  city: or(text, ''),
  salary: orNull(record({ min: number, max: number, currency: text, period: or(text, '') })),
  /** Why the job suits the user. */
  reasons: list(text),
});
export const readSuggestedJobs = record({
  /** Whether the CV is complete enough for suggestions. */
  ready: or(flag, false),
  items: list(readSuggestion),
});

export type CandidateCard = Read<typeof readCandidate>;
const readCandidate = record({
  /** The account's id. */
  id: number,
  /** The first name only. */
  name: text,
  headline: or(text, ''),
  desiredTitle: or(text, ''),
  city: or(text, ''),
  experienceYears: or(number, 0),
  skills: or(text, ''),
  badges: list(readSkillBadge),
});
export type CandidatePage = Read<typeof readCandidates>;
export const readCandidates = record({
  items: list(readCandidate),
  /** The employer's open jobs. They choose one when they write to a candidate. */
  jobs: list(readJobName),
  hasMore: or(flag, false),
});

/** The id of the new conversation with a candidate. */
export const readTalkStarted = record({ conversation: number });

/** The salaries of `n` advertised jobs. `stats` is null if there are too few. */
export type SalarySample = Read<typeof readSample>;
const readStats = record({
  /** In Egyptian pounds a month. */
  median: number,
  p25: number,
  p75: number,
  /** The number of advertised jobs. */
  n: number,
});
const readSample = record({ stats: orNull(readStats), n: number });
export type SalaryReport = Read<typeof readSalaries>;
export const readSalaries = record({
  /** The figures for the requested city, if the request named one. */
  local: orNull(readSample),
  national: readSample,
  bySubcategory: list(record({ name: text, stats: readStats })),
  note: or(text, ''),
  minSample: number,
});

export type SkillTestSummary = Read<typeof readTestSummary>;
const readTestSummary = record({
  id: readId,
  title: text,
  skill: text,
  /** The number of questions. */
  questions: number,
  pass_pct: number,
  description: or(text, ''),
  badge: orNull(record({ score: number })),
  /** The result of the last attempt. */
  last: orNull(record({ score: number })),
  /** The ISO time from which the test can be repeated. */
  retryAt: orNull(text),
});
export const readSkillTests = record({
  badges: list(readSkillBadge),
  tests: list(readTestSummary),
});

export type SkillTest = Read<typeof readSkillTest>;
export const readSkillTest = record({
  id: readId,
  title: text,
  passPct: number,
  questions: list(record({ index: number, q: text, options: list(text) })),
});

export type SkillTestResult = Read<typeof readTestResult>;
export const readTestResult = record({ score: number, passed: flag, message: or(text, '') });

/** Whether people can apply for a job without a CV, and whether they have. */
export type QuickApplyInfo = Read<typeof readQuickApplyInfo>;
export const readQuickApplyInfo = record({
  /** Whether the employer accepts such applications. */
  quickApply: or(flag, false),
  /** The number of such applications; for the owner only. */
  count: maybe(number),
  /** Whether the viewer has applied in this way. */
  applied: or(flag, false),
});

const applicationFields = { id: readId, title: text, status: text, at: text };
export type ReceivedApplication = Read<typeof readReceived>;
const readReceived = record({
  ...applicationFields,
  name: text,
  phone: text,
  area: or(text, ''),
  experienceYears: or(number, 0),
  note: or(text, ''),
});
export type SentApplication = Read<typeof readSent>;
const readSent = record(applicationFields);

/** Applications without a CV: received for the member's jobs, and sent by the member. */
export type QuickBoard = Read<typeof readQuickBoard>;
export const readQuickBoard = record({
  jobs: list(readJobName),
  options: list(record({ listing_id: number, quick_apply: flag })),
  received: list(readReceived),
  sent: list(readSent),
});

const reviewFields = {
  id: readId,
  rating: number,
  title: or(text, ''),
  pros: or(text, ''),
  cons: or(text, ''),
  relation: or(oneOf('current', 'former'), 'current'),
  created_at: or(text, ''),
};
export type EmployeeReview = Read<typeof readReview>;
const readReview = record(reviewFields);
/** Anonymous reviews of an employer by its employees. */
export type EmployerReviews = Read<typeof readEmployerReviews>;
export const readEmployerReviews = record({
  count: or(number, 0),
  average: or(number, 0),
  /** The number of reviews by rating. */
  distribution: table(number),
  items: list(readReview),
  /** The user's own review: "published" or "pending". Any other status means that it was refused. */
  mine: orNull(record({ ...reviewFields, status: text, reason: or(text, '') })),
  canReview: or(flag, false),
  /** The server's message about a review that the user has just sent. */
  message: maybe(text),
});
