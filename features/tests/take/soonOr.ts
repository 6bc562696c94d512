const PATIENCE_MS = 4000;

/** Longer than this nobody waits for a test that the phone has, while its clock runs. */
export const soonOr = <Known>(asked: Promise<Known>, known: Known) =>
  Promise.race([
    asked,
    new Promise<Known>((resolve) => {
      setTimeout(resolve, PATIENCE_MS, known);
    }),
  ]);
