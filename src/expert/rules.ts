/*
 * Decides what one user action does to the stored decision files and shares. applyExpert creates
 * or finds the file, lets the matching entry of CHANGES work out the new fields, and only then
 * assigns to the state, so a refused action leaves nothing half done. Each change raises the
 * file's revision, which the next action has to send back. A share copies a few fields of a file
 * into a list of its own, so later edits of the file don't reach the recipient.
 */
import type { Id } from '@/core/wire/id';
import type { ExpertCandidate, ExpertRecord, ExpertShare } from '@/core/wire/specialists/expert';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import { hasKey } from '@/lib/collections';
import { deny } from '@/lib/deny';
import { numberOf } from '@/lib/digits';
import { HOUR } from '@/lib/durations';
import { TRADE_CURRENCIES } from '@/locale/markets';

import { expertValues, readNumber, readText } from './input';
import { sectorFor } from './sectors';
import type { ExpertSector } from './sectors/notation';

/** The decision files of all users. Records are never changed, but replaced. */
export interface ExpertState {
  /** Newest first. */
  records: ExpertRecord[];
  /** Missing until there is a share. */
  shares?: ExpertShare[];
}

/**
 * The time and the ids come from the caller, so one action uses a single time for all that it
 * writes.
 */
export interface ExpertContext {
  /** The user who acts. */
  actor: { id: number };
  /** Returns a new id at each call. */
  id: () => Id;
  /** An ISO time in UTC, so that times can be compared as texts. */
  now: string;
}

/** A listing that can be compared. */
type ComparedListing = Pick<SpecialistListing, 'id' | 'title' | 'category' | 'price' | 'attrs'>;

/**
 * The values are unknown: each has to pass a reader or a comparison before it is stored.
 */
type Body = Readonly<Record<string, unknown>>;

export const MAX_CANDIDATES = 4;
/** How long a share can last, in hours. */
const SHARE_HOURS = [1, 24, 168] as const;
const MAX_FILES = 100;
const MAX_SHARES = 100;

/**
 * Builds a new object at each call, because applyExpert assigns to the state that it is given.
 */
export const emptyExpert = (): ExpertState => ({ records: [] });

/** The files of one user. */
export const expertView = (state: ExpertState | undefined, user: number): ExpertRecord[] =>
  state?.records.filter(({ owner }) => owner === user) ?? [];

/** The current shares that a user has given or received. */
export const expertShares = (
  state: ExpertState | undefined,
  user: number,
  now: string,
): ExpertShare[] =>
  state?.shares?.filter(
    ({ owner, recipient, expires }) => (owner === user || recipient === user) && expires > now,
  ) ?? [];

/** Carries out the action of `body`, or throws an error message and changes nothing. */
export function applyExpert(
  state: ExpertState,
  body: Body,
  context: ExpertContext,
  listings: readonly ComparedListing[],
): void {
  const { actor, now } = context;
  const { records } = state;
  if (body.action === 'expert.create') {
    state.records = [newFile(state, body, context), ...records];
    return;
  }

  // Matching the owner too makes another user's file look the same as a missing one.
  const file = records.find(({ id, owner }) => id === body.id && owner === actor.id);
  if (!file) return deny('الملف غير موجود أو لا تملكه.');
  // If two devices have loaded revision 3, the first save makes it 4, and the second, which still
  // sends 3, is refused instead of overwriting the first.
  if (body.revision !== file.revision) deny('تغير الملف. حدّث الصفحة قبل الحفظ.');
  // This comes before the sector is looked up, so a file whose sector no longer exists can still
  // be deleted.
  if (body.action === 'expert.delete') {
    state.records = records.filter((record) => record !== file);
    // Shares hold their own copy of the title and checks, so they would outlive the file if they
    // weren't removed here.
    state.shares = state.shares?.filter(({ record }) => record !== file.id);
    return;
  }

  if (!hasKey(CHANGES, body.action)) return deny('عملية غير مدعومة.');
  const sector = sectorFor(file.sector) ?? deny('التخصص غير موجود.');
  // `shares` is split off because it belongs to the state; left in `change`, it would be stored
  // inside the record.
  const { shares, ...change } = CHANGES[body.action]!({
    file,
    body,
    sector,
    context,
    listings,
    shares: state.shares ?? [],
  });
  // The order matters: the change overrides the file, and revision and time override both. A field
  // that the change sets to undefined, such as an emptied budget, hides the old value and is then
  // dropped.
  const changedFile = withoutUndefined({
    ...file,
    ...change,
    revision: file.revision + 1,
    updatedAt: now,
  });
  state.records = records.map((record) => (record === file ? changedFile : record));
  // A change without shares, such as a save, leaves the list alone. An empty list is truthy, so
  // revoking the last share is stored too.
  if (shares) state.shares = shares;
}

