import { createContext } from 'react';
import type { TextInput, View } from 'react-native';

/** `block`: what belongs to the input and must be seen with it. */
type ReportFocus = (target: TextInput | View | null, block?: View | null) => void;

/** For fields outside the part that scrolls: nothing has to move for them. */
export const inSight: ReportFocus = () => undefined;

/** Tells the scrolling screen around a field what to keep in sight: the input somebody writes in. */
export const FocusReport = createContext<ReportFocus>(inSight);
