/** @jest-environment node */
import type { TenantApplication } from '@/core/wire/rentals';
import { DAY } from '@/lib/durations';
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace } from './marketplace';

/**
 * Valid as a whole, but in need of parsing: the occupants are in Arabic digits, the income has a
 * thousands separator, and the only reference is a blank row. The day of the move is counted from
 * today, so that it lies ahead whenever the tests run.
 */
const APPLY = {
  action: 'apply',
  moveIn: new Date(Date.now() + 9 * DAY).toISOString().slice(0, 10),
  occupants: '٢',
  employment: 'employee',
  monthlyIncome: '25,000',
  references: [{ name: '', phone: '', relation: '' }],
  consentScreening: true,
};

/** A home to let and a car, with a tenant, the landlord, and the staff account as an uninvolved stranger. */
async function openMarket() {
  // The marketplace reads this variable through `now`, so passTime moves its clock without any
  // real waiting.
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  const [home = 0, car = 0] = market.publish(`شقة للإيجار
apartments-rent | 9000 | المعادي | seller | 2h | |

سيارة للإيجار
cars-rent | 900 | المعادي | seller | 1h | |`);

  const actionsOf = ({ send, ask }: Visitor) => ({
    status: async (path: string, body?: object) => (await send(path, body)).status,
    act: async (fields: object) => (await send('rental-applications', fields)).status,
    // `side` is added to the query: '&as=landlord' lists the applications received, and the
    // default lists the visitor's own.
    applications: async (side = ''): Promise<TenantApplication[]> =>
      (await ask(`rental-applications?listing=${home}${side}`)).json.applications,
  });
  const { buyer, seller, staff } = visitorsOf(market);
  const [tenant, landlord, stranger] = [actionsOf(buyer), actionsOf(seller), actionsOf(staff)];
  return { tenant, landlord, stranger, home, car, passTime: (ms: number) => void (time += ms) };
}

/**
 * The bytes are the same whatever the type, so a refusal of 'text/html' rests on the declared type
 * alone.
 */
const paper = (application: unknown, type = 'application/pdf') => {
  const form = new FormData();
  form.append('application', String(application));
  form.append('file', new Blob(['%PDF'], { type }), 'مرتب.pdf');
  return form;
};

test('a rental application needs a home to let and valid details, and can be sent only once', async () => {
  const { tenant, landlord, home, car } = await openMarket();
  const form = { ...APPLY, listing: home };
  // Each case spoils one field of a valid form: a car instead of a home, a day in the past, 30
  // February, no occupants, an income in words, and a reference without a phone number. `wrong` is
  // repeated in the expected value so that a failure shows which case it was.
  for (const [wrong, status] of [
    [{ listing: car }, 409],
    [{ moveIn: '2020-01-01' }, 400],
    [{ moveIn: '2099-02-30' }, 400],
    [{ occupants: '' }, 400],
    [{ monthlyIncome: 'كثير' }, 400],
    [{ references: [{ name: 'علي' }] }, 400],
  ] as const) {
    expect([wrong, await tenant.act({ ...form, ...wrong })]).toEqual([wrong, status]);
  }
  // The landlord can't apply for their own home.
  expect(await landlord.act(form)).toBe(400);
  expect(await tenant.act(form)).toBe(200);
  expect(await tenant.act(form)).toBe(409);
  const [{ details }] = (await tenant.applications()) as [TenantApplication];
  // The details are stored as parsed, and the blank reference is gone.
  expect(details).toMatchObject({ occupants: '2', monthlyIncome: 25000, references: [] });
});

test('the tenant can always open the documents, the landlord only until the application is closed, and nobody else', async () => {
  const { tenant, landlord, stranger, home } = await openMarket();
  await tenant.act({ ...APPLY, listing: home });
  const [{ id }] = (await tenant.applications()) as [TenantApplication];
  const upload = 'rental-applications/files';
  expect(await tenant.status(upload, paper(id, 'text/html'))).toBe(400);
  expect(await stranger.status(upload, paper(id))).toBe(404);
  expect(await landlord.status(upload, paper(id))).toBe(404);
  expect(await tenant.status(upload, paper(id))).toBe(200);

  const [received] = await landlord.applications('&as=landlord');
  const path = received!.files[0]!.uri.replace('/api/m/', '');
  // The statuses come in the order tenant, landlord, stranger.
  const opened = () => Promise.all([tenant, landlord, stranger].map(({ status }) => status(path)));
  expect(await opened()).toEqual([200, 200, 404]);
  expect(await stranger.applications('&as=landlord')).toEqual([]);

  // Applications are looked up by side, so a member on the wrong side gets the same 404 as a
  // stranger.
  expect(await stranger.act({ action: 'decide', id, status: 'accepted' })).toBe(404);
  expect(await tenant.act({ action: 'decide', id, status: 'accepted' })).toBe(404);
  expect(await landlord.act({ action: 'withdraw', id })).toBe(404);
  expect(await tenant.act({ action: 'withdraw', id })).toBe(200);
  // The withdrawal closed the application, which ends the landlord's access although the file
  // itself wasn't touched.
  expect(await opened()).toEqual([200, 404, 404]);
  expect((await landlord.applications('&as=landlord'))[0]!.files).toEqual([]);
  // The landlord still has the application, so this is a 409 for the closed status and not a 404.
  expect(await landlord.act({ action: 'decide', id, status: 'accepted' })).toBe(409);
});

test('a landlord can order one screening of a tenant, and only if the tenant agreed', async () => {
  const { tenant, landlord, home, passTime } = await openMarket();
  await tenant.act({ ...APPLY, listing: home, consentScreening: false });
  const orderScreening = async () => {
    const [{ id }] = (await landlord.applications('&as=landlord')) as [TenantApplication];
    return landlord.act({ action: 'screening', id });
  };
  expect(await orderScreening()).toBe(409);
  // The tenant has to withdraw first, because an open application blocks a second one. The
  // landlord then has both in the list, and orderScreening takes the first, which is the newest.
  const [{ id }] = (await tenant.applications()) as [TenantApplication];
  await tenant.act({ action: 'withdraw', id });
  await tenant.act({ ...APPLY, listing: home });
  expect(await orderScreening()).toBe(200);
  expect(await orderScreening()).toBe(409);
  // The screening is ordered but has no result yet, so the record leaves it out until a minute has
  // passed.
  expect((await landlord.applications('&as=landlord'))[0]).not.toHaveProperty('screening');
  passTime(60_000);
  expect((await landlord.applications('&as=landlord'))[0]).toMatchObject({
    screening: { outcome: 'pass' },
  });
});

test('a decision without a message removes the message of the previous one', async () => {
  const { tenant, landlord, home } = await openMarket();
  await tenant.act({ ...APPLY, listing: home });
  const [{ id }] = (await tenant.applications()) as [TenantApplication];
  await landlord.act({ action: 'decide', id, status: 'accepted', note: 'مبروك!' });
  expect(await tenant.applications()).toMatchObject([
    { status: 'accepted', landlord_note: 'مبروك!' },
  ]);
  // An accepted application can still be declined.
  await landlord.act({ action: 'decide', id, status: 'declined' });
  expect(await tenant.applications()).toMatchObject([{ status: 'declined', landlord_note: '' }]);
});
