import { act, screen } from '@testing-library/react-native';

import { press, showScreen, wait, write } from '@/testing/showScreen';

import { AutoReplyScreen } from './AutoReplyScreen';

test('what is written after a save stays when the page loads again', async () => {
  const { session } = await showScreen(<AutoReplyScreen />, { as: 'seller' });
  write('نص الرد', 'سأرد مساءً.');
  await press('حفظ');
  write('نص الرد', 'سأرد غدًا صباحًا.');
  act(() => session.setState(({ revision }) => ({ revision: revision + 1 })));
  await wait();
  screen.getByDisplayValue('سأرد غدًا صباحًا.');
});
