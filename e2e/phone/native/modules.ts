/** A native module with these methods. All other methods can be called, too, and do nothing. */
function nativeModule(answers: object = {}): object {
  const module = { addListener: () => ({ remove() {} }), ...answers };
  return new Proxy(module as Record<string, unknown>, {
    get(target, name) {
      if (typeof name !== 'string' || name in target || notCalls.has(name)) {
        return target[name as string];
      }
      return (target[name] = () => (name.endsWith('Async') ? Promise.resolve(null) : undefined));
    },
  });
}

/** Properties by which JavaScript and React recognise special objects. They must not become methods. */
const notCalls = new Set(['then', 'toJSON', '$$typeof']);

/** Returns modules by name, and creates each on first use. Null stands for a module that the phone lacks. */
export function nativeModules(
  modules: Record<string, object | null | undefined>,
): (name: string) => object | null {
  const created = new Map<string, object | null>();
  return (name) => {
    if (!created.has(name)) {
      created.set(name, modules[name] === null ? null : nativeModule(modules[name]));
    }
    return created.get(name)!;
  };
}
