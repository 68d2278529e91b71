import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Api } from '@/core/marketApi';
import { Alert } from '@/kit/Alert';

import { PriceWatchButton } from './PriceWatchButton';
import { SaveSearchSheet } from './SaveSearchSheet';

const mockSession = { user: { id: 1 } as object | null };
const mockPush = jest.fn();
jest.mock('@/core/SessionProvider', () => ({
  useSession: (select: (session: object) => unknown) => select(mockSession),
}));
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));

const watch = { watching: false, target: null, favorite: false };

beforeEach(() => {
  jest.useFakeTimers();
  jest.restoreAllMocks();
  mockSession.user = { id: 1 };
  jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  jest.spyOn(Api, 'saveSearch').mockResolvedValue({});
  jest.spyOn(Api, 'priceWatch').mockResolvedValue(watch);
  jest.spyOn(Api, 'setPriceWatch').mockImplementation(async (_, watching, target = null) => ({
    ...watch,
    watching,
    target,
  }));
});

const wait = () => act(async () => jest.advanceTimersByTime(500));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
async function press(name: string, role: 'button' | 'switch' = 'button') {
  fireEvent.press(screen.getByRole(role, { name }));
  await wait();
}

test('a search is kept under a name, and the sheet stays until it is', async () => {
  const onClose = jest.fn();
  const query = { cat: 'cars', page: 3 };
  render(<SaveSearchSheet visible defaultTitle="سيارات" query={query} onClose={onClose} />);
  await wait();
  type('اسم البحث', '   ');
  await press('احفظ وفعّل التنبيه');
  expect(Api.saveSearch).not.toHaveBeenCalled();

  type('اسم البحث', ' عربية العيلة ');
  await press('أسبوعي');
  await press('إشعار على الهاتف', 'switch');
  jest.mocked(Api.saveSearch).mockRejectedValueOnce(new Error('لا اتصال'));
  await press('احفظ وفعّل التنبيه');
  expect(onClose).not.toHaveBeenCalled();

  await press('احفظ وفعّل التنبيه');
  expect(Api.saveSearch).toHaveBeenLastCalledWith(
    'عربية العيلة',
    { cat: 'cars' },
    { frequency: 'weekly', push: false, available: false },
  );
  expect(onClose).toHaveBeenCalled();
});

const TITLE = 'نبّهني إذا قام المعلن بتخفيض السعر';

test('a price is watched down to a target below it', async () => {
  render(<PriceWatchButton listing={7} price={1000} currency="ج.م" />);
  await wait();
  await press(TITLE, 'switch');
  const target = 'نبّهني إذا وصل السعر إلى (اختياري، ج.م)';
  type(target, '1000');
  await press('فعّل التنبيه');
  expect(Api.setPriceWatch).not.toHaveBeenCalled();

  type(target, '٩٠٠');
  await press('فعّل التنبيه');
  expect(Api.setPriceWatch).toHaveBeenLastCalledWith(7, true, 900);
  screen.getByText('مفعّل — سننبهك عند 900 ج.م أو أقل');

  await press(TITLE, 'switch');
  expect(Api.setPriceWatch).toHaveBeenLastCalledWith(7, false, null);
  screen.getByText('إشعار فوري، ويمكنك تحديد السعر الذي تنتظره');
});

test('a guest signs in first', async () => {
  mockSession.user = null;
  render(<PriceWatchButton listing={7} price={1000} currency="ج.م" />);
  await press(TITLE, 'switch');
  expect(mockPush).toHaveBeenCalledWith('/auth');
  expect(Api.priceWatch).not.toHaveBeenCalled();
});
