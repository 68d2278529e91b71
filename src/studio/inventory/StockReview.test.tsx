/*
 * Takes an import of two stock lines from the pasted text to the review, leaves out the first
 * line, asks for a refresh, and counts the lines before and after.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { studio } from '@/core/documents';
import { press, showScreen, write } from '@/testing/showScreen';

import { StudioScreen } from '../StudioScreen';

test('a line that was left out of an import stays out when the review is brought up to date', async () => {
  // Starts with an empty page, since the offers' ids must be known before the text can be written;
  // the real screen follows with `update`.
  const { update } = await showScreen(<></>, { as: 'seller', params: { section: 'inventory' } });
  const [first, second] = (await studio.load()).inventory;
  await update(<StudioScreen />);
  await press('استيراد أسعار وكميات CSV');
  write(
    'الصق البيانات بالأعمدة offer,price,stock',
    `offer,price,stock\n${first!.id},5,5\n${second!.id},6,6`,
  );
  await press('حفظ ومتابعة');
  // Queries again on each call. The pattern needs a digit after the word, which keeps the buttons
  // for leaving out a line from being counted.
  const lines = () => screen.getAllByText(/^سطر \d/);
  expect(lines()).toHaveLength(2);
  fireEvent.press(screen.getAllByText('استبعاد السطر')[0]!);
  await press('تحديث المعاينة من المخزون الحالي');
  expect(lines()).toHaveLength(1);
});
