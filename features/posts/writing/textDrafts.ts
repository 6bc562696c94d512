import { dropSteps } from '@/core/cache/dropAccount';
import { storage } from '@/device/storage';

const PREFIX = 'zelmora.draft.';

/** What was typed and not sent, by the key of its field; stored as well, for the next start. */
const drafts = new Map<string, string>();

const ignore = () => undefined;

export const groupDraftKey = (groupId: string) => `group.${groupId}`;

export const readDraft = (key: string) => drafts.get(key) ?? '';

export function writeDraft(key: string, text: string) {
  if (text.trim()) {
    drafts.set(key, text);
    storage.set(PREFIX + key, text).catch(ignore);
  } else {
    drafts.delete(key);
    storage.remove(PREFIX + key).catch(ignore);
  }
}

export const storedDraft = (key: string) => storage.get(PREFIX + key).catch(() => null);

/** The next account on this device must not find them in its fields. */
export async function dropDrafts() {
  drafts.clear();
  const keys = await storage.keys();
  await Promise.all(keys.filter((key) => key.startsWith(PREFIX)).map((key) => storage.remove(key)));
}

dropSteps.drafts = dropDrafts;
