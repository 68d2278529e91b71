/*
 * Pins the wording that the compatibility checks choose for matching, differing, missing and
 * malformed specs. The tables hold only a telling part of each sentence, so the rest of it can
 * change freely.
 */
import type { CatalogProduct } from '@/core/wire/studio/catalogue';

import { accessoryChecks, biosCheck, powerPortCheck } from './compatibility';

const product = (specs: Record<string, string>): CatalogProduct => ({
  id: 'x',
  owner: 1,
  title: 'x',
  brand: 'Acme',
  model: 'One',
  category: 'electronics',
  specs,
});

// The texts are compared by position with the model, port and protocol lines; the closing notice
// is not checked. "acme /one" fails to match "acme/one" because only the ends of a list entry are
// trimmed.
test.each([
  ['ACME/one, other/two', 'USB-c ', ' usb pd ,Qi', ['مدرج في', 'متطابقة', 'يوجد بروتوكول مشترك']],
  ['acme /one', 'micro', 'pps', ['غير مدرج', 'مختلفة', 'لا يوجد']],
  ['', '', '', ['غير كافية', 'غير كافية', 'غير كافية']],
])(
  'accessoryChecks of an accessory for %j with %j and %j say %j',
  (compatibleModels, connector, protocols, texts) => {
    const device = product({ connector: 'USB-C', protocols: 'USB PD' });
    const lines = accessoryChecks(device, product({ compatibleModels, connector, protocols }));
    texts.forEach((words, index) => expect(lines[index]).toContain(words));
  },
);

// A trailing comma makes an empty piece without a count, and a repeated type leaves fewer map
// entries than pieces, so both texts are refused as a whole.
test.each([
  ['pcie8:2', 'eps8:1, PCIE8: 3', 'المطلوبة مدرجة'],
  ['pcie8:2', 'pcie8:1', 'غير كافٍ'],
  ['pcie8:2', 'eps8:2', 'غير كافٍ'],
  ['pcie8:0', 'pcie8:1', 'غير صالحة'],
  ['pcie8', 'pcie8:1', 'غير صالحة'],
  ['pcie8:1,', 'pcie8:1', 'غير صالحة'],
  ['pcie8:1', 'pcie8:1, pcie8:1', 'غير صالحة'],
  ['', 'pcie8:1', 'غير كافية'],
])(
  'powerPortCheck of a card that needs %j and a supply with %j says "%s"',
  (required, available, text) => {
    expect(powerPortCheck(required, available)).toContain(text);
  },
);

test.each([
  ['1.2', 'one@1.2, Two@1.3', 'الموديل مدرج'],
  ['1.3', 'one@1.2', 'يلزم الرجوع'],
  ['', 'one@1.2', 'غير كافية'],
])(
  'biosCheck of a board with BIOS %j that supports %j says "%s"',
  (biosVersion, biosCpuSupport, text) => {
    expect(biosCheck(product({}), product({ biosVersion, biosCpuSupport }))).toContain(text);
  },
);
