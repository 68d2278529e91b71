/*
 * Loads the media addresses of one listing and shows a row for each kind, with a viewer for the
 * opened one. Adding and removing both end in `save`, which sends the full set and puts the
 * server's answer into the resource, so the rows update without another load. Both run through the
 * same `useAction`, which gives them one shared `busy` flag and error.
 */
import { useState } from 'react';

import { Cl } from '@/core/listingApi';
import type { UploadKind } from '@/core/uploadApi';
import { readListingMedia, type ListingMediaSet } from '@/core/wire/listingMedia';
import { Section } from '@/kit/content/Section';
import { Feedback } from '@/kit/data/states';
import { UploadProgress } from '@/kit/data/UploadProgress';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { confirm } from '@/kit/frames/Alert';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { MEDIA_KINDS, type MediaKind } from './mediaKinds';
import { MediaRow } from './MediaRow';
import { MediaViewer } from './MediaViewer';
import { useMediaUpload } from './useMediaUpload';

interface ListingMediaProps {
  listingId: number;
  mine: boolean;
  /** True for real estate, which may have a floor plan. */
  isRealEstate?: boolean;
}

/** Video, floor plan and panorama of a listing. */
export function ListingMedia({ listingId, mine, isRealEstate = false }: ListingMediaProps) {
  const { data, setData, error } = useResource(
    () => Cl.media(listingId).then(readListingMedia),
    [listingId],
  );
  const { run, busy, error: actionError } = useAction();
  const { progress, upload } = useMediaUpload(listingId);
  const [openKind, setOpenKind] = useState<UploadKind | null>(null);
  const hasMedia = MEDIA_KINDS.some(({ kind }) => data?.[kind]);
  // Until data arrives `hasMedia` is false, so a visitor sees nothing during loading, while the
  // owner already gets the section and any loading error.
  if (!mine && !hasMedia) return null;

  /** Whether the viewer may add or replace a file. Only real estate has a floor plan. */
  function mayAdd(kind: UploadKind): boolean {
    // Without loaded data, `save` would fill the other addresses from `NO_MEDIA` and so drop files
    // that the listing already has. Adding therefore has to wait for the data.
    if (!mine || !data) return false;
    return isRealEstate || kind !== 'floorplan';
  }

  /** Saves all three addresses, since the server replaces them together. */
  async function save(change: Partial<ListingMediaSet>) {
    setData(readListingMedia(await Cl.setMedia(listingId, { ...NO_MEDIA, ...data, ...change })));
  }

  const add = (kind: UploadKind) =>
    run(async () => {
      const uri = await upload(kind);
      // A null address means that nothing was picked, and the listing stays as it was. The address
      // joins the listing only after the upload has finished.
      if (uri) await save({ [kind]: uri });
    });

  async function remove({ kind, title }: MediaKind) {
    const isConfirmed = await confirm('إزالة الملف من الإعلان', title, {
      action: 'حذف',
      danger: true,
    });
    // The question is asked outside `run`, so the rows do not turn busy until the user has agreed.
    if (isConfirmed) void run(() => save({ [kind]: '' }));
  }

  return (
    <Section title="وسائط الإعلان">
      {mine ? (
        <Text size={12} color={colors.ink2}>
          الملفات المضافة عامة. فيديو MP4 حتى 90 ثانية و24 ميجا، وصور حتى 8 ميجا. لإكمال رفع انقطع
          اختر الملف نفسه.
        </Text>
      ) : null}
      {MEDIA_KINDS.map((media) => (
        <MediaRow
          key={media.kind}
          media={media}
          exists={Boolean(data?.[media.kind])}
          busy={busy}
          onOpen={() => setOpenKind(media.kind)}
          onRemove={mine ? () => void remove(media) : undefined}
          onAdd={mayAdd(media.kind) ? () => void add(media.kind) : undefined}
        />
      ))}
      {progress === null ? null : <UploadProgress progress={progress} />}
      <Feedback error={actionError || error} />
      {openKind && data?.[openKind] ? (
        <MediaViewer kind={openKind} uri={data[openKind]} onClose={() => setOpenKind(null)} />
      ) : null}
    </Section>
  );
}

/**
 * Fallback for the kinds that `data` lacks. `save` spreads it first, so that loaded addresses and
 * then the change override it.
 */
const NO_MEDIA: ListingMediaSet = { video: '', floorplan: '', panorama: '' };
