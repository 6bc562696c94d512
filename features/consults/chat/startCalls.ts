import type { NewConsult } from '@/contract/consults';
import { api } from '@/core/api/api';

import { answerInFull } from './answerInFull';

/** An order for the credits that a chat of this length still needs; null where nothing is missing. */
export const orderMissingCredits = async (communityId: string, minutes: number) =>
  (
    await answerInFull(
      api.POST('/v1/communities/{communityId}/consult/checkout', {
        params: { path: { communityId } },
        body: { minutes },
      }),
    )
  ).checkout;

export const startConsult = (communityId: string, body: NewConsult) =>
  answerInFull(
    api.POST('/v1/communities/{communityId}/consult/sessions', { params: { path: { communityId } }, body }),
  );
