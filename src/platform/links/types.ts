export interface Links {
  /** https, "tel:", "geo:", "sms:"; rejects when nothing on the device opens it. */
  open(address: string): Promise<void>;
  /** For a page that leads back to the app at its end. */
  leaveFor(address: string): Promise<void>;
  openAppSettings(): Promise<void>;
  openLocationSettings(): Promise<void>;
  /** The newest address that has opened the app or reached it since, until it is forgotten. */
  newest(): string | null;
  forgetNewest(): void;
}
