/*
 * Holds one habits table in memory and writes it to storage after each change. Reading and
 * recording both go through one shared load, and clearing replaces the table and disowns a read
 * still under way. Whose table it is gets settled when an open is recorded, not when the table is
 * loaded.
 */
import { accountNow } from '@/core/cache/sessionOwner';
import { storage } from '@/device/storage/storage';

import {
  emptyTable,
  HABITS_KEY,
  type HabitsTable,
  type HabitTarget,
  parseTable,
  recordOpen,
} from './habitRules';

export { HABITS_KEY };

/**
 * Undefined until the first load. Clearing sets an empty table instead, so the storage is not read
 * again.
 */
let table: HabitsTable | undefined;
let reading: Promise<HabitsTable> | undefined;
let opensNoted = 0;

const keep = (next: HabitsTable) => {
  table = next;
  storage.set(HABITS_KEY, JSON.stringify(next)).catch(() => undefined);
};

/** The signed-in account's habits. */
export async function loadHabits(): Promise<HabitsTable> {
  if (table) return table;
  const read = (reading ??= storage
    .get(HABITS_KEY)
    .catch(() => null)
    .then((text) => parseTable(text, accountNow())));
  const loaded = await read;
  // Clearing during the read unsets `reading`, so the old text is not taken over. A second caller
  // of the same read also ends here, with the table that the first one set.
  if (reading !== read) return table ?? loaded;
  reading = undefined;
  return (table ??= loaded);
}

/** The table for the account that is signed in now; another one's is never carried on. */
function ownTable(held: HabitsTable) {
  const account = accountNow();
  // A table without an owner is adopted, and while no account is known the held one stays.
  const isOwn = !held.owner || !account || held.owner === account;
  const own = isOwn ? held : emptyTable(account);
  return own.owner ? own : { ...own, owner: account };
}

export function noteHabitOpen(open: HabitTarget) {
  // Taken before the load, so that a slow read shifts neither the time nor which open was first.
  const at = Date.now();
  const isFirst = opensNoted++ === 0;
  void loadHabits().then((loaded) => {
    // Two opens can wait for the same read: the second must build on `table`, or it would
    // overwrite what the first recorded.
    const next = recordOpen(ownTable(table ?? loaded), open, at, isFirst);
    if (next) keep(next);
  });
}

export function clearHabits() {
  table = emptyTable();
  reading = undefined;
  opensNoted = 0;
  storage.remove(HABITS_KEY).catch(() => undefined);
}

/** For measuring: switches recording off and on, or makes a place a habit at once. */
export async function measuringSet(change: { off: boolean } | { seed: HabitTarget }): Promise<HabitsTable> {
  const { off: _, ...held } = await loadHabits();
  let next: HabitsTable;
  if ('seed' in change) {
    next = ownTable(table ?? held);
    for (let opens = 0; opens < 3; opens++) next = recordOpen(next, change.seed, Date.now(), true) ?? next;
  } else {
    next = change.off ? { ...held, off: true } : held;
  }
  keep(next);
  return next;
}
