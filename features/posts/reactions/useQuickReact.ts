import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';

import { type GivenReactions, reactionChange } from './reactionChange';
import { type PostPath, setReaction } from './setReaction';

type Ahead = GivenReactions & { sig: string };

/** By post, as rows are filled with other posts. `sig` is what the post said when they were given. */
const useAhead = create<Readonly<Record<string, Ahead | undefined>>>(() => ({}));

dropSteps.quickReactions = () => useAhead.setState({}, true);

/** One after another, as they replace each other. */
async function sendAll(path: PostPath, { toggles, mine }: ReturnType<typeof reactionChange>) {
  for (const emoji of toggles) await setReaction(path, emoji, mine.includes(emoji));
}

/** Reactions on a post outside its chat: shown at once, taken back when the platform refuses them. */
export function useQuickReact(
  path: PostPath,
  post: GivenReactions,
  invalidateKeys: readonly QueryKey[] = [],
) {
  const client = useQueryClient();
  const { messageId } = path;
  const ahead = useAhead((all) => all[messageId]);
  const setAhead = (given: Ahead | undefined) => useAhead.setState({ [messageId]: given });
  const sig = JSON.stringify([post.reactions, post.mine]);
  const { reactions, mine } = ahead?.sig === sig ? ahead : post;
  // Newer values hold from now on, also when they become what they were before.
  const isOver = ahead !== undefined && ahead.sig !== sig;
  useEffect(() => {
    if (isOver) useAhead.setState({ [messageId]: undefined });
  }, [isOver, messageId]);

  const onReact = async (emoji: string) => {
    const change = reactionChange({ reactions, mine }, emoji);
    const isSamePerson = sameAccount();
    setAhead({ sig, reactions: change.reactions, mine: change.mine });
    try {
      await sendAll(path, change);
    } catch {
      if (!isSamePerson()) return;
      setAhead(ahead);
    }
    // Also after a failure: it may have arrived all the same.
    invalidateKeys.forEach((queryKey) => void client.invalidateQueries({ queryKey }));
  };
  return { reactions, mine, onReact };
}
