export interface Drawn {
  /** Components that appeared. */
  first: number;
  /** Components that were there and were drawn again. */
  again: number;
}

/** The part of React's records that tells what it drew. */
interface Fiber {
  tag: number;
  flags: number;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

const FUNCTION_COMPONENTS = [0, 11, 15];
const DRAWN = 1;

/** Counts what React draws on a phone that has these `globals`. */
export function countDrawings() {
  const drawn: Drawn = { first: 0, again: 0 };
  const look = (fiber: Fiber) => {
    if (FUNCTION_COMPONENTS.includes(fiber.tag) && fiber.flags & DRAWN) {
      drawn[fiber.alternate ? 'again' : 'first']++;
    }
    // Below a component that stayed as it was, the records are those of an earlier drawing.
    if (fiber.alternate?.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) look(child);
  };
  const hook = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => look(current),
    onCommitFiberUnmount() {},
  };
  return { globals: { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook }, drawn };
}
