/*
 * Checks how a delivery date is worked out, from the day in Cairo through processing and transit
 * to the slots a shopper can pick. The promise cases share one shop from shopWith and override
 * single delivery rules, so each row shows the effect of one change. The helpers for the Cairo day
 * and for slots are then tested on their own.
 */
import type { DeliveryRules } from '@/core/wire/studio/commerce';
import { exampleShop, line, offer, OWNER } from '@/testing/shop';

import { cairo } from './cairo';
import type { StudioDatabase } from './database';
import { promiseFor } from './promise';
import { slotDays } from './slots';

// In January, Cairo is two hours ahead of UTC. The 15th is a Wednesday.
const BEFORE_CUTOFF = '2025-01-15T11:59:00.000Z';
/**
 * This is 14:00 in Cairo, exactly the cutoff, and already counts as too late for that day.
 */
const AT_CUTOFF = '2025-01-15T12:00:00.000Z';
const THURSDAY = '2025-01-16T08:00:00.000Z';
/**
 * In Cairo it is 22:00, past the cutoff but still Thursday.
 */
const LATE_THURSDAY = '2025-01-16T20:00:00.000Z';
/**
 * Friday is weekday 5, the number that the cases with a day off list as closed.
 */
const FRIDAY = '2025-01-17T08:00:00.000Z';

/**
 * Passing undefined leaves the shop without delivery rules, which leads to the seller's own days.
 * An empty object keeps the defaults below. The second number is the sofa stock of the one branch,
 * which lies in Cairo.
 */
function shopWith(delivery: Partial<DeliveryRules> | undefined, nasrStock = 0): StudioDatabase {
  const rules = {
    key: '1:house',
    seller: OWNER,
    company: 'house',
    slots: [],
    branchGov: { nasr: 'cairo' },
    at: '',
    delivery: delivery && {
      processingDays: 1,
      cutoff: '14:00',
      defaultDays: 3,
      localDays: 1,
      zones: { giza: 2 },
      closed: [],
      ...delivery,
    },
  };
  return exampleShop({ rules: [rules], meta: { sofa: { branchStock: { nasr: nasrStock } } } });
}

/**
 * The days run from the Cairo date of the order to the promised date, so the 15th to the 19th is
 * 4.
 */
type Case = [
  what: string,
  promise: { date: string; days: number; basis?: string },
  now: string,
  delivery: Partial<DeliveryRules> | undefined,
  options: { governorate?: string; carrier?: string; nasrStock?: number },
];

// Before the cutoff, one day of processing leads from the 15th to the 16th and three of transit to
// the 19th. At the cutoff everything moves by a day. With Fridays closed, processing from Thursday
// the 16th ends on Saturday the 18th, and transit on the 21st. Express takes one day off the
// default of three, but cannot take transit below zero.
test.each<Case>([
  ['before the cutoff', { date: '2025-01-19', days: 4, basis: 'default' }, BEFORE_CUTOFF, {}, {}],
  ['at the cutoff', { date: '2025-01-20', days: 5 }, AT_CUTOFF, {}, {}],
  ['on a day off', { date: '2025-01-21', days: 4 }, FRIDAY, { processingDays: 0, closed: [5] }, {}],
  ['a day before a day off', { date: '2025-01-21', days: 5 }, THURSDAY, { closed: [5] }, {}],
  ['late before a day off', { date: '2025-01-22', days: 6 }, LATE_THURSDAY, { closed: [5] }, {}],
  [
    'to a zone',
    { date: '2025-01-19', days: 3, basis: 'zone' },
    THURSDAY,
    {},
    { governorate: 'giza' },
  ],
  [
    'to no zone',
    { date: '2025-01-20', days: 4, basis: 'zone' },
    THURSDAY,
    {},
    { governorate: 'qena' },
  ],
  [
    'from a near branch',
    { date: '2025-01-18', days: 2, basis: 'local-stock' },
    THURSDAY,
    {},
    { governorate: 'cairo', nasrStock: 2 },
  ],
  [
    'from a branch with too little',
    { date: '2025-01-20', days: 4, basis: 'zone' },
    THURSDAY,
    {},
    { governorate: 'cairo', nasrStock: 1 },
  ],
  ['by express', { date: '2025-01-19', days: 3 }, THURSDAY, {}, { carrier: 'express' }],
  [
    'by express, without transit',
    { date: '2025-01-17', days: 1 },
    THURSDAY,
    { defaultDays: 0 },
    { carrier: 'express' },
  ],
  [
    'by the seller’s own days',
    { date: '2025-01-21', days: 5, basis: 'seller-days' },
    THURSDAY,
    undefined,
    {},
  ],
  [
    'by the seller’s days, express',
    { date: '2025-01-19', days: 3 },
    THURSDAY,
    undefined,
    { carrier: 'express' },
  ],
])(
  'an order %s is promised for %j',
  (_, promise, now, delivery, { governorate, carrier, nasrStock }) => {
    // Two sofas are ordered, so a branch stock of 2 counts as local and a stock of 1 does not.
    const lines = [line('sofa', 2)];
    const offers = [offer('sofa')];
    const shop = shopWith(delivery, nasrStock);
    const actual = promiseFor(shop, OWNER, 'house', offers, lines, governorate, now, carrier);
    // The promised moment is 21:00 in Cairo on that date, which is 19:00 UTC in January.
    expect(actual).toMatchObject({ ...promise, at: `${promise.date}T19:00:00.000Z` });
  },
);

describe('the day in Cairo', () => {
  // A Cairo day is represented by midnight UTC of its calendar date, not by the moment it begins
  // in Cairo.
  const midnight = (date: string) => Date.parse(`${date}T00:00:00Z`);

  test('begins before the UTC day, in summer by three hours', () => {
    expect(cairo('2025-01-15T22:30:00Z')).toEqual({ day: midnight('2025-01-16'), minutes: 30 });
    expect(cairo('2025-07-15T21:30:00Z')).toEqual({ day: midnight('2025-07-16'), minutes: 30 });
  });

  test('is worked out with a fixed offset if the phone has no time zone data', () => {
    const parts = jest.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts');
    parts.mockImplementation(() => {
      throw new RangeError('Africa/Cairo');
    });
    // The fallback adds two hours even in July: 22:30 UTC becomes 00:30, where summer time would
    // give 01:30.
    expect(cairo('2025-07-15T22:30:00Z')).toEqual({ day: midnight('2025-07-16'), minutes: 30 });
    // The spy sits on a shared prototype, so it must be removed before later tests format dates.
    parts.mockRestore();
  });
});

test('slotDays begins with the promised day and leaves out full days', () => {
  // The slot runs on Fridays: the 17th, 24th and 31st. With a capacity of 2, the 24th is full and
  // drops out, and the others have one place left.
  const slot = { id: 'noon', label: '', from: '12:00', to: '14:00', days: [5], capacity: 2 };
  const used = (date: string) => (date === '2025-01-24' ? 2 : 1);
  expect(slotDays(slot, '2025-01-17', used)).toEqual([
    { date: '2025-01-17', free: 1 },
    { date: '2025-01-31', free: 1 },
  ]);
  // Six days come back although every day is free, and the list continues across the end of the
  // month.
  const daily = slotDays({ ...slot, days: [0, 1, 2, 3, 4, 5, 6] }, '2025-01-27', () => 0);
  expect(daily.map(({ date }) => date.slice(5))).toEqual([
    '01-27',
    '01-28',
    '01-29',
    '01-30',
    '01-31',
    '02-01',
  ]);
});
