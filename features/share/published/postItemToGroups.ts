import type { NewMessage } from '@/contract/groupMessage';
import { api } from '@/core/api/api';
import { toApiError } from '@/core/api/toApiError';

/** What stands in a group as a card of its own. */
const OFFER_KIND: Partial<Record<string, string>> = {
  course: 'course',
  event: 'event',
  product: 'product',
  challenge: 'challenge',
};

export interface GroupPostResult {
  groupId: string;
  /** Why it was not posted. */
  error: string | null;
}

interface ItemPost {
  slug: string;
  id: string;
  communityId: string;
  groupIds: readonly string[];
  /** Posted where there is no card. */
  text: string;
  /** The sender's own words above a card. */
  message?: string;
}

/** Posts something new into groups, all at once. The results stand in the order of the groups. */
export function postItemToGroups({
  slug,
  id,
  communityId,
  groupIds,
  text,
  message,
}: ItemPost): Promise<GroupPostResult[]> {
  const offer = Object.hasOwn(OFFER_KIND, slug) ? OFFER_KIND[slug] : undefined;
  const content: Pick<NewMessage, 'kind' | 'payload' | 'body'> = offer
    ? { kind: 'offer', payload: { offer: { kind: offer, id } }, ...(message && { body: message }) }
    : { kind: 'text', body: text };
  const body: NewMessage = { ...content, attachments: [], silent: false, commentsEnabled: true };
  return Promise.all(
    groupIds.map(async (groupId) => {
      const { data, error, response } = await api.POST(
        '/v1/communities/{communityId}/groups/{groupId}/messages',
        { params: { path: { communityId, groupId } }, body },
      );
      return { groupId, error: data ? null : toApiError(response.status, error).message };
    }),
  );
}
