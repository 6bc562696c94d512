/** The details that a pane showed, the newest last, and the way it went last: 1 forward, -1 back. */
export interface PaneMemory {
  keys: readonly string[];
  direction: 1 | -1;
}

const MOST_KEPT = 8;

export const firstPane = (key: string): PaneMemory => ({ keys: [key], direction: 1 });

export function paneAfter(memory: PaneMemory, key: string): PaneMemory {
  const { keys } = memory;
  if (keys.at(-1) === key) return memory;
  const before = keys.lastIndexOf(key);
  if (before >= 0) return { keys: keys.slice(0, before + 1), direction: -1 };
  return { keys: [...keys, key].slice(-MOST_KEPT), direction: 1 };
}
