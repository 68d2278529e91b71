/*
 * Reads a stored file and makes an object URL for it, while any other address passes through
 * unchanged. The effect owns that URL and revokes it when the address changes or the component
 * unmounts.
 */
import { useEffect, useState } from 'react';

import { fileStore } from './fileStore';

/** Returns an address that the page can show: for a stored file ("file://") a temporary "blob:" one. */
export function useShownAddress(uri: string | undefined): string | undefined {
  const storedUri = uri?.startsWith('file://') ? uri : undefined;
  const [loadedFile, setLoadedFile] = useState<{ of: string; address: string }>();

  useEffect(() => {
    if (!storedUri) return;
    let address: string | undefined;
    let isOutdated = false;
    void fileStore.get(storedUri).then((file) => {
      // After the cleanup has run, nothing would revoke a new URL.
      if (!file || isOutdated) return;
      address = URL.createObjectURL(file.body);
      setLoadedFile({ of: storedUri, address });
    });
    return () => {
      isOutdated = true;
      if (address) URL.revokeObjectURL(address);
    };
  }, [storedUri]);

  if (!storedUri) return uri;
  // After a change of `uri`, the state still holds the previous file's address until the new one
  // has loaded.
  return loadedFile?.of === storedUri ? loadedFile.address : undefined;
}
