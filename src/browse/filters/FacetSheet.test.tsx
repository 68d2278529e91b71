/*
 * Opens FacetSheet for one facet at a time and checks what reaches onApply: a typed make, a
 * choice, a refused price range and the phone's position.
 */
import { screen } from '@testing-library/react-native';

import { alerts, setPosition } from '@/testing/device';
import { press, showScreen, write } from '@/testing/showScreen';

import { facetsOf } from '../facets';
import type { SearchQuery } from '../query';
import { FacetSheet } from './FacetSheet';

const onApply = jest.fn();
const open = (id: string, value: SearchQuery) =>
  showScreen(
    <FacetSheet
      facet={facetsOf(value).find((facet) => facet.id === id)!}
      query={value}
      onClose={() => {}}
      onApply={onApply}
    />,
  );

test('a car make that the list lacks can be typed', async () => {
  await open('brand', { cat: 'cars-sale' });
  await press('أخرى (اكتب)');
  write('الماركة', 'تريومف');
  await press('تطبيق');
  expect(onApply).toHaveBeenLastCalledWith({
    cat: 'cars-sale',
    specs: [{ key: 'brand', value: 'تريومف' }],
  });
});

// The price sheet compares 900 with 500 before it applies. The condition sheet passes both on
// unchanged, since it has no price fields to correct them in.
test('a minimum price above the maximum is refused in the price sheet, and not in others', async () => {
  const value: SearchQuery = { cat: 'cars-sale', min: 900, max: 500 };
  await open('condition', value);
  await press('مستعمل');
  expect(onApply).toHaveBeenLastCalledWith({ ...value, condition: 'مستعمل' });
  screen.unmount();

  // Drops the call from the condition sheet, so that the check below covers only the price sheet.
  onApply.mockClear();
  await open('price', value);
  await press('تطبيق');
  expect(onApply).not.toHaveBeenCalled();
  expect(alerts.at(-1)?.text).toBe('الحد الأدنى للسعر أكبر من الحد الأعلى.');
});

// The apply button isn't pressed here: DraftForm hands onApply to LocationFilters as onLocated,
// which goes past the draft.
test('choosing the phone’s position applies it at once', async () => {
  const value: SearchQuery = { q: 'كرسي' };
  await open('location', value);
  setPosition({ lat: 30.06, lng: 31.25 });
  await press('استخدم موقعي الحالي');
  expect(onApply).toHaveBeenLastCalledWith(expect.objectContaining({ ...value, src: 'gps' }));
});
