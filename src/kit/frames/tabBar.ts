import { createContext } from 'react';

/** True on screens with the tab bar below them, which leaves room for the phone's navigation bar. */
export const HasTabBarContext = createContext(false);
