/*
 * Checks the services page mainly through its search. The first two tests call matchingServices
 * directly; the other two render in English, type and press as a user would, and then read the
 * address that the app has reached.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen, write } from '@/testing/showScreen';

import { HUB_GROUPS, matchingServices, type HubGroup } from './nativeServices';
import { ServiceDirectory } from './ServiceDirectory';
import { ServicesScreen } from './ServicesScreen';

test('each service belongs to one of the chips', () => {
  const counts = (Object.keys(HUB_GROUPS) as HubGroup[]).map(
    (group) => matchingServices(' ', group).length,
  );
  // The order is that of HUB_GROUPS: all, buy, sell, home, work. The last four add up to 34, so
  // each service falls under one chip. Adding or moving a service changes these numbers.
  expect(counts).toEqual([34, 13, 8, 9, 4]);
});

// The typed spelling may be looser than the stored one: without the hamza of 'أسعار', with a final
// 'ه' for the 'ة' of 'مقارنة', or without the shadda of 'جهّز'. The first two match in the detail,
// the third in the title.
test.each([
  ['اسعار', 'طلبات التوريد والخدمات'],
  ['مقارنه واحده', 'قارن التكلفة الكاملة'],
  ['جهز', 'جهّز معاينتك'],
])('the search for services finds with "%s" the service "%s"', (text, title) =>
  expect(matchingServices(text, 'all').map((service) => service.title)).toContain(title),
);

test('one press clears a search without results, and a card opens its service', async () => {
  const app = await showScreen(<ServicesScreen />, { language: 'en' });
  await press('Work and skills');
  write('Search Tavrio services', 'checklist');
  // getByText throws if the text is absent, so these bare calls are the assertions. The heading
  // still says 34 although nothing matches.
  screen.getByText('No matching services');
  screen.getByText('34 services and tools');
  await press('Show all services');
  screen.getByText('34 results');
  await press('Cart');
  expect(app.address()).toBe('/studio?section=cart');
});

test('the directory shows only the groups with matching services', async () => {
  const app = await showScreen(<ServiceDirectory />, { language: 'en' });
  // The Arabic word matches on an English screen because `mentions` also reads the stored text.
  write('Search for a service', 'سيارات');
  expect(screen.getAllByRole('header').map(({ props }) => props.children)).toEqual([
    'Property and cars',
  ]);
  await press('My appointments');
  expect(app.address()).toBe('/specialists?section=appointments');
});
