import { Activity, startTransition, useEffect, useState } from 'react';

import type { ListingPage } from '@/core/wire/listing';
import type { Resource } from '@/kit/useResource';

import { Listing } from './ListingScreen';
import type { KnownListing } from './model';

/** By then what the app was opened for stands. */
const QUIET_MS = 2500;

/**
 * Draws a listing's page once where nobody sees it. Whatever draws for the first time has its code
 * read first: here in a quiet moment, else with a finger waiting on the first card.
 */
export function Rehearsal() {
  const [act, setAct] = useState<'waiting' | 'drawing' | 'done'>('waiting');
  useEffect(() => {
    if (act === 'done') return;
    const next = act === 'waiting' ? 'drawing' : 'done';
    const timer = setTimeout(() => startTransition(() => setAct(next)), QUIET_MS);
    return () => clearTimeout(timer);
  }, [act]);
  if (act !== 'drawing') return null;
  return (
    <Activity mode="hidden">
      <Listing listing={anything} page={loading} trace={undefined} />
    </Activity>
  );
}

const PIXEL = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

const anything: KnownListing = {
  id: 0,
  title: '',
  price: 1,
  img: PIXEL,
  city: ' ',
  created_at: '2026-01-01',
};

const loading: Resource<ListingPage> = {
  data: null,
  setData() {},
  error: '',
  loading: true,
  reload: async () => {},
};
