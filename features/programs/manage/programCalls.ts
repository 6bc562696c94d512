import type { DayToSave, ProgramChange, ProgramKind } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const PROGRAM = '/v1/communities/{communityId}/programs/{programId}';

export interface ProgramIds {
  communityId: string;
  programId: string;
}

export const createProgram = (
  communityId: string,
  body: ProgramChange & { title: string; kind: ProgramKind; days: number },
) =>
  answerOf(api.POST('/v1/communities/{communityId}/programs', { params: { path: { communityId } }, body }));

export const changeProgram = (path: ProgramIds, body: ProgramChange) =>
  answerOf(api.PATCH(PROGRAM, { params: { path }, body }));

export const saveDay = (path: ProgramIds, day: number, body: DayToSave) =>
  answerOf(api.PUT(`${PROGRAM}/days/{day}`, { params: { path: { ...path, day: String(day) } }, body }));

export const swapItem = (path: ProgramIds, day: number, idx: number, swap: string | null) =>
  answerOf(
    api.PUT(`${PROGRAM}/days/{day}/items/{itemIdx}/swap`, {
      params: { path: { ...path, day: String(day), itemIdx: String(idx) } },
      body: { swap },
    }),
  );

export const takeReplyBack = (communityId: string, checkinId: string) =>
  answerOf(
    api.DELETE('/v1/communities/{communityId}/checkins/{checkinId}/reply', {
      params: { path: { communityId, checkinId } },
    }),
  );

export const replyToCheckin = (
  communityId: string,
  checkinId: string,
  body: { reply: string; adjustments: { day: number; note: string }[] },
) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/checkins/{checkinId}/reply', {
      params: { path: { communityId, checkinId } },
      body,
    }),
  );
