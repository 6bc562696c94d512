import type { Tournament } from '@/contract/tournaments';

/** Matches count from 1. One that has no map of its own names them all. */
export const mapFor = (maps: readonly string[], match: number) =>
  maps.length === 0 ? null : (maps[match - 1] ?? maps.join(', '));

export const matchNow = ({ status, currentMatch }: Pick<Tournament, 'status' | 'currentMatch'>) =>
  (status === 'live' && currentMatch) || 1;

export const parseMaps = (text: string) =>
  text
    .split(',')
    .map((map) => map.trim())
    .filter(Boolean);

export function matchesProblem(count: number, maps: readonly string[]) {
  if (!Number.isInteger(count) || count < 1 || count > 20) return 'matches';
  return maps.length > 6 || maps.some((map) => map.length > 30) ? 'maps' : null;
}
