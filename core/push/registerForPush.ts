import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { afterFirstPaint } from '@/core/boot/firstPaint';
import { zoneHere } from '@/core/format/inIndia';
import { onAppState } from '@/device/appState';
import {
  askForNotifications,
  endPushAddress,
  notificationPermission,
  pushAddress,
} from '@/device/notifications';

import { pushPromptHeld, settlePushPrompt } from './pushPrompt';

let ending: Promise<unknown> = Promise.resolve();

/** The platform may not have heard of a sign-out, and would go on sending that person's alerts to this phone. */
export const dropPushAddress = () => (ending = endPushAddress().catch(() => undefined));

/**
 * Tells the platform where this phone takes notifications, if it may get any, and by which clock they are read. Answers
 * whether the platform knows.
 */
async function registerPushAddress() {
  try {
    if ((await notificationPermission()) !== 'granted') return false;
    await ending;
    const token = await pushAddress();
    await answerOf(api.PUT('/v1/me/push-device', { body: { platform: 'android', token, tz: zoneHere() } }));
    return true;
  } catch {
    return false;
  }
}

/** Many allow notifications only later, in the phone's settings, and a first try may meet no network. */
export function registerWhenAllowed() {
  let isRegistered = false;
  const register = async () => {
    if (!isRegistered) isRegistered = await registerPushAddress();
  };
  void afterFirstPaint().then(register);
  return onAppState((state) => {
    if (state === 'active') void register();
  });
}

/** Asks for the permission, and registers the phone when it is given. Nobody waits for the platform. */
export async function registerForPush() {
  const permission = await askForNotifications().catch(() => 'denied');
  await settlePushPrompt(permission === 'granted' ? 'asked' : 'declined');
  void registerPushAddress();
}

/** The same at a moment that shows what notifications are good for, unless the person has already decided. */
export async function askAtPushMoment() {
  const permission = await notificationPermission().catch(() => 'denied');
  if (permission === 'undecided' && !(await pushPromptHeld())) await registerForPush();
}
