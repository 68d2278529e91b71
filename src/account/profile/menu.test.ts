import { accountMenu, guestMenu } from './menu';

const titles = (menu: ReturnType<typeof accountMenu>, section: string) =>
  menu.find(({ title }) => title === section)?.items.map(({ title }) => title);

const menu = accountMenu({}, {});

test('what is not open to the public yet is not offered', () => {
  expect(titles(menu, 'الخدمات والأدوات')).toEqual([
    'كل خدمات تافريو',
    'خدمات الفحص والتوثيق وطلباتي',
    'توثيق النشاط والتفويض',
  ]);
});

test('a wallet is offered where people can pay', () => {
  const wallet = 'المحفظة والمدفوعات والأرباح';
  expect(titles(menu, 'المشتريات والمدفوعات')).not.toContain(wallet);
  expect(titles(accountMenu({}, { payments: true }), 'المشتريات والمدفوعات')).toContain(wallet);
});

test('everybody finds the settings', () => {
  expect(titles(menu, 'الحساب والأمان')?.at(-1)).toBe('الإعدادات');
  expect(titles(guestMenu(), 'عن تافريو')?.at(-1)).toBe('الإعدادات');
});
