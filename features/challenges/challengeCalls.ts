import type { ChallengeChange, NewChallenge, SentCheckin } from '@/contract/challenge';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const CHALLENGES = '/v1/communities/{communityId}/challenges';
const ONE = '/v1/communities/{communityId}/challenges/{challengeId}';

export interface ChallengeIds {
  communityId: string;
  challengeId: string;
}

export const createChallenge = (communityId: string, body: NewChallenge) =>
  answerOf(api.POST(CHALLENGES, { params: { path: { communityId } }, body }));

export const changeChallenge = (path: ChallengeIds, body: ChallengeChange) =>
  answerOf(api.PATCH(ONE, { params: { path }, body }));

export const signUp = (path: ChallengeIds, on: boolean) => {
  const params = { path };
  return answerOf(on ? api.PUT(`${ONE}/signup`, { params }) : api.DELETE(`${ONE}/signup`, { params }));
};

/** A second one, under another key, adds to the day's amount. */
export const checkIn = (path: ChallengeIds, sent: SentCheckin, clientKey: string) =>
  answerOf(api.POST(`${ONE}/checkin`, { params: { path }, body: { ...sent, clientKey } }));

export const deleteCheckin = (path: ChallengeIds & { checkinId: string }) =>
  answerOf(api.DELETE(`${ONE}/checkins/{checkinId}`, { params: { path } }));
