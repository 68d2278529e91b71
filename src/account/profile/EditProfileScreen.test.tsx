/*
 * Drives the profile form as a user would and checks the requests it sends, their contents and the
 * screen afterwards. The tests cover switching to a business, values changed on another device,
 * unsaved changes, unknown kinds of business, dependent lists and failed loading.
 */
import { screen } from '@testing-library/react-native';

import { AccountApi } from '@/core/accountApi';
import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, write } from '@/testing/showScreen';

import { EditProfileScreen } from './EditProfileScreen';

/**
 * Opens a list by its label, then picks an item by its text.
 */
async function choose(list: string, item: string) {
  await press(list);
  await press(item);
}

test('a personal account can become a business with the details of its kind', async () => {
  const { sent, session } = await showScreen(<EditProfileScreen />, { as: 'buyer' });
  await press('شركات');
  write('اسم الشركة أو النشاط', 'توزيع الدلتا');
  await choose('نوع النشاط', 'جملة وتوزيع واستيراد');
  await press('حفظ التعديلات');
  // The type has been chosen but not the subtype, so saving stops with this message.
  expect(screen.getByText('اختر النوع الفرعي للنشاط.')).toBeOnTheScreen();

  await choose('النوع الفرعي', 'موزّع معتمد');
  // Mixes an Arabic comma, a Latin one and a trailing separator. The request further down must
  // still hold exactly two brands, with no empty third.
  write('العلامات التي تمثلها — افصل بفاصلة', 'جهينة، لمار, ');
  write('الحد الأدنى للطلب', '50 كرتونة');
  write('الموقع الإلكتروني', 'delta.example');
  await press('حفظ التعديلات');
  expect(sent('PUT /api/m/profile-details')).toEqual([]);
  write('الموقع الإلكتروني', 'https://delta.example');
  await press('حفظ التعديلات');
  // A single entry shows that the two refused attempts sent no attributes. The tax card was never
  // filled in and goes out as an empty string.
  expect(sent('PUT /api/m/account/attributes')).toMatchObject([
    { business: { brands: ['جهينة', 'لمار'], moq: '50 كرتونة', taxCard: '' } },
  ]);
  // The session holds the new type because saving reloads it.
  expect(session.getState().user).toMatchObject({
    account_type: 'business',
    business_name: 'توزيع الدلتا',
  });
});

test('saving keeps what another phone has changed since the app started', async () => {
  const changed = { name: 'سارة علي', account_type: 'business', business_name: 'توزيع الدلتا' };
  const { sent } = await showScreen(<EditProfileScreen />, {
    as: 'buyer',
    // Every reply from `/me` carries the changed profile. The test types only a name, so the type
    // and business name in the request must come from that reply.
    prepare: (market) => replaceInReplies(market, /\/me$/, changed),
  });
  write('الاسم', 'سارة حسن');
  await press('حفظ التعديلات');
  expect(sent('PATCH /api/m/me')).toMatchObject([
    { name: 'سارة حسن', accountType: 'business', businessName: 'توزيع الدلتا' },
  ]);
});

test('leaving the form with unsaved changes asks for confirmation', async () => {
  const { address } = await showScreen(<EditProfileScreen />, { as: 'buyer' });
  write('الاسم', 'سارة');
  await press('رجوع');
  expect(alerts.at(-1)!.title).toBe('الخروج دون حفظ؟');
  await press('حفظ التعديلات');
  // Still one alert: saving leaves the form without asking again.
  expect(alerts).toHaveLength(1);
  expect(address()).not.toMatch(/screen/);
});

test('saving leaves a kind of business alone that this version doesn’t know', async () => {
  // The subtype isn't among those the app knows, so loading turns the attributes into null. The
  // account is saved as usual and the attributes request is skipped, which leaves the stored kind
  // untouched.
  const business = { type: 'retail', subtype: 'drone_shop', country: 'EG' };
  const attributes = { gender: '', business };
  jest.spyOn(AccountApi, 'attributes').mockResolvedValueOnce(attributes);
  const { sent } = await showScreen(<EditProfileScreen />, { as: 'seller' });
  write('الاسم', 'ورشة الفن');
  await press('حفظ التعديلات');
  expect(sent('PATCH /api/m/me')).toMatchObject([{ name: 'ورشة الفن' }]);
  expect(sent('PUT /api/m/account/attributes')).toEqual([]);
});

test('choosing another type of business clears its kind and hides the extra fields', async () => {
  await showScreen(<EditProfileScreen />, { as: 'buyer' });
  await press('شركات');
  await choose('نوع النشاط', 'سيارات ومركبات');
  await choose('النوع الفرعي', 'دراجات نارية');
  expect(screen.getByLabelText(/^العلامات/)).toBeOnTheScreen();
  await choose('نوع النشاط', 'مصنع وإنتاج');
  // The brands field belongs to the vehicle type but not to manufacturing, while the minimum order
  // appears for the latter.
  expect(screen.queryByLabelText(/^العلامات/)).toBeNull();
  expect(screen.getByLabelText('الحد الأدنى للطلب')).toBeOnTheScreen();
  // The old subtype must go, as it doesn't belong to the newly chosen type.
  expect(screen.queryByText('دراجات نارية')).toBeNull();
});

test('only lists that are optional offer "not specified"', async () => {
  await showScreen(<EditProfileScreen />, { as: 'buyer' });
  await press('المدينة');
  expect(screen.queryByText('غير محدد')).toBeNull();
  await press('إغلاق');

  await press('شركات');
  await choose('نوع النشاط', 'سيارات ومركبات');
  expect(screen.getByLabelText('النوع الفرعي')).toBeOnTheScreen();
  await choose('نوع النشاط', 'غير محدد');
  // Without a type there are no subtypes to choose from, so that list disappears.
  expect(screen.queryByLabelText('النوع الفرعي')).toBeNull();
});

test('the form appears once the profile has loaded, and a failed load can be repeated', async () => {
  const { marketplace } = await showScreen(<EditProfileScreen />, {
    as: 'buyer',
    // A failure of the details fails the whole load, unlike one of the attributes, which the page
    // can do without.
    prepare: (market) => void market.misbehave({ path: /profile-details/, how: { status: 500 } }),
  });
  expect(screen.queryByLabelText('الاسم')).toBeNull();
  marketplace.behave();
  await press('إعادة المحاولة');
  expect(screen.getByLabelText('الاسم')).toHaveDisplayValue('سارة محمود');
});
