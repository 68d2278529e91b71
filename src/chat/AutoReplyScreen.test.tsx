/*
 * Checks the auto-reply form against a fake server: what a save sends, and what the fields show
 * after the answer or a reload. Elements are found by the wording that the user sees, so a changed
 * label in the screen breaks these tests too.
 */
import { act, screen } from '@testing-library/react-native';

import { fakeServer, json } from '@/testing/server';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { AutoReplyScreen } from './AutoReplyScreen';

test('text typed after a save stays when the page loads again', async () => {
  const { session } = await showScreen(<AutoReplyScreen />, { as: 'seller' });
  write('نص الرد', 'سأرد مساءً.');
  await press('حفظ');
  write('نص الرد', 'سأرد غدًا صباحًا.');
  // Stands for a reload that comes while the second text is still unsaved.
  act(() => session.setState(({ revision }) => ({ revision: revision + 1 })));
  await wait();
  screen.getByDisplayValue('سأرد غدًا صباحًا.');
});

test('the text is sent as typed, and the page shows what the server saved', async () => {
  await showScreen(<AutoReplyScreen />, { as: 'seller' });
  // The answer differs from what is sent in both fields, so the checks below can tell the server's
  // values from the typed ones.
  const { seen } = fakeServer(() => json({ enabled: false, text: 'كلمني على ***' }));
  await press('تفعيل الرد التلقائي');
  write('نص الرد', ' كلمني على 0100\n');
  await press('حفظ');
  expect(JSON.parse(String(seen[0]?.body))).toEqual({ enabled: true, text: ' كلمني على 0100\n' });
  screen.getByText('أُوقف الرد التلقائي.');
  screen.getByDisplayValue('كلمني على ***');
  expect(screen.getByLabelText('تفعيل الرد التلقائي')).not.toBeChecked();
});
