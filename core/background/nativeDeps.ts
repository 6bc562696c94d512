/*
 * Connects background runs to the phone's storage, the network and the clock. Failures to read the
 * session or the cache, and requests without an answer, become null here, so a run can decide on
 * values instead of catching errors. Errors from writing the cache or reading the habits do reach
 * the caller.
 */
import { API_URL } from '@/core/api/apiUrl';
import { CACHE_KEY, forgetEarlyRead } from '@/core/boot/earlyCacheRead';
import { HABITS_KEY } from '@/core/habits/habitRules';
import { type AuthSession, SESSION_KEY } from '@/core/session/session';
import { secureStorage } from '@/device/storage/secureStorage';
import { storage } from '@/device/storage/storage';

import { readDataSaver } from './dataPrefs';
import { liveClient } from './liveClient';
import type { TaskAnswer, TaskDeps } from './TaskDeps';

const REQUEST_MS = 20_000;

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

async function get(path: string, accessToken: string): Promise<TaskAnswer | null> {
  const controller = new AbortController();
  // The timer is cleared only after the body is read, so the 20 seconds cover the whole answer and
  // not just its headers.
  const timer = setTimeout(() => controller.abort(), REQUEST_MS);
  try {
    const answer = await fetch(API_URL + path, {
      headers: { authorization: `Bearer ${accessToken}` },
      signal: controller.signal,
    });
    const text = await answer.text();
    // A body that is not JSON becomes undefined, while the status and the size are still reported.
    return { status: answer.status, body: parsed(text), bytes: text.length };
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}

/** Background work on a real device. */
export const nativeDeps: TaskDeps = {
  readSession: async () => {
    const text = await secureStorage.get(SESSION_KEY).catch(() => null);
    // A missing entry is parsed as the text null and broken text gives undefined; both end as
    // null, which means signed out.
    return (parsed(text ?? 'null') as AuthSession | null | undefined) ?? null;
  },
  readCache: () => storage.get(CACHE_KEY).catch(() => null),
  writeCache: async (text) => {
    await storage.set(CACHE_KEY, text);
    forgetEarlyRead();
  },
  get,
  dataSaver: readDataSaver,
  live: liveClient,
  now: () => Date.now(),
  readHabits: () => storage.get(HABITS_KEY),
};
