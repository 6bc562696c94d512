import { textOf } from '@/core/posts/payloadFields';

import { lateBody } from '../lateBody';
import type { PostBody } from '../PostBody';

export const giveawayBody: PostBody = {
  takes: ({ payload }) => textOf(payload?.giveawayId) !== undefined,
  Body: lateBody(async () => (await import('./GiveawayPost')).GiveawayPost),
  ownFrame: true,
  rowKind: 'giveaway',
};
