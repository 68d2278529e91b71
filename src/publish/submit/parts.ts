import { hasKey } from '@/lib/collections';
import { normalizePhone } from '@/locale/phones';

import type { ListingForm } from '../form/form';
import { fieldsOf, type FormSetting } from '../form/setting';
import { marketsPayload } from '../marketsDraft';
import { optionFields } from '../options';

/** The checked form as texts for the server. New photos are sent as the ids of their uploads. */
export function listingParts(
  form: ListingForm,
  setting: FormSetting,
  uploads: readonly number[],
): Record<string, string> {
  const { home, edited } = setting;
  return {
    country: form.country,
    localCity: form.localCity,
    region: form.region,
    sellerCountry: home,
    visibility: JSON.stringify(marketsPayload(form.markets)),
    sub: form.sub,
    title: form.title,
    body: form.body,
    price: form.price,
    city: form.city,
    phone: normalizePhone(form.phone),
    contactMode: form.contactMode,
    phoneDisplay: form.phoneDisplay,
    negotiable: form.negotiable && !form.options.free ? '1' : '0',
    attrs: JSON.stringify(specsOf(form, setting)),
    ...optionFields(form.options),
    ...(edited && { keepImages: JSON.stringify(form.keptImages) }),
    uploadedImages: JSON.stringify(uploads),
  };
}

/**
 * The attributes to send: answers to the fields of this subcategory, and original attributes that have no
 * field. Answers for other subcategories stay in the form only, in case the seller switches back.
 */
function specsOf({ cat, sub, attrs }: ListingForm, setting: FormSetting): ListingForm['attrs'] {
  const { edited } = setting;
  const hasField = (subcategory: string, key: string) =>
    fieldsOf(cat, subcategory, setting).some((field) => field.key === key);
  const isOriginal = (key: string) =>
    edited && hasKey(edited.attrs, key) && !hasField(edited.sub, key);
  // Keys that begin with "_" are details of the place.
  const isSent = (key: string) => key.startsWith('_') || hasField(sub, key) || isOriginal(key);
  return Object.fromEntries(Object.entries(attrs).filter(([key]) => isSent(key)));
}
