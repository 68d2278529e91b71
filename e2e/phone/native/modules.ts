/** A native module with these methods. All other methods can be called, too, and do nothing. */
function nativeModule(answers: object = {}): object {
  const module = { addListener: () => ({ remove() {} }), ...answers };
  return new Proxy(module as Record<string, unknown>, {
    get(known, name) {
      if (typeof name !== 'string' || name in known || notCalls.has(name)) {
        return known[name as string];
      }
      return (known[name] = () => (name.endsWith('Async') ? Promise.resolve(null) : undefined));
    },
  });
}

/** Properties by which JavaScript and React recognise special objects. They must not become methods. */
const notCalls = new Set(['then', 'toJSON', '$$typeof']);

/** Returns modules by name, and creates each on first use. Null stands for a module that the phone lacks. */
export function nativeModules(
  known: Record<string, object | null | undefined>,
): (name: string) => object | null {
  const made = new Map<string, object | null>();
  return (name) => {
    if (!made.has(name)) {
      made.set(name, known[name] === null ? null : nativeModule(known[name]));
    }
    return made.get(name)!;
  };
}
