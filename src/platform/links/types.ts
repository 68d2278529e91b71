export interface Links {
  /** https, "tel:", "geo:", "sms:"; rejects when nothing on the device opens it. */
  open(address: string): Promise<void>;
  /** For a page that leads back to the app at its end. */
  leaveFor(address: string): Promise<void>;
  openAppSettings(): Promise<void>;
  openLocationSettings(): Promise<void>;
  /** The address that launched the app, and those that reach it later. */
  initial(): Promise<string | null>;
  onOpen(listener: (address: string) => void): () => void;
}
