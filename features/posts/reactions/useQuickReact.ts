import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { create } from 'zustand';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { dropSteps } from '@/core/cache/dropAccount';

import { type GivenReactions, reactionChange } from './reactionChange';

interface PostPath {
  communityId: string;
  groupId: string;
  messageId: string;
}

const toggle = (path: PostPath, emoji: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/reactions', {
      params: { path },
      body: { emoji },
    }),
  );

/** One after another: the platform toggles whatever it is sent. */
async function toggleAll(path: PostPath, emojis: readonly string[]) {
  for (const emoji of emojis) await toggle(path, emoji);
}

type Ahead = GivenReactions & { sig: string };

/** By post, as rows are filled with other posts. `sig` is what the post said when they were given. */
const useAhead = create<Readonly<Record<string, Ahead | undefined>>>(() => ({}));

dropSteps.quickReactions = () => useAhead.setState({}, true);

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
    setAhead({ sig, reactions: change.reactions, mine: change.mine });
    try {
      await toggleAll(path, change.toggles);
      invalidateKeys.forEach((queryKey) => void client.invalidateQueries({ queryKey }));
    } catch {
      setAhead(ahead);
    }
  };
  return { reactions, mine, onReact };
}
