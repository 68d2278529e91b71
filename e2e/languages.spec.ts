/*
 * Checks the texts and reading direction of the app in Arabic and English. The first test runs
 * once per language as a user who has not been onboarded, and goes from the welcome link to a
 * listing. The second switches the language both ways in the preferences.
 */
import { expect, test } from './app';

for (const { language, browse, home, direction } of [
  { language: 'ar', browse: 'تصفّح كضيف', home: 'الرئيسية', direction: 'rtl' },
  { language: 'en', browse: 'Browse as a guest', home: 'Home', direction: 'ltr' },
] as const) {
  test(`in ${language} a new user can browse as a guest, and pages have that language’s reading direction`, async ({
    app,
  }) => {
    const { page } = app;
    await app.open('/', { language, onboarded: false });
    await expect(page.locator('html')).toHaveAttribute('dir', direction);

    await page.getByRole('link', { name: browse }).tap();
    await expect(page.getByRole('tab', { name: home })).toBeVisible();

    const card = page.getByTestId('listing').first().getByRole('button').first();
    // The card's label serves as the expected title, so the test depends on no particular listing.
    const title = (await card.getAttribute('aria-label'))!;
    await card.tap();
    await expect(page).toHaveURL(/\/listing\/\d+/);
    await expect(page.getByText(title).last()).toBeVisible();

    // After a reload the listing's address is the entry point, so the title and direction must
    // come back without the path through home.
    await page.reload();
    await expect(page.getByText(title).last()).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('dir', direction);
  });
}

test('choosing another language changes the app’s reading direction', async ({ app }) => {
  const { page } = app;
  await app.open('/preferences');
  await page.getByRole('button', { name: 'English' }).tap();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await expect(page.getByRole('heading', { name: 'App preferences' })).toBeVisible();
  // Switching back shows that the change works from left-to-right as well, not just from the
  // initial Arabic.
  await page.getByRole('button', { name: 'العربية' }).tap();
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await expect(page.getByRole('heading', { name: 'تفضيلات التطبيق' })).toBeVisible();
});
