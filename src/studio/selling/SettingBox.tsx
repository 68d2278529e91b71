import type { ReactNode } from 'react';

import { Card } from '@/kit/content/Card';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

export interface SettingBoxProps {
  title: string;
  /** Whether the title is a user's own text. */
  userContent?: boolean;
  /** The current settings, or the details of the request. */
  lines: readonly string[];
  /** Entries that are false or undefined are left out. */
  buttons: readonly (
    { title: string; danger?: boolean; onPress: () => void } | false | undefined
  )[];
  busy: boolean;
  children?: ReactNode;
}

/** A card for a setting of the store or a shopper's request, with the buttons that change it. */
export function SettingBox({
  title,
  userContent,
  lines,
  buttons,
  busy,
  children,
}: SettingBoxProps) {
  return (
    <Card about={userContent ? title : translate(title)}>
      <Text userContent={userContent} weight="bold" size={16}>
        {title}
      </Text>
      {lines.map((line) => (
        <Text key={line} size={13} color={colors.ink2}>
          {line}
        </Text>
      ))}
      {children}
      <SmallButtons>
        {buttons.map(
          (button) => button && <SmallButton key={button.title} {...button} disabled={busy} />,
        )}
      </SmallButtons>
    </Card>
  );
}
