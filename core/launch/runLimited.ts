/** Runs the tasks in their order, never more than `lanes` at once. A task that fails holds up no other. */
export async function runLimited(tasks: readonly (() => Promise<unknown>)[], lanes = 2) {
  const rest = tasks.values();
  const work = async () => {
    for (const task of rest) {
      try {
        await task();
      } catch {
        // What it was to fetch is fetched when it is needed.
      }
    }
  };
  await Promise.all(Array.from({ length: Math.max(1, Math.min(lanes, tasks.length)) }, work));
}
