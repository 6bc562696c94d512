/** Names one item of one day among the ticks of a run. */
export const tickOf = (day: number, idx: number) => `${day} ${idx}`;
