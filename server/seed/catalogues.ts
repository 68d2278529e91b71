/*
 * Turns a fixed list of models into catalogue products by looking up each owner's account by name.
 * The result is built anew from the current accounts at each call.
 */
import type { CatalogProduct } from '@/core/wire/studio/catalogue';

import type { State } from '../state';

/** What sellers keep to write their listings from. */
export const cataloguesOf = ({ accounts }: State): CatalogProduct[] =>
  CATALOGUES.flatMap(({ owner, models }) => {
    // The name has to match exactly; an owner without an account adds no products and raises no
    // error.
    const account = [...accounts.values()].find(({ name }) => name === owner);
    return account
      ? models.map((model) => ({
          ...model,
          id: model.model.toLowerCase().replaceAll(' ', '-'),
          owner: account.id,
          specs: {},
        }))
      : [];
  });

interface Catalogue {
  /** The account's name. */
  owner: string;
  /**
   * The omitted fields are filled in above. The id comes from `model`, "iPhone 13" becoming
   * "iphone-13", so models need distinct names.
   */
  models: Omit<CatalogProduct, 'id' | 'owner' | 'specs'>[];
}

const CATALOGUES: Catalogue[] = [
  {
    owner: 'أحمد فؤاد',
    models: [
      {
        category: 'electronics',
        gtin: '4006381333931',
        title: 'سماعة لاسلكية بعزل الضوضاء',
        brand: 'سوني',
        model: 'WH-1000XM5',
        catalogVersion: 2,
      },
      {
        category: 'mobiles',
        gtin: '036000291452',
        title: 'آيفون 13 بسعة 128',
        brand: 'آبل',
        model: 'iPhone 13',
      },
    ],
  },
];
