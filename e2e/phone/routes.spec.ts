import { ownerOf, routes } from '../routes';
import { expect, test } from './test';

/** Long enough for a page to load. */
const LOADING_MS = 5000;

const LOAD_ERRORS = { ar: 'تعذّر تحميل البيانات', en: 'Couldn’t load this page' };

for (const route of routes) {
  for (const language of ['ar', 'en'] as const) {
    for (const as of [undefined, ownerOf(route)]) {
      test(`${route} opens in ${language} for a ${as ?? 'guest'}`, async ({ phone }) => {
        await phone.open(route, { language, as });
        await phone.wait(LOADING_MS);
        expect(phone.texts.join()).toMatch(language === 'ar' ? /[\u0600-\u06FF]{3}/ : /[a-z]{3}/);
        // /pay needs the address of a payment. Other tests open it with one.
        if (route !== '/pay') expect(phone.texts).not.toContain(LOAD_ERRORS[language]);
      });
    }
  }
}
