/*
 * Covers what a phone remembers between page loads, and what it must forget. Sign-in, browsed
 * listings and language are changed through the screens, while the marketplace is told to hang or
 * to fail so that stored data has to stand in for answers. Each fault returns a function that ends
 * it, and the tests call it once the faulty state has been checked.
 */
import type { Page } from '@playwright/test';

import { DEMO_ACCOUNTS } from '../server/marketplace';
import { expect, test } from './app';

/**
 * Doesn't wait for the outcome, so the same helper serves refused and accepted sign-ins; the
 * caller checks what follows.
 */
async function signIn(page: Page, { phone, password }: { phone: string; password: string }) {
  await page.getByRole('textbox', { name: 'رقم الهاتف' }).fill(phone);
  await page.getByRole('textbox', { name: 'كلمة المرور' }).fill(password);
  await page.getByRole('button', { name: 'تسجيل الدخول' }).click();
}

test('signing in, coming back, changing accounts', async ({ app }) => {
  const { page } = app;
  await app.open('/', { onboarded: false });
  await page.getByRole('button', { name: 'تسجيل الدخول' }).click();

  // The password comes after the spread and so replaces the right one, while the phone number
  // stays valid.
  await signIn(page, { ...DEMO_ACCOUNTS.buyer, password: 'wrong-one' });
  await expect(page.getByText(/غير صحيح/)).toBeVisible();
  await signIn(page, DEMO_ACCOUNTS.buyer);

  await page.getByRole('tab', { name: 'حسابي' }).click();
  await expect(page.getByText(DEMO_ACCOUNTS.buyer.phone)).toBeVisible();

  await test.step('still signed in after a restart, before the server has answered', async () => {
    // Requests under /api/m/ stay unanswered until `heal` is called, so the phone number shown
    // after the reload can only come from what the phone has stored.
    const heal = app.marketplace.misbehave({ path: /^\/api\/m\//, how: 'hang' });
    await page.reload();
    await expect(page.getByText(DEMO_ACCOUNTS.buyer.phone)).toBeVisible();
    heal();
  });

  await page.reload();
  await page.getByRole('button', { name: 'تسجيل الخروج' }).click();
  await expect(page).toHaveURL(/\/welcome$/);
  await page.getByRole('button', { name: 'تسجيل الدخول' }).click();
  await signIn(page, DEMO_ACCOUNTS.seller);
  await page.getByRole('tab', { name: 'حسابي' }).click();
  await expect(page.getByText(DEMO_ACCOUNTS.seller.phone)).toBeVisible();
  // Checked after the seller's number has appeared; on a page still loading, the buyer's number
  // would be absent anyway.
  await expect(page.getByText(DEMO_ACCOUNTS.buyer.phone)).toHaveCount(0);
});

test('a token the server no longer knows signs the user out quietly', async ({ app }) => {
  const { page, marketplace } = app;
  // The signed-in state is prepared without opening a page, so that the 401 is in place before the
  // app first asks who the user is.
  await app.prepare({ as: 'buyer' });
  const heal = marketplace.misbehave({ path: '/api/m/me', how: { status: 401 } });
  await page.goto('/profile');
  await expect(page.getByText('أهلًا بك في تافريو')).toBeVisible();
  // "Quietly" means that the user is greeted as a guest and isn't offered a retry for an error.
  await expect(page.getByRole('button', { name: 'إعادة المحاولة' })).toHaveCount(0);
  heal();
});

test('without a connection the last day of browsing stays, and the network comes back', async ({
  app,
}) => {
  const { page, marketplace } = app;
  await app.open('/');
  // A locator is looked up anew at each use, so this one also serves after the reload.
  const listing = page.getByTestId('listing').first();
  await expect(listing).toBeVisible();
  // What was read is kept behind the screen's back.
  await page.waitForLoadState('networkidle');

  // From here the API answers 503, so a listing that is visible after the reload must have been
  // kept on the phone.
  const heal = marketplace.misbehave({ path: /^\/api\/m\//, how: { status: 503 } });
  await page.reload();
  await expect(page.getByText(/تصفح محفوظ دون اتصال/)).toBeVisible();
  await expect(listing).toBeVisible();

  heal();
  // The offline notice is itself the button that tries again. It is pressed after `heal`, and its
  // disappearance shows that live data is back.
  await page.getByRole('button', { name: /تصفح محفوظ دون اتصال/ }).click();
  await expect(page.getByText(/تصفح محفوظ دون اتصال/)).toHaveCount(0);
});

test('another language turns the app around', async ({ app }) => {
  const { page } = app;
  await app.open('/profile');
  await page.getByRole('button', { name: 'English' }).click();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await expect(page.getByRole('tab', { name: 'Account' })).toBeVisible();
  await page.getByRole('button', { name: 'العربية' }).click();
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await expect(page.getByRole('tab', { name: 'حسابي' })).toBeVisible();
});
