/** A native module as the app sees it: any name can be called; those without an answer do nothing. */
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

/** Asked of anything, to learn what it is. */
const notCalls = new Set(['then', 'toJSON', '$$typeof']);

/** Modules by name, each made when it is first asked for; null for what this phone hasn't got. */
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
