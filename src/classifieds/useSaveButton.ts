import { noteHeart, useHeart } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import { readHeart, type ListingRecord } from '@/core/wire/listing';
import { useAction } from '@/kit/data/useAction';
import { useSignInFirst } from '@/kit/data/useSignInFirst';

/** A listing's heart button: whether the user has saved the listing, and what a press does. */
export function useSaveButton(listing: ListingRecord, onToggled?: () => void) {
  const signInFirst = useSignInFirst();
  const saved = useHeart(listing);
  const { run, busy } = useAction({ alerts: true });
  const toggle = () =>
    signInFirst(
      () =>
        void run(async () => {
          noteHeart(listing.id, await saveOrRemove(listing.id, !saved));
          onToggled?.();
        }),
    );
  return { saved, busy, toggle, label: saved ? 'إلغاء حفظ الإعلان' : 'حفظ الإعلان' };
}

/**
 * Saves a listing, or removes it from the saved ones. The server can only toggle, so a second call corrects
 * the first if the app didn't know the listing's state.
 */
async function saveOrRemove(id: number, shouldSave: boolean): Promise<boolean> {
  const toggle = async () => readHeart(await Api.toggleFav(id)).fav;
  const isSaved = await toggle();
  return isSaved === shouldSave ? isSaved : toggle();
}
