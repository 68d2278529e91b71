/*
 * Runs `buyAgain` against the studio document of the test setup, with one line whose quantity is
 * far too large and one that can be had. It checks that the failure of the first neither stops the
 * second nor loses its error.
 */
import { act } from '@testing-library/react-native';

import { studio } from '@/core/documents';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { useDocument } from '@/kit/data/useDocument';
import { showHook, wait } from '@/testing/showScreen';

import { buyAgain } from './buyAgain';

test('buyAgain adds the goods in stock, and keeps the error about those that aren’t', async () => {
  const { result } = await showHook(() => useDocument(studio), { as: 'buyer' });
  const { offers } = result.current.document.data!;
  const lines = [
    { offer: 'rm750e-1', quantity: 10_000 },
    { offer: 'ryzen-5-7600-1', quantity: 1 },
  ];
  // Just the three members that `buyAgain` uses. The offers become a map by id, since it looks
  // them up with `has`.
  const shop = {
    offers: new Map(offers.map((offer) => [offer.id, offer])),
    act: result.current.act,
    show: () => undefined,
  };
  act(() => buyAgain({ lines } as unknown as CommerceOrder, shop));
  await wait();
  // `toMatchObject` also compares the array's length, so the refused line must be absent.
  expect(result.current.document.data!.cart).toMatchObject([lines[1]!]);
  expect(result.current.error).toMatch('المتاح الآن');
});
