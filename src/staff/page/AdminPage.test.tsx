/*
 * Tests the staff page through the whole screen: they press and type as a user would, then check
 * the requests, alerts and texts that result. The first tests use the test server's own pages,
 * mainly `/admin/elements`. Where a test needs exact documents, late replies or a page that
 * changes between loads, `replacePages` puts its own `fetch` in front of the server. That has to
 * happen in `prepare`, so that the first load already gets the replacement.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import type { AdminDocument, AdminElement } from '@/core/wire/staffPage';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';

import { AdminAnyPage } from '../pages';
import { AdminPage } from './AdminPage';
import { pageRoute } from './target';

/**
 * The key under which `sent` lists the forms that reached the test server.
 */
const POST = 'POST /api/m/admin-app/page';
const open = (path = '/admin/elements', visit: Visit = {}) =>
  showScreen(<AdminPage path={path} />, { as: 'staff', ...visit });

/**
 * Replaces the server's replies for staff pages. `table` has the page for each path, and the reply to forms
 * under "posted". Returns the bodies of all forms that are sent.
 */
function replacePages(table: Record<string, AdminDocument | Promise<AdminDocument>>) {
  // The previous `fetch` is kept so that requests other than staff pages still get their usual
  // answer.
  const real = globalThis.fetch;
  // Each form's body is added to this array later, so a test must keep the array itself and not a
  // copy.
  const posted: unknown[] = [];
  globalThis.fetch = (async (address: string, init?: RequestInit) => {
    const url = new URL(address);
    if (!url.pathname.endsWith('/admin-app/page')) return real(address, init);
    // A form is posted without a `path` in its address, because the path is in its body. It
    // therefore falls under 'posted'.
    const path = url.searchParams.get('path') ?? 'posted';
    if (path === 'posted') posted.push(JSON.parse(init?.body as string));
    // The table is read at the time of each request, so a test can change an entry between two
    // loads. An entry may also be a promise, which holds the reply back until the test resolves
    // it.
    const body = JSON.stringify(await table[path]);
    return new Response(body, { headers: { 'content-type': 'application/json' } });
  }) as typeof fetch;
  return posted;
}

/**
 * The smallest page with a form: one field and one button, for tests that care about the reply and
 * not the content.
 */
const answerPage: AdminDocument = {
  nodes: [
    {
      t: 'form',
      id: 'a',
      c: [
        { t: 'in', name: 'x', label: 'الرد' },
        { t: 'btn', x: 'أرسل' },
      ],
    },
  ],
};

test('a form names a missing field, then sends its hidden entries, its fields and its button', async () => {
  const { sent } = await open();
  await press('إرسال النموذج');
  // The required field is still empty, so an alert names its label and nothing is sent.
  expect(alerts.at(-1)).toMatchObject({ title: 'أكمل الحقول', text: '«الموضوع» مطلوب.' });
  expect(sent(POST)).toEqual([]);

  write('الموضوع', 'كنبة');
  await press('الجيزة');
  await press('السبت');
  await press('الأحد');
  await press('لاحقًا');
  await press('بريد');
  await press('إرسال النموذج');
  // Untouched fields are sent as empty strings. Checkbox groups such as `days` and `notify` are
  // sent as lists, even with a single value, while `speed` is one plain value.
  expect(sent(POST)).toEqual([
    {
      path: '/admin/elements',
      fields: {
        act: 'send',
        source: 'sample',
        title: 'كنبة',
        price: '',
        day: '',
        body: '',
        city: 'الجيزة',
        market: 'مصر',
        days: ['1'],
        speed: 'later',
        notify: ['sms', 'mail'],
      },
    },
  ]);
  screen.getByText(/^وصل: .*title=كنبة/);
  // A successful reply empties the fields.
  expect(screen.getByLabelText('الموضوع').props.value).toBe('');
  // This is the time that a toast stays, `TOAST_MS` in AdminPage.
  await wait(5000);
  expect(screen.queryByText(/^وصل:/)).toBeNull();
});

test('a button outside a form sends the form that it names', async () => {
  const { sent } = await open();
  write('الموضوع', 'x');
  await press('إرسال');
  // The button stands outside the form, yet the typed title and the form's hidden `act` are sent
  // with it.
  expect(sent(POST)).toMatchObject([{ fields: { act: 'send', title: 'x', to: 'سارة' } }]);
});

