import { egp, fmt } from '@/core/amounts';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { card } from '../controls/menu';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';

interface StatsBoxProps {
  title: string;
  /** Whole pounds; null where there is too little to tell. */
  stats: { median: number; p25: number; p75: number } | null;
  /** How many the sample has. */
  n: number;
  /** "ج.م شهريًا" */
  unit: string;
  /** What the sample is made of: "من 12 وظيفة معلنة". */
  from: string;
}

/** What something usually costs or pays, and how much is known about it. */
export function StatsBox({ title, stats, n, unit, from }: StatsBoxProps) {
  const range = stats && `${fmt(stats.p25)} – ${fmt(stats.p75)} ${translate(unit)}`;
  return (
    <Box style={styles.box}>
      <Text weight="bold">{title}</Text>
      {stats ? (
        <>
          <Text weight="black" size={28} color={colors.navy}>
            {egp(stats.median)}
          </Text>
          <Text userContent>{say(`النطاق الشائع: ${range}`, `Usual range: ${range}`)}</Text>
          <Text size={12} color={colors.ink2}>
            {from}
          </Text>
        </>
      ) : (
        <Text color={colors.ink2}>
          {`العينة غير كافية (${n} فقط). لا نعرض أرقامًا من عينات صغيرة.`}
        </Text>
      )}
    </Box>
  );
}

const styles = { box: { ...card, padding: 16, gap: 4 } } as const;
