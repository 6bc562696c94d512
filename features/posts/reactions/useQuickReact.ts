import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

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

/** Reactions on a post outside its chat: shown at once, taken back when the platform refuses them. */
export function useQuickReact(
  path: PostPath,
  post: GivenReactions,
  invalidateKeys: readonly QueryKey[] = [],
) {
  const client = useQueryClient();
  const [ahead, setAhead] = useState<(GivenReactions & { sig: string }) | null>(null);
  const sig = JSON.stringify([post.reactions, post.mine]);
  const { reactions, mine } = ahead?.sig === sig ? ahead : post;

  const onReact = async (emoji: string) => {
    const change = reactionChange({ reactions, mine }, emoji);
    setAhead({ sig, reactions: change.reactions, mine: change.mine });
    try {
      // One after another: the platform toggles whatever it is sent.
      for (const one of change.toggles) await toggle(path, one);
      for (const queryKey of invalidateKeys) void client.invalidateQueries({ queryKey });
    } catch {
      setAhead(ahead);
    }
  };
  return { reactions, mine, onReact };
}
