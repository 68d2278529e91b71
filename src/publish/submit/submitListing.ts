import { ApiError } from '@/core/api';
import { isLost } from '@/core/keyedWrites';
import { Api } from '@/core/marketApi';
import { formOf } from '@/core/requests';
import { readListings } from '@/core/wire/listing';
import { readPublished, type PublishedListing } from '@/core/wire/publishing';
import { files } from '@/platform/files';
import { draftFolder } from '@/upload/folders';
import { uploadListingImages } from '@/upload/uploadImages';

import { priceOf, type ListingForm } from '../form/form';
import type { FormSetting } from '../form/setting';
import { listingParts } from './parts';

interface Submission {
  form: ListingForm;
  setting: FormSetting;
  /** Of the uploads: a photo that was cut off goes on where it stopped. */
  scope: string;
  /** From 0 to 1, of all photos together. */
  onProgress: (share: number) => void;
}

/** Sends the photos and then the listing. Pressed again after a failure, it goes on from there. */
export async function submitListing({
  form,
  setting,
  scope,
  onProgress,
}: Submission): Promise<PublishedListing> {
  const { edited } = setting;
  const unanswered = sentMark(scope);
  const sentAt = edited ? null : await unanswered.read();
  if (sentAt !== null) {
    const arrived = await findArrived(form, sentAt);
    await unanswered.clear();
    if (arrived) return arrived;
  }

  const uploads = await uploadListingImages(scope, form.images, (done, count) =>
    onProgress(done / count),
  );
  const parts = await formOf(listingParts(form, setting, uploads));
  if (edited) return readPublished(await Api.updateListing(edited.id, parts));
  await unanswered.write(Date.now());
  try {
    const published = readPublished(await Api.createListing(parts));
    await unanswered.clear();
    return published;
  } catch (failure) {
    if (failure instanceof ApiError && !isLost(failure)) await unanswered.clear();
    throw failure;
  }
}

/**
 * When a new listing went out, until its answer has come: it may have arrived. On the phone, for who
 * closes the app for want of an answer. Nobody is kept from publishing where it can't be written.
 */
function sentMark(scope: string) {
  const uri = `${draftFolder(scope)}sent`;
  return {
    read: () => files.readText(uri).then(Number, () => null),
    write: (at: number) => files.writeText(uri, String(at)).catch(() => undefined),
    clear: () => files.remove(uri).catch(() => undefined),
  };
}

/** Clocks differ a little. */
const TOLERANCE_MS = 5 * 60_000;

/** The listing that went through although its answer was lost: sent again, it would be there twice. */
async function findArrived(
  form: ListingForm,
  sentAt: number,
): Promise<PublishedListing | undefined> {
  const own = readListings(await Api.myListings());
  const twin = own.find(
    ({ title, price, sub_slug, created_at }) =>
      title === form.title.trim() &&
      price === priceOf(form) &&
      sub_slug === form.sub &&
      Date.parse(created_at ?? '') > sentAt - TOLERANCE_MS,
  );
  return twin && { id: twin.id, status: twin.status };
}
