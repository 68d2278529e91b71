import { Button, type ButtonProps } from '@/kit/controls/Button';

import type { Command, Commands } from './commands';

interface CommandButtonProps extends Pick<ButtonProps, 'title' | 'outline' | 'disabled'> {
  commands: Commands;
  command: Command;
  /** The sentence that follows. */
  done?: string;
}

/** Sends a command; while any is on its way, no other can be sent. */
export function CommandButton({ commands, command, done, disabled, ...look }: CommandButtonProps) {
  return (
    <Button
      {...look}
      busy={commands.busyWith(command)}
      disabled={disabled}
      onPress={() => commands.run(command, done)}
    />
  );
}
