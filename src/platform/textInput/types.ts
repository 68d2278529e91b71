import type { ReactNode, RefAttributes } from 'react';
import type { TextInput as Field, TextInputProps } from 'react-native';

/** The toolkit's own, with what a platform lacks. */
export type TextInput = (props: TextInputProps & RefAttributes<Field>) => ReactNode;
