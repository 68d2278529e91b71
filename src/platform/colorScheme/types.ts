export interface ColorSchemeSetting {
  /** What the operating system asks for at this moment. */
  isDark(): boolean;
  onChange(listener: (dark: boolean) => void): () => void;
  /** Makes what the platform draws itself (alerts, pickers) match the app. */
  override(scheme: 'light' | 'dark' | 'unspecified'): void;
}
