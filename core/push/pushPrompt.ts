import { storage } from '@/device/storage/storage';

/** Belongs to the phone, not to an account. */
const KEY = 'zelmora.push.prompt';
const HELD = 'held:';

const isHold = (text: string) => text.startsWith(HELD) && !Number.isNaN(Number(text.slice(HELD.length)));

/** The person has put the question about notifications off. */
export const holdPushPrompt = () => storage.set(KEY, `${HELD}${Date.now()}`).catch(() => undefined);

/** Whether the question was put off or declined: then the app does not bring it up again. */
export async function pushPromptHeld() {
  const text = await storage.get(KEY).catch(() => null);
  return text !== null && (text === 'declined' || isHold(text));
}

export const settlePushPrompt = (outcome: string) =>
  (outcome === 'asked' ? storage.remove(KEY) : storage.set(KEY, 'declined')).catch(() => undefined);
