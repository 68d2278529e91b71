import type { ColorSchemeSetting } from './types';

const darkMode = window.matchMedia('(prefers-color-scheme: dark)');

export const colorScheme: ColorSchemeSetting = {
  isDark: () => darkMode.matches,
  onChange(listener) {
    const notify = () => listener(darkMode.matches);
    darkMode.addEventListener('change', notify);
    return () => darkMode.removeEventListener('change', notify);
  },
  /** `data-scheme` is for the styles in `page/draw`, `color-scheme` for the browser's own controls. */
  override(scheme) {
    const page = document.documentElement;
    page.dataset.scheme = scheme;
    page.style.colorScheme = scheme === 'unspecified' ? 'light dark' : scheme;
  },
};
