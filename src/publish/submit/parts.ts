import { normalizePhone } from '@/locale/phones';

import type { ListingForm } from '../form/form';
import type { FormSetting } from '../form/setting';
import { marketsPayload } from '../marketsDraft';
import { optionFields } from '../options';

/** A checked form as the server takes it: texts only, photos by the numbers of their uploads. */
export function listingParts(
  form: ListingForm,
  { home, edited }: Pick<FormSetting, 'home' | 'edited'>,
  uploads: readonly number[],
): Record<string, string> {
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
    negotiable: form.negotiable ? '1' : '0',
    attrs: JSON.stringify(form.attrs),
    ...optionFields(form.options),
    ...(edited && { keepImages: JSON.stringify(form.kept) }),
    uploadedImages: JSON.stringify(uploads),
  };
}
