import { useEffect, useState } from 'react';

import { fileStore } from './fileStore';

/** Returns an address that the page can show: for a stored file ("file://") a temporary "blob:" one. */
export function useShownAddress(uri: string | undefined): string | undefined {
  const stored = uri?.startsWith('file://') ? uri : undefined;
  const [shown, setShown] = useState<{ of: string; address: string }>();

  useEffect(() => {
    if (!stored) return;
    let address: string | undefined;
    let left = false;
    void fileStore.get(stored).then((kept) => {
      if (!kept || left) return;
      address = URL.createObjectURL(kept.body);
      setShown({ of: stored, address });
    });
    return () => {
      left = true;
      if (address) URL.revokeObjectURL(address);
    };
  }, [stored]);

  if (!stored) return uri;
  return shown?.of === stored ? shown.address : undefined;
}
