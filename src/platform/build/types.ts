/** What differs between the app in the shop and the preview in a browser. */
export interface BuildConstants {
  /** The server's origin, without a trailing slash. */
  origin: string;
  /** Where the map's tiles are: "/zoom/x/y.png" follows. */
  tiles: string;
  /** Routes that are finished but not open to the public yet. */
  closedRoutes: readonly string[];
}
