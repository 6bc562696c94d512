/*
 * Creates a community from the finished form and makes it the current one. The steps run in a
 * fixed order: documents are accepted, the community is posted, then a second request adds what
 * the first does not take. An unclear answer to the post is settled by looking for the handle
 * among the creator's own communities. Only when all this is through are the caches renewed, the
 * form released and the home tab opened.
 */
import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import { useStartIntent } from '@/auth/landing/useStartIntent';
import type { CommunityChange, NewCommunity } from '@/contract/community';
import type { ConsentDocument } from '@/contract/consent';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { typedKey } from '@/core/cache/typedKey';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { acceptDocuments, consentsKey } from '@/core/queries/consents';
import { myCommunitiesKey } from '@/core/queries/keys';
import { planQuery } from '@/core/queries/me';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { markJustCreated } from '@/shell/useJustCreated';

import { unaccepted } from './wizard';

interface Creation {
  body: NewCommunity;
  /** Pictures, languages and places, which a new community takes in a second step. */
  dress: CommunityChange;
  /** What the page has named as accepted. */
  documents: ConsentDocument[];
}

/**
 * Undefined when no running community of the creator has this handle; `create` then throws the
 * error it started with.
 */
async function findMine(handle: string) {
  const { data } = await api.GET('/v1/me/communities');
  return data?.running?.find((mine) => mine.handle === handle);
}

/** Accepts what was not accepted before. When that cannot be read, all is sent. */
async function accept(client: QueryClient, documents: ConsentDocument[]) {
  const { data } = await api.GET('/v1/me/consents').catch(() => ({ data: undefined }));
  const open = unaccepted({ documents, accepted: data?.accepted ?? [] });
  // Whoever runs a community is asked for more documents: the answer is there before the community is.
  if (open.length > 0) client.setQueryData(consentsKey, await acceptDocuments(open, 'create'));
}

const dressUp = (communityId: string, body: CommunityChange) =>
  answerOf(api.PATCH('/v1/communities/{communityId}', { params: { path: { communityId } }, body }));

/** Opens the community, and goes home with it. `release` lets the form go. */
export function useCreateCommunity(release: () => void) {
  const client = useQueryClient();
  const texts = useStrings().createCommunity;
  // Addresses that were asked for without a clear answer.
  const mayExist = useRef(new Set<string>());

  async function create(body: NewCommunity) {
    // Taken before the request, so that a community the creator had already is not mistaken for
    // the new one.
    const had = client.getQueryData(myCommunitiesQuery().queryKey)?.running ?? [];
    try {
      return await answerOf(api.POST('/v1/communities', { body }));
    } catch (error) {
      const { handle } = body;
      // The handle is remembered beyond this attempt. Say the first try times out and the list
      // does not show the community yet: the error is thrown. A second try is refused because the
      // handle is taken, but the handle is still in the set, so the list is read again and the
      // community found there is returned as made.
      if (isUnclear(error) && !had.some((mine) => mine.handle === handle)) mayExist.current.add(handle);
      const made = mayExist.current.has(handle) ? await findMine(handle) : undefined;
      if (!made) throw error;
      return made;
    }
  }

  return useMutation({
    mutationFn: async ({ body, dress, documents }: Creation) => {
      // Comes first: if accepting fails, no community is created.
      await accept(client, documents);
      const { id, name, handle } = await create(body);
      useStartIntent.getState().setProTrial(false);
      // Tried twice, then given up with null. The community exists by now, so a failure here must
      // not fail the whole mutation; it only changes the closing toast.
      const dressed = await dressUp(id, dress)
        .catch(() => dressUp(id, dress))
        .catch(() => null);
      return { id, name: dressed?.name ?? name, handle, isDressed: dressed !== null };
    },
    onSuccess: async ({ id, name, handle, isDressed }) => {
      // Waited for, so that the list is refetched before the new id becomes the current one.
      // `refetchType: 'all'` includes queries that no mounted component uses. The three below may
      // finish later.
      await client.invalidateQueries({ queryKey: myCommunitiesKey, refetchType: 'all' });
      void client.invalidateQueries({ queryKey: typedKey('me', 'groups') });
      void client.invalidateQueries({ queryKey: consentsKey });
      void client.invalidateQueries({ queryKey: planQuery().queryKey });
      useCurrentCommunity.getState().set(id);
      release();
      await markJustCreated(id, name, handle);
      goToTab(PLACE_HREF.index);
      if (isDressed) showToast(texts.created(name), { icon: 'check' });
      else showToast(texts.notDressed(name), { icon: 'info' });
    },
  });
}
