/*
 * Picks the agreed terms out of each order sent by the server and writes them as one JSON text.
 */
import { isRecord } from '@/lib/collections';

/** The terms that the buyer accepts, exactly as the server writes them: it compares the two texts. */
export const quoteTerms = (quote: readonly { sent: unknown }[]): string =>
  JSON.stringify(quote.map(({ sent }) => termsOf(fieldsOf(sent))));

function termsOf(order: Fields): Fields {
  // `order` is unchecked data, so values are passed on as they came, without conversion. The order
  // of the properties returned below is part of the text and must not change.
  const { seller, company, currency, method, carrier, address, shipping, discount, total } = order;
  const commerce = fieldsOf(order.commerce);
  return {
    seller,
    company,
    currency,
    method,
    carrier,
    address,
    slot: commerce.slot,
    branch: fieldsOf(commerce.branch).id,
    extras: commerce.extras,
    addons: commerce.addons,
    points: commerce.pointsValue,
    shipping,
    discount,
    total,
    terms: order.terms,
    lines: (Array.isArray(order.lines) ? order.lines : [])
      .map(fieldsOf)
      .map((line) => [line.offer, line.quantity, line.unit, line.total, line.warranty]),
  };
}

type Fields = Record<string, unknown>;

/**
 * Anything but a record reads as empty, so a missing `commerce` or `branch` gives undefined fields
 * and doesn't throw.
 */
const fieldsOf = (value: unknown): Fields => (isRecord(value) ? value : {});
