import { DEMO_ACCOUNTS, type Marketplace } from '../../server/marketplace';
import { expect, test } from './test';

interface Reply {
  id: number;
  token: string;
  items: { id: number }[];
}

/** The seller's own phone, as far as it sends words. */
async function sellerOf({ fetch }: Marketplace) {
  const ask = async (method: string, path: string, body?: object, token = '') => {
    const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
    const request = new Request(`http://market/api/m/${path}`, {
      method,
      headers,
      ...(body && { body: JSON.stringify(body) }),
    });
    return (await fetch(request)).json() as Promise<Reply>;
  };
  const { token } = await ask('POST', 'auth/login', DEMO_ACCOUNTS.seller);
  const { token: buyer } = await ask('POST', 'auth/login', DEMO_ACCOUNTS.buyer);
  const { items } = await ask('GET', 'my/listings', undefined, token);
  const listing = items[0]?.id;
  const { id } = await ask('POST', 'conversations', { listing, body: 'لسه موجودة؟' }, buyer);
  return { write: (body: string) => ask('POST', `conversations/${id}`, { body }, token) };
}

test('a notice opens its conversation in the closed app, and stays with whom it was for', async ({
  phone,
  marketplace,
}) => {
  const seller = await sellerOf(marketplace);
  await phone.open('/', { as: 'buyer' });
  await phone.shows('حسابي');
  await phone.wait(5000);

  await seller.write('أيوه موجودة، تعالى عاينها بكرة');
  await phone.rings('تعالى عاينها');
  phone.tapNotice('تعالى عاينها');
  await phone.shows('أيوه موجودة، تعالى عاينها بكرة');

  phone.start('/profile');
  await phone.shows(DEMO_ACCOUNTS.buyer.phone);
  await phone.wait(5000);
  await seller.write('والعنوان 12 شارع النصر');
  await phone.rings('12 شارع النصر');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
  await phone.press('ابدأ برقم الهاتف');
  expect([...phone.memory.tray]).toEqual([]);

  await phone.type('رقم الهاتف', DEMO_ACCOUNTS.seller.phone);
  await phone.type('كلمة المرور', DEMO_ACCOUNTS.seller.password);
  await phone.press('تسجيل الدخول');
  await phone.press('حسابي');
  await phone.shows(DEMO_ACCOUNTS.seller.phone);
  await phone.wait(60_000);
  expect([...phone.memory.tray]).toEqual([]);
  expect(phone.texts.join()).not.toContain('شارع النصر');
});
