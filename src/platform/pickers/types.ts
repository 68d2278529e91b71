export interface PickedFile {
  uri: string;
  name: string | null;
  /** 0 if unknown. */
  size: number;
  type: string | null;
  width?: number;
  height?: number;
  /** Milliseconds, for videos. */
  duration?: number;
}

export interface MediaOptions {
  kind: 'image' | 'video' | 'any';
  /** From 0 to 1. Below 1 pictures become smaller JPEGs or PNGs, without their GPS position. */
  quality: number;
  /** The highest number of items that can be picked; 1 by default. */
  limit?: number;
  /** The proportions to which the user may crop the picture, if the system can do that. */
  crop?: [width: number, height: number];
  maxVideoSeconds?: number;
}

/** An empty list means that the user closed the picker. */
export interface Pickers {
  document(types: string[], options?: { several?: boolean }): Promise<PickedFile[]>;
  media(options: MediaOptions): Promise<PickedFile[]>;
  /** Returns the files picked after Android had closed the app behind the picker, but only once. */
  missedFiles(quality: number): Promise<PickedFile[]>;
}
