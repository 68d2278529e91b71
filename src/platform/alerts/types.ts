/** This soon after an alert opens, it ignores a confirming press, which may belong to a double tap. */
export const DOUBLE_TAP_MS = 500;

export interface AlertButton {
  text?: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** Whether a button confirms something, rather than only closing the alert. */
export const confirms = ({ style, onPress }: AlertButton) => style !== 'cancel' && Boolean(onPress);

export interface AlertOptions {
  /** Whether the back button or a press outside closes the alert. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
