/** What React keeps of a component that is on the page; only what is read here. */
interface Fiber {
  type: null | string | Named | { render?: Named; type?: Named & { render?: Named } };
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  flags: number;
  memoizedProps: Record<string, unknown> | null;
  memoizedState: Hook | null;
  dependencies: { firstContext: Context | null } | null;
}
type Named = ((...given: never[]) => unknown) & { displayName?: string };
interface Hook {
  memoizedState: unknown;
  queue?: unknown;
  next: Hook | null;
}
interface Context {
  memoizedValue: unknown;
  next: Context | null;
}

/** One step of React: everything that it drew at once. */
export interface Drawing {
  atMs: number;
  /** How many components were drawn, by name and reason. */
  drawn: Record<string, number>;
}

/**
 * Runs in the page before the app does: notes each step of React, with what was drawn and why: new, or which inputs,
 * contexts or states were others than before.
 */
export function noteDrawings() {
  const DRAWN = 1;
  const drawings: Drawing[] = [];

  function nameOf({ type }: Fiber) {
    if (!type || typeof type === 'string') return null;
    if (typeof type === 'function') return type.displayName ?? type.name;
    const inner = type.render ?? type.type?.render ?? type.type;
    return inner?.displayName ?? inner?.name ?? null;
  }
  function changedInputs(before: Fiber, now: Fiber) {
    const [old, next] = [before.memoizedProps ?? {}, now.memoizedProps ?? {}];
    return Object.keys({ ...old, ...next }).filter((key) => old[key] !== next[key]);
  }
  function changedContexts(before: Fiber, now: Fiber) {
    const changed: string[] = [];
    let old = before.dependencies?.firstContext;
    for (let next = now.dependencies?.firstContext; old && next; next = next.next) {
      const [a, b] = [old.memoizedValue, next.memoizedValue] as (Record<string, unknown> | null)[];
      if (a !== b)
        changed.push(
          a && b && typeof b === 'object'
            ? `context(${Object.keys(b).filter((key) => a[key] !== b[key])})`
            : 'context',
        );
      old = old.next;
    }
    return changed;
  }
  function hasNewState(before: Fiber, now: Fiber) {
    let old = before.memoizedState;
    for (let next = now.memoizedState; old && next && 'next' in next; next = next.next) {
      if (next.queue && old.memoizedState !== next.memoizedState) return true;
      old = old.next;
    }
    return false;
  }
  const whyOf = (before: Fiber, now: Fiber) =>
    [
      ...changedInputs(before, now),
      ...changedContexts(before, now),
      ...(hasNewState(before, now) ? ['state'] : []),
    ].join(' ');

  function noteCommit(_: unknown, { current }: { current: Fiber }) {
    const drawn: Drawing['drawn'] = {};
    const visit = (first: Fiber | null, isNew: boolean) => {
      for (let fiber = first; fiber; fiber = fiber.sibling) {
        const before = isNew ? null : fiber.alternate;
        const name = nameOf(fiber);
        if (name && (!before || fiber.flags & DRAWN)) {
          const line = `${name}${before ? `: ${whyOf(before, fiber)}` : ' (new)'}`;
          drawn[line] = (drawn[line] ?? 0) + 1;
        }
        // What React passed over keeps its children.
        if (!before || fiber.child !== before.child) visit(fiber.child, !before);
      }
    };
    visit(current.child, false);
    if (Object.keys(drawn).length) drawings.push({ atMs: performance.now(), drawn });
  }

  const nothing = () => undefined;
  Object.assign(globalThis, {
    drawings,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      renderers: new Map(),
      inject: () => 1,
      onCommitFiberRoot: noteCommit,
      onCommitFiberUnmount: nothing,
      onPostCommitFiberRoot: nothing,
      onScheduleFiberRoot: nothing,
      setStrictMode: nothing,
    },
  });
}
