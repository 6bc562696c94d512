import type { GroupMessage, NewMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { errorText } from '@/core/api/errorText';
import { orFind } from '@/core/api/orFind';
import { activeLocale } from '@/core/locale/activeLocale';
import { fetchNewestPosts } from '@/core/queries/newestPosts';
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
const JUST_NOW_MS = 600_000;

const offerOf = (payload: unknown) => (payload as { offer?: { id?: string } } | null | undefined)?.offer?.id;

/** Posts into a group. An answer that was lost is looked for among its newest posts: nothing is said twice. */
export function postOnce(communityId: string, groupId: string, body: NewMessage) {
  const isIt = ({ author, kind, payload, body: said, createdAt }: GroupMessage) =>
    author.isMe &&
    Date.parse(createdAt) > Date.now() - JUST_NOW_MS &&
    kind === body.kind &&
    (offerOf(body.payload) ? offerOf(payload) === offerOf(body.payload) : said === body.body);
  return orFind<{ id: string }>(
    () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/messages', {
          params: { path: { communityId, groupId } },
          body,
        }),
      ),
    async () => (await fetchNewestPosts(communityId, groupId, MOST_BETWEEN)).messages.find(isIt),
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
