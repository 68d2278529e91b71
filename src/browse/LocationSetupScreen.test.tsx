/*
 * Drives the location setup screen through its buttons, with session, API, router and positioning
 * replaced by mocks. Each test sets what locateMe answers, presses buttons by their labels, then
 * checks the text on the page and the calls that reached the mocks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Api } from '@/core/marketApi';
import { showLocationFailure } from '@/kit/locationFailure';
import { LocationFailure, locateMe } from '@/locale/position';

import { LocationSetupScreen } from './LocationSetupScreen';

const govs = [
  { id: 1, name: 'القاهرة', cities: [{ id: 11, name: 'المعادي', lat: 29.96, lng: 31.25 }] },
];
/**
 * Without a saved city, nothing is chosen until the user is located.
 */
const user = { name: 'ندى', city_id: null };
/**
 * Jest moves jest.mock calls above the imports and lets their factories use outside variables only
 * if the names begin with "mock".
 */
const mockSession = { user: user as object | null, meta: { govs }, reload: jest.fn() };
const mockLeave = jest.fn();

jest.mock('@/core/SessionProvider', () => ({
  useSession: (select = (session: object) => session) => select(mockSession),
}));
jest.mock('@/core/marketApi', () => ({ Api: { saveProfile: jest.fn(async () => ({})) } }));
jest.mock('@/kit/locationFailure', () => ({ showLocationFailure: jest.fn() }));
// The rest of the module stays real, so a LocationFailure made here has its real message.
jest.mock('@/locale/position', () => ({
  ...jest.requireActual('@/locale/position'),
  locateMe: jest.fn(),
}));
jest.mock('expo-router', () => ({ useRouter: () => ({ dismissTo: mockLeave }) }));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));

const locate = jest.mocked(locateMe);
/**
 * The async act also lets promises started by the press settle before the test goes on.
 */
const press = (title: string) => act(async () => fireEvent.press(screen.getByLabelText(title)));

beforeEach(() => {
  jest.clearAllMocks();
  // clearAllMocks forgets calls but doesn't restore this object, whose user one test sets to null.
  Object.assign(mockSession, { user, meta: { govs } });
  render(<LocationSetupScreen />);
});

test('a located city is shown, saved to the account and read back', async () => {
  locate.mockResolvedValue({ lat: 29.97, lng: 31.25, stale: false });
  await press('استخدم موقعي الحالي');
  expect(screen.getByText('📍 قرب المعادي، القاهرة')).toBeTruthy();
  await press('حفظ والبدء');
  expect(Api.saveProfile).toHaveBeenCalledWith('ندى', 11);
  expect(mockSession.reload).toHaveBeenCalled();
  expect(mockLeave).toHaveBeenCalledWith('/');
});

test('far from every known city the nearest one is still the choice', async () => {
  // Almost one degree of latitude south of the only city, so more than 100 km away.
  locate.mockResolvedValue({ lat: 29.0, lng: 30.6, stale: false });
  await press('استخدم موقعي الحالي');
  expect(screen.getByText('📍 خارج المناطق المعروفة. أقرب مدينة: المعادي')).toBeTruthy();
});

test('nothing is sent without a city, nor for a guest', async () => {
  await press('حفظ والبدء');
  expect(screen.getByText('اختر المدينة.')).toBeTruthy();
  expect(mockLeave).not.toHaveBeenCalled();

  mockSession.user = null;
  locate.mockResolvedValue({ lat: 29.97, lng: 31.25, stale: false });
  // Changing the mock session doesn't notify the component, so it has to be rendered again to see
  // the guest.
  screen.rerender(<LocationSetupScreen />);
  await press('استخدم موقعي الحالي');
  await press('حفظ والبدء');
  expect(Api.saveProfile).not.toHaveBeenCalled();
  expect(mockLeave).toHaveBeenCalledWith('/');
});

test('a failure to locate says what to do, on the page and in the alert', async () => {
  const failure = new LocationFailure('blocked');
  locate.mockRejectedValue(failure);
  await press('استخدم موقعي الحالي');
  expect(showLocationFailure).toHaveBeenCalledWith(failure);
  expect(screen.getByText(failure.message)).toBeTruthy();
});
