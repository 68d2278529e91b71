/** What the phone's engine has beyond ES2022, for `tsconfig.phone.json`. Add only what was seen there. */
interface Newer<T> {
  findLast<S extends T>(fits: (item: T, index: number) => item is S): S | undefined;
  findLast(fits: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (item: T, index: number) => unknown): number;
  toReversed(): T[];
}

declare global {
  interface Array<T> extends Newer<T> {}
  interface ReadonlyArray<T> extends Newer<T> {}
}

/** The types of any package may bring the newer built-ins in again: then these lines tell. */
export const lacking = () => [
  // @ts-expect-error
  [0].toSorted,
  // @ts-expect-error
  new Uint8Array().toReversed,
  // @ts-expect-error
  new ArrayBuffer(0).resize,
  // @ts-expect-error
  Object.groupBy,
  // @ts-expect-error
  Map.groupBy,
  // @ts-expect-error
  Array.fromAsync,
  // @ts-expect-error
  [0].values().map,
];
