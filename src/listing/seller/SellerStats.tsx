/*
 * Shows four figures about the seller side by side, separated by thin lines. A list of `StatProps`
 * is built from the page state first and then drawn in order. Figures that have a matching tab
 * switch to it through `page.setTab`; the others are plain text.
 */
import { Fragment } from 'react';

import { card } from '@/kit/controls/menu';
import { num } from '@/kit/look/format';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { oneDecimal } from './oneDecimal';
import type { SellerPageState } from './useSeller';

interface StatProps {
  value: string;
  label: string;
  /**
   * Decides how the figure is drawn: with it a button, without it a static box.
   */
  onPress?: () => void;
}

/** Four numbers about the seller. */
export function SellerStats({ page }: { page: SellerPageState }) {
  const { completed, rating, followers } = page.profile;
  // The labels are React keys, so they must differ. A missing rating becomes a dash, while 4.25
  // becomes "4.3". The fourth place depends on the response rate: a rate of 83.6 shows as 84 with
  // a percent sign, and without a rate the followers take the place, which `SellerPills` shows
  // otherwise.
  const stats: StatProps[] = [
    { value: num(page.total), label: 'إعلان نشط', onPress: () => page.setTab('ads') },
    { value: num(completed), label: 'تعامل مكتمل' },
    {
      value: rating === null ? '—' : oneDecimal(rating),
      label: 'التقييم',
      onPress: () => page.setTab('reviews'),
    },
    page.response
      ? { value: Math.round(page.response.rate) + say('٪', '%'), label: 'معدل الرد' }
      : { value: num(followers), label: 'متابع' },
  ];
  return (
    <Box style={styles.card}>
      {stats.map((stat, index) => (
        <Fragment key={stat.label}>
          {index ? <Box style={styles.divider} /> : null}
          <Stat {...stat} />
        </Fragment>
      ))}
    </Box>
  );
}

function Stat({ value, label, onPress }: StatProps) {
  // Shared by both variants below, so that tappable and plain figures look the same.
  const words = (
    <>
      <Text
        userContent
        weight="black"
        size={19}
        color={colors.navy}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={styles.centred}
      >
        {value}
      </Text>
      <Text
        size={11}
        color={colors.ink2}
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={styles.centred}
      >
        {label}
      </Text>
    </>
  );
  // `accessible` joins number and label into one element for screen readers, which would otherwise
  // stop at each of them.
  if (!onPress)
    return (
      <Box accessible style={styles.stat}>
        {words}
      </Box>
    );
  // The spoken label puts the number before its meaning. Only `label` is translated, since `value`
  // is already formatted.
  return (
    <Tap
      userContent
      accessibilityLabel={`${value} ${translate(label)}`}
      onPress={onPress}
      style={styles.stat}
    >
      {words}
    </Tap>
  );
}

const styles = {
  card: { ...card, flexDirection: 'row', paddingVertical: 10 },
  // Aligns the numbers at the top even if a label needs two lines.
  stat: { flex: 1, minWidth: 0, paddingHorizontal: 4, justifyContent: 'flex-start' },
  divider: {
    alignSelf: 'center',
    width: 1,
    height: 30,
    backgroundColor: ui.line.backgroundColor,
  },
  centred: { textAlign: 'center' },
} as const;
