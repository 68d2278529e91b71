const MEGABYTE = 1_048_576;

/** The most bytes that a file may have: the phone refuses what the server wouldn't take. */
export const LARGEST = {
  photo: 8 * MEGABYTE,
  video: 24 * MEGABYTE,
  /** A member's own papers: a CV, a warranty, the proof of a property. */
  document: 10 * MEGABYTE,
  /** What a tenant or a partner hands in, as a PDF or a photo. */
  paper: 8 * MEGABYTE,
  recording: 8 * MEGABYTE,
  /** Of a support ticket. */
  attachment: 20 * MEGABYTE,
} as const;

/** As people read it, in whole megabytes. */
export const megabytes = (bytes: number): number => Math.round(bytes / MEGABYTE);
