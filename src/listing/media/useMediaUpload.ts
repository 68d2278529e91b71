import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { API_URL, dataMode } from '@/core/settings';
import type { UploadKind } from '@/core/uploadApi';

import { pickListingMedia } from './pickListingMedia';

/** Uploads one file of a listing. Cancels it when the account or the listing on screen changes. */
export function useMediaUpload(listingId: number) {
  const userId = useSession((session) => session.user?.id ?? 0);
  const [progress, setProgress] = useState<number | null>(null);
  const target = `${listingId}-${userId}`;
  const currentTarget = useRef(target);
  useLayoutEffect(() => {
    currentTarget.current = target;
  }, [target]);
  useEffect(
    () => () => {
      currentTarget.current = '';
    },
    [],
  );

  function upload(kind: UploadKind): Promise<string | null> {
    setProgress(0);
    const assertCurrent = () => {
      if (currentTarget.current !== target) {
        throw new Error('تغير الحساب أو الإعلان؛ أعد فتحه.');
      }
    };
    const folder = `${userId}-${dataMode}-${API_URL}`;
    const result = pickListingMedia(kind, folder, setProgress, assertCurrent);
    return result.finally(() => setProgress(null));
  }

  /** `progress` goes from 0 to 1 during an upload, and is null otherwise. */
  return { progress, upload };
}
