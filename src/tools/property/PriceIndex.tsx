/*
 * Charts the median asking price per square metre month by month, for homes on sale or for rent.
 * The index loads once when the section opens, with the initial filters. From then on the pickers
 * only change state, and `load` copies that state into the `query` ref before it reloads. `Bars`
 * renders the parsed answer and scales the months against each other.
 */
import { useRef, useState } from 'react';

import { fmt } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import { readPriceTrend, type PriceTrend } from '@/core/wire/propertyMarket';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { FormResult } from '@/kit/forms/FormResult';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { ltr } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { isForRent } from './model';
import { EVERYWHERE, PlacePickers, SubcategoryPicker } from './pickers';

type Kind = 'sale' | 'rent';

const MONTHS = 12;

/** The asking prices per square metre over the last year. */
export function PriceIndex() {
  const [kind, setKind] = useState<Kind>('sale');
  // Empty means all subcategories, which this picker offers as an item of its own through
  // `allLabel`.
  const [sub, setSub] = useState('');
  const [place, setPlace] = useState(EVERYWHERE);
  /** How often the button was pressed. `FormResult` scrolls to the result each time that this changes. */
  const [pressCount, setPressCount] = useState(0);
  // The filters when the button was last pressed. A reload must not use newer ones.
  const query = useRef({ kind, sub, ...place, months: MONTHS });
  // Reads the ref when the request starts, not the state. As no dependencies are passed, changing
  // a filter sends nothing.
  const trend = useResource(async () =>
    readPriceTrend(await vtGet('property-tools', 'trends', query.current)),
  );

  function load(): void {
    // This must come before `reload`, which reads the ref. State wouldn't do here: a new value
    // would only be visible after the next render, and the request would go out with the previous
    // filters.
    query.current = { kind, sub, ...place, months: MONTHS };
    void trend.reload();
    // The first press makes this 1. Until then `pressCount || null` passes null to `FormResult`,
    // so the load on opening doesn't count as a result that was asked for.
    setPressCount(pressCount + 1);
  }

  return (
    <>
      <Section>
        <Choices
          value={kind}
          items={KINDS}
          onChange={(next) => {
            setKind(next);
            // Each kind offers its own subcategories, so the chosen one would be missing from the
            // new list. For example, `isForRent('apartments-sale')` is false, and the rent list
            // leaves it out.
            setSub('');
          }}
        />
        <SubcategoryPicker
          label="النوع"
          allLabel="كل الأنواع"
          value={sub}
          accepts={(slug) => isForRent(slug) === (kind === 'rent')}
          onChange={setSub}
        />
        <PlacePickers {...place} onChange={setPlace} />
        <Button title="عرض المؤشر" busy={trend.loading} onPress={load} />
      </Section>
      <FormResult result={pressCount || null}>
        <Loaded of={trend}>{(data) => <Bars trend={data} />}</Loaded>
      </FormResult>
    </>
  );
}

const KINDS: { value: Kind; label: string }[] = [
  { value: 'sale', label: 'بيع' },
  { value: 'rent', label: 'إيجار' },
];

function Bars({ trend }: { trend: PriceTrend }) {
  // `change` is null when there is nothing to compare, and then its line is left out. The arrow
  // carries the sign, so the number is shown without it: -4 becomes "▼ 4٪". A change of 0 counts
  // as not falling and gets "▲".
  const { unit, change, from, to, series, note, minSample } = trend;
  // The highest median fills the whole track and the others are a share of it: medians of 10000
  // and 8000 give widths of 100% and 80%. Months without statistics count as 0 here and get no
  // bar, but keep their row. The 1 keeps the divisor above zero when no month has statistics or
  // the series is empty.
  const highestMedian = Math.max(1, ...series.map(({ stats }) => stats?.median ?? 0));
  return (
    <Section>
      <Text weight="bold" size={16}>{`وسيط سعر المتر (${translate(unit)})`}</Text>
      {change === null ? null : (
        <Text weight="bold" color={change < 0 ? colors.red : colors.ok}>
          {`${change < 0 ? '▼' : '▲'} ${Math.abs(change)}٪ من ${ltr(from)} إلى ${ltr(to)}`}
        </Text>
      )}
      {series.map(({ month, stats, n }) => (
        <Box key={month} style={styles.month}>
          <Box style={ui.between}>
            <Text userContent size={13} color={colors.ink2}>
              {month}
            </Text>
            {stats ? (
              <Text userContent size={13} weight="medium">
                {`${fmt(stats.median)} (${stats.n})`}
              </Text>
            ) : (
              <Text size={13} color={colors.ink2}>{`عينة غير كافية (${n})`}</Text>
            )}
          </Box>
          <Box style={styles.track}>
            {stats ? (
              <Box style={[styles.fill, { width: `${(stats.median / highestMedian) * 100}%` }]} />
            ) : null}
          </Box>
        </Box>
      ))}
      <Text size={12} color={colors.ink2}>
        {`${translate(note)} ${translate(`الحد الأدنى: ${counted(minSample, 'إعلان')} للشهر.`)}`}
      </Text>
    </Section>
  );
}

/**
 * The track is the full width that a bar is measured against. The width of a bar isn't set here
 * because it differs by month.
 */
const styles = {
  month: { gap: 4 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: bgTone('#E5E9EC') },
  fill: { height: 8, borderRadius: 4, backgroundColor: colors.accent },
} as const;
