import { ApiError } from '@/core/api';
import { mayHaveArrived } from '@/core/keyedWrites';
import { Api } from '@/core/marketApi';
import { formOf } from '@/core/requests';
import { selectedMarket } from '@/core/settings';
import { accountCheck } from '@/core/token';
import { readListings } from '@/core/wire/listing';
import { readPublished, type PublishedListing } from '@/core/wire/publishing';
import { listOrThrow, number, record, text, type Read } from '@/lib/read';
import { files } from '@/platform/files';
import { draftFolder } from '@/upload/folders';
import { uploadListingImages } from '@/upload/uploadImages';

import { priceOf, type ListingForm } from '../form/form';
import type { FormSetting } from '../form/setting';
import { listingParts } from './parts';

interface Submission {
  form: ListingForm;
  setting: FormSetting;
  /** Key under which the uploads are stored, so that an interrupted one can continue. */
  scope: string;
  /** From 0 to 1, for all photos together. */
  onProgress: (share: number) => void;
}

/** Uploads the photos and sends the listing. After a failure, the next call continues from there. */
export async function submitListing({
  form,
  setting,
  scope,
  onProgress,
}: Submission): Promise<PublishedListing> {
  const { edited } = setting;
  const assertCurrent = accountCheck();
  const unanswered = sentMark(scope);
  // Stored before the listing is sent, so that the next attempt can tell whether it sends the same one.
  const about = JSON.stringify([
    selectedMarket(),
    form.body,
    form.attrs,
    form.images.map(({ uri }) => uri),
  ]);
  const before = edited ? null : await unanswered.read();
  // A server error while loading the user's listings only matters if an earlier attempt may have published
  // this listing.
  const own = edited ? null : await (before ? ownListings() : ownListings().catch(unlessLost));
  if (before) {
    const arrived = own && before.about === about && findArrived(form, own, before.ids);
    await unanswered.clear();
    if (arrived) return arrived;
  }

  assertCurrent();
  const uploads = await uploadListingImages(scope, form.images, (done, count) =>
    onProgress(done / count),
  );
  const parts = await formOf(listingParts(form, setting, uploads));
  if (own) await unanswered.write({ about, ids: own.map(({ id }) => id) });
  assertCurrent();
  if (edited) return readPublished(await Api.updateListing(edited.id, parts));
  try {
    const published = readPublished(await Api.createListing(parts));
    await unanswered.clear();
    return published;
  } catch (failure) {
    if (failure instanceof ApiError && !mayHaveArrived(failure)) await unanswered.clear();
    throw failure;
  }
}

const ownListings = () => Api.myListings().then(readListings);

/** Ignores server errors, which must not prevent publishing, but not a missing connection. */
function unlessLost(failure: unknown): null {
  if (failure instanceof ApiError && failure.status === 0) throw failure;
  return null;
}

const readBefore = record({ about: text, ids: listOrThrow(number) });

/**
 * Remembers which listings existed when a new one was sent, until the reply comes. If the reply is lost, this
 * shows whether the listing was published, even after a restart of the app.
 */
function sentMark(scope: string) {
  const uri = `${draftFolder(scope)}sent`;
  return {
    read: () =>
      files
        .readText(uri)
        .then((written) => readBefore(JSON.parse(written)))
        .catch(() => null),
    write: (before: Read<typeof readBefore>) =>
      files.writeText(uri, JSON.stringify(before)).catch(() => undefined),
    clear: () => files.remove(uri).catch(() => undefined),
  };
}

/** The listing, if it was published although the reply was lost. Sent again, it would exist twice. */
function findArrived(
  form: ListingForm,
  own: ReturnType<typeof readListings>,
  before: readonly number[],
): PublishedListing | undefined {
  const twin = own.find(
    ({ id, title, price, sub_slug }) =>
      !before.includes(id) &&
      title === form.title.trim() &&
      price === priceOf(form) &&
      sub_slug === form.sub,
  );
  return twin && { id: twin.id, status: twin.status };
}
