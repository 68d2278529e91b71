/*
 * Asks the server what a home might be worth and shows either the figures or the reason why there
 * are none. The form holds its fields as text, and `load` turns them into a query when the button
 * is pressed. The parsed answer goes into `result`, and `EstimateCard` tells its two shapes apart.
 * The button needs an area and a governorate; the city and the rooms are optional.
 */
import { useState } from 'react';

import { egp, fmt, numIn } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import { readValueEstimate, type ValueEstimate } from '@/core/wire/propertyTools';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { AmountField } from '@/kit/forms/AmountField';
import { FormResult } from '@/kit/forms/FormResult';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { plainItems } from '@/lib/collections';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { PriceStatistics } from '../PriceStatistics';
import { EVERYWHERE, PlacePickers, SubcategoryPicker } from './pickers';

/** Estimates the value of a home from the asking prices of similar ones. */
export function Estimate() {
  const [sub, setSub] = useState('apartments-sale');
  const [place, setPlace] = useState(EVERYWHERE);
  // Kept exactly as typed, so that the field doesn't change under the user's hands. It is only
  // converted for the request.
  const [area, setArea] = useState('');
  const [rooms, setRooms] = useState('');
  const [result, setResult] = useState<ValueEstimate | null>(null);
  const { run, busy, error } = useAction();

  const load = () =>
    run(async () => {
      // `numIn` normalises the typed area: "120,5" is sent as 120.5. Spreading `place` adds `gov`
      // and `city`, where an empty city stands for the whole governorate.
      const query = { sub, ...place, area: numIn(area), rooms };
      // The result is replaced only after the new answer has been parsed, so the earlier estimate
      // stays in the state while a request runs or if it fails.
      setResult(readValueEstimate(await vtGet('property-tools', 'estimate', query)));
    });

  return (
    <>
      <Text size={13} color={colors.ink2}>
        تقدير إحصائي من إعلانات مماثلة (نفس النوع والموقع والمساحة ±30٪). لا يُعرض تقدير إذا قلت
        العينة عن الحد الأدنى.
      </Text>
      <Section>
        <SubcategoryPicker label="نوع العقار" value={sub} onChange={setSub} />
        <PlacePickers {...place} onChange={setPlace} />
        <AmountField label="المساحة (م²)" maxLength={10} value={area} onChangeText={setArea} />
        <LabelledPicker label="الغرف (اختياري)" value={rooms} items={ROOMS} onChange={setRooms} />
        <Button
          title="قدّر القيمة"
          busy={busy}
          disabled={!area.trim() || !place.gov}
          onPress={() => void load()}
        />
        <Feedback error={error} />
      </Section>
      <FormResult result={result}>{result ? <EstimateCard result={result} /> : null}</FormResult>
    </>
  );
}

/**
 * The empty value means any number of rooms and matches the initial state. The values have to
 * remain text because "5+" isn't a number.
 */
const ROOMS = [{ value: '', label: 'أي عدد' }, ...plainItems(['1', '2', '3', '4', '5+'])];

function EstimateCard({ result }: { result: ValueEstimate }) {
  // An answer with a `message` is a refusal and has no estimate. This check must come before the
  // destructuring below, since it narrows the type to the shape with figures. With `n` 4 and
  // `minSample` 8 the card reads "4 من 8".
  if ('message' in result) {
    return (
      <Section title="لا يمكن التقدير">
        <Text>{result.message}</Text>
        <Text size={13} color={colors.ink2}>{`المتاح: ${result.n} من ${result.minSample}`}</Text>
      </Section>
    );
  }
  // `perM2` may be absent, so its median is read with `?.`, while the other figures always belong
  // to this shape of the answer.
  const { estimate, low, high, perM2, n, level, note } = result;
  return (
    <PriceStatistics
      title="القيمة التقديرية"
      mainNumber={egp(estimate)}
      lines={[
        `النطاق المرجح: ${fmt(low)} – ${fmt(high)} ج.م`,
        `وسيط المتر: ${egp(perM2?.median)} · العينة: ${counted(n, 'إعلان')} (${translate(level)})`,
      ]}
      note={note}
    />
  );
}
