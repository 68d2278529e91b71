/*
 * Describes the forms for assigning a thread, fixing its deal and suggesting a meeting. Each
 * function takes a thread and the page's `send`, and returns fields, initial values and a `save`
 * that sends one action with the thread's id. The caller passes the result to `open`.
 */
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { TeamThread } from '@/core/wire/studio/team';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';
import { inDays } from '@/lib/dates';
import { say } from '@/locale/say';

import { salesStaff } from '../rights';
import type { Team } from '../team';

/**
 * Taken from `Team`, so the forms follow any change to the signature of `send`.
 */
type Send = Team['send'];

const MAX_LENGTH = 2000;

export const assignForm = (
  thread: TeamThread,
  companies: readonly StudioCompany[],
  send: Send,
): PageForm =>
  anyForm({
    title: 'الموظف المسؤول',
    fields: [
      {
        key: 'user',
        label: 'موظف نشط',
        kind: 'choice',
        required: true,
        items: salesStaff(companies, thread).map(({ user, name }) => ({
          value: user,
          label: name,
        })),
      },
    ],
    initial: { user: thread.assigned },
    // The thread's id goes along because the form's values hold nothing but the chosen user.
    save: ({ user }) => send('ops.assign', { id: thread.id, user }),
  });

/**
 * Without an earlier deal the price starts at 0, which is below the field's minimum of 0.01, so
 * the seller has to enter one.
 */
export const dealForm = ({ id, deal }: TeamThread, send: Send): PageForm<typeof DEAL_FIELDS> => ({
  title: say('تفاصيل العرض', 'Deal terms'),
  fields: DEAL_FIELDS,
  initial: { price: deal?.price ?? 0, quantity: 1, expires: inDays(7) },
  // The quantity is edited as a number but sent as a string, so 3 becomes "3".
  save: ({ price, quantity, delivery, expires }) =>
    send('ops.deal', { price, quantity: String(quantity), delivery, expires, id }),
});

export const meetingForm = ({ id }: TeamThread, send: Send): PageForm<typeof MEETING_FIELDS> => ({
  title: 'مكان اللقاء',
  fields: MEETING_FIELDS,
  initial: { at: inDays(7) },
  save: ({ name, address, at }) => send('ops.meeting', { name, address, at, id }),
});

/**
 * `as const` keeps the keys as literal types, from which `PageForm` can type the values passed to
 * `save`.
 */
const DEAL_FIELDS = [
  { key: 'price', label: 'سعر الوحدة', kind: 'money', required: true, min: 0.01 },
  { key: 'quantity', label: 'الكمية', kind: 'whole', required: true, min: 1 },
  { key: 'delivery', label: 'التسليم والشروط', required: true, maxLength: MAX_LENGTH },
  { key: 'expires', label: 'ينتهي YYYY-MM-DDTHH:mm', kind: 'moment', required: true },
] as const;

const MEETING_FIELDS = [
  { key: 'name', label: 'اسم مكان عام واضح', required: true, maxLength: MAX_LENGTH },
  { key: 'address', label: 'العنوان ونقطة اللقاء', required: true, maxLength: MAX_LENGTH },
  { key: 'at', label: 'الموعد YYYY-MM-DDTHH:mm', kind: 'moment', required: true },
] as const;
