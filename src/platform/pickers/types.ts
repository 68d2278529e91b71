export interface PickedFile {
  uri: string;
  name: string | null;
  /** 0 when the system does not tell. */
  size: number;
  type: string | null;
  width?: number;
  height?: number;
  /** Milliseconds, for videos. */
  duration?: number;
}

export interface MediaOptions {
  kind: 'image' | 'video' | 'any';
  /**
   * 0..1; pictures come untouched at 1. Below they come no larger than a screen needs, as a JPEG or a PNG
   * that doesn't tell where it was taken.
   */
  quality: number;
  /** Most items to pick; 1 when absent. */
  limit?: number;
  /** Lets the user cut the picture to this shape, where the system offers it. */
  crop?: [width: number, height: number];
  maxVideoSeconds?: number;
}

/** An empty list means that the user closed the picker. */
export interface Pickers {
  document(types: string[], options?: { several?: boolean }): Promise<PickedFile[]>;
  media(options: MediaOptions): Promise<PickedFile[]>;
  /** What was picked after the system had closed the app behind the picker; told once. */
  missed(quality: number): Promise<PickedFile[]>;
}
