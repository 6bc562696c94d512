import { platformTime } from '@/core/clock/platformTime';
import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.passes.v1';
const KEEP_MS = 14 * 24 * 60 * 60 * 1000;

export interface PassTimes {
  id: string;
  startsAt: string;
  endsAt: string;
}

interface SavedPasses<Pass extends PassTimes> {
  accountId: string;
  savedAt: number;
  passes: Pass[];
}

let held: SavedPasses<PassTimes> | null = null;

const localDay = (moment: Date) => moment.toDateString();

export const live = <Pass extends PassTimes>(passes: readonly Pass[], now = platformTime()) =>
  passes.filter((pass) => Date.parse(pass.endsAt) > now);

/** "today" once a pass has begun, whichever day that was. */
export const whichDay = (pass: PassTimes, now = platformTime()): 'today' | 'tomorrow' =>
  Date.parse(pass.startsAt) <= now || localDay(new Date(pass.startsAt)) === localDay(new Date(now))
    ? 'today'
    : 'tomorrow';

/** Passes of today and tomorrow, by this device's calendar, the earliest first. */
export function soonPasses<Pass extends PassTimes>(passes: readonly Pass[], now = platformTime()) {
  const tomorrow = new Date(now);
  tomorrow.setDate(tomorrow.getDate() + 1);
  return live(passes, now)
    .filter(
      (pass) => whichDay(pass, now) === 'today' || localDay(new Date(pass.startsAt)) === localDay(tomorrow),
    )
    .toSorted((a, b) => (a.startsAt < b.startsAt ? -1 : a.startsAt > b.startsAt ? 1 : 0));
}

/** Keeps the passes of the next two weeks on this device, so that they can be shown at a door without network. */
export async function savePasses(accountId: string, passes: readonly PassTimes[]) {
  const savedAt = Date.now();
  held = {
    accountId,
    savedAt,
    passes: passes.filter((pass) => Date.parse(pass.startsAt) < savedAt + KEEP_MS),
  };
  await storage.set(KEY, JSON.stringify(held)).catch(() => undefined);
}

/** The copy in memory; nothing when it has to be loaded first. */
export const savedPassesNow = <Pass extends PassTimes>(accountId: string): Pass[] | undefined =>
  held?.accountId === accountId ? (live(held.passes) as Pass[]) : undefined;

export async function loadSavedPasses<Pass extends PassTimes>(accountId: string): Promise<Pass[]> {
  if (!held) {
    try {
      const stored = JSON.parse((await storage.get(KEY)) ?? 'null') as SavedPasses<PassTimes> | null;
      held ??= stored;
    } catch {
      // Without a copy there are no passes to show.
    }
  }
  return savedPassesNow<Pass>(accountId) ?? [];
}

export async function clearSavedPasses() {
  held = null;
  await storage.remove(KEY).catch(() => undefined);
}
