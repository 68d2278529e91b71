import { WHOLE_HELP } from '@/kit/forms/formModel';
import { groupThousands, readWhole } from '@/lib/digits';
import { normalizePhone, validPhone } from '@/locale/phones';

import { Fault } from '../fault';
import { marketsPayload } from '../marketsDraft';
import { HIGHEST_PRICE, validateOptions } from '../options';
import { missingRequiredSpec, validateListingSpecs } from '../specRules';
import { parseVisibility } from '../visibility';
import { priceOf, type ListingForm } from './form';
import { fieldsOf, savedSpecs, type FormContext } from './formContext';
import { checkedPlace } from './place';

/** Returns the form, with its values cleaned up, or throws the first error. */
export type Check = (form: ListingForm, context: FormContext) => ListingForm;

export const checkedCategory: Check = (form) => {
  if (!form.cat) throw new Error('اختر القسم أولًا.');
  return form;
};

export const checkedDetails: Check = (form, context) => {
  const fields = fieldsOf(form.cat, form.sub, context);
  const previous = savedSpecs(form, context);
  const attrs = validateListingSpecs(form.attrs, fields, previous);
  const missingField = missingRequiredSpec(fields, attrs, previous);
  if (missingField) throw new Fault(missingField.key, `أكمل حقل ${missingField.label}.`);

  // Ignores the prices for other markets, which are typed two steps later.
  const { markets } = form;
  const targets = markets.targets.map((target) => ({ ...target, custom: false }));
  checkMarkets({ ...form, markets: { ...markets, targets } }, context);

  const emptyField = firstEmptyField(form);
  // The general message below doesn't mention the region.
  if (emptyField === 'region') throw new Fault(emptyField, 'أكمل حقل المحافظة أو المنطقة.');
  if (emptyField) {
    throw new Fault(emptyField, 'اختر القسم الفرعي والمدينة واكتب عنوانًا من 5 أحرف على الأقل.');
  }
  // Throws an error if the name of the city or region is too short.
  checkedPlace(form.country, form.localCity, form.region);
  return { ...form, attrs };
};

/** The first required field that is empty, or the title if it is too short. */
function firstEmptyField({ sub, title, country, gov, city, localCity, region }: ListingForm) {
  if (!sub) return 'sub';
  if (title.trim().length < 5) return 'title';
  if (country === 'EG') {
    if (city) return null;
    return gov ? 'city' : 'gov';
  }
  if (!localCity.trim()) return 'localCity';
  return region.trim() ? null : 'region';
}

export const checkedPrice: Check = (form, context) => {
  const otherPrices = marketsPayload(form.markets).targets.map(({ price }) =>
    readWhole(price ?? ''),
  );
  if (otherPrices.some(Number.isNaN)) throw new Fault('prices', WHOLE_HELP);
  checkMarkets(form, context);
  const price = priceOf(form);
  if (Number.isNaN(price)) throw new Fault('price', WHOLE_HELP);
  // In Lebanese pounds, the correct price of a house can be higher than the server can store.
  if (price > HIGHEST_PRICE) {
    throw new Fault('price', `أعلى سعر يمكن نشره ${groupThousands(HIGHEST_PRICE)}.`);
  }
  const isGift = price === 0 && form.options.free;
  if (!(price > 0 || isGift)) {
    throw new Fault('price', 'أدخل سعرًا صحيحًا بعملة السوق المختار.');
  }
  // The server only reads plain digits: it may read "2,500" as 2.
  return { ...form, price: String(price), options: validateOptions(form.options, price) };
};

const checkMarkets = ({ markets, cat }: ListingForm, { home, isBusiness }: FormContext) =>
  void parseVisibility(marketsPayload(markets), { home, cat, business: isBusiness });

export const checkedContact: Check = (form) => {
  const phone = normalizePhone(form.phone);
  if (!validPhone(phone)) {
    throw new Fault('phone', 'أدخل رقم هاتف صحيحًا مع رمز الدولة للرقم الدولي.');
  }
  return form;
};