function newFile(state: ExpertState, body: Body, { actor, id, now }: ExpertContext): ExpertRecord {
  const sector = sectorFor(readText(body.sector, 50));
  const title = readText(body.title, 120);
  if (!sector || title.length < 2) return deny('اختر تخصصًا واكتب عنوان الملف.');
  // Counts the actor's own files only: with 99 a new one is accepted, with 100 it is refused.
  if (expertView(state, actor.id).length >= MAX_FILES) deny('الحد الأقصى 100 ملف.');
  return {
    id: id(),
    owner: actor.id,
    sector: sector.id,
    title,
    currency:
      TRADE_CURRENCIES.find((currency) => currency === body.currency) ?? deny('اختر عملة صحيحة.'),
    ...withoutUndefined({ budget: readNumber(body.budget) }),
    values: expertValues(sector.id, body.values ?? {}),
    checks: {},
    stage: 0,
    note: '',
    candidates: [],
    revision: 1,
    history: [{ at: now, stage: 0, note: 'إنشاء الملف' }],
    updatedAt: now,
  };
}

interface ChangeInput {
  file: ExpertRecord;
  body: Body;
  sector: ExpertSector;
  context: ExpertContext;
  listings: readonly ComparedListing[];
  shares: readonly ExpertShare[];
}

/** The changed fields of the file, and the new list of shares if that changes, too. */
type Change = Partial<ExpertRecord> & { shares?: ExpertShare[] };

/**
 * Each entry gets a file whose owner and revision are already checked. It returns the new fields
 * or throws, and leaves the writing to applyExpert.
 */
const CHANGES: Readonly<Record<string, (input: ChangeInput) => Change>> = {
  'expert.save'({ file, body }) {
    const title = readText(body.title, 120);
    if (title.length < 2) deny('اكتب عنوانًا من حرفين على الأقل.');
    // These fields are replaced together, so the client has to send the whole form and not just
    // the edited field.
    return {
      title,
      budget: readNumber(body.budget),
      values: expertValues(file.sector, body.values ?? {}),
      note: readText(body.note, 2000),
    };
  },

  'expert.check'({ file, body: { key, checked }, sector }) {
    const check = readText(key, 10);
    // The pattern allows one spelling per index: "01" would be stored beside "1", and an empty
    // text would count as 0. With five checks, "4" is valid and "5" is not.
    const exists = /^(0|[1-9]\d*)$/.test(check) && Number(check) < sector.checks.length;
    if (!exists || typeof checked !== 'boolean') return deny('بند الفحص غير صالح.');
    return { checks: { ...file.checks, [check]: checked } };
  },

  'expert.stage'({ file, body, sector, context: { now } }) {
    const stage = readNumber(body.stage, sector.stages.length - 1);
    if (stage === undefined || !Number.isInteger(stage)) return deny('مرحلة غير صالحة.');
    const entry = { at: now, stage, note: readText(body.note, 500) };
    // Keeps the latest 100 entries; the 101st pushes out the oldest, which is the one about the
    // creation.
    return { stage, history: [...file.history, entry].slice(-100) };
  },

  'expert.candidate': (input) => ({ candidates: [...input.file.candidates, newCandidate(input)] }),

  'expert.candidate.remove'({ file, body }) {
    // An unknown id removes nothing, so the length stays the same and the action is refused.
    const candidates = file.candidates.filter(({ id }) => id !== body.candidate);
    return candidates.length < file.candidates.length
      ? { candidates }
      : deny('الاختيار غير موجود.');
  },

  'expert.share': (input) => ({ shares: withNewShare(input) }),

  'expert.revoke': ({ file, body, shares }) => ({
    shares: shares.filter(({ id, record }) => id !== body.share || record !== file.id),
  }),
};

