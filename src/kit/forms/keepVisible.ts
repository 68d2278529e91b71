import { createContext } from 'react';
import type { TextInput, View } from 'react-native';

/** `surroundings` is an element around the input that should be visible, too. */
type KeepElementVisible = (target: TextInput | View | null, surroundings?: View | null) => void;

/** Does nothing: for fields outside a scroll view, which are always visible. */
export const noScroll: KeepElementVisible = () => undefined;

/** Tells the scroll view around a field which element to keep visible. */
export const KeepVisibleContext = createContext<KeepElementVisible>(noScroll);
