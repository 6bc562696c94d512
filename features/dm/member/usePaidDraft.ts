import { useEffect } from 'react';
import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';
import { dmKey } from '@/core/queries/keys';
import { arrivedIn } from '@/core/writes/sendOnce';
import { useHoldsFiles } from '@/features/chat/attach/heldFiles';
import { useWork } from '@/features/chat/outgoing/messageInWork';
import { dmDraftKey, storedDraft, writeDraft } from '@/features/posts/writing/textDrafts';
import { useHoldsWords } from '@/features/posts/writing/useTypedText';

/** A paid question stands in its composer, or has left it and may come back. */
type Paid = 'here' | 'away';

/** By community. Like the question's words and files it outlives the page and the app. */
const usePaid = create<Readonly<Record<string, Paid | null>>>(() => ({}));

dropSteps.paidDrafts = () => usePaid.setState({}, true);

const nameOf = (communityId: string) => `${dmDraftKey(communityId)}.paid`;
const paidOf = (communityId: string) => usePaid.getState()[communityId] ?? null;

function note(communityId: string, paid: Paid | null) {
  if (paidOf(communityId) === paid) return;
  usePaid.setState({ [communityId]: paid });
  writeDraft(nameOf(communityId), paid ?? '');
}

/** What the last run has left. Its question is back in the composer, or has arrived, before it counts. */
async function recall(communityId: string) {
  if (communityId in usePaid.getState()) return;
  usePaid.setState({ [communityId]: null });
  const isWriterHere = sameAccount();
  const stored = await storedDraft(nameOf(communityId));
  if (!stored || !isWriterHere() || paidOf(communityId)) return;
  note(communityId, 'away');
  await arrivedIn(dmKey(communityId));
  if (isWriterHere() && paidOf(communityId) === 'away') note(communityId, 'here');
}

/** While a question is on its way, what is written next is a message of its own. */
async function asPaid<Answer>(communityId: string, send: () => Promise<Answer>) {
  const isWriterHere = sameAccount();
  note(communityId, 'away');
  try {
    const answer = await send();
    if (isWriterHere() && paidOf(communityId) === 'away') note(communityId, null);
    return answer;
  } catch (error) {
    if (isWriterHere()) note(communityId, 'here');
    throw error;
  }
}

/** Whether what stands unsent in the chat with a creator was written as a paid question. An emptied composer has none. */
export function usePaidDraft(communityId: string, isOpen: boolean) {
  const composer = dmDraftKey(communityId);
  const isHere = usePaid((all) => all[communityId]) === 'here';
  const { isWhole, take } = useWork(composer);
  const holdsWords = useHoldsWords(composer);
  const holdsFiles = useHoldsFiles(composer);
  const isEmptied = isWhole && !holdsWords && !holdsFiles && !take;

  useEffect(() => {
    if (isOpen) void recall(communityId);
  }, [communityId, isOpen]);
  useEffect(() => {
    if (isHere && isEmptied) note(communityId, null);
  }, [communityId, isHere, isEmptied]);

  return {
    isHere,
    keep: () => note(communityId, 'here'),
    giveUp: () => note(communityId, null),
    during: <Answer>(send: () => Promise<Answer>) => asPaid(communityId, send),
  };
}
