import { get } from './requests';

/** Payments around listings. */
export const Pay = {
  /** What the protected purchase of a listing would cost. */
  listing: (id: number) => get(`/api/m/payments?listing=${id}`, { live: true }),
};
