/** Runs operations one at a time: each starts when the one before it has succeeded or failed. */
type Serial = <T>(operation: () => T | Promise<T>) => Promise<T>;

export function serial(): Serial {
  let last: Promise<unknown> = Promise.resolve();
  return (operation) => {
    const result = last.then(operation);
    last = result.catch(() => undefined);
    return result;
  };
}
