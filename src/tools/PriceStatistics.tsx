import type { ReactNode } from 'react';

import { Section } from '@/kit/content/Section';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

interface PriceStatisticsProps {
  title: string;
  /** The most important number, with its unit. */
  mainNumber: string;
  /** The other numbers, one line each. */
  lines: readonly string[];
  /** Shown between the lines and the note. */
  children?: ReactNode;
  note?: string;
}

export function PriceStatistics({
  title,
  mainNumber,
  lines,
  children,
  note,
}: PriceStatisticsProps) {
  return (
    <Section>
      <Text weight="bold" size={16}>
        {title}
      </Text>
      <Text weight="black" size={26} color={colors.navy}>
        {mainNumber}
      </Text>
      {lines.map((line) => (
        <Text key={line}>{line}</Text>
      ))}
      {children}
      {note ? (
        <Text size={12} color={colors.ink2}>
          {note}
        </Text>
      ) : null}
    </Section>
  );
}
