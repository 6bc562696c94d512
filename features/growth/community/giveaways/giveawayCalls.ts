/*
 * Sends giveaways to the platform and changes their texts. Creating can take two requests: the
 * POST, and a PATCH if what came back differs from what was typed.
 */
import type { GiveawayInfo, GiveawayTexts, NewGiveaway } from '@/contract/giveaways';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { changedFields } from '@/core/writes/onTopOf';

export const changeGiveaway = (communityId: string, giveawayId: string, body: Partial<GiveawayTexts>) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/giveaways/{giveawayId}', {
      params: { path: { communityId, giveawayId } },
      body,
    }),
  );

/**
 * Picks just the fields that a PATCH may carry, so that both sides of the comparison in
 * `createGiveaway` have the same shape.
 */
export const textsOf = (giveaway: GiveawayInfo) => {
  const { title, prize, details, winnersCount, endsAt, sponsored, imageKey } = giveaway;
  return { title, prize, details, winnersCount, endsAt, sponsored, imageKey } satisfies GiveawayTexts;
};

/** A creation whose answer was lost stands already: then it is brought up to what the form says by now. */
export async function createGiveaway(communityId: string, body: NewGiveaway) {
  const made = await answerOf(
    api.POST('/v1/communities/{communityId}/giveaways', { params: { path: { communityId } }, body }),
  );
  // The form leaves a blank prize or picture out of the body. Both become null here, so that a
  // blank can also clear an earlier value; with no difference, the first answer is returned as it
  // is.
  const { title, details, winnersCount, endsAt, sponsored, prize = null, imageKey = null } = body;
  const typed = { title, prize, details, winnersCount, endsAt, sponsored, imageKey };
  const change = changedFields({ opened: textsOf(made), typed });
  return Object.keys(change).length ? changeGiveaway(communityId, made.id, change) : made;
}
