/** A place that the person opens. A group without its id counts as its community. */
export interface HabitTarget {
  kind: 'community' | 'group';
  communityId: string;
  groupId?: string;
}

interface HabitEntry extends HabitTarget {
  /** Opens that fade with time: one open counts half after a week. */
  weight: number;
  at: number;
  /** How often it was opened in each part of the day. */
  parts: number[];
}

/** The opens of one account. */
export interface HabitsTable {
  v: 1;
  owner: string | null;
  entries: HabitEntry[];
  /** Nothing is recorded while this is set. */
  off?: true;
}

export const HABITS_KEY = 'zelmora.habits';

const HALF_LIFE_MS = 7 * 24 * 60 * 60 * 1000;
const PART_HOURS = 3;
const PARTS = 24 / PART_HOURS;
const MOST_ENTRIES = 40;
/** One chance visit is no habit. */
const HABIT_WEIGHT = 1.5;
const MOST_TARGETS = 3;

export const emptyTable = (owner: string | null = null): HabitsTable => ({ v: 1, owner, entries: [] });

const isEntry = (entry: Partial<HabitEntry> | null) =>
  typeof entry?.communityId === 'string' &&
  typeof entry.weight === 'number' &&
  typeof entry.at === 'number' &&
  Array.isArray(entry.parts);

/** The stored table, if it is this account's; else an empty one. */
export function parseTable(text: string | null | undefined, accountId: string | null = null): HabitsTable {
  try {
    const table = JSON.parse(text ?? 'null') as HabitsTable | null;
    if (table?.v !== 1 || !Array.isArray(table.entries)) return emptyTable(accountId);
    if (table.owner && table.owner !== accountId) return emptyTable(accountId);
    return { ...table, entries: table.entries.filter(isEntry) };
  } catch {
    return emptyTable(accountId);
  }
}

const keyOf = ({ kind, communityId, groupId }: HabitTarget) =>
  kind === 'group' && groupId ? `${communityId}/${groupId}` : communityId;

const partOf = (time: number) => Math.floor(new Date(time).getHours() / PART_HOURS);

const weightAt = ({ weight, at }: HabitEntry, now: number) => weight * 0.5 ** ((now - at) / HALF_LIFE_MS);

/** The table with one more open, or nothing when nothing is to be recorded. What opens a session counts double. */
export function recordOpen(table: HabitsTable, open: HabitTarget, at: number, first: boolean) {
  if (table.off) return null;
  const key = keyOf(open);
  const old = table.entries.find((entry) => keyOf(entry) === key);
  const parts = old?.parts.slice() ?? Array<number>(PARTS).fill(0);
  parts[partOf(at)] = (parts[partOf(at)] ?? 0) + 1;
  const entry: HabitEntry = {
    kind: open.kind === 'group' && open.groupId ? 'group' : 'community',
    communityId: open.communityId,
    ...(open.kind === 'group' && open.groupId && { groupId: open.groupId }),
    weight: (old ? weightAt(old, at) : 0) + (first ? 2 : 1),
    at,
    parts,
  };
  const entries = [entry, ...table.entries.filter((other) => other !== old)]
    .toSorted((a, b) => weightAt(b, at) - weightAt(a, at))
    .slice(0, MOST_ENTRIES);
  return { ...table, entries };
}

/**
 * Where the person is likely to go next and what is not fresh, the likeliest first. `ahead` asks for the part of
 * the day that comes next: work in the background is done for later.
 */
export function chooseTargets(
  table: HabitsTable,
  now: number,
  {
    isFresh,
    ahead = false,
    n = MOST_TARGETS,
  }: { isFresh: (target: HabitTarget) => boolean; ahead?: boolean; n?: number },
): HabitTarget[] {
  if (table.off) return [];
  const part = (partOf(now) + (ahead ? 1 : 0)) % PARTS;
  const likelihood = (entry: HabitEntry) => {
    const opens = entry.parts.reduce((sum, count) => sum + count, 0);
    const share = opens
      ? ((entry.parts[part] ?? 0) + (ahead ? (entry.parts[partOf(now)] ?? 0) : 0)) / opens
      : 0;
    return weightAt(entry, now) * (1 + share);
  };
  return table.entries
    .filter((entry) => weightAt(entry, now) >= HABIT_WEIGHT && !isFresh(entry))
    .toSorted((a, b) => likelihood(b) - likelihood(a))
    .slice(0, n)
    .map(({ kind, communityId, groupId }) => ({ kind, communityId, ...(groupId && { groupId }) }));
}
