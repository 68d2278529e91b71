export interface Renders {
  /** Components rendered for the first time. */
  first: number;
  /** Components rendered again. */
  again: number;
}

/** The fields of React's fibers that tell what was rendered. */
interface Fiber {
  tag: number;
  flags: number;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

const FUNCTION_COMPONENTS = [0, 11, 15];
const PERFORMED_WORK = 1;

/** Counts the components that React renders on a phone with these `globals`. */
export function countRenders() {
  const renders: Renders = { first: 0, again: 0 };
  const count = (fiber: Fiber) => {
    if (FUNCTION_COMPONENTS.includes(fiber.tag) && fiber.flags & PERFORMED_WORK) {
      renders[fiber.alternate ? 'again' : 'first']++;
    }
    // The same `child` as before means that nothing below was rendered: its flags are old.
    if (fiber.alternate?.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) count(child);
  };
  const hook = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => count(current),
    onCommitFiberUnmount() {},
  };
  return { globals: { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook }, renders };
}
