import { useEffect, useState } from 'react';

import { mapTile } from './mapTile';
import type { Tile } from './view';

export interface LoadedTile extends Tile {
  uri: string;
}

/** The loaded tiles of a view, and whether one of them failed to load. */
export function useTiles(wanted: readonly Tile[]): { tiles: LoadedTile[]; failed: boolean } {
  const [loaded, setLoaded] = useState<ReadonlyMap<string, LoadedTile>>(new Map());
  const [failedView, setFailedView] = useState('');
  const view = wanted.map(({ key }) => key).join();

  useEffect(() => {
    let current = true;
    for (const key of view.split(',')) {
      const [zoom = 0, x = 0, y = 0] = key.split('-').map(Number);
      mapTile(zoom, x, y).then(
        (uri) => setLoaded((now) => new Map(now).set(key, { key, zoom, x, y, uri })),
        () => current && setFailedView(view),
      );
    }
    return () => {
      current = false;
    };
  }, [view]);

  return { tiles: shownTiles(wanted, loaded), failed: failedView === view };
}

/** Fills gaps with tiles of other zoom levels, the nearest level on top. */
function shownTiles(
  wanted: readonly Tile[],
  loaded: ReadonlyMap<string, LoadedTile>,
): LoadedTile[] {
  const there = wanted.flatMap(({ key }) => loaded.get(key) ?? []);
  const zoom = wanted[0]?.zoom;
  if (there.length === wanted.length || zoom === undefined) return there;
  const away = (tile: Tile) => Math.abs(tile.zoom - zoom);
  const near = [...loaded.values()]
    .filter((tile) => away(tile) === 1 || away(tile) === 2)
    .filter((tile) => wanted.some((place) => overlap(tile, place)));
  return [...near.sort((a, b) => away(b) - away(a)), ...there];
}

function overlap(one: Tile, other: Tile): boolean {
  const zoom = Math.min(one.zoom, other.zoom);
  const column = (tile: Tile) => tile.x >> (tile.zoom - zoom);
  const row = (tile: Tile) => tile.y >> (tile.zoom - zoom);
  return column(one) === column(other) && row(one) === row(other);
}
