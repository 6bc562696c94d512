import { dropSteps } from '@/core/cache/dropAccount';

import { storedDraft, writeDraft } from '@/features/posts/writing/textDrafts';
import { putBeforeTyped } from '@/features/posts/writing/useTypedText';
import type { PendingComment } from './commentRows';

interface Unsent {
  body: string;
  isOnItsWay: boolean;
}

/** Comments that the platform has not confirmed, by post and row. They are stored as drafts are. */
const unsent = new Map<string, Map<string, Unsent>>();

dropSteps.unsentComments = () => unsent.clear();

export const commentDraftKey = (postId: string) => `comment.${postId}`;
const unsentKey = (postId: string) => `unsent.${postId}`;

const wordsOf = (comments: Iterable<Unsent>) => Array.from(comments, ({ body }) => body).join('\n');

export function noteComment(
  postId: string,
  { id, body }: PendingComment,
  state: 'sending' | 'failed' | 'sent',
) {
  const comments = unsent.get(postId) ?? new Map<string, Unsent>();
  if (state === 'sent') comments.delete(id);
  else comments.set(id, { body: body ?? '', isOnItsWay: state === 'sending' });
  unsent.set(postId, comments);
  writeDraft(unsentKey(postId), wordsOf(comments.values()));
}

/** When a post is opened again, the words of what never arrived go back into its field. */
export async function takeBackComments(postId: string) {
  const known = unsent.get(postId);
  const comments = known ?? new Map<string, Unsent>();
  unsent.set(postId, comments);
  const failed = [...comments].filter(([, { isOnItsWay }]) => !isOnItsWay);
  for (const [id] of failed) comments.delete(id);
  const [words, draft] = await Promise.all([
    known ? wordsOf(failed.map(([, comment]) => comment)) : storedDraft(unsentKey(postId)),
    storedDraft(commentDraftKey(postId)),
  ]);
  if (!words) return;
  putBeforeTyped(commentDraftKey(postId), words, draft);
  writeDraft(unsentKey(postId), wordsOf(comments.values()));
}
