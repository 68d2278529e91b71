/*
 * Searches for three barcodes as a seller and checks the messages, the values that are filled in
 * and the outcomes reported to the server.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen, wait, write } from '@/testing/showScreen';

import { BarcodeBlock } from './BarcodeBlock';

const CODE = 'باركود من كتالوج متجري (اختياري)';
const onChange = jest.fn();
const block = (cat: string) => (
  <BarcodeBlock
    cat={cat}
    fields={[{ key: 'brand', label: 'الماركة', type: 'text' }]}
    attrs={{ color: 'أسود' }}
    onChange={onChange}
  />
);

test('a barcode of the seller’s catalogue fills in the brand', async () => {
  const { sent, update } = await showScreen(block('electronics'), { as: 'seller' });
  const find = async (code: string) => {
    write(CODE, code);
    await press('البحث بالباركود');
  };
  // The last digit is wrong: 4006381333931 would be valid. The next code is valid but not in the
  // catalogue.
  await find('4006381333932');
  expect(screen.getByText('راجع رقم الباركود.')).toBeOnTheScreen();
  await find('96385074');
  expect(screen.getByText('غير معروف في كتالوجك لهذا القسم.')).toBeOnTheScreen();
  await find('04006381333931');
  await press('اعتماد الماركة والموديل');
  // The colour was there before and has to be kept.
  expect(onChange).toHaveBeenCalledWith({ color: 'أسود', brand: 'سوني' });
  expect(sent('POST /api/m/barcode-outcome')).toEqual(
    ['invalid', 'unknown', 'matched'].map((outcome) => ({
      outcome,
      method: 'manual',
      platform: 'android',
    })),
  );

  // The same seller has no barcodes in this category, so the block disappears.
  await update(block('cars'));
  await wait();
  expect(screen.queryByLabelText(CODE)).toBeNull();
});
