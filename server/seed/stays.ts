/*
 * Describes homes with their rules, closed periods and bookings as plain data, in which days are
 * offsets from today. Pending requests for the first home overlap (days 9 to 12 and 10 to 14),
 * while the accepted bookings of both homes stay clear of one another and of the closed periods.
 */
import type { PersonKey } from './people';

interface SeededStay {
  titleStart: string;
  nightlyPrice: number;
  /**
   * The second home repeats its minimum of 3 nights in the text of `rules`, so the two have to
   * change together.
   */
  minNights: number;
  maxGuests: number;
  rules: string;
  /** Closed periods in days from today, each with its reason. */
  blocks: [from: number, to: number, note: string][];
  bookings: {
    guest: PersonKey;
    /** Counted from today. */
    days: [from: number, to: number];
    /**
     * Stays within `maxGuests`; the largest party, 6, fills the first home exactly.
     */
    guests: number;
    /**
     * A declined request may cover days that are taken: days 4 to 6 of the first home lie inside
     * the accepted 3 to 7.
     */
    status: 'pending' | 'accepted' | 'declined' | 'cancelled';
    note?: string;
    reason?: string;
  }[];
}

/** Homes that are let by the night. */
export const SEEDED_STAYS: readonly SeededStay[] = [
  {
    titleStart: 'شاليه غرفتين على البحر',
    nightlyPrice: 2800,
    minNights: 2,
    maxGuests: 6,
    rules: 'للعائلات فقط. الوصول بعد 2 ظهرًا والمغادرة قبل 12، وممنوع التدخين داخل الغرف.',
    blocks: [[24, 28, 'صيانة التكييف']],
    bookings: [
      {
        guest: 'buyer',
        days: [9, 12],
        guests: 4,
        status: 'pending',
        note: 'أسرة من أربعة أفراد. ينفع نوصل قبل الظهر؟',
      },
      { guest: 'omar', days: [10, 14], guests: 5, status: 'pending' },
      { guest: 'noha', days: [3, 7], guests: 6, status: 'accepted', note: 'معانا طفلين صغيرين.' },
      { guest: 'tarek', days: [16, 21], guests: 2, status: 'accepted' },
      { guest: 'buyer', days: [4, 6], guests: 4, status: 'declined' },
      { guest: 'hoda', days: [30, 33], guests: 3, status: 'cancelled' },
    ],
  },
  {
    titleStart: 'شاليه للتصييف في رأس البر',
    nightlyPrice: 1300,
    minNights: 3,
    maxGuests: 6,
    rules: 'الحجز من 3 ليالٍ. التأمين يُرد عند المغادرة بعد مراجعة الشاليه.',
    blocks: [
      [0, 2, ''],
      [40, 47, 'العائلة'],
    ],
    bookings: [
      { guest: 'karim', days: [5, 12], guests: 4, status: 'accepted' },
      { guest: 'buyer', days: [20, 24], guests: 3, status: 'accepted', note: 'شكرًا لك.' },
    ],
  },
];
