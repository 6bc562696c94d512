import type { JoinBatch } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { orFind } from '@/core/api/orFind';

const BATCH = '/v1/communities/{communityId}/batches/{batchId}';

export interface BatchIds {
  communityId: string;
  batchId: string;
}

/** Whoever has the place already gets it as the answer. */
export function joinBatch(path: BatchIds, body: JoinBatch) {
  const join = () => answerOf(api.POST(`${BATCH}/join`, { params: { path }, body }));
  return orFind(join, join);
}

export const correctName = (path: BatchIds, placeId: string, participantName: string) =>
  answerOf(
    api.PATCH(`${BATCH}/places/{placeId}`, {
      params: { path: { ...path, placeId } },
      body: { participantName },
    }),
  );

export const leavePlace = (path: BatchIds, placeId: string) =>
  answerOf(api.POST(`${BATCH}/places/{placeId}/leave`, { params: { path: { ...path, placeId } } }));

export const withdrawConsent = (path: BatchIds, placeId: string) =>
  answerOf(
    api.POST(`${BATCH}/places/{placeId}/consent/withdraw`, { params: { path: { ...path, placeId } } }),
  );
