/** The constants that differ between the Android app and the browser version. */
export interface BuildConstants {
  /** The server's origin, without a trailing slash. */
  origin: string;
  /** The address of the map's tiles, to which "/zoom/x/y.png" is added. */
  tiles: string;
  /** Routes that are finished but not open to the public yet. */
  closedRoutes: readonly string[];
}
