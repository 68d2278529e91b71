/** @jest-environment node */
import { HOUR } from '@/lib/durations';
import { openSpecialists } from '@/testing/specialists';

import { idOfPerson } from '../seed/people';

/**
 * Only the start of the job's title. open() matches it with startsWith, so the full title may go
 * on after it.
 */
const JOB = 'مطلوب مسؤول مبيعات أونلاين';

/** Both demo accounts, and the fields with which the buyer can apply for one of the seller's jobs. */
async function open() {
  const { buyer, seller, pass } = await openSpecialists();
  const { listings, jobs } = await buyer.see();
  const listing = listings.find(({ title }) => title.startsWith(JOB))!.id;
  // The answers are keyed by question id, so the ids have to come from the job itself. The
  // resulting fields are complete, and each refusal below is provoked by overriding one of them.
  const { questions } = jobs.find((job) => job.listing === listing)!;
  const apply = {
    listing,
    consent: true,
    answers: Object.fromEntries(questions.map(({ id }) => [id, 'نعم'])),
  };
  return { buyer, seller, listing, apply, pass };
}

const buyerId = idOfPerson('buyer');

test('a member can apply to an open job once, with consent and all answers', async () => {
  const { buyer, seller, apply, pass } = await open();
  await expect(seller.act('job.apply', apply)).rejects.toThrow('لا يمكنك التقديم على إعلانك.');
  await expect(buyer.act('job.apply', { ...apply, consent: false })).rejects.toThrow('وافق');
  await expect(buyer.act('job.apply', { ...apply, answers: {} })).rejects.toThrow('أجب');
  // The repeated requestId is what makes the second sending harmless: the list still holds one
  // application for this listing. The same fields without a requestId count as a new attempt and
  // are refused.
  const [application] = (await buyer.act('job.apply', { ...apply, requestId: 'a' })).applications;
  // The reply was lost, so the app sends the request again.
  const reply = await buyer.act('job.apply', { ...apply, requestId: 'a' });
  expect(reply.applications.filter(({ listing }) => listing === apply.listing)).toHaveLength(1);
  await expect(buyer.act('job.apply', apply)).rejects.toThrow('سبق');

  // Withdrawing lets the member apply again. The second application is withdrawn too, so that the
  // last refusal is about the job having ended, 40 days later, and not about an earlier
  // application.
  await buyer.act('application.withdraw', { id: application!.id });
  await buyer.act('job.apply', apply);
  pass(40 * 24 * HOUR);
  const [second] = (await buyer.see()).applications;
  await buyer.act('application.withdraw', { id: second!.id });
  await expect(buyer.act('job.apply', apply)).rejects.toThrow('انتهى');
});

test('an employer’s notes on an application are hidden from the candidate, who can withdraw the application and its CV', async () => {
  const { buyer, seller, apply } = await open();
  // Both uploads declare the type application/pdf and the name cv.pdf, so their different results
  // depend on the content alone.
  const upload = (content: string) => {
    const form = new FormData();
    form.append('file', new Blob([content], { type: 'application/pdf' }), 'cv.pdf');
    return buyer.send('/api/m/cv-files', form);
  };
  expect((await upload('a picture, renamed')).status).toBe(400);
  const file = await (await upload('%PDF')).json();
  const { profile } = await buyer.see();
  await buyer.act('cv.save', { ...profile, files: [file] });
  // Access to the CV file follows the application: the seller gets 404 before the buyer applies,
  // 200 while the application stands, and 404 again once it is withdrawn.
  expect((await seller.send(file.uri)).status).toBe(404);

  const { id } = (await buyer.act('job.apply', apply)).applications[0]!;
  expect((await seller.send(file.uri)).status).toBe(200);
  await expect(buyer.act('application.stage', { id, status: 'مقبول' })).rejects.toThrow('ليس لك');
  await seller.act('application.stage', { id, status: 'يوم تجربة في المتجر', notes: 'سر' });
  const applicationFor = async (person: typeof buyer) =>
    (await person.see()).applications.find((application) => application.id === id)!;
  expect(await applicationFor(buyer)).toMatchObject({ status: 'يوم تجربة في المتجر', notes: '' });

  // Changing only the notes adds no stage to the history.
  await seller.act('application.stage', { id, status: 'يوم تجربة في المتجر', notes: 'سر آخر' });
  // toMatchObject also compares the length of arrays, so two empty objects mean exactly two
  // entries in the history, whatever they contain.
  expect(await applicationFor(seller)).toMatchObject({ notes: 'سر آخر', history: [{}, {}] });

  await buyer.act('application.withdraw', { id });
  // The employer can still find the withdrawn application, but the CV in it is blank.
  expect((await applicationFor(seller)).cv).toMatchObject({ headline: '', contact: '', files: [] });
  expect((await seller.send(file.uri)).status).toBe(404);
  await expect(seller.act('application.view', { id })).rejects.toThrow('سحب');
});

test('an appointment is confirmed by the invited side, and can be marked as done only after its start', async () => {
  const { buyer, seller, listing, apply, pass } = await open();
  const time = new Date(Date.now() + 24 * HOUR).toISOString();
  const invitation = { listing, kind: 'interview', guest: buyerId, at: time, duration: '30' };
  // The guest must have applied for this listing. The same invitation is refused here and accepted
  // after job.apply.
  await expect(seller.act('appointment.create', invitation)).rejects.toThrow('من تقدّم');
  await buyer.act('job.apply', apply);
  await expect(
    seller.act('appointment.create', { ...invitation, at: '2001-05-01T00:00:00Z' }),
  ).rejects.toThrow('موعدًا قادمًا');

  const { id } = (await seller.act('appointment.create', invitation)).appointments[0]!;
  const answer = (person: typeof buyer, status: string) =>
    person.act('appointment.respond', { id, status });
  await expect(answer(seller, 'confirmed')).rejects.toThrow('لم تعد هذه الخطوة ممكنة');
  await answer(buyer, 'confirmed');
  await expect(answer(seller, 'done')).rejects.toThrow('لم تعد هذه الخطوة ممكنة');
  // The appointment starts 24 hours ahead, so 25 hours puts the clock past its start. The answer
  // that was refused just before now passes.
  pass(25 * HOUR);
  const { appointments } = await answer(seller, 'done');
  expect(appointments.find((appointment) => appointment.id === id)?.status).toBe('done');
});
