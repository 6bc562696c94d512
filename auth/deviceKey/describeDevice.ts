/*
 * Builds the description of this device that is sent with a sign-in, naming the browser and its
 * system in place of the device and its os when there is a browser.
 */
import { Platform } from 'react-native';

import type { DeviceDescription } from '@/contract/account';
import { appInfo } from '@/device/appInfo';
import { browserName } from '@/device/browserName';
import { randomId } from '@/device/random';
import { secureStorage } from '@/device/storage/secureStorage';

const KEY = 'zelmora.device.fingerprint';
const platform = Platform.OS === 'web' ? 'web' : 'android';

/**
 * Holds the promise, not the id, so that callers who arrive during the first read share it and do
 * not each make an id of their own.
 */
let reading: Promise<string> | undefined;

async function readFingerprint() {
  const kept = await secureStorage.get(KEY).catch(() => null);
  if (kept) return kept;
  const made = `${platform}-${randomId()}`;
  // If saving fails, the id still holds for this run through the shared promise, and the next run
  // makes another.
  await secureStorage.set(KEY, made).catch(() => undefined);
  return made;
}

/** Names this installation: made once, and the same for every way of signing in. */
export const getFingerprint = () => (reading ??= readFingerprint());

/** What the account's list of devices shows of this one. */
export async function describeDevice(): Promise<DeviceDescription> {
  const { version } = appInfo;
  const browser = browserName();
  const [device, os] = browser ? [browser.browser, browser.system] : [appInfo.device, appInfo.os];
  return {
    platform,
    fingerprint: await getFingerprint(),
    ...(version && { appVersion: version }),
    ...(os && { osVersion: os }),
    ...(device && { model: device.slice(0, 80) }),
  };
}
