/*
 * Checks which quick taps count when a press removes, renames or replaces the button under the
 * finger. The handlers append to the shared `presses` array or turn a page, so the tests can read
 * off which taps got through. Taps without coordinates are meant to land on one spot, and the
 * waits between them decide whether a tap still belongs to the one before.
 */
import { screen } from '@testing-library/react-native';
import { useState } from 'react';

import { press, showScreen, tap, wait } from '@/testing/showScreen';

import { Button } from '../controls/Button';
import { SmallButton } from '../controls/SmallButton';
import { ItemNameContext, Tap } from './primitives';
import { Text } from './Text';

const presses: string[] = [];

/**
 * Requests that disappear when they are accepted, and a button that first shortlists and then accepts. With
 * `long`, the next row reuses the views of the removed row, as in a long list.
 */
function Requests({ long }: { long: boolean }) {
  const [waiting, setWaiting] = useState(['a', 'b', 'c']);
  const [step, setStep] = useState('اختيار مبدئي');
  return (
    <>
      {waiting.map((request, index) => (
        <ItemNameContext key={long ? index : request} value={long ? request : ''}>
          <SmallButton
            danger={false}
            title="قبول"
            onPress={() => {
              presses.push(request);
              setWaiting((requests) => requests.filter((item) => item !== request));
            }}
          />
        </ItemNameContext>
      ))}
      <Tap
        accessibilityLabel={step}
        onPress={() => {
          presses.push(step);
          setStep('موافقة نهائية');
        }}
      >
        <Text>{step}</Text>
      </Tap>
    </>
  );
}

test.each([
  ['a page', false],
  ['a long list', true],
])(
  'on %s, a double tap does not press a button that has just appeared under the finger',
  async (_where, long) => {
    presses.length = 0;
    await showScreen(<Requests long={long} />);
    await tap('قبول');
    await wait(200);
    await tap('قبول');
    await wait(400);
    // A third quick tap is ignored, too.
    await tap('قبول');
    // The third tap comes about 600 ms after the press that counted, but only 400 ms after the
    // ignored one, which moved `lastPress.time` forward. After 600 ms without any tap, the next
    // one counts.
    expect(presses).toEqual(['a']);
    await wait(600);
    await tap('قبول');
    expect(presses).toEqual(['a', 'b']);

    await tap('اختيار مبدئي', { x: 200, y: 400 });
    // About 11 points from the previous tap, within the limit of 24, and the label has changed in
    // between, so this tap is ignored.
    await tap('موافقة نهائية', { x: 210, y: 405 });
    expect(presses).toEqual(['a', 'b', 'اختيار مبدئي']);
    // Presses of keyboards and screen readers have no position, and always count.
    await press('موافقة نهائية');
    expect(presses).toHaveLength(4);
  },
);

test('quick taps on a Tap all count, but on a Button they are one press', async () => {
  presses.length = 0;
  const logPress = (name: string) => () => presses.push(name);
  await showScreen(
    <>
      <Tap accessibilityLabel="زيادة" onPress={logPress('+')} />
      <Tap accessibilityLabel="تقليل" onPress={logPress('-')} />
      <Button title="أضف للسلة" onPress={logPress('cart')} />
    </>,
  );
  for (const _ of '123') await tap('زيادة');
  await tap('تقليل', { x: 150, y: 100 });
  await tap('أضف للسلة', { x: 100, y: 300 });
  // Five points away on the same button: `acceptPress` drops such a tap only with `once`.
  await tap('أضف للسلة', { x: 104, y: 297 });
  expect(presses).toEqual(['+', '+', '+', '-', 'cart']);
});

/**
 * The key gives each page a new button view. `repeats` lets the unchanged label identify the
 * button all the same.
 */
function Pages() {
  const [page, setPage] = useState(4);
  const goBack = () => setPage(page - 1);
  return (
    <>
      <Text>{`صفحة ${page}`}</Text>
      <Tap key={page} accessibilityLabel="رجوع" repeats onPress={goBack} />
    </>
  );
}

test('three quick taps on "back" go back three pages, but one right after another button does nothing', async () => {
  await showScreen(
    <>
      <Tap accessibilityLabel="بحث" onPress={() => {}} />
      <Pages />
    </>,
  );
  await tap('بحث');
  await tap('رجوع');
  screen.getByText('صفحة 4');
  // The ignored tap restarted the double-tap window, which has to run out before "back" counts.
  await wait(600);
  for (const _ of '123') await tap('رجوع');
  screen.getByText('صفحة 1');
});
