/*
 * Checks when banners that arrive after 2 seconds may appear, which depends on what the page
 * remembers from its previous opening.
 */
import { screen } from '@testing-library/react-native';

import { showScreen, wait } from '@/testing/showScreen';

import { PromoBanners } from './PromoBanners';

/**
 * A new key remounts the component, which stands for opening the page again.
 */
const carBanners = (opening: number) => (
  <PromoBanners key={opening} placement="category_top" cat="cars" />
);
const TITLE = 'افحص قبل ما تشتري';

const LATE = { path: '/api/m/banners', how: { delay: 2000 } };

test('banners that load late appear if space was reserved for them', async () => {
  await showScreen(carBanners(1), { prepare: (marketplace) => void marketplace.misbehave(LATE) });
  await wait(2100);
  screen.getByText(TITLE);
});

test('without reserved space late banners appear only when the page is opened again', async () => {
  let behave = () => {};
  const { marketplace, update } = await showScreen(carBanners(1), {
    prepare(marketplace) {
      // A first reply without items makes the page remember that it has no banners.
      behave = marketplace.misbehave({ path: LATE.path, how: { drop: ['items'] } });
    },
  });
  behave();
  marketplace.misbehave(LATE);
  await update(carBanners(2));
  await wait(2100);
  expect(screen.queryByText(TITLE)).toBeNull();
  // The late reply was hidden but still remembered, so this opening reserves space and shows the
  // banners.
  await update(carBanners(3));
  await wait(2100);
  screen.getByText(TITLE);
});
