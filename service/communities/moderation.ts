import type { HeldItem, ModerationAppeal, ModerationDecision } from '@/contract/moderation';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { findPhrases } from '../chat/phrases';
import { covers, mayManage, membershipOf, mySide, personBy } from '../world/access';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';

const heldBy = (community: StoredCommunity, message: StoredMessage, id: string): ModerationDecision => ({
  id,
  action: 'hold',
  subjectKind: 'message',
  subjectId: message.id,
  reason: message.moderationNote,
  decidedBy: 'model',
  ai: { reason: message.moderationNote, confidence: 0.82 },
  evidence: {
    hits: findPhrases(community, message.groupId, message.body)
      .filter(({ action }) => action !== 'warn')
      .map(({ kind, start, end, phrase }) => ({ kind, start, end, match: phrase })),
  },
  membershipId: membershipOf(community, message.authorId)?.id ?? null,
  strikeNumber: null,
  createdAt: message.createdAt,
  overturned: false,
  appeal: null,
});

const heldMessages = (community: StoredCommunity) =>
  community.groups.flatMap(({ messages }) =>
    messages.filter(({ moderationStatus }) => moderationStatus === 'held'),
  );

/** What was decided about posts and members, the newest last. */
export const decisionsOf = keptFor((community: StoredCommunity): ModerationDecision[] =>
  heldMessages(community).map((message) => heldBy(community, message, demoId(`decision ${message.id}`))),
);

export const recordHold = (community: StoredCommunity, message: StoredMessage) =>
  decisionsOf(community).some(({ subjectId, action }) => subjectId === message.id && action === 'hold') ||
  keep(decisionsOf(community), heldBy(community, message, nextId()));

const namedBy = (world: World, community: StoredCommunity, membershipId: string | null) => {
  const member = community.members.find(({ id }) => id === membershipId);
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
        decision,
        message: { id, groupId, body, createdAt },
        member: namedBy(world, community, decision.membershipId),
      },
    ];
  });
}

on('GET /v1/communities/{communityId}/moderation/queue', ({ world, me, path }) =>
  heldItems(world, mayManage(world, me, path.communityId, 'moderation.review'), me),
);

on('GET /v1/communities/{communityId}/moderation/appeals', ({ world, me, path, query }): ModerationAppeal[] =>
  decisionsOf(mayManage(world, me, path.communityId, 'moderation.review')).flatMap(({ appeal }) =>
    appeal && (!query.status || appeal.status === query.status) ? [appeal] : [],
  ),
);

on('GET /v1/communities/{communityId}/moderation/me', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const { id: membershipId, silencedUntil: mutedUntil } = membershipOf(community, me.id) ?? {};
  const decisions = decisionsOf(community).filter((decision) => decision.membershipId === membershipId);
  const strikes = decisions.filter(({ strikeNumber, overturned }) => strikeNumber && !overturned).length;
  return {
    decisions: decisions.toReversed(),
    standing: { statusReason: null, strikes, strikeDays: 90, mutedUntil },
  };
});

on(
  'POST /v1/communities/{communityId}/moderation/decisions/{decisionId}/appeal',
  ({ world, me, path, body }) => {
    const community = mySide(world, me, path.communityId);
    const decision = decisionsOf(community).find(({ id }) => id === path.decisionId);
    if (!decision || decision.membershipId !== membershipOf(community, me.id)?.id)
      return refuse(404, 'decision.not_found', 'This decision does not exist');
    if (decision.appeal || decision.overturned || decision.action === 'allow')
      refuse(409, 'decision.not_appealable', 'This can no longer be appealed');
    const { action, reason, decidedBy, ai, subjectId, subjectKind } = decision;
    decision.appeal = {
      id: nextId(),
      decisionId: decision.id,
      decision: { action, reason, decidedBy, ai, subjectId, subjectKind },
      status: 'open',
      text: checkText(body, 'text', { max: 1000 }),
      createdAt: new Date().toISOString(),
      decidedAt: null,
      decisionNote: null,
      escalateAt: moment('+3d'),
      member: namedBy(world, community, decision.membershipId),
    };
    return decision;
  },
);
