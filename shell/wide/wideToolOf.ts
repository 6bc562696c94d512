import { isAtOrBelow } from './fullScreen';

/** A row of the creator's list of tools. */
export type WideToolKey =
  | 'overview'
  | 'money'
  | 'members'
  | 'safety'
  | 'insights'
  | 'settings'
  | 'selling'
  | 'grow';

export interface CatalogueEntry {
  group: string;
  path: string;
}

const rows: readonly (readonly [WideToolKey, readonly string[]])[] = [
  ['money', ['/earnings', '/plans', '/reports', '/renewals']],
  ['members', ['/members', '/team', '/top-members', '/automations/at-risk']],
  ['safety', ['/moderation-queue', '/moderation', '/blocks']],
  ['insights', ['/insights', '/today', '/growth/summary', '/growth/calendar']],
  ['settings', ['/settings']],
];

const roots = new Set(['/earnings', '/members', '/moderation-queue', '/insights', '/settings', '/manage']);

/** A path without its community and without slashes at its end. */
const tailOf = (path: string) => path.replace(/^\/community\/[^/]*/, '').replace(/\/+$/, '');

const isCatalogued = (group: string | undefined) => group === 'selling' || group === 'grow';

/** The tool that a path belongs to. Of the catalogue's entries the one with the longest path decides. */
export function wideToolOf(
  path: string,
  group?: string,
  catalogue: readonly CatalogueEntry[] = [],
): WideToolKey | undefined {
  if (path === '/studio') return 'overview';
  const tail = tailOf(path);
  if (tail === '/manage') return isCatalogued(group) ? (group as WideToolKey) : undefined;
  const row = rows.find(([, tools]) => tools.some((tool) => isAtOrBelow(tail, tool)));
  if (row) return row[0];
  const [winner] = catalogue
    .map((entry) => ({ group: entry.group, tail: tailOf(entry.path.split('?', 1)[0]!) }))
    .filter((entry) => isCatalogued(entry.group) && entry.tail && isAtOrBelow(tail, entry.tail))
    .toSorted((a, b) => b.tail.length - a.tail.length);
  return winner?.group as WideToolKey | undefined;
}

export const isWideToolRoot = (path: string) => path === '/studio' || roots.has(tailOf(path));
