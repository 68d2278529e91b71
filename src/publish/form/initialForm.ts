import { marketDocument } from '@/core/documents';
import type { CatalogMeta } from '@/core/wire/meta';
import type { ServerDraft } from '@/core/wire/publishing';
import { message } from '@/kit/data/errors';
import type { MarketCode } from '@/locale/markets';

import { missedPhotos, readPublishDraft, writePublishDraft } from '../drafts';
import { emptyForm, formOfDraft, type ListingForm } from './form';

/** The initial form, with a message about it. */
export interface InitialForm {
  form: ListingForm;
  note?: string;
  /** Error from reading the draft on this phone. */
  error?: string;
}

/** The seller's data for an empty form. */
interface SellerDefaults {
  home: MarketCode;
  phone: string;
}

/** The unfinished listing on this phone, or an empty form. */
export const loadFromPhone = (
  draftScope: string,
  sellerDefaults: SellerDefaults,
): Promise<InitialForm> =>
  loadDraft(draftScope, sellerDefaults).catch((failure: unknown) => ({
    form: emptyForm(sellerDefaults.home, sellerDefaults.phone),
    error: message(failure),
  }));

async function loadDraft(
  draftScope: string,
  { home, phone }: SellerDefaults,
): Promise<InitialForm> {
  const draft = await readPublishDraft(draftScope);
  if (!draft) return { form: emptyForm(home, phone) };
  const missedImages = await missedPhotos(draftScope).catch(() => []);
  if (missedImages.length) {
    draft.images.push(...missedImages);
    // If this fails, the form still has the photos and saves them with its next change.
    await writePublishDraft(draftScope, draft).catch(() => undefined);
  }
  return {
    form: formOfDraft(draft, home, phone),
    note: 'استعدنا مسودتك وصورها المحفوظة على هذا الجهاز.',
  };
}

/** The draft with this id on the server, or an empty form. */
export async function loadFromServer(
  id: number,
  meta: CatalogMeta,
  { home, phone }: SellerDefaults,
): Promise<InitialForm> {
  const { drafts } = await marketDocument.load();
  const draft = drafts.find((draft) => draft.id === id);
  const form = emptyForm(home, phone);
  return { form: draft ? { ...form, ...fieldsOfDraft(draft, meta) } : form };
}

function fieldsOfDraft(draft: ServerDraft, { cats, govs }: CatalogMeta): Partial<ListingForm> {
  const { sub, title, body, price, city, phone } = draft;
  const gov = govs.find(({ cities }) => cities.some(({ id }) => id === city));
  return {
    step: 1,
    cat: cats.find(({ subs }) => subs.some(({ slug }) => slug === sub))?.slug ?? '',
    sub,
    title,
    body,
    price: price === undefined ? '' : String(price),
    gov: gov ? String(gov.id) : '',
    city: city === undefined ? '' : String(city),
    ...(phone && { phone }),
  };
}
