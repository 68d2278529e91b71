import { screen } from '@testing-library/react-native';

import { showScreen, wait } from '@/testing/showScreen';

import { PromoBanners } from './PromoBanners';

const cars = (opening: number) => (
  <PromoBanners key={opening} placement="category_top" cat="cars" />
);
const TITLE = 'افحص قبل ما تشتري';

const LATE = { path: '/api/m/banners', how: { delay: 2000 } };

test('late banners come into the place that is kept for them', async () => {
  await showScreen(cars(1), { prepare: (marketplace) => void marketplace.misbehave(LATE) });
  await wait(2100);
  screen.getByText(TITLE);
});

test('where there were none last time, they push nothing down: the next opening has them', async () => {
  let behave = () => {};
  const { marketplace, update } = await showScreen(cars(1), {
    prepare(marketplace) {
      behave = marketplace.misbehave({ path: LATE.path, how: { drop: ['items'] } });
    },
  });
  behave();
  marketplace.misbehave(LATE);
  await update(cars(2));
  await wait(2100);
  expect(screen.queryByText(TITLE)).toBeNull();
  await update(cars(3));
  await wait(2100);
  screen.getByText(TITLE);
});
