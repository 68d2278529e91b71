import { screen } from '@testing-library/react-native';

import { API_URL } from '@/core/settings';
import { texts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';
import { draftFolder } from '@/upload/folders';

import { publishDraftScope } from './drafts';
import { draftOf, emptyForm, type ListingForm } from './form/form';
import { PublishScreen } from './PublishScreen';

const TITLE = 'كاميرا فورية زرقاء';
const ready: ListingForm = {
  ...emptyForm('EG', '01112345678'),
  cat: 'electronics',
  sub: 'cameras',
  title: TITLE,
  gov: '1',
  city: '101',
  price: '3400',
  step: 4,
};

/** Opens the form where a seller left it. */
const comeBack = (change: Partial<ListingForm> = {}) =>
  showScreen(<PublishScreen />, {
    as: 'seller',
    prepare(_marketplace, session) {
      const scope = publishDraftScope('live', session.getState().user!.id, API_URL);
      const draft = draftOf({ ...ready, ...change });
      texts.set(`${draftFolder(scope)}draft.json`, JSON.stringify(draft));
    },
  });

const published = async ({ marketplace }: Awaited<ReturnType<typeof comeBack>>) => {
  const query = new URLSearchParams({ country: 'EG', q: TITLE });
  const { items } = await visitorsOf(marketplace).guest.call(`listings?${query}`);
  return items.filter(({ title }: { title: string }) => title === TITLE).length;
};

test('a listing whose answer was lost is not published twice', async () => {
  const app = await comeBack();
  const behave = app.marketplace.misbehave({ path: '/api/listings', how: { delay: 121_000 } });
  await press('نشر الإعلان');
  await wait(125_000);
  screen.getByText(/تعذّر الاتصال بتافريو/);
  behave();
  await press('نشر الإعلان');
  screen.getByText('تمت إضافة إعلانك الجديد بنجاح');
  expect(await published(app)).toBe(1);
  expect([...texts.keys()].filter((uri) => uri.includes('drafts'))).toEqual([]);
});

test('nor is it by somebody who closed the app while waiting for the answer', async () => {
  const app = await comeBack();
  const behave = app.marketplace.misbehave({ path: '/api/listings', how: 'lost' });
  await press('نشر الإعلان');
  behave();
  await app.update(<PublishScreen key="opened again" />);
  await press('نشر الإعلان');
  screen.getByText('تمت إضافة إعلانك الجديد بنجاح');
  expect(await published(app)).toBe(1);
});

test('the step that holds a listing up opens', async () => {
  await comeBack({ price: '' });
  await press('نشر الإعلان');
  screen.getByText('أدخل سعرًا صحيحًا بعملة السوق المختار.');
  screen.getByLabelText('السعر (EGP)');
});

test('answers that depend on another one follow it, and what is typed between them stays', async () => {
  await comeBack({ cat: 'cars', sub: 'cars-sale', step: 1 });
  const choose = async (field: string, item: string) => {
    await press(field);
    await press(item);
  };
  await choose('الماركة', 'تويوتا');
  await choose('الموديل', 'كورولا');
  write('الشارع (اختياري، لا يظهر للعامة)', 'شارع النصر');
  write('اللون', 'أزرق');
  await choose('الماركة', 'كيا');
  await press('الموديل');
  expect(screen.queryByText('كورولا')).toBeNull();
  await press('سبورتاج');
  screen.getByText('سبورتاج');
  screen.getByDisplayValue('أزرق');
  screen.getByDisplayValue('شارع النصر');
});

test('the next listing begins with what stays the same', async () => {
  const app = await comeBack();
  await press('نشر الإعلان');
  await press('إضافة إعلان آخر');
  await press('أجهزة وإلكترونيات');
  screen.getByText('مدينة نصر');
  expect(screen.getByLabelText('عنوان الإعلان')).toHaveProp('value', '');
  expect(await published(app)).toBe(1);
});
