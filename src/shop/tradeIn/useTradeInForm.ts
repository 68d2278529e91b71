/*
 * Holds the state of the trade-in form and talks to the API for it. A device is described by
 * brand, model and answers; `requestOffers` sends these, and `accept` sends the id of one offer.
 * The setters for the description also drop the current offers, so that a price isn't shown for a
 * device it wasn't quoted for.
 */
import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import type { Id } from '@/core/wire/id';
import { readTradeinOffers, type TradeinInfo, type TradeinOffer } from '@/core/wire/tradeIn';
import { useAction } from '@/kit/data/useAction';

export type TradeInForm = ReturnType<typeof useTradeInForm>;

/** The description of a used device, and the stores' offers for it. Any change removes the offers. */
export function useTradeInForm() {
  /** "brand|model" as chosen from the list; empty if they are typed. */
  const [pickedModel, setPickedModel] = useState('');
  const [brand, setBrand] = useState('');
  const [model, setModel] = useState('');
  const [answers, setAnswers] = useState<Record<string, string>>({});
  // Undefined until a quote arrives and after it is dropped; an empty array is a real reply
  // without offers.
  const [offers, setOffers] = useState<TradeinOffer[]>();
  const { run, busy, busyWith, error, notice } = useAction();

  function answer(question: string, option: string): void {
    // Built from the latest state, so two answers given before the next render are both kept.
    setAnswers((answers) => ({ ...answers, [question]: option }));
    setOffers(undefined);
  }

  return {
    pickedModel,
    brand,
    model,
    answers,
    answer,
    offers,
    busy,
    busyWith,
    error,
    notice,

    pick(value: string): void {
      // "Apple|iPhone 13" gives both parts. The empty value splits into one empty string, so
      // `model` needs its default, and both fields are cleared for typing.
      const [brand = '', model = ''] = value.split('|');
      setPickedModel(value);
      setBrand(brand);
      setModel(model);
      setOffers(undefined);
    },
    write(field: 'brand' | 'model', text: string): void {
      if (field === 'brand') setBrand(text);
      else setModel(text);
      setOffers(undefined);
    },
    // Spaces alone don't count as a brand or model, and neither does an empty answer. Without
    // questions, the two names are enough.
    isComplete: ({ questions }: TradeinInfo) =>
      Boolean(brand.trim() && model.trim()) && Object.keys(questions).every((key) => answers[key]),

    requestOffers: () =>
      void run('quote', async () => {
        const reply = await commerce.act('tradein.quote', { brand, model, answers });
        setOffers(readTradeinOffers(reply).offers);
      }),
    accept: (id: Id) =>
      void run(
        id,
        async () => {
          // Runs before the offers are removed: if the call throws, they stay and can be tried
          // again.
          await commerce.act('tradein.decide', { id, decision: 'accept' });
          setOffers(undefined);
        },
        'أُرسل طلب الاستبدال للمتجر؛ سيتواصل معك لترتيب الفحص.',
      ),
  };
}
