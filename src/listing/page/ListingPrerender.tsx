import { Activity, startTransition, useEffect, useState } from 'react';
import { Modal } from 'react-native';

import type { ListingPageData } from '@/core/wire/listing';
import type { ResourceState } from '@/kit/data/useResource';

import { Listing } from './ListingScreen';
import type { KnownListing } from './model';

/** The pause before each piece. The page that the user has opened comes first. */
const PAUSE_MS = 1250;

/**
 * Renders a modal and a listing page out of sight while the app is idle. The first rendering loads code and
 * styles, and would otherwise slow down the first press on a listing.
 */
export function ListingPrerender() {
  const [pieceIndex, setPieceIndex] = useState(0);
  useEffect(() => {
    if (pieceIndex === PIECES.length) return;
    const timer = setTimeout(() => startTransition(() => setPieceIndex(pieceIndex + 1)), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [pieceIndex]);
  return PIECES[pieceIndex]?.() ?? null;
}

const PIECES = [
  () => null,
  () => <Modal visible={false} />,
  () => (
    <Activity mode="hidden">
      <Listing listing={sampleListing} page={loadingPage} trace={undefined} />
    </Activity>
  ),
];

const PIXEL = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

const sampleListing: KnownListing = {
  id: 0,
  title: '',
  price: 1,
  img: PIXEL,
  city: ' ',
  created_at: '2026-01-01',
};

const loadingPage: ResourceState<ListingPageData> = {
  data: null,
  setData() {},
  error: '',
  loading: true,
  reload: async () => {},
};
