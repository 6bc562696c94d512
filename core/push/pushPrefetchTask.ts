import { isTaskRegistered } from '@/device/backgroundTasks';
import { definePushTask, registerPushTask, unregisterPushTask } from '@/device/pushTask';

import { pushDataOf } from './pushDataOf';

export const PUSH_PREFETCH_TASK = 'zelmora.push-prefetch';

/** Writes the post of a notification into the server data. Its code is loaded with the first one. */
export function definePushPrefetch() {
  definePushTask(PUSH_PREFETCH_TASK, async (notification) => {
    const payload = pushDataOf(notification);
    if (!payload) return false;
    const outcome = await (await import('./runPush')).runPushNative(payload);
    return outcome === 'written' || outcome === 'live';
  });
}

/** Has notifications handed over while someone is signed in. */
export async function registerPushPrefetch(on: boolean) {
  try {
    const isOn = await isTaskRegistered(PUSH_PREFETCH_TASK);
    if (on && !isOn) await registerPushTask(PUSH_PREFETCH_TASK);
    if (!on && isOn) await unregisterPushTask(PUSH_PREFETCH_TASK);
  } catch {
    // Posts then show when the app has read them.
  }
}
