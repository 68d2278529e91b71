const MEGABYTE = 1_048_576;

/** The maximum file sizes in bytes. The app and the local marketplace share them. */
export const MAX_BYTES = {
  photo: 8 * MEGABYTE,
  video: 24 * MEGABYTE,
  /** A user's CV, a warranty, a proof of ownership. */
  document: 10 * MEGABYTE,
  /** Papers of rental applicants and partners, as a PDF or a photo. */
  paper: 8 * MEGABYTE,
  recording: 8 * MEGABYTE,
  /** Sent with a support ticket. */
  attachment: 20 * MEGABYTE,
} as const;

export const megabytes = (bytes: number): number => Math.round(bytes / MEGABYTE);
