import type { ReactNode } from 'react';

import { Section } from '@/kit/content/Section';

import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

interface StatisticsProps {
  title: string;
  /** The one number that counts most, with its unit. */
  main: string;
  /** The rest of it, line by line. */
  lines: readonly string[];
  /** Stands between the lines and the note. */
  children?: ReactNode;
  note?: string;
}

/** What many prices say together. */
export function Statistics({ title, main, lines, children, note }: StatisticsProps) {
  return (
    <Section>
      <Text weight="bold" size={16}>
        {title}
      </Text>
      <Text weight="black" size={26} color={colors.navy}>
        {main}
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
