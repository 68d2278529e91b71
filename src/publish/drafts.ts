import { randomPart } from '@/lib/randomPart';
import { serial } from '@/lib/serial';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import type { PickedFile } from '@/platform/pickers/types';
import { draftFolder, DRAFTS_FOLDER } from '@/upload/draftFolder';
import { isAcceptedPicture } from '@/upload/isAcceptedPicture';

import { readDraft, type PublishDraft } from './draftRecord';

/** JPEG quality of a listing's photos, from 0 to 1. */
export const PHOTO_QUALITY = 0.8;

/** Reads and writes of drafts run one after another. */
const queue = serial();

/** A name for the drafts of one user on one server. */
export function publishDraftScope(mode: string, userId: number, origin: string): string {
  return `${mode}-${userId}-${mode === 'live' ? encodeURIComponent(origin) : 'local'}`;
}

/** The unpublished listing on this phone; null if there is none or it can't be read. */
export function readPublishDraft(draftScope: string): Promise<PublishDraft | null> {
  return queue(async () => {
    const address = draftAddress(draftScope);
    if (!(await files.info(address)).exists) return null;
    try {
      const draft = readDraft(JSON.parse(await files.readText(address)));
      const images = draft.images.map((image) => ({ ...image, uri: currentAddress(image.uri) }));
      const imagesExist = await Promise.all(
        images.map(async ({ uri }) => (await files.info(uri)).exists),
      );
      return { ...draft, images: images.filter((_, index) => imagesExist[index]) };
    } catch {
      return null;
    }
  });
}

export function writePublishDraft(draftScope: string, draft: PublishDraft): Promise<void> {
  return queue(async () => {
    const address = draftAddress(draftScope);
    const pendingAddress = address.replace(/json$/, 'pending.json');
    await files.writeText(pendingAddress, JSON.stringify(draft));
    await files.move(pendingAddress, address);
  });
}

export function clearPublishDraft(draftScope: string): Promise<void> {
  return queue(() => files.remove(draftFolder(draftScope)));
}

/** Moves a picked photo to the draft's folder. Copying it would fail on a full phone. */
export async function keepDraftImage(draftScope: string, image: PickedFile): Promise<PickedFile> {
  const folder = draftFolder(draftScope);
  if (image.uri.startsWith(folder)) return image;
  const uri = `${folder}photo-${Date.now()}-${randomPart()}.${fileEnding(image)}`;
  await files.move(image.uri, uri);
  return { ...image, uri };
}

function fileEnding({ type }: PickedFile): string {
  if (type === 'image/png') return 'png';
  if (type === 'image/webp') return 'webp';
  return 'jpg';
}

/** Opens a picker. If Android kills the app meanwhile, `missedPhotos` finds the photos at the next start. */
export async function pickForDraft(
  draftScope: string,
  pick: () => Promise<PickedFile[]>,
): Promise<PickedFile[]> {
  await files.writeText(pickingMark(draftScope), '').catch(() => undefined);
  try {
    return await pick();
  } finally {
    await files.remove(pickingMark(draftScope)).catch(() => undefined);
  }
}

/** The photos that the user picked for the draft while Android had killed the app. */
export async function missedPhotos(draftScope: string): Promise<PickedFile[]> {
  if (!(await files.info(pickingMark(draftScope))).exists) return [];
  await files.remove(pickingMark(draftScope));
  const photos = (await pickers.missedFiles(PHOTO_QUALITY)).filter(isAcceptedPicture);
  return Promise.all(photos.map((photo) => keepDraftImage(draftScope, photo)));
}

const pickingMark = (draftScope: string) => `${draftFolder(draftScope)}picking`;

const draftAddress = (draftScope: string) => `${draftFolder(draftScope)}draft.json`;

/** The file's current address. An update or a new phone may have moved the documents folder. */
function currentAddress(uri: string): string {
  if (uri.startsWith(files.documents)) return uri;
  // The name of the drafts' folder, between two slashes.
  const folder = DRAFTS_FOLDER.slice(files.documents.length - 1);
  const start = uri.indexOf(folder);
  if (uri.startsWith('file://') && start >= 0) return files.documents + uri.slice(start + 1);
  const isRelative = !/^([a-z]+:|\/)/i.test(uri);
  return isRelative ? files.documents + uri : uri;
}
