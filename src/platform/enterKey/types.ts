import type { TextInputProps } from 'react-native';

/** Returns props that make the Enter key send the text of a multiline field. */
export type EnterKeyProps = (send: () => void) => Pick<TextInputProps, 'onKeyPress'>;
