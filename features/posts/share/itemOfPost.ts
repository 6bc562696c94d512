/*
 * Finds the one item a post's payload points to, trying an offer first, then a challenge, then a
 * giveaway.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { readOffer } from '@/features/cards/offers/readOffer';

export interface PostItem {
  kind: string;
  id: string;
}

/** What a post is about, when that has a page of its own. */
export function itemOfPost({ payload }: Pick<GroupMessage, 'payload'>): PostItem | null {
  const offer = readOffer(payload)?.offer;
  if (offer?.id) return { kind: offer.kind, id: offer.id };
  // Payload fields are unchecked, so anything but a non-empty string counts as absent. With both a
  // `challengeId` and a `giveawayId`, the challenge wins.
  const idOf = (field: string) => {
    const id = payload?.[field];
    return typeof id === 'string' && id ? id : null;
  };
  const challenge = idOf('challengeId');
  if (challenge) return { kind: 'challenge', id: challenge };
  const giveaway = idOf('giveawayId');
  return giveaway ? { kind: 'giveaway', id: giveaway } : null;
}
