import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const CHEER = '/v1/communities/{communityId}/challenges/{challengeId}/checkins/{checkinId}/cheer';

interface Cheer {
  communityId: string;
  challengeId: string;
  checkinId: string;
  on: boolean;
}

/** Cheers someone's day, or takes the cheer back. */
export function cheerCheckin({ on, ...path }: Cheer) {
  const at = { params: { path } };
  return answerOf(on ? api.PUT(CHEER, at) : api.DELETE(CHEER, at));
}
