import {
  definePeriodicTask,
  isTaskRegistered,
  periodicTasksAvailable,
  registerPeriodicTask,
  unregisterPeriodicTask,
} from '@/device/backgroundTasks';

export const BG_REFRESH_TASK = 'zelmora.bg-refresh';
const EVERY_MINUTES = 15;

/** The phone may start the app for this alone: the code of a run is loaded when one begins. */
export function defineBackgroundRefresh() {
  definePeriodicTask(BG_REFRESH_TASK, async () => (await import('./runNative')).runNative());
}

/** Has the phone run it while someone is signed in. */
export async function scheduleBackgroundRefresh(on: boolean) {
  try {
    const isOn = await isTaskRegistered(BG_REFRESH_TASK);
    if (isOn && !on) await unregisterPeriodicTask(BG_REFRESH_TASK);
    if (!isOn && on && (await periodicTasksAvailable())) {
      await registerPeriodicTask(BG_REFRESH_TASK, EVERY_MINUTES);
    }
  } catch {
    // The app then opens with what it saved itself.
  }
}
