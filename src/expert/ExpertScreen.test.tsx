/*
 * Plays two phones of one account against each other. The screen is opened as the buyer, and a
 * direct call as the same buyer then raises the file's revision behind its back. Both tests check
 * that the stale write is refused with a message and that a later attempt succeeds.
 */
import { screen } from '@testing-library/react-native';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { press, showScreen, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import type { Marketplace } from '../../server/marketplace';
import { ExpertScreen } from './ExpertScreen';

const FILE = 'شقة العيلة في مدينة نصر';

/** Changes the stage of the user's file, as if on another phone. */
async function changeOnOtherPhone(marketplace: Marketplace) {
  const { buyer } = visitorsOf(marketplace);
  const { expert }: SpecialistsState = await buyer.call('specialists');
  // Reads the current revision first, so this change is accepted and the one that the screen still
  // holds becomes outdated.
  const { id, revision } = expert[0]!;
  await buyer.call('specialists', { action: 'expert.stage', id, revision, stage: 4 });
}

test('a form whose file was changed on another phone can be saved at the second attempt', async () => {
  const { marketplace, sent } = await showScreen(<ExpertScreen />, { as: 'buyer' });
  await press(FILE);
  await press('تعديل المتطلبات والملاحظات');
  write('عنوان الملف', 'بيت العمر');
  await changeOnOtherPhone(marketplace);
  await press('حفظ الملف');
  screen.getByText('تغير الملف. حدّث الصفحة قبل الحفظ.');
  await press('حفظ الملف');
  expect(screen.queryByText('حفظ الملف')).toBeNull();
  // Looks at the last request, since the refused first attempt was sent to the same path.
  expect(sent('POST /api/m/specialists').at(-1)).toMatchObject({
    action: 'expert.save',
    currency: 'EGP',
  });
  screen.getByText('بيت العمر');
  // The other phone's change is kept, too.
  expect(screen.getAllByText('تفاوض')).toHaveLength(2);
});

test('a refused check shows an error, and works after a reload', async () => {
  const { marketplace } = await showScreen(<ExpertScreen />, { as: 'buyer' });
  await press(FILE);
  await changeOnOtherPhone(marketplace);
  const check = 'مراجعة سند الملكية مع محامٍ';
  await press(check);
  screen.getByText('تغير الملف. حدّث الصفحة قبل الحفظ.');
  await press('تحديث البيانات');
  expect(screen.queryByText('تحديث البيانات')).toBeNull();
  // The same press succeeds now because the reload brought in the new revision.
  await press(check);
  screen.getByText('3 / 5 بنود فحص · 3 / 4 اختيارات');
});
