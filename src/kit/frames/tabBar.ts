import { createContext } from 'react';

/** True on screens above the app's tab bar, which already leaves room for the phone's navigation bar. */
export const OverTabBar = createContext(false);
