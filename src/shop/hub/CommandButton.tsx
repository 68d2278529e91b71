import { Button, type ButtonProps } from '@/kit/controls/Button';

import type { Command, Commands } from './commands';

interface CommandButtonProps extends Pick<ButtonProps, 'title' | 'outline' | 'disabled'> {
  commands: Commands;
  command: Command;
  /** The message after the command has succeeded. */
  successText?: string;
}

/** A button that sends a command. Only one command runs at a time. */
export function CommandButton({
  commands,
  command,
  successText,
  disabled,
  ...look
}: CommandButtonProps) {
  return (
    <Button
      {...look}
      busy={commands.busyWith(command)}
      disabled={disabled}
      onPress={() => commands.run(command, successText)}
    />
  );
}
