/*
 * Describes the forms for a new file, an existing file and a candidate, and turns what was typed
 * into a request. `makeForm` is their common path: it adds the shared settings and, on saving,
 * gathers the sector's fields under `values` before it calls the `save` that it was given. The
 * forms for an existing file and for a candidate wrap that function, to adjust the request on its
 * way out. Field checks reuse the readers of the input rules, so that the form refuses a text with
 * the same sentence as they do.
 */
import type { Id } from '@/core/wire/id';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { ExpertRecord } from '@/core/wire/specialists/expert';
import type { FormField } from '@/kit/forms/formModel';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';
import { uniqueBy } from '@/lib/collections';
import { TRADE_CURRENCY_ITEMS } from '@/locale/markets';
import { translate } from '@/locale/translate';

import { readNumber, readValue } from './input';
import { acceptsListing, currencyOf } from './rules';
import type { ExpertField, ExpertSector } from './sectors/notation';

/** The request of a form: the typed texts, and the sector's own fields together in `values`. */
export type FormRequest = Readonly<Record<string, unknown>>;
type Save = (request: FormRequest) => Promise<unknown>;

export const newFileForm = (sector: ExpertSector, save: Save): PageForm =>
  makeForm(sector, save, {
    title: 'تفاصيل ملف القرار',
    fields: [
      FILE_TITLE,
      {
        key: 'currency',
        label: 'عملة المقارنة',
        kind: 'choice',
        items: TRADE_CURRENCY_ITEMS,
        required: true,
      },
      BUDGET,
      ...sector.fields.map(fieldOf),
    ],
    initial: { title: translate(sector.name), currency: 'EGP' },
  });

/**
 * The currency isn't a field here, so it stays as it was when the file was created and is added to
 * the request on saving. In `initial`, the file's own title, budget and note follow the sector's
 * values, so they win if a sector uses the same key.
 */
export const fileForm = (sector: ExpertSector, file: ExpertRecord, save: Save): PageForm =>
  makeForm(sector, (request) => save({ ...request, currency: file.currency }), {
    title: 'تفاصيل ملف القرار',
    fields: [FILE_TITLE, BUDGET, ...sector.fields.map(fieldOf), noteField(2000)],
    initial: {
      ...file.values,
      title: file.title,
      budget: file.budget?.toString(),
      note: file.note,
    },
  });

/** `listing` is the id of the listing from which the user came. */
export const candidateForm = (
  sector: ExpertSector,
  file: ExpertRecord,
  { listings, listing: listingId }: Pick<SpecialistsState, 'listings'> & { listing?: string },
  save: Save,
): PageForm =>
  makeForm(
    sector,
    ({ listing: choice, ...request }) =>
      save(choice === BY_HAND ? request : { ...request, listing: Number(choice) }),
    {
      title: 'إضافة اختيار للمقارنة',
      fields: [
        {
          key: 'listing',
          label: 'اختيار إعلان متاح أو إدخال يدوي',
          kind: 'choice',
          items: [
            { value: BY_HAND, label: 'إدخال يدوي' },
            ...listings
              .filter(
                (listing) =>
                  acceptsListing(sector, listing) && currencyOf(listing) === file.currency,
              )
              .filter(({ id }) => !isCompared(file, id))
              .map(({ id, title }) => ({ value: String(id), label: title })),
          ],
          required: true,
        },
        {
          key: 'title',
          label: 'اسم الاختيار',
          required: 'اكتب اسم الاختيار.',
          maxLength: 120,
          when: isByHand,
        },
        amountField('price', 'السعر', { when: isByHand }),
        amountField('shipping', 'الشحن المعلوم'),
        amountField('fees', 'الرسوم المعلومة', { hint: BLANKS_HINT }),
        ...sector.fields.map(fieldOf),
        noteField(500),
      ],
      initial: { listing: listingId ?? BY_HAND },
    },
  );

/**
 * The id may come as a text, so it is made a number first: '7' matches 7. A candidate entered by
 * hand has no listing and matches nothing.
 */
export const isCompared = ({ candidates }: ExpertRecord, listing: Id): boolean =>
  candidates.some((candidate) => candidate.listing === Number(listing));

const BY_HAND = 'manual';
/**
 * Decides whether title and price are asked for. A candidate made from a listing takes its price
 * from there, whatever the request says.
 */
const isByHand = ({ listing }: Readonly<Record<string, unknown>>) => listing === BY_HAND;

/** Adds the settings that all forms share. If two fields have the same key, the second is left out. */
function makeForm(
  sector: ExpertSector,
  save: Save,
  { fields, ...rest }: Pick<PageForm, 'title' | 'fields' | 'initial'>,
): PageForm {
  return anyForm({
    ...rest,
    intro: sector.intro,
    action: 'حفظ الملف',
    fields: uniqueBy(fields, ({ key }) => key),
    save(entries) {
      const texts = Object.fromEntries(
        Object.entries(entries).map(([key, value]) => [key, String(value ?? '')]),
      );
      // Each field of the sector gets an entry, empty if nothing was typed. This includes a field
      // that was left out above as a duplicate: its text is then that of the field that was kept.
      const values = sector.fields.map(({ key }) => [key, texts[key] ?? '']);
      // A text of '145' in the field `area` ends up both at the top level and in `values.area`.
      // `sector` and `values` come last, so a form field with one of those keys can't replace
      // them.
      return save({ ...texts, sector: sector.id, values: Object.fromEntries(values) });
    },
  });
}

const BLANKS_HINT =
  'اترك المعلومة غير المعروفة فارغة. الأسعار بالعملة المختارة، ولا يُجرى تحويل عملات.';

const amountField = (key: string, label: string, settings: Partial<FormField> = {}): FormField => ({
  key,
  label,
  kind: 'amount',
  check: checkFor(readNumber),
  ...settings,
});

const FILE_TITLE: FormField = {
  key: 'title',
  label: 'عنوان الملف',
  required: 'اكتب عنوانًا من حرفين على الأقل.',
  maxLength: 120,
};
/**
 * Runs while the module loads, so `amountField` and `BLANKS_HINT` must be defined above it.
 */
const BUDGET = amountField('budget', 'الميزانية الاختيارية', { hint: BLANKS_HINT });

const noteField = (maxLength: number): FormField => ({
  key: 'note',
  label: 'ملاحظات خاصة',
  kind: 'lines',
  maxLength,
});

/** Turns a field of a sector into a form field, which is checked by the server's own rule. */
function fieldOf(field: ExpertField): FormField {
  const { key, label, kind, unit, options } = field;
  if (options) {
    // The empty item lets the user take a choice back; `expertValues` leaves empty values out.
    const items = ['', ...options].map((value) => ({ value, label: value || 'غير محدد' }));
    return { key, label, kind: 'choice', items };
  }
  // 500 is also the limit in `readValue`, which takes texts and refuses a number, hence the
  // conversion.
  return {
    key,
    label: unit ? `${label} · ${unit}` : label,
    kind: kind === 'number' ? 'amount' : kind,
    maxLength: 500,
    check: checkFor((value) => readValue(field, String(value))),
  };
}

/** Turns a rule, which throws, into a check, which returns the error message. */
function checkFor(rule: (value: unknown) => unknown) {
  // Passes on the value alone, so a second argument from the caller can't become the `max` of
  // `readNumber`.
  return (value: unknown): string | undefined => {
    try {
      rule(value);
      return undefined;
    } catch (refusal) {
      return (refusal as Error).message;
    }
  };
}
