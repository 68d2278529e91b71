/*
 * Drives the integrations page by its visible labels, against a marketplace that can be told to
 * fail, and checks when a new key's secret appears and disappears. `misbehave` makes the matching
 * requests fail until `behave` is called.
 */
import { screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { act } from 'react';

import { press, showScreen, wait, write } from '@/testing/showScreen';

import { IntegrationsScreen } from './IntegrationsScreen';

/**
 * `queryByText` gives null where `getByText` would throw, so the same helper serves for both
 * presence and absence.
 */
const secret = () => screen.queryByText(/tvk_/);

test('a key’s secret is gone after leaving the page, but survives a failed request', async () => {
  const { marketplace } = await showScreen(<IntegrationsScreen />, { as: 'seller' });
  write('اسم الربط', 'المخزن');
  await press('إنشاء مفتاح لمدة 90 يومًا');
  expect(secret()).toBeVisible();

  // The failed revocation throws before the page's `setSecret` is reached, so the secret already
  // held isn't overwritten.
  marketplace.misbehave({ path: '/api/m/integrations', method: 'POST', how: { status: 500 } });
  await press('إلغاء المفتاح');
  expect(secret()).toBeVisible();
  marketplace.behave();

  // Leaving takes the focus from the page, which unmounts the part that holds the secret.
  act(() => router.push('/elsewhere'));
  await wait();
  act(() => router.back());
  await wait();
  // Shows that the keys have loaded again, so that the null below isn't merely that of an empty
  // page.
  screen.getByText('المخزن');
  expect(secret()).toBeNull();
});

test('a member without a webhook doesn’t see the list of deliveries', async () => {
  await showScreen(<IntegrationsScreen />, { as: 'buyer' });
  screen.getByText('إشعارات تغييرات المخزون');
  expect(screen.queryByText('لم يتغير مخزونك منذ الربط.')).toBeNull();
});

test('a key can be created after a failed load, and only a manual refresh hides its secret', async () => {
  const { marketplace, sent } = await showScreen(<IntegrationsScreen />, {
    as: 'seller',
    // No method is named here, unlike the POST in the first test.
    prepare: ({ misbehave }) =>
      misbehave({ path: '/api/m/integrations', how: { status: 503, error: 'الخدمة متوقفة.' } }),
  });
  screen.getByText('الخدمة متوقفة.');
  marketplace.behave();
  write('اسم الربط', 'المخزن');
  await press('إنشاء مفتاح لمدة 90 يومًا');
  await wait(30_000);
  // One is the failed load and the other an automatic reload, which the secret has to outlive.
  expect(sent('GET /api/m/integrations')).toHaveLength(2);
  expect(secret()).toBeVisible();
  await press('تحديث الحالة');
  expect(secret()).toBeNull();
});
