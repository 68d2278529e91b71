/*
 * Requests the image of each tile in a view and keeps those that arrive in one map, which outlives
 * changes of the view. While some tiles of the current view are missing, older ones from one or
 * two zoom levels away are put beneath those that are there. The map only grows until the
 * component unmounts.
 */
import { useEffect, useState } from 'react';

import { mapTile } from './mapTile';
import type { Tile } from './view';

export interface LoadedTile extends Tile {
  uri: string;
}

/** The loaded tiles of a view, and whether one of them failed to load. */
export function useTiles(viewTiles: readonly Tile[]): { tiles: LoadedTile[]; failed: boolean } {
  const [loaded, setLoaded] = useState<ReadonlyMap<string, LoadedTile>>(new Map());
  const [failedKey, setFailedKey] = useState('');
  // An equal string keeps the effect from running again when the caller passes a new array with
  // the same tiles.
  const viewKey = viewTiles.map(({ key }) => key).join();

  useEffect(() => {
    let current = true;
    for (const key of viewKey.split(',')) {
      const [zoom = 0, x = 0, y = 0] = key.split('-').map(Number);
      mapTile(zoom, x, y).then(
        (uri) => setLoaded((tiles) => new Map(tiles).set(key, { key, zoom, x, y, uri })),
        () => current && setFailedKey(viewKey),
      );
    }
    return () => {
      current = false;
    };
  }, [viewKey]);

  return { tiles: shownTiles(viewTiles, loaded), failed: failedKey === viewKey };
}

/** Fills gaps with tiles of other zoom levels, the nearest level on top. */
function shownTiles(
  viewTiles: readonly Tile[],
  loaded: ReadonlyMap<string, LoadedTile>,
): LoadedTile[] {
  const exactTiles = viewTiles.flatMap(({ key }) => loaded.get(key) ?? []);
  const zoom = viewTiles[0]?.zoom;
  if (exactTiles.length === viewTiles.length || zoom === undefined) return exactTiles;
  const zoomDistance = (tile: Tile) => Math.abs(tile.zoom - zoom);
  const nearTiles = [...loaded.values()]
    .filter((tile) => zoomDistance(tile) === 1 || zoomDistance(tile) === 2)
    .filter((tile) => viewTiles.some((place) => overlap(tile, place)));
  return [...nearTiles.sort((a, b) => zoomDistance(b) - zoomDistance(a)), ...exactTiles];
}

/**
 * Compares both tiles at the coarser of their levels. With 13-1201-800 and 12-600-400 the first
 * shifts by one to 600 and 400, so they overlap.
 */
function overlap(a: Tile, b: Tile): boolean {
  const zoom = Math.min(a.zoom, b.zoom);
  const column = (tile: Tile) => tile.x >> (tile.zoom - zoom);
  const row = (tile: Tile) => tile.y >> (tile.zoom - zoom);
  return column(a) === column(b) && row(a) === row(b);
}
