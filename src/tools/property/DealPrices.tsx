/*
 * Shows a median and range of completed property sales for a chosen subcategory and place. Nothing
 * is requested until the button is pressed: `load` then sends the current filters, and
 * `readDealReferences` parses the answer into the state that `Prices` renders. Changing a picker
 * afterwards leaves that last result as it is until the next press.
 */
import { useState } from 'react';

import { fmt } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import { readDealReferences, type DealReferences } from '@/core/wire/propertyMarket';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { FormResult } from '@/kit/forms/FormResult';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { PriceStatistics } from '../PriceStatistics';
import { EVERYWHERE, PlacePickers, SubcategoryPicker } from './pickers';

/** The final prices of sold property, as reported by the sellers. */
export function DealPrices() {
  // This picker gets no `allLabel`, so there is no item with an empty value; the state starts with
  // a real slug instead.
  const [sub, setSub] = useState('apartments-sale');
  const [place, setPlace] = useState(EVERYWHERE);
  const [prices, setPrices] = useState<DealReferences | null>(null);
  const { run, busy, error } = useAction();
  // `setPrices` is only reached once both the request and the parsing have succeeded, so a failed
  // attempt keeps the earlier prices in the state.
  const load = () =>
    run(async () =>
      setPrices(readDealReferences(await vtGet('property-tools', 'references', { sub, ...place }))),
    );
  return (
    <>
      <Text size={13} color={colors.ink2}>
        من أسعار البيع النهائية التي يبلّغها البائعون اختياريًا بعد «تم البيع». تُعرض مجمّعة فقط وبحد
        أدنى للعينة.
      </Text>
      <Section>
        <SubcategoryPicker label="النوع" value={sub} onChange={setSub} />
        <PlacePickers {...place} onChange={setPlace} />
        <Button title="عرض الأسعار المرجعية" busy={busy} onPress={() => void load()} />
        <Feedback error={error} />
      </Section>
      <FormResult result={prices}>{prices ? <Prices prices={prices} /> : null}</FormResult>
    </>
  );
}

function Prices({ prices: { stats, level, unit, n, minSample } }: { prices: DealReferences }) {
  // Without statistics the card says how far the sample got: with `n` 3 and `minSample` 5 it reads
  // "3 من 5".
  if (!stats) {
    return (
      <Section>
        <Text>{`لا توجد صفقات مبلّغة كافية بعد (${n} من ${minSample}).`}</Text>
      </Section>
    );
  }
  // The range runs from `p25` to `p75`, so it is the middle half of the prices and not the lowest
  // and highest. The count is that of `stats`, not the outer `n`.
  return (
    <PriceStatistics
      title={`وسيط الصفقات المكتملة (${translate(level)})`}
      mainNumber={`${fmt(stats.median)} ${translate(unit)}`}
      lines={[
        `النطاق: ${fmt(stats.p25)} – ${fmt(stats.p75)} · من ${countedAfterPreposition(stats.n, 'صفقة')}`,
      ]}
    />
  );
}
