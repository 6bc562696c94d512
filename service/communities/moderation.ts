import type { HeldItem, ModerationDecision } from '@/contract/moderation';
import { on } from '../frame/on';
import { covers, mayManage, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { decisionsOf, heldMessages, type StoredDecision } from './decisions';

/** As the app reads it. */
export const decisionView = ({ personId: _personId, ...decision }: StoredDecision): ModerationDecision =>
  decision;

export const namedBy = (world: World, community: StoredCommunity, person: string | null) => {
  const member = community.members.find(({ personId }) => personId === person);
  return member ? { displayName: personBy(world, member.personId).displayName, alias: member.alias } : null;
};

/** What waits for this person of the team. */
export function heldItems(world: World, community: StoredCommunity, me: Person): HeldItem[] {
  const waiting = new Map(heldMessages(community).map((message) => [message.id, message]));
  return decisionsOf(community).flatMap((decision) => {
    const message = waiting.get(decision.subjectId);
    if (!message || decision.action !== 'hold' || !covers(community, me.id, message.groupId)) return [];
    const { id, groupId, body, createdAt } = message;
    return [
      {
        decision: decisionView(decision),
        message: { id, groupId, body, createdAt },
        member: namedBy(world, community, decision.personId),
      },
    ];
  });
}

on('GET /v1/communities/{communityId}/moderation/queue', ({ world, me, path }) =>
  heldItems(world, mayManage(world, me, path.communityId, 'moderation.review'), me),
);
