import { screen } from '@testing-library/react-native';

import { pickers } from '@/platform/pickers';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { IdentityScreen } from './IdentityScreen';

test('papers that arrived without an answer are not asked for again', async () => {
  const photo = { uri: 'file:///cache/a.jpg', name: 'a.jpg', size: 9, type: 'image/jpeg' };
  jest.spyOn(pickers, 'media').mockResolvedValue([photo]);
  await showScreen(<IdentityScreen />, {
    as: 'buyer',
    prepare: (market) => void market.misbehave({ path: '/api/m/kyc', method: 'POST', how: 'lost' }),
  });
  write('الاسم كما في البطاقة', 'سارة محمود علي');
  write('الرقم القومي (14 رقمًا)', '29001011234567');
  for (const paper of ['وجه البطاقة', 'ظهر البطاقة', 'صورة لك وأنت تحمل البطاقة']) {
    await press(`اختيار ${paper}`);
  }
  await press('أوافق على استخدام هذه الصور للتحقق من هويتي فقط');
  await press('إرسال للمراجعة');
  await wait(125_000);
  screen.getByText('طلبك قيد المراجعة');
});
