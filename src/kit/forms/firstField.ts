import { createContext, type RefObject } from 'react';
import type { TextInput } from 'react-native';

/** A panel gives the focus to the input that stands here, once it has slid up. */
export const FirstField = createContext<RefObject<TextInput | null> | undefined>(undefined);
