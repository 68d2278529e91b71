import { qs } from './api';
import { installId } from './installId';
import { get, sendOnce } from './requests';

const PATH = '/api/m/commerce';

/** The catalogue shop, but for what belongs to the studio document: cart, checkout and settings. */
export const commerce = {
  /** One product with all who sell it, as delivered to a governorate. */
  product: (id: string | number, gov: string, sort: string) =>
    get(`${PATH}/products/${encodeURIComponent(id)}${qs({ gov, sort })}`),
  deals: (country: string, official: boolean) => get(`${PATH}/deals${qs({ country, official })}`),
  /** With `device`, the accessories for one that the shopper has saved. */
  catalog: (params: Record<string, string | number | boolean>) =>
    get(`${PATH}/catalog${qs(params)}`),
  buyAgain: () => get(`${PATH}/buy-again`),
  /** Points, rewards, requests, rooms and devices of whoever is signed in. */
  me: async () => get(PATH + qs({ device: await installId() })),
  seller: () => get(`${PATH}/seller`),
  tradeinInfo: () => get(`${PATH}/tradein`),
  act: async (action: string, fields: object = {}) =>
    sendOnce(PATH, { ...fields, action, device: await installId() }),
};
