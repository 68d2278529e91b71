import { screen } from '@testing-library/react-native';

import { showScreen, wait } from '@/testing/showScreen';

import { PromoBanners } from './PromoBanners';

const cars = (opening: number) => (
  <PromoBanners key={opening} placement="category_top" cat="cars" />
);
const TITLE = 'افحص قبل ما تشتري';

test('late banners push nothing down: they come when the page opens again', async () => {
  const { update } = await showScreen(cars(1), {
    prepare: (marketplace) =>
      void marketplace.misbehave({ path: '/api/m/banners', how: { delay: 2000 } }),
  });
  await wait(2100);
  expect(screen.queryByText(TITLE)).toBeNull();
  await update(cars(2));
  await wait(2100);
  screen.getByText(TITLE);
});
