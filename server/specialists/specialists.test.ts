/** @jest-environment node */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { HOUR } from '@/lib/durations';
import { openSpecialists as open } from '@/testing/specialists';

import { idOfPerson } from '../seed/people';

/**
 * The `seller` of the test data owns this offer, which is why they can add slots to it but can't
 * ask for a service on it.
 */
const OFFER = 'iphone-13-1';

test('a repair goes from request to collection, and each step is open to one side only', async () => {
  const { buyer, seller, now } = await open();
  // Counts from the test's own clock, so that slots lie in the future or past as the server sees
  // it.
  const inHours = (hours: number) => new Date(now() + hours * HOUR).toISOString();
  const fields = { offer: OFFER, type: 'repair', description: 'الشاشة لا تستجيب' };
  await expect(seller.act('service.request', fields)).rejects.toThrow('لا يمكنك طلب خدمة من نفسك.');
  const { id } = (await buyer.act('service.request', fields)).services[0]!;
  const move = (person: typeof buyer, status: string, quote?: unknown) =>
    person.act('service.transition', { id, status, quote });

  const NOT_NOW = 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.';
  await expect(move(buyer, 'quoted', 5000)).rejects.toThrow(NOT_NOW);
  // A refused quote must leave the status at `requested`, otherwise the valid quote on the next
  // line would fail.
  await expect(move(seller, 'quoted', null)).rejects.toThrow('اكتب قيمة العرض.');
  await move(seller, 'quoted', 5000);
  await expect(move(seller, 'accepted')).rejects.toThrow(NOT_NOW);
  await move(buyer, 'accepted');
  // Once the price is accepted, the buyer can no longer cancel.
  await expect(move(buyer, 'cancelled')).rejects.toThrow(NOT_NOW);

  // The duration is text, as from a form field. The appointment below must contain the number 60.
  const slotFields = { offer: OFFER, at: inHours(5), duration: '60' };
  await expect(buyer.act('service.slot', slotFields)).rejects.toThrow('هذا الجهاز ليس لك.');
  await expect(seller.act('service.slot', { ...slotFields, at: inHours(-1) })).rejects.toThrow(
    'موعدًا قادمًا',
  );
  // Looks for the slot by its time, because the list may hold others.
  const slot = (await seller.act('service.slot', slotFields)).slots.find(
    (slot) => slot.at === inHours(5),
  )!;
  // A booked slot disappears from the free ones even for the buyer who booked it.
  expect((await buyer.act('service.book', { id, slot: slot.id })).slots).not.toContainEqual(slot);

  await move(seller, 'working');
  await move(seller, 'ready');
  await move(buyer, 'completed');
  const steps = ['requested', 'quoted', 'accepted', 'working', 'ready', 'completed'];
  // `toMatchObject` compares the length of arrays, so the history must have exactly these six
  // entries: refused moves may not leave any. Their times aren't compared.
  expect((await seller.see()).services.find((service) => service.id === id)).toMatchObject({
    quote: 5000,
    appointment: { at: inHours(5), duration: 60 },
    history: steps.map((status) => ({ status })),
  });
});

test('a seller’s private serial numbers, codes and notes are hidden from buyers', async () => {
  const { buyer, seller } = await open();
  // Collects four single fields and then one value for each note, so the length of the result also
  // shows how many notes are visible.
  const secrets = ({ devices, vehicles, properties }: SpecialistsState) => {
    const device = devices.find(({ offer }) => offer === OFFER)!;
    const { unit, leadNotes } = properties[0]!;
    return [
      device.privateSerial,
      device.verificationCode,
      vehicles[0]!.privateVin,
      unit,
      ...leadNotes.map(({ note }) => note),
    ];
  };
  const sellerSecrets = secrets(await seller.see());
  // Four fields and one note. Without this and the next check, blank test data would let the
  // buyer's check pass without proving anything.
  expect(sellerSecrets).toHaveLength(5);
  expect(sellerSecrets).not.toContain('');
  // Four blanks rather than five: the fields are emptied, while the note is gone from the list
  // altogether.
  expect(secrets(await buyer.see())).toEqual(['', '', '', '']);
});

