/*
 * Tests form fields, the picker, the wrappers that show a page's loading and sign-in states, and
 * the arithmetic of scrolling above the keyboard. Simple components are rendered alone, while
 * those that need a language, a route or a session go through `showScreen`. Elements are found by
 * their visible text or spoken label, so most checks also cover what a screen reader gets. State
 * that comes from outside is set directly on the session or passed in as a finished resource, so
 * no test here waits for a real failure.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { press, showScreen, write } from '@/testing/showScreen';

import { AuthGate, Loaded } from '../data/states';
import type { ResourceState } from '../data/useResource';
import { Field, PasswordField } from '../forms/Field';
import { scrollDistance } from '../frames/keyboardScroll';
import { Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { Picker } from './Picker';

// The phone number mixes two Arabic sets of digits with a Latin 3, so both sets have to be
// converted.
test.each([
  ['phone-pad', '٠١٠ ۱۲-3'],
  ['decimal-pad', '١٢٫٥'],
  ['default', 'شقة ٣ غرف'],
] as const)(
  'Field with a %s keyboard converts Arabic digits only if it takes numbers',
  (keyboardType, text) => {
    const change = jest.fn();
    render(<Field label="الهاتف" keyboardType={keyboardType} onChangeText={change} />);
    write('الهاتف', text);
    // Only digits change: the space, the hyphen and the Arabic decimal separator in '12٫5' stay as
    // typed. The default keyboard leaves even the ٣ alone.
    const expected = { 'phone-pad': '010 12-3', 'decimal-pad': '12٫5', default: text };
    expect(change).toHaveBeenCalledWith(expected[keyboardType]);
  },
);

test('PasswordField hides its text until the user shows it, even with secureTextEntry={false}', () => {
  render(<PasswordField secureTextEntry={false} />);
  // A function, so that each check looks the field up again and reads its props after the latest
  // render.
  const field = () => screen.getByLabelText('كلمة المرور');
  expect(field().props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByLabelText('إظهار كلمة المرور'));
  expect(field().props.secureTextEntry).toBe(false);
});

const cities = [
  { value: 1, label: 'القاهرة' },
  { value: 2, label: 'الإسكندرية' },
];

// The Arabic search lacks the article and ends in ه instead of ة; the English one differs in case
// and is only the beginning of the name. Both must still find the city.
test.each([
  ['ar', 'قاهره', 'القاهرة', 'الإسكندرية'],
  ['en', 'CAIR', 'Cairo', 'Alexandria'],
] as const)(
  'Picker searches the translated labels and ignores differences in spelling (%s)',
  async (language, search, foundCity, otherCity) => {
    const choose = jest.fn();
    await showScreen(<Picker label="المدينة" value={null} items={cities} onChange={choose} />, {
      language,
    });
    await press(language === 'en' ? 'City' : 'المدينة');
    // Shows that the other city was listed before the search, so its absence afterwards is due to
    // the filter.
    expect(screen.getByLabelText(otherCity)).toBeTruthy();
    write(language === 'en' ? 'Search' : 'بحث', search);
    expect(screen.queryByLabelText(otherCity)).toBeNull();
    await press(foundCity);
    expect(choose).toHaveBeenCalledWith(1);
    // The `value` prop stays null, so the field can't show the city either. Its label disappears
    // because the choice closed the list.
    expect(screen.queryByLabelText(foundCity)).toBeNull();
  },
);

// Android keeps reading out an old value if there is no new one, and "busy" if a button has no label.
test('a screen reader no longer says a cleared choice, nor "busy" for a button that is done', async () => {
  const Form = ({ city, busy }: { city: number | null; busy: boolean }) => (
    <>
      <Picker label="المدينة" value={city} items={cities} onChange={() => {}} />
      <Tap testID="locate" busy={busy}>
        <Text>استخدم موقعي الحالي</Text>
      </Tap>
    </>
  );
  const { update } = await showScreen(<Form city={1} busy />);
  // Checked while `busy` is still true: this button has no label, so its state must leave "busy"
  // out from the beginning.
  expect(screen.getByTestId('locate').props.accessibilityState).not.toHaveProperty('busy', true);
  await update(<Form city={null} busy={false} />);
  // With null no item matches, so the picker must pass an empty text. A missing `text` would fail
  // here, as it should.
  expect(screen.getByLabelText('المدينة').props.accessibilityValue).toHaveProperty('text', '');
});

test('AuthGate shows nothing until the session is ready, and then the sign-in button to a guest', async () => {
  // Without an `as` option the screen starts with a guest.
  const { address, session, signIn } = await showScreen(
    <AuthGate>
      <Text>حسابي</Text>
    </AuthGate>,
  );
  // `act` applies the re-render before the next checks, which would otherwise see the earlier
  // state.
  act(() => session.setState({ ready: false }));
  expect(screen.queryByText('تسجيل الدخول')).toBeNull();
  expect(screen.queryByText('حسابي')).toBeNull();

  act(() => session.setState({ ready: true }));
  await press('تسجيل الدخول');
  expect(address()).toBe('/auth');
  await signIn('buyer');
  // Also finds the text if it is in a part of the screen that is hidden from screen readers, which
  // queries may otherwise skip.
  expect(screen.getByText('حسابي', { includeHiddenElements: true })).toBeTruthy();
});

test('AuthGate offers a retry instead of sign-in if the account of a signed-in user failed to load', async () => {
  const { session } = await showScreen(
    <AuthGate>
      <Text>حسابي</Text>
    </AuthGate>,
    { as: 'buyer' },
  );
  // The user is null, as for a guest, so the error is what must lead to a retry button instead of
  // sign-in.
  act(() => session.setState({ user: null, checking: false, error: 'لا يوجد اتصال.' }));
  expect(screen.queryByText('تسجيل الدخول')).toBeNull();
  await press('إعادة المحاولة');
  // `getByText` throws if the text is missing, so this line is a check in itself.
  screen.getByText('حسابي');
});

// Each row gives the changes to the base state below and the texts that must then be visible.
// "Content that loads again" keeps `loading: true` from the base, so it shows that existing data
// stays visible during a reload.
test.each<[string, Partial<ResourceState<string[]>>, string[]]>([
  ['nothing yet', {}, []],
  ['a failure', { error: 'الخادم مشغول.', loading: false }, ['الخادم مشغول.', 'إعادة المحاولة']],
  ['an empty list', { data: [], loading: false }, ['لا إعلانات']],
  ['content', { data: ['سيارة'], loading: false }, ['سيارة']],
  ['content that loads again', { data: ['سيارة'] }, ['سيارة']],
  [
    'content whose reload failed',
    { data: ['سيارة'], error: 'الخادم مشغول.', loading: false },
    ['سيارة', 'الخادم مشغول.', 'إعادة المحاولة'],
  ],
])('Loaded shows %s', (_state, part, texts) => {
  // The base is a first load with no data yet; `part` comes last and overrides it.
  const resource: ResourceState<string[]> = {
    data: null,
    error: '',
    loading: true,
    setData: () => {},
    reload: async () => {},
    ...part,
  };
  render(
    <Loaded of={resource} empty={<Text>لا إعلانات</Text>}>
      {(cars) => cars.map((car) => <Text key={car}>{car}</Text>)}
    </Loaded>,
  );
  const allTexts = ['سيارة', 'لا إعلانات', 'الخادم مشغول.', 'إعادة المحاولة'];
  // Filtering the same list on both sides gives the same order and also proves that the texts not
  // named in the row are absent.
  expect(allTexts.filter((text) => screen.queryByText(text))).toEqual(
    allTexts.filter((text) => texts.includes(text)),
  );
});

// The scroll view is from 100 to 700 and the keyboard begins at 500, so fields stay between 112 and 476.
test.each([
  [200, 50, 0],
  [426, 50, 0],
  [450, 50, 24],
  [105, 50, -7],
  [112, 50, 0],
])('`scrollDistance` scrolls a field at %i with the height %i by %i', (top, height, distance) => {
  // For example, a field at 450 with the height 50 ends at 500, which is 24 below the limit of
  // 476. One at 105 is 7 above the limit of 112, so the distance is negative.
  expect(scrollDistance({ top: 100, height: 600 }, { top, height }, 500)).toBe(distance);
});

test('`scrollDistance` shows the beginning of an input’s surroundings that are too tall', () => {
  // The area ends at 700, and showing its end would take 700 - 476 = 224, which moves its top to
  // 76, out of view. The distance therefore stops at 300 - 112 = 188, where the top is just at the
  // upper limit.
  expect(scrollDistance({ top: 100, height: 600 }, { top: 300, height: 400 }, 500, true)).toBe(188);
});
