import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { loadStudio } from '@/core/documents';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { StudioScreen } from './StudioScreen';
import { WorkspaceScreen } from './workspace/WorkspaceScreen';

async function writeCampaign() {
  await press('حملة جديدة');
  write('عنوان العرض', 'خصم الشتاء');
  await press('المنتج المراد ترويجه');
  fireEvent.press(screen.getAllByText(/ · EGP$/)[0]!);
  await wait();
}

async function writeTask() {
  await press('مهمة جديدة');
  write('المهمة', 'جرد المخزن');
}

test.each([
  ['growth', StudioScreen, writeCampaign, 'أوافق وأنشئ حملة تجريبية'],
  ['daily', WorkspaceScreen, writeTask, 'حفظ المهمة'],
] as const)(
  'saving again in %s after a lost reply and a reload saves once',
  async (section, Page, fill, send) => {
    const { marketplace } = await showScreen(<Page />, { as: 'seller', params: { section } });
    const countSaved = async () => {
      const { growth, hub } = await loadStudio();
      return growth.campaigns.length + hub.tasks.length;
    };
    const before = await countSaved();
    await fill();
    marketplace.misbehave({ path: '/api/m/studio', method: 'POST', how: 'lost' });
    await press(send);
    await wait(60_000);
    marketplace.behave();
    act(() => router.push('/elsewhere'));
    await wait();
    act(() => router.back());
    await wait();
    await press(send);
    expect(await countSaved()).toBe(before + 1);
  },
);

test('a request whose reply was lost shows on the page after its form is closed', async () => {
  const { marketplace } = await showScreen(<WorkspaceScreen />, { as: 'buyer' });
  await press('نشر طلب شراء أو توريد أو خدمة');
  write('عنوان الطلب', '120 كرسي مكتب');
  write('المواصفات ونطاق العمل', 'بمسند رأس وضمان سنتين');
  marketplace.misbehave({ path: '/api/m/studio', method: 'POST', how: 'lost' });
  await press('حفظ');
  await wait(60_000);
  marketplace.behave();
  await press('إلغاء');
  act(() => alerts.at(-1)!.buttons.at(-1)!.onPress!());
  await wait();
  expect(screen.getByText('120 كرسي مكتب')).toBeTruthy();
});
