import { dropSteps } from '@/core/cache/dropAccount';
import { accountNow } from '@/core/cache/sessionOwner';
import { signOutSlots } from '@/core/session/signOutSlots';
import { useAuth } from '@/core/session/useAuth';
import { storage } from '@/device/storage';

const PREFIX = 'zelmora.draft.';
const OWNER_KEY = 'zelmora.drafts-owner';

/** What was typed and not sent, by the key of its field; stored as well, for the next start. */
const drafts = new Map<string, string>();

const ignore = () => undefined;

export const groupDraftKey = (groupId: string) => `group.${groupId}`;

export const readDraft = (key: string) => drafts.get(key) ?? '';

export function writeDraft(key: string, text: string) {
  // Fields empty themselves as a session ends.
  if (useAuth.getState().status === 'signedOut') return;
  if (text.trim()) {
    drafts.set(key, text);
    storage.set(PREFIX + key, text).catch(ignore);
  } else {
    drafts.delete(key);
    storage.remove(PREFIX + key).catch(ignore);
  }
}

/** Who wrote the stored drafts; the person who is signed in, where nobody is named. */
const areMine = async () => {
  const owner = await storage.get(OWNER_KEY);
  return owner === null || owner === accountNow();
};

export const storedDraft = (key: string) =>
  Promise.all([storage.get(PREFIX + key), areMine()]).then(
    ([text, isMine]) => (isMine ? text : null),
    () => null,
  );

/** All but those that were typed since the account came. */
async function removeStored() {
  const keys = await storage.keys();
  const old = keys.filter((key) => key.startsWith(PREFIX) && !drafts.has(key.slice(PREFIX.length)));
  await Promise.all(old.map((key) => storage.remove(key)));
}

/** Drafts outlast a session that the platform has ended, but the next account must not find them in its fields. */
async function takeOver(accountId: string) {
  if (!(await areMine())) await removeStored();
  await storage.set(OWNER_KEY, accountId);
}

useAuth.subscribe(({ session }, before) => {
  if (session && session.account.id !== before.session?.account.id)
    takeOver(session.account.id).catch(ignore);
});

dropSteps.drafts = () => drafts.clear();
signOutSlots.forgetDrafts = removeStored;
