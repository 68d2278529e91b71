/** The second tap of two lands on what the first one opened: for so long no question takes a yes. */
export const DOUBLE_TAP_MS = 500;

export interface AlertButton {
  text?: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** Whether a button goes ahead with something, rather than only closing the question. */
export const isYes = ({ style, onPress }: AlertButton) => style !== 'cancel' && Boolean(onPress);

export interface AlertOptions {
  /** Whether the back button or a press outside closes it. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
