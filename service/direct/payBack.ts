/*
 * Returns the credits of an unanswered paid question to the member's wallet, marks the question as
 * refunded and tells them. It checks nothing itself: the caller must know that the question cost
 * something and is neither answered nor refunded, or credits would move twice.
 */
import type { DmMessage } from '@/contract/directMessage';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { moveCredits } from '../people/wallet';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';
import { patchDm, publishInboxRow } from './dmThreads';

const UNANSWERED = { en: 'Your question was not answered.', hi: 'आपके सवाल का जवाब नहीं आया।' };

/** A paid question without an answer costs nothing, and its writer hears of it. */
export function payBack(world: World, community: StoredCommunity, thread: StoredThread, question: DmMessage) {
  const { creditsSpent: credits } = question;
  const payee = personBy(world, community.creatorId).displayName;
  // Only the member's wallet moves. The creator's earnings need no entry against it, as the inbox
  // books them when a question is answered.
  moveCredits(personBy(world, thread.memberId), credits, {
    kind: 'credit_refund',
    topic: 'priority_dm',
    payee,
  });
  // Marked before the row is published, so that the inbox gets the question's new state.
  patchDm(world, thread, question, { refundedAt: new Date().toISOString() });
  publishInboxRow(world, community, thread);
  const back = {
    en: `Your credits are back: ${credits}`,
    hi: credits === 1 ? 'आपका 1 क्रेडिट वापस मिल गया' : `आपके ${credits} क्रेडिट वापस मिल गए`,
  };
  notify(world, thread.memberId, {
    type: 'dm.refunded',
    title: asWritten(community.name),
    // Whoever deletes a question is told of the credits alone.
    body: question.deleted ? back : { en: `${UNANSWERED.en} ${back.en}`, hi: `${UNANSWERED.hi} ${back.hi}` },
    communityId: community.id,
    link: `/community/${community.id}/dm`,
  });
}
