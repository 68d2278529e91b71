/*
 * Asks for the price guide of a used car and shows it below the form. Make and year are required,
 * while mileage and asking price are optional. A successful request stores the guide together with
 * the price it was asked for, and both go to the part that draws either a plain message or the
 * statistics.
 */
import { useState } from 'react';

import { MakeModel } from '@/classifieds/MakeModel';
import { egp, fmt, numIn } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import { readCarGuide, type CarPriceGuide } from '@/core/wire/autos';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { AmountField } from '@/kit/forms/AmountField';
import { Field } from '@/kit/forms/Field';
import { FormResult } from '@/kit/forms/FormResult';
import { Text } from '@/kit/look/Text';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { PriceStatistics } from '../PriceStatistics';
import { verdictColor } from './verdict';

/** Prices of used cars of one model, and a verdict on an asking price. */
export function UsedCarPrices() {
  const [car, setCar] = useState({ make: '', model: '' });
  const [year, setYear] = useState('');
  const [km, setKm] = useState('');
  const [price, setPrice] = useState('');
  const [guide, setGuide] = useState<CarPriceGuide | null>(null);
  // The asking price that belongs to `guide`. It is kept apart from the `price` field so that
  // editing the field afterwards doesn't recolour a verdict that was given on another price.
  const [ratedPrice, setRatedPrice] = useState(0);
  const { run, busy, error } = useAction();

  const load = () =>
    run(async () => {
      // `|| null` turns an empty field, and also a typed 0, into null. '900,000' becomes 900000.
      const query = { ...car, year, km: numIn(km) || null, price: numIn(price) || null };
      setGuide(readCarGuide(await vtGet('autos', 'guide', query)));
      // Runs only after the guide was read, so a failed request leaves the old guide and its old
      // price together. 0 stands for no asking price.
      setRatedPrice(query.price ?? 0);
    });

  return (
    <>
      <Section>
        <MakeModel {...car} onChange={setCar} />
        <Field
          label="سنة الصنع"
          keyboardType="numeric"
          maxLength={4}
          value={year}
          onChangeText={setYear}
        />
        <AmountField label="الكيلومترات (اختياري)" value={km} onChangeText={setKm} />
        <AmountField
          label="السعر المطلوب لتقييم الصفقة (اختياري)"
          value={price}
          onChangeText={setPrice}
        />
        <Button
          title="عرض دليل السعر"
          busy={busy}
          disabled={!car.make || !year.trim()}
          onPress={() => void load()}
        />
        <Feedback error={error} />
      </Section>
      <FormResult result={guide}>
        {guide ? <Guide guide={guide} price={ratedPrice} /> : null}
      </FormResult>
    </>
  );
}

function Guide({ guide, price }: { guide: CarPriceGuide; price: number }) {
  // The guide is one of two shapes. One with a `message` has only that text to show, and this
  // check lets TypeScript accept the fields read below.
  if ('message' in guide) {
    return (
      <Section>
        <Text>{guide.message}</Text>
      </Section>
    );
  }
  // `reported` and `rating` can each be missing. Without the first, a line says that the sample is
  // too small for sale prices; without the second, there is no verdict. The verdict's colour comes
  // from the numbers and not from its text: with a median of 900000, a price of 900000 is green
  // and 900001 is not.
  const { stats, level, n, reported, rating, note } = guide;
  return (
    <PriceStatistics
      title={`سعر الطلب المعلن (${level})`}
      mainNumber={egp(stats.median)}
      lines={[
        `النطاق الشائع: ${fmt(stats.p25)} – ${fmt(stats.p75)} ج.م`,
        `العينة: ${counted(n, 'سيارة')}`,
        reported
          ? `سعر البيع بتصريح البائعين: ${fmt(reported.p25)} – ${fmt(reported.p75)} ج.م · ${counted(reported.n, 'صفقة مماثلة')}`
          : 'العينة غير كافية لعرض نطاق أسعار البيع.',
      ]}
      note={note}
    >
      {rating ? (
        <Text weight="bold" size={16} color={verdictColor(price, stats.median)}>
          {`تقييم الصفقة: ${translate(rating.label)} — ${translate(rating.detail)}`}
        </Text>
      ) : null}
    </PriceStatistics>
  );
}
