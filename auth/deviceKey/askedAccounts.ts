/*
 * Keeps one JSON list in storage of the accounts that were already offered quick sign-in on this
 * phone.
 */
import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.device-key.asked';

async function read() {
  try {
    return JSON.parse((await storage.get(KEY)) ?? '[]') as string[];
  } catch {
    // An unreadable list counts as empty, so an account may be offered it again.
    return [];
  }
}

/** Whether this account was offered quick sign-in on this phone before. */
export const alreadyAsked = async (accountId: string) => (await read()).includes(accountId);

export async function markAsked(accountId: string) {
  const asked = await read();
  if (asked.includes(accountId)) return;
  await storage.set(KEY, JSON.stringify([...asked, accountId])).catch(() => undefined);
}
