/*
 * Checks that a saved place is recognised by its full label, not by its kind or position alone.
 */
import { screen } from '@testing-library/react-native';

import { savePlace } from '@/locale/savedPlaces';
import { showScreen } from '@/testing/showScreen';

import { SavedPlaces } from './SavedPlaces';

test('of two saved places of the same kind only the chosen one is marked', async () => {
  // Both places share kind and coordinates, so just the name differs. Awaiting each save keeps
  // their order for the check below.
  for (const name of ['النادي', 'بيت العيلة']) {
    await savePlace({ label: 'other', name, market: 'EG', lat: 30, lng: 31 });
  }
  const query = { lat: 30, lng: 31, src: 'place', label: 'مكان آخر · النادي' } as const;
  await showScreen(<SavedPlaces value={query} onPick={() => {}} />);
  const [first, second] = screen.getAllByRole('button', { name: /^مكان آخر/ });
  expect(first).toBeSelected();
  expect(second).not.toBeSelected();
});
