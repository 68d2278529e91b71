import { secureValues } from '@/testing/device';

import { bundledOrigin, httpsOrigin, isClosedPreviewRoute, PRODUCTION_ORIGIN } from './build';
import { media, thumb } from './media';
import { loadApiUrl, selectedMarket, setApiUrl, setSelectedMarket } from './settings';

test.each([
  [' https://Shop.Example:443/ ', 'https://shop.example'],
  ['https://shop.example:8443', 'https://shop.example:8443'],
  ['http://shop.example', null],
  ['https://shop.example/path', null],
  ['https://shop.example/?a=1', null],
  ['https://shop.example/#a', null],
  ['https://me:secret@shop.example', null],
  ['shop.example', null],
  ['', null],
])('httpsOrigin turns %p into %p', (address, origin) => expect(httpsOrigin(address)).toBe(origin));

test.each([
  ['/market', true],
  ['/market?tab=1', true],
  ['/specialists/7#top', true],
  ['studio', true],
  ['/', false],
  ['', false],
  ['/marketing', false],
  ['/orders/market', false],
])('isClosedPreviewRoute(%p) is %p', (path, closed) =>
  expect(isClosedPreviewRoute(path)).toBe(closed),
);

test.each([
  [null, undefined],
  ['', undefined],
  ['file:///a.jpg', 'file:///a.jpg'],
  ['https://cdn.example/media/a.jpg', 'https://cdn.example/media/a.jpg'],
  ['/media/a_B-9.webp', `${PRODUCTION_ORIGIN}/media/a_B-9.webp?w=320`],
  ['/media/a.jpeg', `${PRODUCTION_ORIGIN}/media/a.jpeg`],
  ['/media/a.JPG', `${PRODUCTION_ORIGIN}/media/a.JPG`],
  ['/media/sub/a.jpg', `${PRODUCTION_ORIGIN}/media/sub/a.jpg`],
  ['/media/a.jpg?x=1', `${PRODUCTION_ORIGIN}/media/a.jpg?x=1`],
])('the small thumbnail of %p is %p', (path, address) => expect(thumb(path, 320)).toBe(address));

test('`media` returns the address of the original file', () => {
  expect(media('/media/film.jpg')).toBe(`${PRODUCTION_ORIGIN}/media/film.jpg`);
});

test('setApiUrl refuses other servers, and loadApiUrl removes a stored address', async () => {
  await expect(setApiUrl('https://other.example')).rejects.toThrow(
    'عنوان الخادم ثابت في هذا الإصدار.',
  );
  expect(secureValues.size).toBe(0);
  // The app's own server is accepted, also with a slash at the end.
  await setApiUrl(`${bundledOrigin()}/`);
  expect(secureValues.size).toBe(1);
  await expect(loadApiUrl()).resolves.toBe(false);
  expect(secureValues.size).toBe(0);
});

test('selectedMarket returns the market that was set last', () => {
  setSelectedMarket('SA');
  expect(selectedMarket()).toBe('SA');
});
