/*
 * Checks the lines that `joined` builds in both languages, including their invisible direction
 * marks. The language is shared module state, so it is reset afterwards.
 */
import { asWritten } from '@/lib/ltr';

import { joined } from './joined';
import { setLanguage } from './language';

afterEach(() => setLanguage('ar'));

test('`joined` gives a line the direction of the app, whatever it begins with', () => {
  expect(joined(['دينا', false, '3 غرف'])).toBe('دينا · 3 غرف');
  expect(joined(['Sony', 'جديد'])).toBe('\u200FSony · جديد');
  // Without the mark, 16 would stand between 1,800 and its currency.
  expect(joined(['الدقي', '1,800 EGP', '16 م²'])).toBe('الدقي · 1,800 EGP\u200F · 16 م²');
  expect(joined(['معالج AM5', 'EGP'])).toBe('معالج AM5\u200F · EGP');
  setLanguage('en');
  expect(joined(['دينا', 'جديد'])).toBe(`\u200E${asWritten('دينا')} · New`);
  // No Arabic is left after translation, so the line gets no mark.
  expect(joined(['جديد', '40 EGP'], ' — ')).toBe('New — 40 EGP');
});
