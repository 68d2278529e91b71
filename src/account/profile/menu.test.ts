/*
 * Checks which entries the menus offer, by section and visible title, so rewording a title means
 * changing it here too.
 */
import { accountMenu, guestMenu } from './menu';

/**
 * Gives undefined if the menu has no such section, so a missing section fails the expectations.
 */
const titles = (menu: ReturnType<typeof accountMenu>, section: string) =>
  menu.find(({ title }) => title === section)?.items.map(({ title }) => title);

/**
 * Built without numbers or capabilities, this is the menu with everything optional switched off.
 */
const menu = accountMenu({}, {});

test('accountMenu leaves out pages that are still closed', () => {
  expect(titles(menu, 'الخدمات والأدوات')).toEqual([
    'كل خدمات تافريو',
    'خدمات الفحص والتوثيق وطلباتي',
    'توثيق النشاط والتفويض',
  ]);
});

test('accountMenu has a wallet only where payments are available', () => {
  const wallet = 'المحفظة والمدفوعات والأرباح';
  expect(titles(menu, 'المشتريات والمدفوعات')).not.toContain(wallet);
  expect(titles(accountMenu({}, { payments: true }), 'المشتريات والمدفوعات')).toContain(wallet);
});

test('the settings are in the menus of members and guests', () => {
  expect(titles(menu, 'الحساب والأمان')?.at(-1)).toBe('الإعدادات');
  expect(titles(guestMenu(), 'عن تافريو')?.at(-1)).toBe('الإعدادات');
});
