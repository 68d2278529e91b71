/*
 * Tests when the update dialog shows and how it closes, with the server's reply and the installed
 * version mocked. `open` resets the shared store, sets the reply and renders the popup, whose own
 * check on mount then fills the store. The tests change the path, press a button or call the
 * captured back handler, and look at the texts on screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

import { api } from '@/core/api';
import { updateStore } from '@/core/update';

import { UpdatePopup, type UpdatePopupProps } from './UpdatePopup';

jest.mock('@/core/api', () => ({ ...jest.requireActual('@/core/api'), api: jest.fn() }));
jest.mock('@/platform/appVersion', () => ({ appVersion: { name: '1.0', code: 10 } }));

const defaultProps: UpdatePopupProps = {
  enabled: true,
  suppressed: false,
  pathname: '/',
  account: null,
};

async function open(reply: object, props: Partial<UpdatePopupProps> = {}) {
  // The store outlives a test: a release found or snoozed in one would otherwise decide what the
  // next one sees.
  updateStore.setState({ release: null, prompt: false, snoozeCode: null, snoozeUntil: 0 });
  jest.mocked(api).mockResolvedValue({ versionCode: 12, versionName: '2.0', ...reply });
  const view = render(<UpdatePopup {...defaultProps} {...props} />);
  // Lets the mocked reply arrive and its state update render before the caller looks at the
  // screen.
  await act(async () => undefined);
  return view;
}

/** Presses the back button. Returns true if the dialog has handled it. */
function pressBack(): boolean | null | undefined {
  const handler = jest.mocked(BackHandler.addEventListener).mock.lastCall?.[1];
  let handled;
  act(() => {
    handled = handler?.({} as never);
  });
  return handled;
}

beforeEach(() => {
  jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove: () => undefined });
});

test('an optional update waits until a conversation or sign-in is over, and can be closed', async () => {
  const view = await open({ prompt: true }, { pathname: '/chat/5' });
  // `/auth-callback` has no entry of its own in the popup's list; the prefix `/auth` covers it.
  for (const pathname of ['/chat/5', '/auth-callback', '/welcome']) {
    view.rerender(<UpdatePopup {...defaultProps} pathname={pathname} />);
    expect(screen.queryByText('تحديث جديد متاح')).toBeNull();
  }
  view.rerender(<UpdatePopup {...defaultProps} />);
  expect(screen.getByText('الإصدار 2.0 جاهز. تبقى إعلاناتك ومحادثاتك كما هي.')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'لاحقًا' }));
  expect(screen.queryByText('تحديث جديد متاح')).toBeNull();
});

test('the back button closes an optional update and nothing else', async () => {
  await open({ prompt: true });
  expect(pressBack()).toBe(true);
  expect(screen.queryByText('تحديث جديد متاح')).toBeNull();
});

test('a required update shows on every screen and cannot be closed', async () => {
  // The installed code 10 is below the minimum 11, which makes the update required.
  await open({ minVersionCode: 11 }, { pathname: '/chat/5' });
  expect(screen.queryByRole('button', { name: 'لاحقًا' })).toBeNull();
  // True although nothing closes: the press must not reach the screen below either.
  expect(pressBack()).toBe(true);
  expect(screen.getByText('تحديث مطلوب')).toBeTruthy();
});
