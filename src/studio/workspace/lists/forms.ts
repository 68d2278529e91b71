/*
 * Defines the forms for creating a list, adding an offer to one, and watching an offer. Each
 * shapes its entries for the caller's `save` and leaves the sending to it.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';

import { fullTitle } from '../../studio';
import { MAX_TITLE_LENGTH } from '../texts';

type Save = (fields: object) => Promise<void>;

export const newListForm = (save: Save): PageForm =>
  anyForm({
    title: 'قائمة جديدة',
    fields: [{ key: 'name', label: 'اسم القائمة', required: true, maxLength: MAX_TITLE_LENGTH }],
    save: ({ name }) => save({ name, offers: [] }),
  });

export const addOfferForm = (
  offers: readonly CatalogOffer[],
  save: (offerId: string) => Promise<void>,
): PageForm =>
  anyForm({
    title: 'منتج للقائمة',
    fields: [offerField(offers)],
    save: ({ offer }) => save(offer ?? ''),
  });

export const watchForm = (offers: readonly CatalogOffer[], save: Save): PageForm =>
  anyForm({
    title: 'متابعة منتج',
    fields: [
      offerField(offers),
      { key: 'target', label: 'السعر المستهدف (0 لأي انخفاض)', kind: 'money' },
    ],
    initial: { target: 0 },
    // A cleared target becomes 0, which the field's label describes as any drop in price.
    save: ({ offer, target }) => save({ offer: offer ?? '', target: target ?? 0 }),
  });

/**
 * Shared by the two forms that pick an offer. `as const` keeps `kind` as the literal 'choice';
 * otherwise it would widen to string.
 */
const offerField = (offers: readonly CatalogOffer[]) =>
  ({
    key: 'offer',
    label: 'المنتج',
    kind: 'choice',
    items: offers.map((offer) => ({ value: offer.id, label: fullTitle(offer) })),
  }) as const;
