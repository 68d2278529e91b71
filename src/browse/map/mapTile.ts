import { SITE, TILE_SERVER } from '@/core/build';
import { files } from '@/platform/files';

const folder = `${files.documents}tavrio-map-cache/`;
const WEEK = 7 * 24 * 60 * 60 * 1000;

const requests = new Map<string, Promise<string>>();

/** The path of a map tile on the phone. Downloads the tile if it is missing or a week old. */
export function mapTile(zoom: number, x: number, y: number): Promise<string> {
  const name = `${zoom}-${x}-${y}`;
  const pendingRequest = requests.get(name);
  if (pendingRequest) return pendingRequest;
  const request = load(`${folder}${name}.png`, `${TILE_SERVER}/${zoom}/${x}/${y}.png`).finally(() =>
    requests.delete(name),
  );
  requests.set(name, request);
  return request;
}

async function load(file: string, address: string): Promise<string> {
  const { exists, modified } = await files.info(file);
  if (exists && Date.now() - modified < WEEK) return file;
  try {
    await download(address, file);
  } catch (failure) {
    // Keeps an old tile if there is one: streets hardly change.
    if (!exists) throw failure;
  }
  return file;
}

async function download(address: string, file: string): Promise<void> {
  const tempFile = `${file}.pending`;
  const { status } = await files.download(address, tempFile, {
    'User-Agent': `Tavrio/1.0 (+${SITE.home})`,
  });
  if (status !== 200) {
    await files.remove(tempFile);
    throw new Error('الخريطة غير متاحة الآن.');
  }
  await files.move(tempFile, file);
}
