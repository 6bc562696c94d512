import type { QueryClient } from '@tanstack/react-query';

import { readDataSaver } from '@/core/background/dataPrefs';
import { dropSteps } from '@/core/cache/dropAccount';
import { topVisits } from '@/core/habits/visits';
import { myCommunitiesKey } from '@/core/queries/keys';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { dataItem, warmQueue } from '@/core/warm/warmQueue';
import { networkNow, powerNow } from '@/device/conditions';
import { storage } from '@/device/storage/storage';

import { prepareCommunity } from './prepareCommunity';

/** The day of the last run, by this phone's calendar. */
export const DAILY_KEY = PERSONAL_MARKS.dailyWarm;
const WAIT_MS = 8000;
const LEAST_BATTERY = 0.3;

let isScheduled = false;

export const dayStamp = (date: Date) => `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;

/** On Wi-Fi and with power to spare. */
export async function conditionsOk() {
  try {
    if (await readDataSaver()) return false;
    const { isWifi, isReachable } = await networkNow();
    if (!isWifi || isReachable === false) return false;
    const { isSaving, isCharging, level } = await powerNow();
    return !isSaving && (isCharging || level < 0 || level >= LEAST_BATTERY);
  } catch {
    return false;
  }
}

/** The most used first; the others stay in their order. */
export function orderByUse<Item extends { id: string }>(items: readonly Item[], used: readonly string[]) {
  const place = ({ id }: Item) => (used.includes(id) ? used.indexOf(id) : used.length);
  return items.toSorted((a, b) => place(a) - place(b));
}

/** Queues a full preparation of each of the person's communities, once a day. Tells how many. */
export async function runDailyWarm(client: QueryClient, date: Date) {
  const stamp = dayStamp(date);
  const last = await storage.get(DAILY_KEY).catch(() => stamp);
  if (last === stamp || !(await conditionsOk())) return 0;
  const { running = [], joined = [] } = client.getQueryData(myCommunitiesKey) ?? {};
  const mine = [...running, ...joined];
  if (!mine.length) return 0;
  await storage.set(DAILY_KEY, stamp).catch(() => undefined);
  const quietly = { saver: false, onProgress: () => undefined };
  const items = orderByUse(mine, topVisits().communities).map((community) => ({
    ...dataItem('', `/community/${community.id}`, () => prepareCommunity(client, community, quietly)),
    key: `daily:${community.id}`,
  }));
  warmQueue.enter('daily', items);
  return items.length;
}

/** Plans one run for as long as the app is open. */
export function scheduleDailyWarm(client: QueryClient, now = () => new Date()) {
  if (isScheduled) return;
  isScheduled = true;
  setTimeout(() => void runDailyWarm(client, now()), WAIT_MS);
}

export async function resetDailyWarm() {
  isScheduled = false;
  await storage.remove(DAILY_KEY).catch(() => undefined);
}

dropSteps.dailyWarm = resetDailyWarm;
