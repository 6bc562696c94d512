/*
 * Keeps what members leave for the team when they would like to hear from it, in one list for each
 * community. Such a request is open while its answeredAt is null, and asking again meanwhile adds
 * nothing. It is closed by the team's own endpoint or by answerRequests, while forgetRequests
 * takes it out of the list altogether. The list shown to the team leaves out closed requests and
 * those of people who have left.
 */
import type { LeftRequest } from '@/contract/consults';
import { nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { notify, whileWaiting } from '../people/notifications';
import { may, mayManage, membershipOf, mySide } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { askerIn, consultTeam } from './consultView';

interface StoredRequest {
  id: string;
  personId: string;
  createdAt: string;
  /** When the team came to answer it. */
  answeredAt: string | null;
}

/** Oldest first. */
export const leftRequestsOf = keptFor((_community: StoredCommunity): StoredRequest[] => []);

/** The team writes to a member: that answers what they had asked for. Says whether there was anything. */
export function answerRequests(community: StoredCommunity, memberId: string, at: string) {
  // Only open ones are taken, so a request that was answered before keeps its first time.
  const open = leftRequestsOf(community).filter(
    ({ personId, answeredAt }) => personId === memberId && !answeredAt,
  );
  for (const request of open) request.answeredAt = at;
  return open.length > 0;
}

/** They talk in a paid chat instead. */
export function forgetRequests(community: StoredCommunity, memberId: string) {
  // The list is emptied and filled in place, because the notifications of the POST below hold on
  // to this same array. With a new array, their check for the request would go on finding it.
  // Answered requests of this member go as well.
  const requests = leftRequestsOf(community);
  requests.splice(0, requests.length, ...requests.filter(({ personId }) => personId !== memberId));
}

const view = (
  world: World,
  community: StoredCommunity,
  { id, createdAt, personId }: StoredRequest,
): LeftRequest => ({
  id,
  createdAt,
  member: askerIn(world, community, personId),
});

on('GET /v1/communities/{communityId}/consult/requests', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'consult.manage');
  return {
    // Who has left the community can no longer be written to.
    requests: leftRequestsOf(community)
      .filter(({ answeredAt, personId }) => !answeredAt && membershipOf(community, personId))
      .map((request) => view(world, community, request)),
  };
});

on('POST /v1/communities/{communityId}/consult/requests', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const requests = leftRequestsOf(community);
  // Asking again is asking once.
  if (requests.some(({ personId, answeredAt }) => personId === me.id && !answeredAt)) return { ok: true };
  // The object itself is held for the notification below, which compares by identity and reads
  // answeredAt as it is by then.
  const request = keep<StoredRequest>(requests, {
    id: nextId(),
    personId: me.id,
    createdAt: new Date().toISOString(),
    answeredAt: null,
  });
  // It is answered in the member's direct chat.
  for (const personId of consultTeam(community).filter((id) => may(community, id, 'inbox.manage')))
    notify(world, personId, {
      type: 'consult.left',
      title: asWritten(community.name, me.displayName),
      body: 'Would like to hear from you',
      communityId: community.id,
      link: `/community/${community.id}/consult`,
      until: whileWaiting(() => requests.includes(request) && !request.answeredAt),
    });
  return { ok: true };
});

on('POST /v1/communities/{communityId}/consult/requests/{requestId}/answered', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'consult.manage');
  const request = leftRequestsOf(community).find(({ id }) => id === path.requestId);
  if (!request) return refuse(404, 'request.not_found', 'This request does not exist');
  // A second call leaves the first time as it was and gives the same answer, so two of the team
  // can both press it.
  request.answeredAt ??= new Date().toISOString();
  return view(world, community, request);
});
