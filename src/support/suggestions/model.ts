/*
 * Holds the labels, tones and limits of suggestions, and turns untyped form input into a valid
 * suggestion or an error message. The keys of the label tables are also the source of the types
 * and of the checks at run time, so a new topic, status or contact choice starts with a new key
 * there.
 */
import type { Tone } from '@/kit/look/tones';
import { hasKey } from '@/lib/collections';

export const SUGGESTION_TOPICS = {
  feature: 'ميزة جديدة',
  design: 'تحسين التصميم وسهولة الاستخدام',
  bug: 'مشكلة أو خطأ',
  categories: 'الأقسام والفئات',
  other: 'أخرى',
} as const;

export const SUGGESTION_STATUSES = {
  new: 'جديد',
  studying: 'قيد الدراسة',
  accepted: 'مقبول للتنفيذ',
  done: 'تم التنفيذ',
  declined: 'غير مناسب حاليًا',
} as const;

/**
 * The Record type makes the compiler demand a tone for every status, so a status added above can't
 * be forgotten here.
 */
export const SUGGESTION_TONE: Record<keyof typeof SUGGESTION_STATUSES, Tone> = {
  new: 'navy',
  studying: 'amber',
  accepted: 'blue',
  done: 'green',
  declined: 'grey',
};

export const SUGGESTION_CONTACTS = {
  app: 'الرد داخل تافريو يكفيني',
  phone: 'لا مانع من التواصل على رقمي لمناقشة الفكرة',
} as const;

/**
 * Both ends are allowed, and lengths are counted after cleaning: a title of 4 or of 120 characters
 * passes.
 */
export const SUGGESTION_LIMITS = { titleMin: 4, titleMax: 120, bodyMin: 15, bodyMax: 3000 };

type SuggestionTopic = keyof typeof SUGGESTION_TOPICS;
type SuggestionStatus = keyof typeof SUGGESTION_STATUSES;
export type SuggestionContact = keyof typeof SUGGESTION_CONTACTS;

const isSuggestionTopic = (value: unknown): value is SuggestionTopic =>
  hasKey(SUGGESTION_TOPICS, value);
export const isSuggestionStatus = (value: unknown): value is SuggestionStatus =>
  hasKey(SUGGESTION_STATUSES, value);
const isSuggestionContact = (value: unknown): value is SuggestionContact =>
  hasKey(SUGGESTION_CONTACTS, value);

export interface Suggestion {
  topic: SuggestionTopic;
  title: string;
  body: string;
  contact: SuggestionContact;
}

type Verdict = { ok: true; value: Suggestion } | { ok: false; error: string };

/** Returns the cleaned suggestion, or an error message if it is invalid. */
export function validateSuggestion(input: Record<keyof Suggestion, unknown>): Verdict {
  const { topic, contact } = input;
  // Each run of white space in the title becomes one space, so a pasted line break can't split it.
  // The text below is only trimmed, which keeps its paragraphs.
  const title = textOf(input.title).replace(/\s+/g, ' ').trim();
  const body = textOf(input.body).trim();
  const { titleMin, titleMax, bodyMin, bodyMax } = SUGGESTION_LIMITS;
  const refuse = (error: string) => ({ ok: false, error }) as const;
  // The checks stop at the first failure, so the user gets one message at a time, in the order
  // topic, title, text.
  if (!isSuggestionTopic(topic)) return refuse('اختر نوع الاقتراح.');
  if (title.length < titleMin) return refuse(`اكتب عنوانًا للاقتراح من ${titleMin} أحرف على الأقل.`);
  if (title.length > titleMax) return refuse(`العنوان طويل: الحد ${titleMax} حرفًا.`);
  if (body.length < bodyMin) return refuse(`اشرح فكرتك في ${bodyMin} حرفًا على الأقل.`);
  if (body.length > bodyMax) return refuse(`التفاصيل طويلة: الحد ${bodyMax} حرف.`);
  // An unknown contact choice doesn't refuse the suggestion but falls back to "app", the choice
  // that doesn't agree to a call.
  return {
    ok: true,
    value: { topic, title, body, contact: isSuggestionContact(contact) ? contact : 'app' },
  };
}

/**
 * Anything but a string counts as empty text, so null ends in the "too short" message and not in
 * an exception.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
