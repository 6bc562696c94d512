import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

const isAlive = (pid: number) => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

const holder = (file: string) => {
  try {
    return Number(readFileSync(file, 'utf8'));
  } catch {
    return 0;
  }
};

function take(file: string): boolean {
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
    return true;
  } catch {
    const pid = holder(file);
    if (pid && !isAlive(pid)) rmSync(file, { force: true });
    return false;
  }
}

/**
 * Waits for one of a few places that all who work in this checkout share, and keeps it until this process ends:
 * browsers that crowd the machine wait longer than a person would, and fail.
 */
export async function takePlace(name: string, places: number) {
  const files = Array.from({ length: places }, (_, at) => `.cache/${name}-${at + 1}.lock`);
  mkdirSync('.cache', { recursive: true });
  while (!files.some(take)) await wait(500);
}

/** Lets only one process at a time do this work; a lock whose process has died does not count. */
export async function withLock<T>(file: string, work: () => Promise<T>): Promise<T> {
  mkdirSync(dirname(file), { recursive: true });
  while (!take(file)) await wait(100);
  try {
    return await work();
  } finally {
    rmSync(file, { force: true });
  }
}
