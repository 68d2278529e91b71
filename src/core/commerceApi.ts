import { qs } from './api';
import { installId } from './installId';
import { get, sendOnce } from './requests';

const PATH = '/api/m/commerce';

/** The catalogue shop, which sells products. Its cart, checkout and settings are in the studio document. */
export const commerce = {
  /** Loads a product with all its offers, including their delivery to the governorate. */
  product: (id: string | number, gov: string, sort: string) =>
    get(`${PATH}/products/${encodeURIComponent(id)}${qs({ gov, sort })}`),
  deals: (country: string, official: boolean) => get(`${PATH}/deals${qs({ country, official })}`),
  /** With `device`, loads the accessories for one of the shopper's saved devices. */
  catalog: (params: Record<string, string | number | boolean>) =>
    get(`${PATH}/catalog${qs(params)}`),
  buyAgain: () => get(`${PATH}/buy-again`),
  /** The user's points, rewards, requests, rooms and devices. */
  me: async () => get(PATH + qs({ device: await installId() })),
  seller: () => get(`${PATH}/seller`),
  tradeinInfo: () => get(`${PATH}/tradein`),
  act: async (action: string, fields: object = {}) =>
    sendOnce(PATH, { ...fields, action, device: await installId() }),
};