test('an action that can’t be undone asks for confirmation, unless its form was opened by a button', async () => {
  const { sent } = await open();
  await press('تنفيذ بعد سؤال');
  expect(sent(POST)).toEqual([]);
  expect(alerts.at(-1)).toMatchObject({ title: 'تنفيذ بعد سؤال', text: 'هل أنت متأكد؟' });
  // The second button of the alert is the one that confirms. Until it is pressed, `submit` waits
  // and nothing is sent.
  await act(async () => alerts.at(-1)!.buttons[1]!.onPress!());
  await wait();
  expect(sent(POST)).toHaveLength(1);

  // This form has a trigger, so opening it already took a deliberate press. The dangerous button
  // inside sends at once, which makes the second request.
  await press('نموذج خلف زر');
  await press('حذف');
  expect(sent(POST)).toHaveLength(2);
});

test('typed text stays after a refusal and after a visit to another page', async () => {
  const { marketplace } = await open();
  // The next form gets status 500, so `submit` ends in its `catch` branch and the alert shows the
  // server's message.
  marketplace.misbehave({ path: /page/, method: 'POST', how: { status: 500, error: 'تعطل' } });
  write('الموضوع', 'رد طويل');
  await press('إرسال النموذج');
  expect(alerts.at(-1)).toMatchObject({ title: 'تعذّر تنفيذ الطلب', text: 'تعطل' });

  act(() => router.push('/elsewhere'));
  await wait();
  act(() => router.back());
  await wait();
  // The text has to outlive both the failed request and the time during which another screen was
  // on top.
  expect(screen.getByLabelText('الموضوع').props.value).toBe('رد طويل');
});

test('a search shows its results in the same screen', async () => {
  const { sent, address } = await open('/admin/users');
  write('الاسم أو رقم الهاتف', 'سارة');
  await press('بحث');
  // A search form uses the method 'get', so its values become the query of a new page path and no
  // form is posted.
  expect(sent('GET /api/m/admin-app/page').at(-1)).toMatchObject({
    path: `/admin/users?q=${encodeURIComponent('سارة')}`,
  });
  screen.getByText('01012345678', { exact: false });
  expect(screen.queryByText('01112345678', { exact: false })).toBeNull();
  // The results are loaded in place: the app's own route stays as it was.
  expect(address()).toBe('/screen');
});

test('pageRoute keeps the query of a path as it was written', async () => {
  // The search text contains `&` and `+` on purpose. If the path were decoded on its way through
  // the route, `&` would start a new parameter and `+` would be read as a space.
  const path = `/admin/users?q=${encodeURIComponent('أ&ب+1')}`;
  const { params } = pageRoute(path);
  const { sent } = await showScreen(<AdminAnyPage />, { as: 'staff', params });
  expect(sent('GET /api/m/admin-app/page')).toMatchObject([{ path }]);
});

test('a late reply to a form doesn’t replace a page that was opened in the meantime', async () => {
  // The promise under `posted` below replaces this empty function with its `resolve`, so the test
  // decides when the form is answered.
  let answer: (page: AdminDocument) => void = () => {};
  const { sent } = await open('/admin/first', {
    prepare: () =>
      replacePages({
        '/admin/first': {
          nodes: [
            ...answerPage.nodes!,
            { t: 'tabs', items: [{ x: 'التالي', href: '/admin/next' }] },
          ],
        },
        '/admin/next': { nodes: [{ t: 'p', c: [{ x: 'صفحة ثانية' }] }] },
        posted: new Promise((resolve) => (answer = resolve)),
      }),
  });
  await press('أرسل');
  // The form is still waiting for its reply when the tab opens the second page.
  await press('التالي');
  screen.getByText('صفحة ثانية');
  await act(async () => answer({ nodes: [{ t: 'p', c: [{ x: 'جواب الأولى' }] }] }));
  await wait();
  screen.getByText('صفحة ثانية');
  // The late reply still reports its success in a toast, although its content is dropped.
  screen.getByText('تم.');
  // The replaced `fetch` answers the form itself and doesn't pass it on, so the test server sees
  // none.
  expect(sent(POST)).toEqual([]);
});

