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

/** A skill test that somebody passed. */
export type SkillBadge = Read<typeof readSkillBadge>;
const readSkillBadge = record({
  /** The test. */
  test: readId,
  skill: text,
  /** Percent. */
  score: number,
});

/** By account. */
export const readBadgesOf = record({ badges: table(list(readSkillBadge)) });

const readJobName = record({ id: number, title: text });

/** Whether employers find somebody, and what they find. */
export type TalentProfile = Read<typeof readTalentProfile>;
export const readTalentProfile = record({
  openToWork: or(flag, false),
  /** The CV says enough to be shown. */
  cvReady: or(flag, false),
  cv: or(record({ headline: or(text, '') }), { headline: '' }),
  badges: list(readSkillBadge),
  /** To choose from, each with its governorate. */
  cities: list(record({ id: number, name: text, gov: text })),
  cityId: orNull(number),
  experienceYears: or(number, 0),
  desiredTitle: or(text, ''),
});

export type JobSuggestion = Read<typeof readSuggestion>;
const readSuggestion = record({
  /** The listing. */
  id: number,
  title: text,
  /** The subcategory. */
  sub: or(text, ''),
  city: or(text, ''),
  salary: orNull(record({ min: number, max: number, currency: text, period: or(text, '') })),
  /** Why it suits. */
  reasons: list(text),
});
export const readSuggestedJobs = record({
  /** The CV says enough to suggest anything. */
  ready: or(flag, false),
  items: list(readSuggestion),
});

export type CandidateCard = Read<typeof readCandidate>;
const readCandidate = record({
  /** The account. */
  id: number,
  /** The first one only. */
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
  /** The employer's open jobs: one of them is the reason to write. */
  jobs: list(readJobName),
  hasMore: or(flag, false),
});

/** The reply to whatever starts a conversation about work. */
export const readTalkStarted = record({ conversation: number });

/** Null where the sample is too small to tell. */
export type SalarySample = Read<typeof readSample>;
const readStats = record({
  /** Pounds a month. */
  median: number,
  p25: number,
  p75: number,
  /** Advertised jobs. */
  n: number,
});
const readSample = record({ stats: orNull(readStats), n: number });
export type SalaryReport = Read<typeof readSalaries>;
export const readSalaries = record({
  /** Only where a city was asked for. */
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
  /** How many. */
  questions: number,
  pass_pct: number,
  description: or(text, ''),
  badge: orNull(record({ score: number })),
  /** The latest attempt. */
  last: orNull(record({ score: number })),
  /** ISO time before which it can't be tried again. */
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

/** Applications to a job without a CV. */
export type QuickApplyInfo = Read<typeof readQuickApplyInfo>;
export const readQuickApplyInfo = record({
  /** The employer takes them. */
  quickApply: or(flag, false),
  /** How many came; for the owner only. */
  count: maybe(number),
  /** The viewer has sent one. */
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

/** Quick applications from both sides: to one's own jobs, and one's own. */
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
/** What employees say of an employer, without their names. */
export type EmployerReviews = Read<typeof readEmployerReviews>;
export const readEmployerReviews = record({
  count: or(number, 0),
  average: or(number, 0),
  /** By rating. */
  distribution: table(number),
  items: list(readReview),
  /** "published", "pending", or it was refused for a reason. */
  mine: orNull(record({ ...reviewFields, status: text, reason: or(text, '') })),
  canReview: or(flag, false),
  /** What became of a review that was just sent. */
  message: maybe(text),
});
