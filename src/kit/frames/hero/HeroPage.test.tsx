/*
 * Scrolls a `HeroPage`, opens another page over it and sends a second scroll event, which the
 * hidden page has to undo.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { ScrollView } from 'react-native';

import { showScreen } from '@/testing/showScreen';

import { HeroPage } from './HeroPage';

it('HeroPage restores its position when Android scrolls it behind another page', async () => {
  await showScreen(
    <HeroPage hero={null} heroHeight={400} renderBar={() => null}>
      {null}
    </HeroPage>,
  );
  const page = screen.UNSAFE_getByType(ScrollView);
  const scrolled = (y: number) => {
    const nativeEvent = {
      contentOffset: { x: 0, y },
      layoutMeasurement: { width: 390, height: 760 },
    };
    act(() => void fireEvent.scroll(page, { nativeEvent }));
  };
  scrolled(2237);
  // A scroll while the page is in front must be left alone.
  expect(page.instance.scrollTo).not.toHaveBeenCalled();
  act(() => router.push('/elsewhere'));
  // This offset must not replace the remembered 2237, or there would be nothing to restore.
  scrolled(1860);
  expect(page.instance.scrollTo).toHaveBeenLastCalledWith({ y: 2237, animated: false });
});
