import { dropSteps } from '@/core/cache/dropAccount';
import { accountNow } from '@/core/cache/sessionOwner';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { tabStorage } from '@/device/storage/tabStorage';

/** What was typed and not sent, by the key of its field; stored as well, for the next start. */
const drafts = new Map<string, string>();

dropSteps.drafts = () => drafts.clear();

const ignore = () => undefined;

/** A browser's tab keeps its own words, too: in another one, something else is written in the same field. */
const inTab = (key: string) => `zelmora.tab-draft.${accountNow()}.${key}`;

export const groupDraftKey = (groupId: string) => `group.${groupId}`;
/** A member's own chat with the creator. */
export const dmDraftKey = (communityId: string) => `dm.${communityId}`;
/** The team's answer to a member. */
export const inboxDraftKey = (threadId: string) => `inbox.${threadId}`;
export const commentDraftKey = (postId: string) => `comment.${postId}`;

export const readDraft = (key: string) => drafts.get(key) ?? '';

export function writeDraft(key: string, text: string) {
  tabStorage.set(inTab(key), text.trim() ? text : null);
  if (text.trim()) {
    drafts.set(key, text);
    ownWords.set(OWN_WORDS.typed + key, text).catch(ignore);
  } else {
    drafts.delete(key);
    ownWords.remove(OWN_WORDS.typed + key).catch(ignore);
  }
}

/** It waits on the phone as it does for the next start. */
export const putDraftAside = (key: string) => void drafts.delete(key);

/** Looks at once: the next blank text removes it. */
export const storedDraft = async (key: string) =>
  tabStorage.get(inTab(key)) ?? ownWords.get(OWN_WORDS.typed + key).catch(() => null);