test('pages that redirect to each other end with an error message', async () => {
  // The first page leads to the second and the second back to the first. Without an end to the
  // chain, the screen would load forever.
  await open('/admin/a', {
    prepare: () =>
      replacePages({ '/admin/a': { redirect: '/admin/b' }, '/admin/b': { redirect: '/admin/a' } }),
  });
  screen.getByText('تعذّر فتح هذه الصفحة. أبلغ المسؤول عن اللوحة.');
});

// The cases follow the branches of `showReply`. A redirect counts as success. A flash decides
// before the status does, so status 422 with an 'ok' flash is a success, while status 500 without
// a flash is a failure. A failure without a text of its own gets the general one.
test.each<[AdminDocument, toast: string | null, alert: string | null]>([
  [{ redirect: 'https://x.example' }, 'تم.', null],
  [{ error: 'لا يمكن' }, null, 'لا يمكن'],
  [{ nodes: [], status: 422, flash: { tone: 'ok', text: 'حُفظ' } }, 'حُفظ', null],
  [{ nodes: [], status: 500 }, null, 'حاول مرة أخرى.'],
  [{ nodes: [], flash: { tone: 'error', text: 'رُفض' } }, null, 'رُفض'],
  [{ nodes: [], flash: { tone: 'error' } as AdminDocument['flash'] }, null, 'حاول مرة أخرى.'],
])('the reply %j to a form shows the toast %j or the alert %j', async (posted, toast, alert) => {
  await open('/admin/x', { prepare: () => replacePages({ '/admin/x': answerPage, posted }) });
  await press('أرسل');
  if (toast) screen.getByText(toast);
  // A case that expects no alert needs an empty list at its start, since this reads the last alert
  // there is.
  expect(alerts.at(-1)?.text ?? null).toBe(alert);
});

