/*
 * Sends what a teacher changes in a batch: the batch itself, its places, fees, classes, files and
 * attendance. Each call goes through `api` with its ids in `params.path`, and `answerOf` takes the
 * result. Creating a batch and reminding of fees also go through `makeOnce`, which supplies the
 * `clientKey` sent in the body.
 */
import type {
  AttendanceMark,
  Batch,
  BatchChange,
  ClassChange,
  NewBatch,
  NewClass,
  PlaceDecision,
} from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { says } from '@/core/writes/says';
import { makeOnce } from '@/core/writes/sendOnce';

import type { BatchIds } from '../page/batchCalls';

/**
 * The names in braces are filled from `params.path`, so each call has to pass ids under exactly
 * these names.
 */
const BATCH = '/v1/communities/{communityId}/batches/{batchId}';

/**
 * The key is spread in last, so it wins over anything of that name in the body.
 */
export const createBatch = (communityId: string, body: NewBatch) =>
  makeOnce(['batch', communityId], body, (clientKey) =>
    answerOf(
      api.POST('/v1/communities/{communityId}/batches', {
        params: { path: { communityId } },
        body: { ...body, clientKey },
      }),
    ),
  );

/** Whether a batch is what `createBatch` has sent. One day is paid for once, whatever was asked. */
export const isSentAs = (batch: Batch, { status: _status, feeMode: _mode, ...body }: NewBatch) =>
  says(batch, body);

export const changeBatch = (path: BatchIds, body: BatchChange) =>
  answerOf(api.PATCH(BATCH, { params: { path }, body }));

/**
 * The list of places is what tells one reminder from another within a batch.
 */
export const remindFees = (path: BatchIds, placeIds: string[]) =>
  makeOnce(['fee reminder', path.batchId], placeIds, (clientKey) =>
    answerOf(api.POST(`${BATCH}/fees/remind`, { params: { path }, body: { placeIds, clientKey } })),
  );

export const decidePlace = (path: BatchIds, placeId: string, decision: PlaceDecision) =>
  answerOf(
    api.POST(`${BATCH}/places/{placeId}/decision`, {
      params: { path: { ...path, placeId } },
      body: { decision },
    }),
  );

/**
 * Both ways take the same path and body. The address is written out twice, so that each stays a
 * fixed path for `api`. Fees are found by community, without the batch.
 */
export const settleFee = (communityId: string, feeId: string, kind: 'waive' | 'refund', reason: string) => {
  const given = { params: { path: { communityId, feeId } }, body: { reason } };
  return answerOf(
    kind === 'waive'
      ? api.POST('/v1/communities/{communityId}/batch-fees/{feeId}/waive', given)
      : api.POST('/v1/communities/{communityId}/batch-fees/{feeId}/refund', given),
  );
};

/**
 * Takes a waiver back by deleting it, so the fee is owed again.
 */
export const askForFeeAgain = (communityId: string, feeId: string) =>
  answerOf(
    api.DELETE('/v1/communities/{communityId}/batch-fees/{feeId}/waive', {
      params: { path: { communityId, feeId } },
    }),
  );

/**
 * `useAddWeeks` awaits these one by one and stops at the first that fails, so the classes are made
 * in order.
 */
export const createClass = (path: BatchIds, body: NewClass) =>
  answerOf(api.POST(`${BATCH}/sessions`, { params: { path }, body }));

export const changeClass = (path: BatchIds, sessionId: string, body: ClassChange) =>
  answerOf(api.PATCH(`${BATCH}/sessions/{sessionId}`, { params: { path: { ...path, sessionId } }, body }));

/**
 * Names longer than 120 characters are cut, which can cost a long one its file ending.
 */
export const addClassFile = (path: BatchIds, sessionId: string, file: { assetId: string; name: string }) =>
  answerOf(
    api.POST(`${BATCH}/sessions/{sessionId}/files`, {
      params: { path: { ...path, sessionId } },
      body: { assetId: file.assetId, name: file.name.slice(0, 120) },
    }),
  );

export const removeClassFile = (path: BatchIds, sessionId: string, fileId: string) =>
  answerOf(
    api.DELETE(`${BATCH}/sessions/{sessionId}/files/{fileId}`, {
      params: { path: { ...path, sessionId, fileId } },
    }),
  );

/**
 * Marks go out for one class at a time, each tied to a place and not to a person.
 */
export const saveAttendance = (
  path: BatchIds,
  sessionId: string,
  marks: { placeId: string; mark: AttendanceMark }[],
) =>
  answerOf(
    api.PUT(`${BATCH}/sessions/{sessionId}/attendance`, {
      params: { path: { ...path, sessionId } },
      body: { marks },
    }),
  );
