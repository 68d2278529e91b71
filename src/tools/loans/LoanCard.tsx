/*
 * Lays out a loan calculator as a titled section: the fields passed as children, then a tinted box
 * of results, then a note. It calculates nothing itself and only formats the amounts it is given,
 * in Egyptian pounds.
 */
import type { ReactNode } from 'react';

import { Section } from '@/kit/content/Section';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { fmtMoney } from './loanPlan';

interface LoanCardProps {
  title: string;
  /** The input fields. */
  children: ReactNode;
  /**
   * `label` is also the React key of its row, so labels must be unique within a card. `isMain`
   * makes a row larger and bold.
   */
  results: readonly { label: string; amount: number; isMain?: boolean }[];
  note: string;
}

/** A calculator: its input fields, with the results below. */
export function LoanCard({ title, children, results, note }: LoanCardProps) {
  return (
    <Section title={title}>
      {children}
      <Box style={styles.results}>
        {results.map(({ label, amount, isMain }) => (
          <Box key={label} style={[ui.between, styles.result]}>
            <Text color={colors.ink2}>{label}</Text>
            <Text size={isMain ? 17 : 14} weight={isMain ? 'bold' : 'regular'}>
              {`${fmtMoney(amount)} ج.م`}
            </Text>
          </Box>
        ))}
      </Box>
      <Text size={12} color={colors.ink2}>
        {note}
      </Text>
    </Section>
  );
}

/**
 * Wrapping lets a long amount move below its label on a narrow screen.
 */
const styles = {
  results: { padding: 14, gap: 8, borderRadius: 14, backgroundColor: colors.lightSoft },
  result: { flexWrap: 'wrap' },
} as const;
