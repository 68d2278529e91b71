export interface ColorSchemeSetting {
  /** Whether the operating system is in dark mode now. */
  isDark(): boolean;
  onChange(listener: (dark: boolean) => void): () => void;
  /** Makes the platform's own alerts and pickers match the app's theme. */
  override(scheme: 'light' | 'dark' | 'unspecified'): void;
}
