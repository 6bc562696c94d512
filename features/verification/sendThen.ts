/** Runs something and tells how it went; `fallback` is for failures that have no words. */
export async function sendThen(
  work: () => Promise<unknown>,
  done: () => void,
  failed: (message: string) => void,
  fallback: string,
) {
  try {
    await work();
  } catch (error) {
    failed((error instanceof Error && error.message) || fallback);
    return;
  }
  done();
}
