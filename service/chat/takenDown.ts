import type { ModerationDecision } from '@/contract/moderation';
import { tellWhoAnswered } from '../alertPosts/answered';
import { tellOfRemoval } from '../alertPosts/tellOfRemoval';
import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';
import { isArchived } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';
import type { Place } from './messageView';
import { setOfferOver } from '../offerCards/postedOffer';
import { announce, removeMessage } from './sendMessage';

interface TakenDown {
  decisionId: string;
  groupId: string;
  /** The post first, then its comments. */
  messages: [StoredMessage, ...StoredMessage[]];
}

/** Posts that the team removed, with their comments. No chat reads this list; a reversal puts them back. */
export const takenDownOf = keptFor((_community: StoredCommunity): TakenDown[] => []);

export function takeDown(
  { world, community, group }: Place,
  message: StoredMessage,
  { id: decisionId }: Pick<ModerationDecision, 'id'>,
) {
  tellOfRemoval({ world, community, group }, message);
  tellWhoAnswered({ world, community, group }, message, 'down');
  const comments = removeMessage({ world, community, group }, message);
  takenDownOf(community).push({ decisionId, groupId: group.id, messages: [message, ...comments] });
}

/** A held post that was removed by mistake waits again, as if nobody had decided about it. */
export function holdAgain(
  community: StoredCommunity,
  decision: ModerationDecision,
  mayDecide: (groupId: string) => boolean,
) {
  const all = takenDownOf(community);
  const taken = all.find(({ decisionId }) => decisionId === decision.id);
  const group = community.groups.find(({ id }) => id === taken?.groupId);
  if (!taken || !group || !mayDecide(group.id)) return;
  const [message] = taken.messages;
  if (decision.overturned || message.moderationStatus !== 'held') return;
  all.splice(all.indexOf(taken), 1);
  group.messages = [...group.messages, ...taken.messages].toSorted((a, b) =>
    a.createdAt.localeCompare(b.createdAt),
  );
  setOfferOver(community, message, isArchived(message));
  decision.action = 'hold';
}

/** Back to its place in the chat, for everybody at once. False when its group is gone. */
export function putBack(world: World, community: StoredCommunity, decisionId: string): boolean {
  const taken = takenDownOf(community).find((each) => each.decisionId === decisionId);
  const group = community.groups.find(({ id }) => id === taken?.groupId);
  if (!taken || !group) return false;
  takenDownOf(community).splice(takenDownOf(community).indexOf(taken), 1);
  const [message] = taken.messages;
  if (message.moderationStatus === 'held')
    Object.assign(message, { moderationStatus: 'approved', moderationNote: null });
  group.messages = [...group.messages, ...taken.messages].toSorted((a, b) =>
    a.createdAt.localeCompare(b.createdAt),
  );
  setOfferOver(community, message, isArchived(message));
  if (message.publishedAt) announce({ world, community, group }, message);
  tellOfRemoval({ world, community, group }, message, 'back');
  tellWhoAnswered({ world, community, group }, message, 'back');
  return true;
}

/** No appeal shows or brings back the words of an account that is gone. */
export function forgetTakenDown(community: StoredCommunity, writerId: string) {
  const all = takenDownOf(community);
  const kept = all.filter(({ messages: [post] }) => post.authorId !== writerId);
  for (const taken of kept) {
    const [post, ...comments] = taken.messages;
    taken.messages = [post, ...comments.filter(({ authorId }) => authorId !== writerId)];
  }
  all.splice(0, all.length, ...kept);
}
