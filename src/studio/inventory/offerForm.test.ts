/*
 * Checks what `offerForm` sends for a stored offer, without drawing a screen. `saveForm` turns the
 * starting values into typed entries, reads them back as a member's input would be, and saves the
 * result, so each test covers the whole way there and back.
 */
import { readOffer } from '@/core/wire/studio/catalogue';
import { readStudio } from '@/core/wire/studio/document';
import { readUser } from '@/core/wire/user';
import { entriesOf, readForm, type Entries } from '@/kit/forms/formModel';

import { offerForm } from './offerForm';

/**
 * Has what could get lost on that way: a second discount, a time of day in `availableFrom`, and a
 * company.
 */
const STORED_OFFER = readOffer({
  id: 'o1',
  product: 'p1',
  seller: 1,
  title: 'سماعة',
  price: 1250,
  cost: 0,
  shipping: 6000,
  stock: 9,
  company: 'house',
  deliveryDays: 90,
  tiers: [
    { quantity: 3, percent: 5 },
    { quantity: 6, percent: 9 },
  ],
  availableFrom: '2026-03-01T18:30:00.000Z',
  active: true,
});

/**
 * There are no companies here, so the company field is hidden and 'house' has to come from the
 * stored offer.
 */
const state = readStudio({ products: [{ id: 'p1', owner: 1, title: 'سماعة', category: 'other' }] });
/**
 * Only a new offer takes its starting values from the filter.
 */
const filter = { search: '', productId: '', companyId: '', country: 'EG', condition: '' };

/** Saves the form with these fields changed, and returns the action and the fields that it sends. */
async function saveForm(entries: Entries = {}) {
  const send = jest.fn(async () => undefined);
  const me = readUser({ id: 1, name: 'أحمد' });
  const form = offerForm({ state, me, filter, send }, STORED_OFFER);
  const { record, faults } = readForm(form.fields, {
    ...entriesOf(form.fields, form.initial),
    ...entries,
  });
  // Stops here if an entry can't be read, before a wrong record is saved.
  expect(faults).toEqual({});
  await form.save(record as Parameters<typeof form.save>[0]);
  return send.mock.calls[0] as unknown as [string, Record<string, unknown>];
}

test('offerForm sends untouched fields as they were stored', async () => {
  const [action, fields] = await saveForm();
  expect(action).toBe('offer.save');
  // The counts are expected as text, but the amounts as numbers.
  expect(fields).toMatchObject({
    tiers: STORED_OFFER.tiers,
    availableFrom: STORED_OFFER.availableFrom,
    availableUntil: '',
    price: 1250,
    shipping: 6000,
    id: 'o1',
    stock: '9',
    company: 'house',
    deliveryDays: '90',
  });
  // `toMatchObject` ignores additional fields, so an absent one needs its own check.
  expect(fields).not.toHaveProperty('previousStock');
});

test('offerForm changes the first quantity discount and keeps the others, and sends a new date as typed', async () => {
  // Typed with Arabic digits and decimal sign: '٧' is read as 7 and '12٫75' as 1275 hundredths.
  const [, fields] = await saveForm({
    tierPercent: '٧',
    availableFrom: '2026-04-02',
    price: '12٫75',
  });
  expect(fields).toMatchObject({
    tiers: [{ quantity: 3, percent: 7 }, STORED_OFFER.tiers[1]],
    availableFrom: '2026-04-02',
    price: 1275,
  });
});

test('offerForm removes all quantity discounts if the first one is emptied', async () => {
  // The percentage is still filled in; the empty quantity alone decides.
  const [, fields] = await saveForm({ tierQuantity: '' });
  expect(fields).toMatchObject({ tiers: [], tierQuantity: '' });
});
