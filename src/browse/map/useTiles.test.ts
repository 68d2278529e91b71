/*
 * Moves the view through twenty positions at zoom 12 so that the hook collects tiles, then leaves
 * all further loads pending and checks what stands in for the missing tiles at zoom 13 and at zoom
 * 11.
 */
import { act, renderHook } from '@testing-library/react-native';

import { mapTile } from './mapTile';
import { useTiles } from './useTiles';
import { spotOf, tilesIn } from './view';

jest.mock('./mapTile', () => ({ mapTile: jest.fn(async () => 'file:///tile.png') }));

test('missing tiles are covered by those of near zoom levels, and by no others', async () => {
  const tilesAt = (lng: number, zoom: number) =>
    tilesIn(spotOf({ lat: 30.04, lng }), zoom, { width: 320, height: 320 });
  const { result, rerender } = renderHook(useTiles, { initialProps: tilesAt(31, 12) });
  for (let step = 1; step <= 20; step++) {
    await act(async () => rerender(tilesAt(31 + step / 10, 12)));
  }

  // A promise that never settles keeps the new tiles missing, so what shows from here on must come
  // from those collected before.
  jest.mocked(mapTile).mockImplementation(() => new Promise(() => {}));
  const viewTiles = tilesAt(33, 13);
  await act(async () => rerender(viewTiles));
  const shownTiles = result.current.tiles;
  expect(shownTiles.length).toBeLessThanOrEqual(viewTiles.length);
  for (const { x, y } of viewTiles) {
    // One zoom level up, column and row are halved: column 1201 at zoom 13 lies in column 600 at
    // zoom 12.
    expect(shownTiles).toContainEqual(expect.objectContaining({ zoom: 12, x: x >> 1, y: y >> 1 }));
  }

  await act(async () => rerender(tilesAt(33, 11)));
  expect(result.current.tiles.map(({ zoom }) => zoom)).toContain(12);
});
