import { Activity, startTransition, useEffect, useState } from 'react';
import { Modal } from 'react-native';

import type { ListingPageData } from '@/core/wire/listing';
import type { ResourceState } from '@/kit/data/useResource';

import { Listing } from './ListingScreen';
import type { KnownListing } from './model';

/** Between one piece and the next: what the app was opened for comes first. */
const PAUSE_MS = 1250;

/**
 * Draws a panel's window, then a listing's page, where nobody sees them. Whatever draws for the first
 * time has its code read and its styles made first: here in a quiet moment, else with a finger waiting.
 */
export function Rehearsal() {
  const [piece, setPiece] = useState(0);
  useEffect(() => {
    if (piece === PIECES.length) return;
    const timer = setTimeout(() => startTransition(() => setPiece(piece + 1)), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [piece]);
  return PIECES[piece]?.() ?? null;
}

const PIECES = [
  () => null,
  () => <Modal visible={false} />,
  () => (
    <Activity mode="hidden">
      <Listing listing={anything} page={loading} trace={undefined} />
    </Activity>
  ),
];

const PIXEL = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

const anything: KnownListing = {
  id: 0,
  title: '',
  price: 1,
  img: PIXEL,
  city: ' ',
  created_at: '2026-01-01',
};

const loading: ResourceState<ListingPageData> = {
  data: null,
  setData() {},
  error: '',
  loading: true,
  reload: async () => {},
};
