import type { GroupMessage } from '@/contract/groupMessage';
import { alertBody, jobBody, quizBody, structuredBody } from '@/features/cards/adapters/adapterBodies';
import { giveawayBody } from '@/features/cards/giveaways/giveawayBody';
import { linkBody } from '@/features/cards/links/linkBody';
import { nicheBody } from '@/features/cards/niche/StructuredPost';
import { offerBody } from '@/features/cards/offers/offerBody';
import { pollBody } from '@/features/cards/polls/pollBody';
import type { CardPlace, PostBody } from '@/features/cards/PostBody';

/**
 * The cards that a post can become; the first that takes it wins. Their order: offer, poll, alert, quiz, giveaway,
 * structured post, own link. Every chat loads this list, so a `Body` comes through `lateBody`.
 */
const POST_BODIES: readonly PostBody[] = [
  offerBody,
  pollBody,
  jobBody,
  alertBody,
  quizBody,
  giveawayBody,
  structuredBody,
  nicheBody,
  linkBody,
];

export const postBodyOf = (post: GroupMessage, place: CardPlace) =>
  POST_BODIES.find((body) => body.takes(post, place));

/** Tells cards apart for a list that recycles its rows; nothing for a post that is no card. */
export function cardRowKind(post: GroupMessage, place: CardPlace) {
  const rowKind = postBodyOf(post, place)?.rowKind;
  return typeof rowKind === 'function' ? rowKind(post) : rowKind;
}
