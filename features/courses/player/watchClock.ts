import type { ProgressReport } from '@/contract/courses';

import { PROGRESS_EVERY_MS, SEEK_JUMP_S, SEEK_SETTLE_MS, worthSaving } from '../progress';

export type OnProgress = (report: ProgressReport) => unknown;

/** Turns the times of a playing lesson into few reports. One that fails is not sent again. */
export function watchClock(onProgress: OnProgress) {
  let isStarted = false;
  let position = 0;
  let watched = 0;
  let triedAt = 0;
  let inFlight = 0;
  let lastSent: ProgressReport | null = null;
  let settling: ReturnType<typeof setTimeout> | undefined;

  async function send(completed: boolean) {
    const report: ProgressReport = {
      positionSeconds: Math.round(position),
      watchedDeltaSeconds: Math.round(watched),
      ...(completed && { completed }),
    };
    triedAt = Date.now();
    if (!worthSaving(report, lastSent)) return;
    watched = 0;
    lastSent = report;
    inFlight += 1;
    try {
      await onProgress(report);
    } catch {
      // Whoever saves it has said so.
    }
    inFlight -= 1;
  }

  return {
    /** Before the player is sent there, or the way to that place would count as a seek. */
    start(at: number) {
      isStarted = true;
      position = at;
      triedAt = Date.now();
    },
    update(at: number) {
      if (!isStarted) return;
      // To the millisecond: a jump of fifteen seconds must not come out as 14.999….
      const step = Math.round((at - position) * 1000) / 1000;
      position = at;
      if (Math.abs(step) >= SEEK_JUMP_S) {
        clearTimeout(settling);
        settling = setTimeout(() => void send(false), SEEK_SETTLE_MS);
        return;
      }
      if (step > 0) watched += step;
      if (inFlight === 0 && Date.now() - triedAt >= PROGRESS_EVERY_MS) void send(false);
    },
    finish() {
      clearTimeout(settling);
      void send(true);
    },
    stop: () => clearTimeout(settling),
  };
}
