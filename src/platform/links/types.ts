export interface Links {
  /** Opens an "https:", "tel:", "geo:" or "sms:" address; rejects if no app on the device can. */
  open(address: string): Promise<void>;
  /** Opens a page that leads back to the app at its end, such as a social sign-in. */
  leaveFor(address: string): Promise<void>;
  openAppSettings(): Promise<void>;
  openLocationSettings(): Promise<void>;
  /** The newest link that has opened the app or reached it while it ran; null after `forgetNewest`. */
  newest(): string | null;
  forgetNewest(): void;
}