// These tests are about what survives when the server's document arrives again: typed text, ticked
// boxes, unfolded sections and the busy state of a form.
describe('a page that loads again', () => {
  const line = (x: string): AdminElement => ({ t: 'p', c: [{ x }] });
  // The age line shows which version of the page is on the screen. The ticket number is the value
  // of a button outside the form, so it is the sign that the same form now belongs to another
  // ticket.
  const ticket = (value: string, age = 'منذ دقيقة'): AdminDocument => ({
    nodes: [
      line(age),
      { t: 'details', summary: [{ x: 'السجل' }], c: [line('ما سبق')] },
      { t: 'form', id: 'a', c: [{ t: 'in', name: 'x', label: 'الرد' }] },
      { t: 'btn', form: 'a', x: 'أرسل', name: 'ticket', value },
    ],
  });
  const typedReply = () => screen.getByLabelText('الرد').props.value;

  // Coming back to the screen makes it load the page again.
  async function lookElsewhere() {
    act(() => router.push('/elsewhere'));
    await wait();
    act(() => router.back());
    await wait();
  }

  // The text stays if the form still belongs to ticket 11. With ticket 13 it must go, or a reply
  // meant for one ticket could be sent to another.
  test.each([
    ['11', 'رد طويل'],
    ['13', ''],
  ])('with ticket %s shows %j after a text was typed for ticket 11', async (id, text) => {
    const table = { '/admin/x': ticket('11') };
    await open('/admin/x', { prepare: () => replacePages(table) });
    write('الرد', 'رد طويل');
    // The first load has been answered by now, so this changes what the next one gets.
    table['/admin/x'] = ticket(id, 'منذ دقيقتين');
    await lookElsewhere();
    screen.getByText('منذ دقيقتين');
    expect(typedReply()).toBe(text);
  });

  // Box 11 is ticked, then its row is missing from the next document. Its tick must not be sent
  // along with box 12, because the user can no longer see it.
  test('sends no checkbox of a row that has disappeared', async () => {
    const list = (...ids: string[]): AdminDocument => ({
      nodes: [
        ...ids.map((v): AdminElement => ({ t: 'check', form: 'a', name: 'ids', v })),
        { t: 'form', id: 'a', c: [{ t: 'btn', x: 'أرسل' }] },
      ],
    });
    const table = { '/admin/x': list('11', '12'), posted: list() };
    let posted: unknown[] = [];
    // `prepare` runs inside `open`, so the real array is assigned there and the empty one above is
    // just a start value.
    await open('/admin/x', { prepare: () => void (posted = replacePages(table)) });
    await press('11');
    table['/admin/x'] = list('12');
    await lookElsewhere();
    await press('12');
    await press('أرسل');
    expect(posted).toEqual([{ path: '/admin/x', fields: { ids: ['12'] } }]);
  });

  test('as the reply to a form has empty fields, even if it is the same page', async () => {
    const page = ticket('11');
    await open('/admin/x', { prepare: () => replacePages({ '/admin/x': page, posted: page }) });
    // The reply has the same content as the page on the screen, so a comparison of the two can't
    // tell that the form was sent. The second round checks that this also works after a first
    // reply.
    for (const text of ['الأول', 'الثاني']) {
      write('الرد', text);
      await press('أرسل');
      expect(typedReply()).toBe('');
    }
  });

  test('after a form stays visible and unfolded until it has loaded', async () => {
    let arrive: (page: AdminDocument) => void = () => {};
    // The wider type is needed because the entry for the page becomes a promise later on.
    const table: Parameters<typeof replacePages>[0] = {
      '/admin/x': ticket('11'),
      posted: { redirect: '/admin/x' },
    };
    await open('/admin/x', { prepare: () => replacePages(table) });
    await press('السجل');
    write('الرد', 'رد طويل');
    // From here the page doesn't load until `arrive` is called. The form's reply redirects to this
    // same page, so the form is answered but its reload hangs.
    table['/admin/x'] = new Promise((resolve) => (arrive = resolve));
    await press('أرسل');
    screen.getByText('تم.');
    screen.getByText('ما سبق');
    // The button stays disabled although the reply has come, since a second press would send the
    // form again.
    expect(screen.getByLabelText('أرسل')).toBeDisabled();

    await act(async () => arrive(ticket('11', 'الآن')));
    await wait();
    screen.getByText('الآن');
    // The section was unfolded by hand and must stay so with the new document, while the typed
    // text is gone.
    screen.getByText('ما سبق');
    expect(typedReply()).toBe('');
    expect(screen.getByLabelText('أرسل')).toBeEnabled();
  });
});

// Translation may change what is shown but not what is sent. The hidden title, the option and the
// button's value all have to reach the server in the original Arabic.
test('in English, staff pages translate some words in their own way, and forms send the original values', async () => {
  const page: AdminDocument = {
    title: 'إعلان جديد',
    nodes: [
      {
        t: 'form',
        id: 'a',
        hidden: { title: 'إعلان' },
        c: [
          { t: 'sel', name: 'state', label: 'الحالة', opts: [{ v: 'مفتوح', x: 'مفتوح' }] },
          { t: 'btn', x: 'إيقاف', name: 'act', value: 'إيقاف' },
        ],
      },
    ],
  };
  let posted: unknown[] = [];
  await open('/admin/x', {
    language: 'en',
    prepare: () => void (posted = replacePages({ '/admin/x': page, posted: page })),
  });
  for (const words of ['New listing', 'Status']) screen.getByText(words);
  await press('Suspend');
  expect(posted).toMatchObject([{ fields: { title: 'إعلان', state: 'مفتوح', act: 'إيقاف' } }]);
});

test.each([
  [['سطر 1 ', 'عادي'], '<Line 1> <Standard>'],
  [['سارة محمود', ' · ', 'منذ ساعة'], '<سارة محمود> · <1 hour ago>'],
  [['أبلغت عنه بسبب ', 'السعر'], '\u200F<أبلغت عنه بسبب> <Price>'],
])('in English, a line from the pieces %j keeps their spaces and order', async (pieces, line) => {
  const page: AdminDocument = { nodes: [{ t: 'p', c: pieces.map((x) => ({ x })) }] };
  await open('/admin/x', { language: 'en', prepare: () => replacePages({ '/admin/x': page }) });
  screen.getByText(line.replaceAll('<', '\u2068').replaceAll('>', '\u2069'));
});
