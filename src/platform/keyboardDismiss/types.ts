/*
 * Names the type of React Native's `keyboardDismissMode` property for scroll views.
 */
import type { ScrollViewProps } from 'react-native';

export type KeyboardDismissMode = ScrollViewProps['keyboardDismissMode'];
