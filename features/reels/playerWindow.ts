export interface ReelPlayItem {
  id: string;
  url?: string;
}

const AHEAD = 2;
const BEHIND = 1;

/** The reels that have a player while the one at `index` is on screen, the most urgent first. */
export function playerWindow<Item extends ReelPlayItem>(items: readonly Item[], index: number): Item[] {
  if (!items[index]) return [];
  const places = [index];
  for (let step = 1; step <= AHEAD; step += 1) places.push(index + step);
  for (let step = 1; step <= BEHIND; step += 1) places.push(index - step);
  return places.flatMap((at) => (items[at]?.url ? [items[at]] : []));
}

/** Which players to make and which to let go, by their keys. */
export const planPlayers = (have: readonly string[], want: readonly string[]) => ({
  create: want.filter((key) => !have.includes(key)),
  release: have.filter((key) => !want.includes(key)),
});

/** The page on which a pager rests. */
export function pageAt(offset: number, height: number, count: number) {
  if (!(height > 0 && count > 0)) return null;
  return Math.min(count - 1, Math.max(0, Math.round(offset / height)));
}
