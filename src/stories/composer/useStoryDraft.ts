import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { media } from '@/core/media';
import { readListingPageData, type ListingRecord } from '@/core/wire/listing';
import type { StoryCrop, StoryFeed } from '@/core/wire/story';
import { useResource } from '@/kit/data/useResource';
import type { PickedFile } from '@/platform/pickers/types';

import { DEFAULT_CROP } from '../crop';

export const CAPTION_MAX = 60;

/** One of the listing's photos by its path, or a picture from the phone. */
export type StoryImageSource = string | PickedFile;

export type StoryDraft = ReturnType<typeof useStoryDraft>;

/**
 * The state of the form for a new story. It preselects a listing without a story, and then keeps it: a
 * caption for one listing must not be published with another.
 */
export function useStoryDraft(
  ownListings: readonly ListingRecord[],
  feed: StoryFeed | null,
  presetId: number | undefined,
) {
  /** The listings whose stories are submitted but unpaid. */
  const [submittedIds, setSubmittedIds] = useState<readonly number[]>([]);
  const hasStory = ({ id }: ListingRecord) =>
    submittedIds.includes(id) || feed?.items.some(({ listing }) => listing === id);
  const suggestFrom = (listings: readonly ListingRecord[]) =>
    listings.find((listing) => !hasStory(listing)) ?? listings[0];

  const [chosenId, chooseListing] = useState<number>();
  const presetListing = ownListings.find(({ id }) => id === presetId && !submittedIds.includes(id));
  // Without a preset, the choice waits for the feed: only that shows which listings have a story.
  const suggestion = presetListing ?? (feed && suggestFrom(ownListings));
  if (chosenId === undefined && suggestion) chooseListing(suggestion.id);
  const listing = ownListings.find(({ id }) => id === chosenId);
  const id = listing?.id;

  const listingPage = useResource(async () => {
    if (id === undefined) return [];
    return readListingPageData(await Api.listing(id)).listing.images;
  }, [id]);
  const cover = listing?.img ? [listing.img] : [];
  const photos = listingPage.data?.length ? listingPage.data : cover;

  const [pickedImage, setPickedImage] = useState<{ listingId: number; source: StoryImageSource }>();
  const pickedSource = pickedImage?.listingId === id ? pickedImage?.source : undefined;
  // The seller may have removed the photo from the listing.
  const isGone = typeof pickedSource === 'string' && !photos.includes(pickedSource);
  const source = pickedSource && !isGone ? pickedSource : photos[0];
  const imageUri = typeof source === 'object' ? source.uri : media(source);

  // Another picture starts with the default crop.
  const [storedCrop, setStoredCrop] = useState({ imageUri, crop: DEFAULT_CROP });
  const crop = storedCrop.imageUri === imageUri ? storedCrop.crop : DEFAULT_CROP;

  const [caption, setCaption] = useState('');

  const [days, setDays] = useState<number>();
  const plans = feed?.plans ?? [];
  const planFor = (days: number | undefined) => plans.find((plan) => plan.days === days);
  const plan = planFor(days) ?? planFor(3) ?? plans[0];

  return {
    listing,
    chooseListing,
    /** Starts an empty draft for another listing. */
    beginAnother(): void {
      if (id !== undefined) setSubmittedIds([...submittedIds, id]);
      chooseListing(undefined);
      setPickedImage(undefined);
      setCaption('');
    },
    /** Returns the first of these listings that has no story, or else the first listing. */
    suggestFrom,
    photos,
    photosLoading: listingPage.loading && listingPage.data === null,
    source,
    imageUri,
    setSource: (next: StoryImageSource) =>
      id !== undefined && setPickedImage({ listingId: id, source: next }),
    crop,
    setCrop: (next: StoryCrop) => setStoredCrop({ imageUri, crop: next }),
    caption,
    /** Whether there is a caption, or a picture from the phone, that could be lost. */
    hasInput: Boolean(caption) || typeof source === 'object',
    setCaption: (text: string) => setCaption(text.slice(0, CAPTION_MAX)),
    plan,
    setDays,
  };
}
