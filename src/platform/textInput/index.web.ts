/*
 * Draws React Native's own field with the props unchanged.
 */
import { createElement } from 'react';
import { TextInput as Field } from 'react-native';

import type { TextInput as Input } from './types';

export const TextInput: Input = (props) => createElement(Field, props);
