import { expect, test } from './test';

test('a form moves when the finger begins on a field, and a tap writes there', async ({
  phone,
}) => {
  await phone.open('/edit-profile', { as: 'buyer' });
  expect(await phone.drag('الاسم')).toBe(true);
  expect(phone.writesIn).toBeUndefined();
  await phone.tap('الاسم');
  expect(phone.writesIn).toBe('الاسم');
  await phone.tap('الموقع الإلكتروني');
  expect(phone.writesIn).toBe('الموقع الإلكتروني');
  await phone.tap('الاسم');
  expect(phone.writesIn).toBe('الاسم');
});

test('the price of a gift takes no finger, and takes it again once it is for sale', async ({
  phone,
}) => {
  const price = 'السعر (EGP)';
  const gift = 'مجاني / هدية';
  await phone.open('/edit-listing?id=1191', { as: 'seller' });
  await phone.press('متابعة');
  await phone.press('متابعة');
  await phone.press(gift);
  await phone.tap(price);
  expect(phone.writesIn).toBeUndefined();
  await phone.press(gift);
  await phone.tap(price);
  expect(phone.writesIn).toBe(price);
});
