import { ApiError } from '@/core/api';
import { mayHaveArrived } from '@/core/keyedWrites';
import { Api } from '@/core/marketApi';
import { formOf } from '@/core/requests';
import { selectedMarket } from '@/core/settings';
import { accountCheck } from '@/core/token';
import { readListings } from '@/core/wire/listing';
import { readPublishedListing, type PublishedListing } from '@/core/wire/publishing';
import { listOrThrow, number, record, text, type Read } from '@/lib/read';
import { files } from '@/platform/files';
import { draftFolder } from '@/upload/draftFolder';
import { uploadListingImages } from '@/upload/uploadListingImages';

import { priceOf, type ListingForm } from '../form/form';
import type { FormContext } from '../form/formContext';
import { requestFields } from './requestFields';

interface Submission {
  form: ListingForm;
  context: FormContext;
  /** Key under which the uploads are stored, so that an interrupted one can continue. */
  uploadScope: string;
  /** From 0 to 1, for all photos together. */
  onProgress: (share: number) => void;
}

/** Uploads the photos and sends the listing. After a failure, the next call continues from there. */
export function submitListing(submission: Submission): Promise<PublishedListing> {
  const { editedListing } = submission.context;
  return editedListing ? saveEdit(editedListing.id, submission) : publish(submission);
}

async function saveEdit(id: number, submission: Submission): Promise<PublishedListing> {
  const assertCurrent = accountCheck();
  const body = await prepareBody(submission);
  assertCurrent();
  return readPublishedListing(await Api.updateListing(id, body));
}

async function publish(submission: Submission): Promise<PublishedListing> {
  const { form, uploadScope } = submission;
  const assertCurrent = accountCheck();
  const attemptFile = attemptFileOf(uploadScope);
  // Stored before the listing is sent, so that the next attempt can tell whether it sends the same one.
  // Title, price and subcategory aren't needed here, because `findArrivedListing` compares them.
  const content = JSON.stringify([
    selectedMarket(),
    form.body,
    form.attrs,
    form.images.map(({ uri }) => uri),
  ]);
  const earlierAttempt = await attemptFile.read();
  // A server error while loading the user's listings only matters if an earlier attempt may have published
  // this listing.
  const listings = await (earlierAttempt ? ownListings() : ownListings().catch(ignoreServerError));
  if (earlierAttempt) {
    const isSame = earlierAttempt.about === content;
    const arrivedListing =
      listings && isSame && findArrivedListing(form, listings, earlierAttempt.ids);
    await attemptFile.clear();
    if (arrivedListing) return arrivedListing;
  }

  assertCurrent();
  const body = await prepareBody(submission);
  if (listings) await attemptFile.write({ about: content, ids: listings.map(({ id }) => id) });
  assertCurrent();
  try {
    const newListing = readPublishedListing(await Api.createListing(body));
    await attemptFile.clear();
    return newListing;
  } catch (failure) {
    if (failure instanceof ApiError && !mayHaveArrived(failure)) await attemptFile.clear();
    throw failure;
  }
}

/** Uploads the photos, and returns the body of the request. */
async function prepareBody({ form, context, uploadScope, onProgress }: Submission) {
  const uploadIds = await uploadListingImages(uploadScope, form.images, (uploaded, count) =>
    onProgress(uploaded / count),
  );
  return formOf(requestFields(form, context, uploadIds));
}

const ownListings = () => Api.myListings().then(readListings);

/** Ignores server errors, which must not prevent publishing, but not a missing connection. */
function ignoreServerError(failure: unknown): null {
  if (failure instanceof ApiError && failure.status === 0) throw failure;
  return null;
}

const readAttempt = record({ about: text, ids: listOrThrow(number) });

/**
 * Remembers which listings existed when a new one was sent, until the reply comes. If the reply is lost, this
 * shows whether the listing was published, even after a restart of the app.
 */
function attemptFileOf(uploadScope: string) {
  const uri = `${draftFolder(uploadScope)}sent`;
  return {
    read: () =>
      files
        .readText(uri)
        .then((json) => readAttempt(JSON.parse(json)))
        .catch(() => null),
    write: (attempt: Read<typeof readAttempt>) =>
      files.writeText(uri, JSON.stringify(attempt)).catch(() => undefined),
    clear: () => files.remove(uri).catch(() => undefined),
  };
}

/** The listing, if it was published although the reply was lost. Sent again, it would exist twice. */
function findArrivedListing(
  form: ListingForm,
  listings: ReturnType<typeof readListings>,
  earlierIds: readonly number[],
): PublishedListing | undefined {
  const twin = listings.find(
    ({ id, title, price, sub_slug }) =>
      !earlierIds.includes(id) &&
      title === form.title.trim() &&
      price === priceOf(form) &&
      sub_slug === form.sub,
  );
  return twin && { id: twin.id, status: twin.status };
}
