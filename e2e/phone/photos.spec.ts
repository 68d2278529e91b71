/*
 * Takes one path through the app and back, from the results to a listing, its full-screen photos
 * and another page, checking the orientation along the way.
 */
import { expect, test } from './test';

test('full-screen photos rotate with the phone, and other pages don’t', async ({ phone }) => {
  const car = /^هيونداي إلنترا AD/;
  const photo = /ملء الشاشة$/;
  const resultsTag = () => phone.views.find(({ name }) => name === 'RCTScrollView')?.tag;
  const isLandscape = async () => {
    await phone.wait(1000);
    return phone.isLandscape;
  };
  await phone.open('/categories?cat=cars&sub=cars-sale');
  await phone.shows(car);
  // The tag identifies one native scroll view. Finding the same tag at the end shows that the
  // results were kept and not built anew.
  const before = resultsTag();
  await phone.press(car);
  await phone.press(photo);
  await phone.press('الصورة التالية');
  await phone.rotate();
  expect(await isLandscape()).toBe(true);
  // The second photo is one window width away from the first.
  const moves = phone.views.flatMap(({ props }) => props.transform ?? []);
  expect(moves).toContainEqual({ translateX: 844 });

  // The phone isn't turned again from here on, so a change of orientation comes from the page in
  // front.
  await phone.follow('/safety');
  await phone.shows('مركز الأمان');
  expect(await isLandscape()).toBe(false);
  await phone.back();
  await phone.shows('2 / 6');
  expect(await isLandscape()).toBe(true);

  await phone.press('إغلاق');
  expect(await isLandscape()).toBe(false);
  await phone.back();
  await phone.shows(car);
  expect(resultsTag()).toBe(before);
});
