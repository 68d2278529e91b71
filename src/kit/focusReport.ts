import { createContext } from 'react';
import type { TextInput } from 'react-native';

export type ReportFocus = (input: TextInput | null) => void;

/** Tells the scrolling screen around a field which input the person writes in. */
export const FocusReport = createContext<ReportFocus>(() => undefined);
