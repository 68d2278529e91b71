/*
 * Feeds raw server documents through their readers into the two planning functions and checks
 * which reminders come out, in which order and with which route. Going through the readers also
 * covers fields that a document leaves out or fills with unreadable values.
 */
import { readSpecialists } from '@/core/wire/specialists/document';
import { readStudio } from '@/core/wire/studio/document';

import { specialistReminders, studioReminders, type DeviceReminder } from './reminderPlans';

/**
 * Passed as `now` to the functions, so the results don't depend on the day the tests run.
 */
const NOW = Date.parse('2026-03-01T12:00:00Z');
const inMinutes = (minutes: number) => new Date(NOW + minutes * 60_000).toISOString();

test('studioReminders are for the open tasks and the active recurring orders, the soonest first', () => {
  const studio = readStudio({
    hub: {
      tasks: [
        { id: 1, due: inMinutes(30) },
        { id: 2, due: inMinutes(10), remind: true },
        { id: 3, due: inMinutes(10), remind: false },
        { id: 4, due: inMinutes(10), done: true },
        { id: 5, due: inMinutes(10), archived: true },
        { id: 6, due: inMinutes(-1) },
        { id: 7, due: 'soon' },
      ],
    },
    recurring: [
      { id: 'a', next: inMinutes(10), active: true },
      { id: 'b', next: inMinutes(10), active: false },
    ],
  });
  // Task 1 has no `remind` and still appears, so only an explicit `false` turns a reminder off.
  // Task 6 was due a minute ago, and task 7 has no readable time, so both are dropped.
  expect(studioReminders(studio, NOW).map(({ id, route }) => [id, route])).toEqual([
    ['task-2', '/workspace?section=daily'],
    ['repeat-a', '/studio'],
    ['task-1', '/workspace?section=daily'],
  ]);
});

test('a recurring order has no time of day, so its reminder comes at nine on the phone’s clock', () => {
  // West of UTC this instant still falls on 30 March, yet the reminder belongs to the 31st. The
  // expected date is built in local time, where month 2 is March.
  const recurring = [{ id: 'a', next: '2026-03-31T00:00:00.000Z', active: true }];
  const [{ at }] = studioReminders(readStudio({ recurring }), NOW) as [DeviceReminder];
  expect(new Date(at)).toEqual(new Date(2026, 2, 31, 9));
});

test('studioReminders returns at most 25 reminders', () => {
  // Later ids are due sooner: task 29 in 31 minutes, task 0 in 60. Cutting after sorting keeps 29
  // down to 5 and drops the five latest.
  const tasks = Array.from({ length: 30 }, (_, id) => ({ id, due: inMinutes(60 - id) }));
  const ids = studioReminders(readStudio({ hub: { tasks } }), NOW).map(({ id }) => id);
  expect(ids).toHaveLength(25);
  expect([ids[0], ids[24]]).toEqual(['task-29', 'task-5']);
});

test('specialistReminders has the confirmed appointments and the unfinished repairs', () => {
  // Five minutes is sooner than the appointment's twenty, so the repair must come first although
  // appointments are listed before repairs in the code. Repair 4 has no visit and therefore no
  // time, so it is left out.
  const appointment = { at: inMinutes(5) };
  const specialists = readSpecialists({
    appointments: [
      { id: 1, at: inMinutes(20), status: 'confirmed' },
      { id: 2, at: inMinutes(20), status: 'proposed' },
    ],
    services: [
      { id: 1, status: 'working', appointment },
      { id: 2, status: 'completed', appointment },
      { id: 3, status: 'cancelled', appointment },
      { id: 4, status: 'working', appointment: null },
    ],
  });
  expect(specialistReminders(specialists, NOW).map(({ id, route }) => [id, route])).toEqual([
    ['service-1', '/specialists?section=services'],
    ['appointment-1', '/specialists?section=appointments'],
  ]);
});
