import type { CatalogProduct } from '@/core/wire/studio/catalogue';

/** Whether the text is a barcode number with a correct check digit. */
export function validGtin(code: string): boolean {
  if (!/^(\d{8}|\d{12,14})$/.test(code) || /^0+$/.test(code)) return false;
  // Counted from the right, every second digit has three times its value.
  const sum = [...code]
    .toReversed()
    .reduce((sum, digit, index) => sum + Number(digit) * (index % 2 ? 3 : 1), 0);
  return sum % 10 === 0;
}

/** Whether two barcodes are the same. One of them may have leading zeros. */
export const sameGtin = (a: string, b: string): boolean =>
  validGtin(a) && validGtin(b) && a.padStart(14, '0') === b.padStart(14, '0');

const productsOf = (products: readonly CatalogProduct[], ownerId: number, category: string) =>
  products.filter((product) => product.owner === ownerId && product.category === category);

/** The product with this barcode; null if there is none or several. */
export function catalogMatch(
  products: readonly CatalogProduct[],
  ownerId: number,
  category: string,
  code: string,
): CatalogProduct | null {
  const matches = productsOf(products, ownerId, category).filter(({ gtin = '' }) =>
    sameGtin(gtin, code),
  );
  return matches.length === 1 ? matches[0]! : null;
}

export const catalogHasBarcodes = (
  products: readonly CatalogProduct[],
  ownerId: number,
  category: string,
): boolean => productsOf(products, ownerId, category).some(({ gtin = '' }) => validGtin(gtin));