export const EXPERT_ACTIONS = ['expert.create', ...Object.keys(CHANGES), 'expert.delete'];

/**
 * Builds a candidate from a listing or from typed text. A listing supplies its own price, and a
 * price in the body is then ignored; shipping and fees are typed in both cases.
 */
function newCandidate({ file, body, sector, context, listings }: ChangeInput): ExpertCandidate {
  if (file.candidates.length >= MAX_CANDIDATES) deny('قارن حتى 4 اختيارات داخل الملف.');
  const listing = body.listing === undefined ? undefined : findListing(body.listing, listings);
  if (listing && !acceptsListing(sector, listing)) deny('الإعلان من فئة مختلفة عن الملف.');
  // Only listings are checked for duplicates; typed candidates may repeat.
  if (listing && file.candidates.some((candidate) => candidate.listing === listing.id)) {
    deny('الإعلان موجود بالفعل.');
  }
  // A listing with an empty title falls back to the typed one.
  const title = listing?.title || readText(body.title, 140);
  if (title.length < 2) deny('اكتب اسم الاختيار.');
  // Prices are compared within one file, so a listing has to share its currency. A typed candidate
  // simply takes the file's.
  if (listing && currencyOf(listing) !== file.currency) deny('عملة الإعلان مختلفة عن عملة الملف.');
  return {
    id: context.id(),
    title,
    source: listing ? 'listing' : 'manual',
    ...withoutUndefined({
      listing: listing?.id,
      price: listing ? listing.price : readNumber(body.price),
      shipping: readNumber(body.shipping),
      fees: readNumber(body.fees),
    }),
    currency: file.currency,
    values: expertValues(sector.id, body.values ?? {}),
    note: readText(body.note, 500),
  };
}

/**
 * The id may come as text: "12" finds listing 12.
 */
const findListing = (id: unknown, listings: readonly ComparedListing[]) =>
  listings.find((listing) => listing.id === Number(id)) ?? deny('الإعلان غير متاح.');

/** Whether a sector takes listings of this category. */
export const acceptsListing = (
  { cat }: ExpertSector,
  { category }: Pick<ComparedListing, 'category'>,
) => !cat || cat === category;

/**
 * An empty currency counts as missing, so the next source is tried, and EGP comes last.
 */
export const currencyOf = ({ attrs }: Pick<ComparedListing, 'attrs'>): string =>
  String(attrs?.currency || attrs?._currency || 'EGP');

/** The current shares, with a new one that shows the finished checks of the file. */
function withNewShare({ file, body, sector, context, shares }: ChangeInput): ExpertShare[] {
  const { actor, now } = context;
  const recipient = numberOf(body.recipient);
  // Only the listed durations are found. None of them is 0, so `!hours` below means that there was
  // no match.
  const hours = SHARE_HOURS.find((hours) => hours === numberOf(body.hours));
  const isOther = Number.isSafeInteger(recipient) && recipient > 0 && recipient !== actor.id;
  if (!isOther || !hours) return deny('اختر مستلمًا ومدة مشاركة صحيحة.');
  // Stores the texts of the checks, not their indexes, so the recipient sees them as they were
  // when shared.
  const checks = sector.checks.filter((_, index) => file.checks[index]);
  if (!checks.length) deny('حدد بنود المعاينة المنجزة أولًا.');

  // Drops expired shares of all users, and the earlier share of this file with this recipient,
  // which the new one replaces.
  const otherShares = shares.filter(
    (share) => share.expires > now && (share.record !== file.id || share.recipient !== recipient),
  );
  // Counting after that removal lets a user with 100 active shares renew one: 99 are left, so it
  // passes.
  if (otherShares.filter(({ owner }) => owner === actor.id).length >= MAX_SHARES) {
    deny('اسحب إحدى المشاركات النشطة أولًا.');
  }
  return [
    ...otherShares,
    {
      id: context.id(),
      owner: actor.id,
      recipient,
      record: file.id,
      sector: file.sector,
      title: file.title,
      checks,
      issued: now,
      expires: new Date(Date.parse(now) + hours * HOUR).toISOString(),
    },
  ];
}

/**
 * Removes the keys themselves, so absent fields aren't stored. Null, 0 and empty texts stay.
 */
const withoutUndefined = <T extends object>(fields: T) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as T;
