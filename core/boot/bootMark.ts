export type BootMark =
  | 'cache-early'
  | 'cache-early-done'
  | 'root-render'
  | 'fonts-done'
  | 'auth-known'
  | 'root-ready'
  | 'splash-hide'
  | 'realtime-connect';

const reached = new Map<BootMark, number>();

/** Notes when the start reached this point. Only the first call of a name counts. */
export function bootMark(name: BootMark) {
  if (!reached.has(name)) reached.set(name, performance.now());
}

/** The points reached so far, in milliseconds since the app's code began to run. */
export const bootMarks = (): ReadonlyMap<BootMark, number> => reached;
