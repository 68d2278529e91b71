/** True once the app's fonts have loaded, or failed to: the system's font then stands in. */
export type UseAppFonts = () => boolean;
