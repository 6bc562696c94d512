import type { QueryClient } from '@tanstack/react-query';

import type { NewMessage, SentMessage } from '@/contract/groupMessage';
import type { StructuredPayload, StructuredPostRequest } from '@/contract/structuredPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { dropSteps } from '@/core/cache/dropAccount';
import { fetchFeedPage } from '@/core/queries/groupFeed';
import { feedKey } from '@/core/queries/keys';
import { tempMessageId } from '@/core/realtime/tempMessageId';
import { sameValue } from '@/core/writes/sameValue';
import { sendPost } from '@/features/chat/feed/sendPost';
import { sendingRow } from '@/features/posts/writing/sendingRow';
import type { ChatMe } from '@/features/posts/writing/useChatMe';
import { createEachOnce } from '@/features/selling/createOnce';

import { refreshAfterPost } from './refreshAfterPost';

export interface StructuredPosting extends Partial<Omit<StructuredPostRequest, 'post' | 'silent'>> {
  groupId: string;
  post: StructuredPayload;
}

function wordsOf(post: StructuredPayload) {
  if (post.type === 'photo') return post.caption ?? undefined;
  if (post.type === 'fix') return post.prompt;
  return post.type === 'horoscope' ? undefined : post.title;
}

/** The post as the platform will keep it. */
function messageOf({ post, attachments, paidPartnership }: StructuredPostRequest, me: ChatMe): NewMessage {
  const { type } = post;
  return {
    kind: type === 'activity' || type === 'review' || type === 'fix' ? 'text' : type,
    body: wordsOf(post),
    payload: {
      ...post,
      ...(paidPartnership && { paidPartnership }),
      ...(type === 'photo' && { pick: false, approved: me.isStaff }),
    },
    attachments,
    silent: false,
    commentsEnabled: true,
  };
}

const newestIn = (communityId: string, groupId: string) => async (): Promise<SentMessage[]> => {
  const { messages, scheduled = [] } = await fetchFeedPage(communityId, groupId);
  return [...messages, ...scheduled].map((post) => ({ ...post, warning: null, blockedWord: null }));
};

/** What no chat shows on its way is looked for before it is sent once more, also from a form that was left. */
const onces = new Map<string, ReturnType<typeof createEachOnce<SentMessage>>>();
dropSteps.structuredPosts = () => onces.clear();

function onceIn(communityId: string, groupId: string) {
  const once = onces.get(groupId) ?? createEachOnce(newestIn(communityId, groupId));
  onces.set(groupId, once);
  return once;
}

/** Answers the stored post, or throws why there is none. All but looks and horoscopes show in their group at once. */
export async function postStructured(
  client: QueryClient,
  communityId: string,
  me: ChatMe,
  { groupId, post, attachments = [], paidPartnership = false, scheduledAt }: StructuredPosting,
): Promise<SentMessage> {
  const body = { post, attachments, paidPartnership, silent: false, ...(scheduledAt && { scheduledAt }) };
  const send = () =>
    answerOf(
      api.POST('/v1/communities/{communityId}/groups/{groupId}/posts/structured', {
        params: { path: { communityId, groupId } },
        body,
      }),
    );

  async function sendUnseen() {
    const isIt = (made: SentMessage) =>
      made.author.isMe &&
      (made.scheduledAt ?? null) === (scheduledAt ?? null) &&
      Object.entries(post).every(([field, value]) => sameValue(made.payload?.[field], value));
    const answer = await onceIn(communityId, groupId)({ create: send, isIt });
    void client.invalidateQueries({ queryKey: feedKey(groupId) });
    return answer;
  }

  async function sendShown() {
    const message = messageOf(body, me);
    const row = sendingRow(tempMessageId(), groupId, message, me);
    if (post.type === 'photo' && !me.isStaff) row.moderationStatus = 'held';
    let failure = new Error('The account has left');
    const onFailed = (error: Error) => (failure = error);
    const answer = await sendPost(client, communityId, row, message, { send, onFailed });
    if (!answer) throw failure;
    return answer;
  }

  const answer = await (post.type === 'look' || post.type === 'horoscope' ? sendUnseen() : sendShown());
  refreshAfterPost(client, communityId);
  return answer;
}
