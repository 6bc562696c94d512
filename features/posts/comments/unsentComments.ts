import { dropSteps } from '@/core/cache/dropAccount';

import { storedDraft } from '../writing/textDrafts';
import { putBeforeTyped } from '../writing/useTypedText';
import { keepAway, lookBack, type Said } from '../writing/wordsAway';
import type { PendingComment } from './commentRows';

interface Unsent extends Pick<PendingComment, 'body' | 'before'> {
  isOnItsWay: boolean;
}

/** Comments that the platform has not confirmed, by post and row. They are stored as messages on their way are. */
const unsent = new Map<string, Map<string, Unsent>>();

dropSteps.unsentComments = () => unsent.clear();

export const commentDraftKey = (postId: string) => `comment.${postId}`;

function keep(postId: string, comments: Map<string, Unsent>) {
  unsent.set(postId, comments);
  const away = [...comments.values()].map(({ body, before }) => ({
    text: body ?? '',
    ...(before && { before: [...before] }),
  }));
  keepAway(commentDraftKey(postId), away);
}

export function noteComment(
  postId: string,
  { id, body, before }: PendingComment,
  state: 'sending' | 'failed' | 'sent',
) {
  const comments = unsent.get(postId) ?? new Map<string, Unsent>();
  if (state === 'sent') comments.delete(id);
  else comments.set(id, { body, before, isOnItsWay: state === 'sending' });
  keep(postId, comments);
}

/** When a post is opened again, the words of what never arrived go back into its field. */
export async function takeBackComments(postId: string, readMine: () => Promise<readonly Said[]>) {
  const known = unsent.get(postId);
  const comments = known ?? new Map<string, Unsent>();
  unsent.set(postId, comments);
  const failed = [...comments].filter(([, { isOnItsWay }]) => !isOnItsWay);
  for (const [id] of failed) comments.delete(id);
  const key = commentDraftKey(postId);
  const [words, draft] = await Promise.all([
    known
      ? failed.map(([, { body }]) => body).join('\n')
      : lookBack(key, { known: () => undefined, read: readMine }).then((found) => found && found.lost),
    storedDraft(key),
  ]);
  if (words) putBeforeTyped(key, words, draft);
  if (words !== null) keep(postId, comments);
}
