/*
 * Fills in the identity form with a stubbed photo picker, then checks the submitted form and the
 * screen that follows. Both tests share one helper, which takes a number and optional settings for
 * the visit.
 */
import { screen } from '@testing-library/react-native';

import { Comms } from '@/core/accountApi';
import { pickers } from '@/platform/pickers';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';

import { IdentityScreen } from './IdentityScreen';

/**
 * Consent has to be ticked before sending, since the button stays disabled without it.
 */
async function sendPapers(nationalId: string, visit: Visit = {}) {
  const photo = { uri: 'file:///cache/a.jpg', name: null, size: 9, type: 'image/jpeg' };
  jest.spyOn(pickers, 'media').mockResolvedValue([photo]);
  const app = await showScreen(<IdentityScreen />, { as: 'buyer', ...visit });
  write('الاسم كما في البطاقة', 'سارة محمود علي');
  write('الرقم القومي (14 رقمًا)', nationalId);
  for (const paper of ['وجه البطاقة', 'ظهر البطاقة', 'صورة لك وأنت تحمل البطاقة']) {
    await press(`اختيار ${paper}`);
  }
  await press('أوافق على استخدام هذه الصور للتحقق من هويتي فقط');
  await press('إرسال للمراجعة');
  return app;
}

test('IdentityScreen sends a short national number as it is, and names each photo', async () => {
  const submit = jest.spyOn(Comms, 'submitIdentity');
  const { sent } = await sendPapers('2900101');
  expect(sent('POST /api/m/kyc')).toHaveLength(1);
  const form = submit.mock.calls[0]![0];
  // The picked photo has no name, so each file is named after its form part and its type: `front`
  // with `image/jpeg` becomes `front.jpg`.
  const names = ['front', 'back', 'selfie'].map((part) => (form.get(part) as File).name);
  expect(names).toEqual(['front.jpg', 'back.jpg', 'selfie.jpg']);
});

test('IdentityScreen shows the request as pending although the reply to it was lost', async () => {
  await sendPapers('29001011234567', {
    prepare: (market) => void market.misbehave({ path: '/api/m/kyc', method: 'POST', how: 'lost' }),
  });
  // The form asks for the status only after the submission has failed, so the test lets 125
  // seconds pass first.
  await wait(125_000);
  screen.getByText('طلبك قيد المراجعة');
});
