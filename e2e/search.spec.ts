/*
 * Checks that a search understands plain words and that settings reach across screens. The first
 * test searches, saves the search, then adds a listing straight to the marketplace and expects it
 * to be counted as new. The second changes the country, then the language, and follows both
 * through prices, text direction and tabs.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './app';

/**
 * The button that opens the search and its text box share one name, so the role tells them apart.
 */
async function search(page: Page, words: string) {
  await page.getByRole('button', { name: 'ابحث في السوق' }).last().click();
  await page.getByRole('textbox', { name: 'ابحث في السوق' }).last().fill(words);
  await page.keyboard.press('Enter');
}

test('a buyer finds a phone within a budget near home, and later hears of a new one', async ({
  app,
}) => {
  const { page, marketplace } = app;
  await app.open('/', { as: 'buyer' });
  // One sentence carries product, district and a limit of 30 thousand. The single result is the
  // baseline for the later count of two.
  await search(page, 'آيفون في مدينة نصر تحت 30 ألف');
  await expect(page.getByText('1 نتيجة')).toBeVisible();
  await expect(page.getByRole('button', { name: /آيفون 13 أزرق/ }).first()).toBeVisible();

  await page
    .getByRole('button', { name: /احفظ البحث/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'احفظ وفعّل التنبيه' }).click();
  // The button's disappearance shows that the saving dialog has closed, so the listing below is
  // published after the search was saved.
  await expect(page.getByRole('button', { name: 'احفظ وفعّل التنبيه' })).toHaveCount(0);

  // An iPhone in the same district at 19500, below 30000, meets all three conditions, which takes
  // the results from 1 to 2.
  marketplace.publish(`آيفون 12 أبيض 128 جيجا بحالة ممتازة
phones | 19500 | مدينة نصر | karim | 0m | phone white |
brand=آبل; storage=128GB; condition=مستعمل
بالعلبة والشاحن.`);

  await page.goto('/saved-searches');
  await expect(page.getByRole('button', { name: /^عرض النتائج/ })).toHaveCount(1);
  await page.getByRole('button', { name: 'عرض النتائج (1 جديد)' }).click();
  await expect(page.getByText('2 نتيجة')).toBeVisible();
  await expect(page.getByRole('button', { name: /آيفون 12 أبيض/ }).first()).toBeVisible();
});

test('Saudi Arabia and English: everything follows', async ({ app }) => {
  const { page } = app;
  await app.open('/browse-location', { as: 'buyer' });
  await page.getByRole('button', { name: 'سوق التصفح' }).click();
  await page.getByRole('button', { name: 'السعودية' }).click();
  await page.getByRole('button', { name: 'عرض الإعلانات في السعودية' }).click();
  await expect(page.getByTestId('listing').getByText('ر.س').first()).toBeVisible();

  await page.getByRole('tab', { name: 'حسابي' }).click();
  await page.getByRole('button', { name: 'English' }).click();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await page.getByRole('tab', { name: 'Home' }).click();
  // Riyadh on the home screen shows that the country chosen earlier outlived the change of
  // language.
  await expect(page.getByText('Riyadh').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Categories' }).click();
  await expect(page.getByRole('button', { name: /Cars/ }).first()).toBeVisible();
});
