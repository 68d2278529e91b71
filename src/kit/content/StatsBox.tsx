import { egp, fmt } from '@/core/amounts';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { card } from '../controls/menu';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';

interface StatsBoxProps {
  title: string;
  /** In whole Egyptian pounds; null when the sample is too small. */
  stats: { median: number; p25: number; p75: number } | null;
  /** The size of the sample. */
  sampleSize: number;
  /** The unit of the prices: "ج.م شهريًا". */
  unit: string;
  /** Describes the sample: "من 12 وظيفة معلنة". */
  sampleText: string;
}

/** The median price or salary for something, with the typical range. */
export function StatsBox({ title, stats, sampleSize, unit, sampleText }: StatsBoxProps) {
  const range = stats && `${fmt(stats.p25)} – ${fmt(stats.p75)} ${translate(unit)}`;
  return (
    <Box style={styles.box}>
      <Text weight="bold">{title}</Text>
      {stats ? (
        <>
          <Text weight="black" size={28} color={colors.navy}>
            {egp(stats.median)}
          </Text>
          <Text userContent>{say(`النطاق الشائع: ${range}`, `Typical range: ${range}`)}</Text>
          <Text size={12} color={colors.ink2}>
            {sampleText}
          </Text>
        </>
      ) : (
        <Text color={colors.ink2}>
          {`العينة غير كافية (${sampleSize} فقط). لا نعرض أرقامًا من عينات صغيرة.`}
        </Text>
      )}
    </Box>
  );
}

const styles = { box: { ...card, padding: 16, gap: 4 } } as const;
