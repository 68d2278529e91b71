/*
 * Builds the form for a set of offers sold together for a room. The hint numbers the offers from
 * 1, and the seller writes one line for each piece as number×quantity. `check` compares these
 * lines with the same list of offers that `save` later uses to turn numbers into ids, so both must
 * get the offers in the same order.
 */
import { money } from '@/core/amounts';
import { uploadCatalogPhoto } from '@/core/privateFiles';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { PageForm } from '@/kit/forms/FormOver';
import { asWritten } from '@/lib/ltr';

import { fullTitle } from '../studio';
import { areCounts, numbersIn } from './typedText';

export const lookForm = (
  offers: readonly CatalogOffer[],
  save: (look: object) => Promise<void>,
): PageForm<ReturnType<typeof fieldsFor>> => ({
  title: 'مجموعة غرفة',
  fields: fieldsFor(offers),
  initial: { items: ['1×1', '2×1'] },
  save: async ({ title, room, items, price, photo }) => {
    const chosenOffers = items.map((line) => {
      const [position, quantity] = numbersIn(line);
      return { id: offers[position! - 1]!.id, quantity };
    });
    // If the upload fails, nothing is saved and the form shows the error.
    const image = photo ? await uploadCatalogPhoto(photo) : '';
    await save({ title, room, offers: chosenOffers, price, image });
  },
});

const fieldsFor = (offers: readonly CatalogOffer[]) =>
  [
    { key: 'title', label: 'الاسم', required: true, maxLength: 100 },
    { key: 'room', label: 'الغرفة (معيشة، نوم…)', maxLength: 60 },
    {
      key: 'items',
      label: 'القطع: سطر لكل قطعة بصيغة رقم×كمية',
      kind: 'rows',
      required: true,
      hint: offers.map(numbered).join('\n'),
      // Finds the first wrong line and names it in the error. With three offers, 4×1 is refused
      // because index 3 is empty. Without a wrong line the result is undefined, which means no
      // error.
      check(lines: unknown) {
        const wrongLine = (lines as string[]).find((line) => {
          const numbers = numbersIn(line);
          return !areCounts(numbers, 2) || !offers[numbers[0]! - 1];
        });
        return wrongLine && `راجع السطر «${wrongLine}»: رقم القطعة من القائمة ثم × ثم الكمية.`;
      },
    },
    { key: 'price', label: 'سعر المجموعة (ج.م)', kind: 'money', required: true },
    { key: 'photo', label: 'صورة المجموعة', kind: 'photo' },
  ] as const;

const numbered = (offer: CatalogOffer, index: number) =>
  `${index + 1}) ${asWritten(fullTitle(offer))} — ${money(offer.price, offer.currency)}`;
