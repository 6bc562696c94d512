/** In percent of the chart: the largest week fills it, and even an empty one shows a stub. */
export function barHeights(nets: readonly number[]) {
  const scale = Math.max(1, ...nets);
  return nets.map((net) => Math.max(4, Math.round((Math.max(0, net) / scale) * 100)));
}
