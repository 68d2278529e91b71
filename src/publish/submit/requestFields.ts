import { hasKey } from '@/lib/collections';
import { normalizePhone } from '@/locale/phones';

import type { ListingForm } from '../form/form';
import { fieldsOf, type FormContext } from '../form/formContext';
import { marketsPayload } from '../marketsDraft';
import { optionFields } from '../options';

/** The checked form as texts for the server. New photos are sent as the ids of their uploads. */
export function requestFields(
  form: ListingForm,
  context: FormContext,
  uploadIds: readonly number[],
): Record<string, string> {
  const { home, editedListing } = context;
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
    attrs: JSON.stringify(specsOf(form, context)),
    ...optionFields(form.options),
    ...(editedListing && { keepImages: JSON.stringify(form.keptImages) }),
    uploadedImages: JSON.stringify(uploadIds),
  };
}

/**
 * The attributes to send: answers to the fields of this subcategory, and original attributes that have no
 * field. Answers for other subcategories stay in the form only, in case the seller switches back.
 */
function specsOf({ cat, sub, attrs }: ListingForm, context: FormContext): ListingForm['attrs'] {
  const { editedListing } = context;
  const hasField = (subcategory: string, key: string) =>
    fieldsOf(cat, subcategory, context).some((field) => field.key === key);
  const isOriginal = (key: string) =>
    editedListing && hasKey(editedListing.attrs, key) && !hasField(editedListing.sub, key);
  // Keys that begin with "_" are details of the place.
  const isSent = (key: string) => key.startsWith('_') || hasField(sub, key) || isOriginal(key);
  return Object.fromEntries(Object.entries(attrs).filter(([key]) => isSent(key)));
}
