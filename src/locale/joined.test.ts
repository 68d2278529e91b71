import { asWritten } from '@/lib/ltr';

import { joined } from './joined';
import { settleLanguage } from './language';

afterEach(() => settleLanguage('ar'));

test('a line of facts runs in the direction of the app, whoever it begins with', () => {
  expect(joined(['دينا', false, '3 غرف'])).toBe('دينا · 3 غرف');
  expect(joined(['Sony', 'جديد'])).toBe('\u200FSony · جديد');
  settleLanguage('en');
  expect(joined(['دينا', 'جديد'])).toBe(`\u200E${asWritten('دينا')} · New`);
  expect(joined(['جديد', '40 EGP'], ' — ')).toBe('New — 40 EGP');
});
