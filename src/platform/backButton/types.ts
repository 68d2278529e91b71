/** The system's back press: the newest handler goes first; returning true keeps the press. */
export type OnBack = (handler: () => boolean) => () => void;
