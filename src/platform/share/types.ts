export interface Share {
  /** Whether local files can be handed to other apps. */
  canShareFiles(): Promise<boolean>;
  file(uri: string, options: { mimeType: string; title: string; uti?: string }): Promise<void>;
  text(message: string, options?: { title?: string; url?: string }): Promise<void>;
}
