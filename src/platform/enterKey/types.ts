import type { TextInputProps } from 'react-native';

/** Has the Enter key send what a field of several lines holds. */
export type EnterSends = (send: () => void) => Pick<TextInputProps, 'onKeyPress'>;
