import type { JoinBatch } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const BATCH = '/v1/communities/{communityId}/batches/{batchId}';

export interface BatchIds {
  communityId: string;
  batchId: string;
}

export const joinBatch = (path: BatchIds, body: JoinBatch) =>
  answerOf(api.POST(`${BATCH}/join`, { params: { path }, body }));

export const leavePlace = (path: BatchIds, placeId: string) =>
  answerOf(api.POST(`${BATCH}/places/{placeId}/leave`, { params: { path: { ...path, placeId } } }));

export const withdrawConsent = (path: BatchIds, placeId: string) =>
  answerOf(
    api.POST(`${BATCH}/places/{placeId}/consent/withdraw`, { params: { path: { ...path, placeId } } }),
  );
