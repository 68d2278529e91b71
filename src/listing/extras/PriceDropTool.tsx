/*
 * Lets the owner turn automatic price drops on or off. While they are enabled, the tool describes
 * the saved plan with the date of the next drop, and otherwise it shows the form for a new one.
 * Which of the two appears depends on the saved options, so the view changes when the reply to a
 * save arrives, not when the button is pressed.
 */
import TrendingDown from 'lucide-react-native/icons/trending-down';
import { useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { dateText } from '@/lib/dates';
import { countedAfterPreposition } from '@/locale/counted';
import { appLocale } from '@/locale/translate';

import { readWholeNumbers } from './model';
import type { ToolProps } from './toolProps';
import { ToolTitle } from './ToolTitle';

/** Settings for lowering the price automatically while nobody buys. */
export function PriceDropTool(props: ToolProps) {
  const { sale, rules, currencySign, busy, save } = props;
  const { priceDrop, options, auction } = sale;
  // Hidden for free listings, where there is no price to lower, for categories whose rules don't
  // allow drops, and during a live auction. An auction that has ended does not hide it.
  if (options.free || !rules.allow.priceDrop || auction?.status === 'live') return null;
  // A plan that exists but is not enabled also leads to the form. Stopping sends null for
  // priceDrop, and the form that follows starts with its first values again, because it was not
  // mounted in the meantime.
  return (
    <Box style={styles.column}>
      <Box style={ui.line} />
      <ToolTitle icon={TrendingDown} title="خفض السعر تلقائيًا" />
      {priceDrop?.enabled ? (
        <>
          <Text>
            {`يُخفض ${priceDrop.pct}٪ كل ${countedAfterPreposition(priceDrop.days, 'يوم')} حتى ${num(priceDrop.floor)} ${currencySign}. الخفض القادم: ${dateText(priceDrop.next_at, appLocale(), DAY_FORMAT)}.`}
          </Text>
          <Button
            title="إيقاف الخفض التلقائي"
            outline
            busy={busy}
            onPress={() => save(() => ({ priceDrop: null }), 'أُوقف الخفض التلقائي.')}
          />
        </>
      ) : (
        <PriceDropForm {...props} />
      )}
    </Box>
  );
}

/**
 * Includes the year, unlike the times in the bid history.
 */
const DAY_FORMAT = { day: 'numeric', month: 'long', year: 'numeric' } as const;

/**
 * Turns three texts into one request. They are read when save runs the function, so typing is
 * never interrupted by an error, and a text that is not a whole number stops the request.
 */
function PriceDropForm({ currencySign, busy, save }: ToolProps) {
  // The percentage and the days start with common values, so the owner can get by with filling in
  // the floor.
  const [pct, setPct] = useState('5');
  const [days, setDays] = useState('7');
  // Starts empty, as the lowest acceptable price is for the owner to decide. Typing 8000 and
  // leaving the rest sends pct 5, days 7 and floor 8000.
  const [floor, setFloor] = useState('');

  return (
    <>
      <Text size={13} color={colors.ink2}>
        يُبلَّغ من حفظ إعلانك في المفضلة عند كل خفض.
      </Text>
      <Box style={styles.row}>
        <Box style={styles.half}>
          <Field label="النسبة ٪" keyboardType="number-pad" value={pct} onChangeText={setPct} />
        </Box>
        <Box style={styles.half}>
          <Field label="كل (أيام)" keyboardType="number-pad" value={days} onChangeText={setDays} />
        </Box>
      </Box>
      <Field
        label={`أقل سعر تقبله (${currencySign})`}
        keyboardType="number-pad"
        value={floor}
        onChangeText={setFloor}
      />
      <Button
        title="فعّل الخفض التلقائي"
        busy={busy}
        onPress={() =>
          save(() => ({ priceDrop: readWholeNumbers({ pct, days, floor }) }), 'فُعّل الخفض التلقائي.')
        }
      />
    </>
  );
}

/**
 * Equal flex values give the percentage and the days half of the row each.
 */
const styles = {
  column: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
