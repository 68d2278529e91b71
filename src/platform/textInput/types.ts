import type { ReactNode, RefAttributes } from 'react';
import type { TextInput as Field, TextInputProps } from 'react-native';

/** React Native's `TextInput`, with fixes for each platform. */
export type TextInput = (props: TextInputProps & RefAttributes<Field>) => ReactNode;
