import { createContext, type RefObject } from 'react';
import type { TextInput } from 'react-native';

/** The ref of the input that a panel focuses after it has opened. */
export const FirstFieldContext = createContext<RefObject<TextInput | null> | undefined>(undefined);
