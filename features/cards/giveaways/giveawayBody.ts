import { textOf } from '@/core/posts/payloadFields';

import { lateBody } from '../lateBody';
import type { PostBody } from '../PostBody';
import { isResultAnnouncement } from './isResultAnnouncement';

export const giveawayBody: PostBody = {
  takes: ({ payload }) => textOf(payload?.giveawayId) !== undefined,
  Body: lateBody(async () => (await import('./GiveawayPost')).GiveawayPost),
  ownFrame: true,
  ownWords: ({ author, body }) => author.isStaff && isResultAnnouncement(body),
  rowKind: 'giveaway',
};
