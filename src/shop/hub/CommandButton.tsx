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
  const busy = commands.busyWith(command);
  return (
    <Button
      {...look}
      busy={busy}
      disabled={disabled || (commands.busy && !busy)}
      onPress={() => commands.run(command, done)}
    />
  );
}
