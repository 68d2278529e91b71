/** Built-ins newer than ES2022 that the phone's engine has. Add only those that you have seen working. */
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

/** Built-ins that the engine lacks. A line no longer compiles if a package's types declare its built-in. */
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
