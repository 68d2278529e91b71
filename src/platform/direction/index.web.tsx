import { createElement } from 'react';
import { I18nManager, View, type ViewProps } from 'react-native';

import type { LayoutDirection, LayoutRoot as Root } from './types';

const KEY = 'tavrio.direction';
const page = document.documentElement;

export const layoutDirection: LayoutDirection = {
  isRtl: () => page.dir === 'rtl',
  set(rtl, language) {
    setPageDirection(rtl, language);
    localStorage.setItem(KEY, `${page.dir} ${language}`);
  },
  get textStart() {
    return page.dir === 'rtl' ? 'right' : 'left';
  },
  // A browser follows `writingDirection`.
  directed: (text) => text,
  scrollX: (fromStart) => (layoutDirection.isRtl() ? -fromStart : fromStart),
};

/** React Native Web takes the direction from a parent view's `dir`, not from the page's. */
export const LayoutRoot: Root = ({ children }) =>
  createElement(
    View,
    { dir: page.dir, style: { flex: 1 } } as ViewProps & { dir: string },
    children,
  );

function setPageDirection(rtl: boolean, language: string): void {
  page.dir = rtl ? 'rtl' : 'ltr';
  page.lang = language;
}

const [direction, language] = (localStorage.getItem(KEY) ?? 'rtl ar').split(' ');
setPageDirection(direction !== 'ltr', language || 'ar');

// Libraries that ask for the phone's direction get the page's.
I18nManager.getConstants = () => ({
  isRTL: layoutDirection.isRtl(),
  doLeftAndRightSwapInRTL: false,
});
