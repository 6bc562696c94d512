/** Runs work that must not overlap with the same work in another tab. A phone runs the app once. */
export const exclusively = <Result>(_name: string, work: () => Promise<Result>): Promise<Result> => work();
