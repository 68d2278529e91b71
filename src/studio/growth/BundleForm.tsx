/*
 * Collects a title, a period, a discount and a choice of offers, and saves them as one bundle. An
 * offer adds two entries to the form, a toggle under its own id and a quantity under a derived
 * key, and `save` joins them again into a list of items. The search narrows what is listed but
 * never what is saved. The component stays mounted while closed, and so keeps its entries.
 */
import { useState } from 'react';

import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { SearchField } from '@/kit/controls/SearchField';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormField } from '@/kit/forms/formModel';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { OverPage } from '@/kit/frames/OverPage';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { fullTitle, useStudio } from '../studio';
import type { GrowthFormProps } from './CampaignForm';
import { DAYS_FIELD, TITLE_FIELD, usePeriod } from './fields';

/** The number of offers listed at first. The search finds the others. */
const MAX_LISTED = 30;

/** The form for a bundle: several offers that cost less together. */
export function BundleForm({ visible, offers, onClose }: GrowthFormProps) {
  const { send } = useStudio();
  const isOpen = useStillOpen(visible);
  const periodOf = usePeriod(visible);
  const [search, setSearch] = useState('');
  const fields: FormField[] = [TITLE_FIELD, DAYS_FIELD, ...offers.flatMap(fieldsOf), PERCENT_FIELD];
  const form = useForm(fields, {
    days: '7',
    percent: '5',
    ...Object.fromEntries(offers.map(({ id }) => [quantityKey(id), '1'])),
  });
  // This has to come after the hooks, which must run in the same order on each render, whether the
  // form is visible or not.
  if (!visible) return null;

  const isChosen = ({ id }: CatalogOffer) => form.entries[id] === true;
  const isFound = (offer: CatalogOffer) =>
    fullTitle(offer).toLowerCase().includes(search.trim().toLowerCase());
  const foundOffers = offers.filter((offer) => !isChosen(offer) && isFound(offer));
  // Chosen offers stay listed whatever the search says, so none can be saved unseen. With 40
  // offers, 3 of them chosen and no search, 3 + 30 = 33 are listed. The page then filters `offers`
  // by this set, so an offer keeps its place when it is chosen.
  const listedOffers = new Set([...offers.filter(isChosen), ...foundOffers.slice(0, MAX_LISTED)]);

  // Goes through all offers, not the listed ones. If `send` rejects, the lines after it don't run
  // and the form stays open with its entries.
  async function save(values: Record<string, unknown>): Promise<void> {
    const { title, days, percent } = values;
    const items = offers
      .filter(({ id }) => values[id] === true)
      .map(({ id }) => ({ id, quantity: values[quantityKey(id)] }));
    // As long as the days and the open form stay the same, this returns the same period, so a
    // second attempt repeats the first request's times.
    const period = periodOf(String(days));
    await send('growth.bundle.save', { title, ...period, offers: items, percent });
    // The member may have closed the form during the request. `onClose` clears whichever growth
    // form is open, so a late call could shut another one.
    if (isOpen()) onClose();
  }

  return (
    <OverPage title="حزمة جديدة" onClose={onClose}>
      <FormPage form={form} action="حفظ الحزمة" save={save} onCancel={onClose}>
        <FormFields form={form} only={['title', 'days']} />
        <Text weight="medium">اختر من 2 إلى 8 منتجات من المتجر والسوق نفسيهما.</Text>
        {offers.length > MAX_LISTED ? (
          <SearchField value={search} onChange={setSearch} placeholder="ابحث عن منتج أو موديل" />
        ) : null}
        <FormFields
          form={form}
          only={offers
            .filter((offer) => listedOffers.has(offer))
            .flatMap(({ id }) => [id, quantityKey(id)])}
        />
        <FormFields form={form} only={['percent']} />
        <Text size={13} color={colors.ink2}>
          يُطبق أفضل خصم حزمة على الكميات المطابقة. الكوبون الصالح له الأولوية؛ لا يجتمع الخصمان.
        </Text>
      </FormPage>
    </OverPage>
  );
}

const fieldsOf = (offer: CatalogOffer): FormField[] => [
  { key: offer.id, label: fullTitle(offer), kind: 'toggle' },
  {
    key: quantityKey(offer.id),
    label: 'الكمية في الحزمة',
    kind: 'whole',
    required: true,
    min: 1,
    // The quantity counts as a field just while its offer is chosen, so `required` doesn't block
    // saving because of offers outside the bundle.
    when: (entries) => entries[offer.id] === true,
  },
];

/**
 * The suffix keeps the quantity apart from the toggle, whose key is the bare offer id. The field,
 * its initial value, the listing and `save` all have to use this function to meet at the same
 * entry.
 */
const quantityKey = (offerId: string) => `${offerId} quantity`;

const PERCENT_FIELD: FormField = {
  key: 'percent',
  label: 'خصم الحزمة % (1–30)',
  kind: 'whole',
  required: true,
  min: 1,
  max: 30,
};
