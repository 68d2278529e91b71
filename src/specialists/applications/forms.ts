/*
 * Builds the forms behind the actions on a job application: changing its stage, assigning it,
 * delivering a test, scoring that test and withdrawing. Each function takes the workspace and the
 * application, opens a form filled from the application's current values, and on saving sends one
 * named action with the application's id. Nothing is changed locally here; the functions only read
 * the state and send.
 */
import type { JobApplication } from '@/core/wire/specialists/hiring';
import type { Entries, FormField } from '@/kit/forms/formModel';
import { plainItems } from '@/lib/collections';

import { linesField } from '../fields';
import { stagesFor } from '../jobs/rules';
import { YES_NO } from '../labels';
import { asTexts, type SpecialistWorkspace } from '../workspace';

/** Opens the form that moves a candidate to another stage, with a note for the employer's team. */
export const openStageForm = (
  { open, send, state }: SpecialistWorkspace,
  { id, listing: listingId, status, notes }: JobApplication,
) =>
  open({
    title: 'متابعة المرشح',
    fields: [
      {
        key: 'status',
        label: 'مرحلة الطلب',
        kind: 'choice',
        required: true,
        items: plainItems(
          stagesFor(
            state.jobs.find((job) => job.listing === listingId),
            { status },
          ),
        ),
      },
      linesField('notes', 'ملاحظة داخلية لا يراها المتقدم'),
    ],
    initial: { status, notes },
    // The id comes after the entries so that no entry can replace it.
    save: (entries) => send('application.stage', { ...entries, id }),
  });

/** Opens the form that assigns an application to somebody of the hiring team. */
export function openAssigneeForm(
  { open, send, state }: SpecialistWorkspace,
  { id, company, assigned }: JobApplication,
) {
  // Without a matching team the list is empty, and the form opens with no one to choose.
  const members = state.hiringTeams.find((team) => team.id === company)?.members ?? [];
  open({
    title: 'توزيع طلب التوظيف',
    fields: [
      {
        key: 'user',
        label: 'مسؤول نشط',
        kind: 'choice',
        items: members.map(({ user, name }) => ({ value: user, label: name })),
      },
    ],
    // Somebody who has left the team isn't among the choices, and isn't sent.
    initial: { user: members.find(({ user }) => user === assigned)?.user ?? null },
    // No choice is sent as 0 rather than null.
    save: ({ user }) => send('application.assign', { id, user: user ?? 0 }),
  });
}

/**
 * Opens the form for delivering the test. It starts with the work delivered earlier, if there is
 * any, so delivering again means editing that text.
 */
export const openWorkForm = ({ open, send }: SpecialistWorkspace, { id, work }: JobApplication) =>
  open({
    title: 'تسليم الاختبار',
    fields: [{ ...linesField('body', 'ملخص العمل ورابط التسليم إن وجد'), required: true }],
    initial: { body: work?.body ?? '' },
    // `entries` holds just `body`, the form's single field.
    save: (entries) => send('application.work', { ...entries, id }),
  });

/** Opens the form that scores a candidate's test. An empty score keeps the earlier one. */
export function openAssessmentForm(
  { open, send }: SpecialistWorkspace,
  { id, assignment, assessment }: JobApplication,
) {
  // A copy, because matched scores are removed from it below and the application's own array must
  // stay as it is.
  const earlierScores = [...(assessment?.scores ?? [])];
  // Pairs each criterion with its earlier score by title, in order. With two criteria called "A"
  // and earlier scores A: 7 and A: 3, the first takes 7 and removes it, so the second finds 3.
  const criteria = (assignment?.rubric ?? []).map(({ title, max }, index) => {
    const position = earlierScores.findIndex((earlierScore) => earlierScore.title === title);
    // For a title without an earlier score `position` is -1, which reads undefined from the array.
    // The field then shows no hint.
    const score = earlierScores[position]?.score;
    // Uses each score once, because two criteria may share a title.
    if (position >= 0) earlierScores.splice(position, 1);
    // The index is the field's key, since titles may repeat and would make two fields share one
    // entry.
    return { key: String(index), title, max, score };
  });
  open({
    title: 'التقييم اليدوي',
    fields: [
      ...criteria.map(
        ({ key, title, max, score }) =>
          ({
            key,
            label: `${title} — من 0 إلى ${max}`,
            kind: 'decimal',
            min: 0,
            max,
            hint: score === undefined ? '' : `الدرجة الحالية ${score}، وتبقى إن تركت الخانة فارغة.`,
          }) satisfies FormField,
      ),
      linesField('feedback', 'ملاحظات تظهر للمتقدم'),
    ] as FormField[],
    initial: { feedback: assessment?.feedback ?? '' },
    save(entries: Entries) {
      // Only null or undefined falls back to the earlier score. If 7 was given before, an empty
      // field sends 7 again, while an entered 0 stays 0.
      const scores = criteria.map(({ key, score }) => [key, entries[key] ?? score]);
      const values = asTexts({ ...entries, ...Object.fromEntries(scores) });
      return send('application.assess', { id, scores: values, feedback: values['feedback'] });
    },
  });
}

export const openWithdrawalForm = ({ open, send }: SpecialistWorkspace, { id }: JobApplication) =>
  open({
    title: 'سحب الطلب',
    fields: [
      {
        key: 'confirm',
        label: 'أؤكد السحب وحذف السيرة من هذا الطلب',
        kind: 'choice',
        required: true,
        items: YES_NO,
        // Besides being required, the answer has to be yes. The form starts with no, so it can't
        // be saved without a deliberate change.
        check: (value) => (value === 'true' ? undefined : 'أكد السحب أولًا.'),
      },
    ],
    initial: { confirm: 'false' },
    // The confirmation itself isn't sent; it only guards the form.
    save: () => send('application.withdraw', { id }),
  });
