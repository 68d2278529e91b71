import { createContext } from 'react';

/** True on screens that end at the app's tab bar: it keeps clear of the phone's own bar for them. */
export const OverTabBar = createContext(false);
