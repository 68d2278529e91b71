/*
 * Decides which actions a job application offers to the person looking at it. The choice rests on
 * who they are (the candidate, the listing's owner, a reviewer or a team manager) and on how far
 * the application has come. Most actions open a form over the workspace, while chat, marking as
 * viewed and opening a file run directly. Those three use a key made from ids, which the button
 * repeats in `busyWith` to show its own progress.
 */
import { useRouter } from 'expo-router';

import { openResume } from '@/core/privateFiles';
import { vtPost } from '@/core/topics';
import type { JobApplication } from '@/core/wire/specialists/hiring';
import { readTalkStarted } from '@/core/wire/talent';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { openExternal } from '@/kit/frames/links';
import { useInFront } from '@/kit/frames/useInFront';
import { fileTitle } from '@/locale/fileTitle';

import { openAppointmentForm } from '../appointments/form';
import { TEST_STAGE } from '../jobs/rules';
import { useSpecialistWorkspace } from '../workspace';
import {
  openAssessmentForm,
  openAssigneeForm,
  openStageForm,
  openWithdrawalForm,
  openWorkForm,
} from './forms';

/** The buttons of an application, for the candidate and for the employer's team. */
export function ApplicationActions({ application }: { application: JobApplication }) {
  const router = useRouter();
  const isInFront = useInFront();
  const workspace = useSpecialistWorkspace();
  const { state, me, act, run, busyWith } = workspace;
  const { id, listing, candidate, owner, cv, canReview, withdrawn, viewedAt, work } = application;
  // Separate from `canReview`, which comes with the application: the first decides on handing in a
  // test, the second on the reviewing tools.
  const isCandidate = candidate === me.id;
  const isActive = !withdrawn;
  // Undefined if the workspace doesn't list the job; the interview button is then left out, since
  // its form needs the listing.
  const jobListing = state.listings.find((job) => job.id === listing);
  // Undefined if the company has no team here or the member isn't in it, which hides the button
  // for assigning a recruiter.
  const role = state.hiringTeams
    .find((team) => team.id === application.company)
    ?.members.find(({ user }) => user === me.id)?.role;

  const openChat = () =>
    run(`talk ${id}`, async () => {
      // The server names the conversation to open, so the page can't change before the reply.
      const { conversation } = await vtPost('talent', 'application.chat', { id }).then(
        readTalkStarted,
      );
      // The member may have moved on while the request was running; without this test, the chat
      // would open over whatever they are looking at now.
      if (isInFront()) router.push(`/chat/${conversation}`);
    });

  // Withdrawing takes away the buttons that depend on `isActive`. Assigning a recruiter, opening
  // the files and opening the portfolio don't, so they remain under their own conditions. Marking
  // as viewed disappears once `viewedAt` is set, and assessment waits until there is work to
  // assess. File keys include the application's id: file 7 of application 3 is "3 7", so the same
  // file under another application doesn't look busy.
  return (
    <>
      {isActive && isCandidate && application.status === TEST_STAGE ? (
        <Button
          title="تسليم الاختبار العملي"
          onPress={() => openWorkForm(workspace, application)}
        />
      ) : null}
      {isActive && canReview ? (
        <Button
          title="تحديث المرحلة والملاحظة الخاصة"
          onPress={() => openStageForm(workspace, application)}
        />
      ) : null}
      <SmallButtons>
        {isActive && (isCandidate || owner === me.id) ? (
          <SmallButton
            title="مراسلة بخصوص هذا الطلب"
            busy={busyWith(`talk ${id}`)}
            onPress={() => void openChat()}
          />
        ) : null}
        {isActive && canReview && jobListing ? (
          <SmallButton
            title="جدولة مقابلة"
            onPress={() => openAppointmentForm(workspace, jobListing, candidate)}
          />
        ) : null}
        {isActive && canReview && work ? (
          <SmallButton
            title="تقييم الاختبار بالمعايير المعلنة"
            onPress={() => openAssessmentForm(workspace, application)}
          />
        ) : null}
        {isActive && canReview && !viewedAt ? (
          <SmallButton
            title="تسجيل مشاهدة الطلب"
            busy={busyWith(`view ${id}`)}
            onPress={() => void act('application.view', { id }, { key: `view ${id}` })}
          />
        ) : null}
        {canReview && (role === 'owner' || role === 'manager') ? (
          <SmallButton
            title="تعيين مسؤول توظيف"
            onPress={() => openAssigneeForm(workspace, application)}
          />
        ) : null}
        {cv.files.map((file) => (
          <SmallButton
            key={file.id}
            title={`فتح الملف: ${fileTitle(file.name)}`}
            busy={busyWith(`${id} ${file.id}`)}
            onPress={() => void run(`${id} ${file.id}`, () => openResume(file))}
          />
        ))}
        {canReview && cv.portfolio ? (
          <SmallButton title="فتح معرض الأعمال" onPress={() => openExternal(cv.portfolio)} />
        ) : null}
        {isActive && !canReview ? (
          <SmallButton
            danger
            title="سحب الطلب وحذف السيرة المشتركة"
            onPress={() => openWithdrawalForm(workspace, application)}
          />
        ) : null}
      </SmallButtons>
    </>
  );
}
