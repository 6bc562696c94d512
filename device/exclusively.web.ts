/** Runs work that must not overlap with the same work in another tab. */
export const exclusively = async <Result>(name: string, work: () => Promise<Result>): Promise<Result> =>
  'locks' in navigator ? navigator.locks.request(name, work) : work();