test('saving a new report about a car removes the inspection of the old one', async () => {
  const { buyer, seller, pass } = await open();
  // Reads the car again on each call, as the buyer sees it, so that changes made in between show
  // up.
  const car = async () => (await buyer.see()).vehicles[0]!;
  const { listing, checks } = await car();
  const report = { listing, odometer: '90000', checks };
  await expect(buyer.act('vehicle.save', report)).rejects.toThrow('هذا الإعلان ليس لك.');
  await buyer.act('vehicle.request', { listing });
  expect((await car()).status).toBe('preview_requested');
  // The check finishes as time passes, without an action from either side.
  pass(HOUR);
  expect((await car()).status).toBe('preview_checked');
  // 30 February has the right format but isn't a real date, so a check of the pattern alone
  // wouldn't refuse it.
  await expect(
    seller.act('vehicle.save', { ...report, lastService: '2026-02-30' }),
  ).rejects.toThrow('YYYY-MM-DD');
  await seller.act('vehicle.save', report);
  const { odometer, status } = await car();
  // The saved report has the new reading as a number, and no status is left from the inspection.
  expect([odometer, status]).toEqual([90_000, undefined]);
});

test('saving a property without its availability keeps that, and owners can write notes only about people who asked for a viewing', async () => {
  const { buyer, seller } = await open();
  const unit = async () => (await buyer.see()).properties[0]!;
  const { listing, availableAt } = await unit();
  // Leaves out `available` on purpose, because the test is about what happens to it then.
  const property = { listing, totalPrice: '21000', deposit: '' };
  await expect(buyer.act('property.save', property)).rejects.toThrow('هذا الإعلان ليس لك.');
  // The deposit of 30,000 is more than the price of 21,000.
  await expect(seller.act('property.save', { ...property, deposit: '30000' })).rejects.toThrow(
    'لا يمكن أن يزيد المقدم',
  );
  await expect(
    seller.act('property.save', { ...property, tour: 'http://a.example' }),
  ).rejects.toThrow('https');
  await seller.act('property.save', property);
  // `available` is still true, and `availableAt` hasn't moved because the body didn't confirm the
  // availability again.
  expect(await unit()).toMatchObject({ totalPrice: 21_000, available: true, availableAt });
  await seller.act('property.save', { ...property, available: false });
  // An explicit false must be stored. Treating it like an absent value would bring back the old
  // true.
  expect(await unit()).toMatchObject({ available: false });

  const lead = { listing, stage: 'مهتم', note: '' };
  const leadOf = (guest: 'mona' | 'buyer') => ({ ...lead, guest: idOfPerson(guest) });
  // This person has no viewing of the property, so the note is refused. The buyer has one, and the
  // same note goes through, even with blank text.
  await expect(seller.act('property.lead', leadOf('mona'))).rejects.toThrow('لم يطلب');
  await seller.act('property.lead', leadOf('buyer'));
});

test('a viewing is reviewed once, by its guest, and only its host can reply', async () => {
  const { buyer, seller } = await open();
  const viewing = (await buyer.see()).brokerReviewable[0]!;
  const review = { appointment: viewing.id, rating: 4, body: 'موعد دقيق' };
  const refusal = 'لا يمكن تقييم هذا الموعد.';
  await expect(seller.act('broker.review', review)).rejects.toThrow(refusal);
  // A refused rating doesn't use up the one review, so the valid one after it still succeeds.
  await expect(buyer.act('broker.review', { ...review, rating: 6 })).rejects.toThrow('من 1 إلى 5');
  await buyer.act('broker.review', review);
  await expect(buyer.act('broker.review', review)).rejects.toThrow(refusal);

  const reviewsOf = async (owner: number) =>
    (await buyer.see()).brokers.find((broker) => broker.owner === owner)!.reviews;
  // The new review is expected first in the host's list.
  expect((await reviewsOf(viewing.host))[0]).toMatchObject({ rating: 4, body: 'موعد دقيق' });
  const sellerId = idOfPerson('seller');
  // The reply is tried on a review of the seller, since only the member who was reviewed can
  // answer. The buyer is told that it doesn't exist.
  const { id } = (await reviewsOf(sellerId))[0]!;
  await expect(buyer.act('broker.reply', { id, reply: 'أهلًا' })).rejects.toThrow('غير موجود');
  await seller.act('broker.reply', { id, reply: 'أهلًا' });
  expect((await reviewsOf(sellerId))[0]!.reply).toBe('أهلًا');
});
