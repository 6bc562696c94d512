import type { GroupMessage, NewMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { errorText } from '@/core/api/errorText';
import { activeLocale } from '@/core/locale/activeLocale';
import { fetchNewestPosts } from '@/core/queries/newestPosts';
import { keyFor, sendOnce } from '@/core/writes/sendOnce';
import { stringsFor } from '@/strings/stringsFor';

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

const MOST_BETWEEN = 20;

export function postOnce(communityId: string, groupId: string, body: NewMessage) {
  const clientKey = keyFor(['item', groupId], body);
  return sendOnce<{ id: string }, GroupMessage>(
    clientKey,
    () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/messages', {
          params: { path: { communityId, groupId } },
          body: { ...body, clientKey },
        }),
      ),
    async () => (await fetchNewestPosts(communityId, groupId, MOST_BETWEEN)).messages,
  );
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
    groupIds.map((groupId) =>
      postOnce(communityId, groupId, body).then(
        () => ({ groupId, error: null }),
        (error: Error) => ({ groupId, error: errorText(error, stringsFor(activeLocale())) }),
      ),
    ),
  );
}
