import type { ColorSchemeSetting } from './types';

const dark = window.matchMedia('(prefers-color-scheme: dark)');

export const colorScheme: ColorSchemeSetting = {
  isDark: () => dark.matches,
  onChange(listener) {
    const tell = () => listener(dark.matches);
    dark.addEventListener('change', tell);
    return () => dark.removeEventListener('change', tell);
  },
  /** `data-scheme` is for the styles in `page/draw`, `color-scheme` for the browser's own controls. */
  override(scheme) {
    const page = document.documentElement;
    page.dataset.scheme = scheme;
    page.style.colorScheme = scheme === 'unspecified' ? 'light dark' : scheme;
  },
};
