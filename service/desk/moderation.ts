/*
 * Answers two questions for whoever may review a community: how the past week went, and which
 * posts wait now. Each route first gets the community through `mayManage`, with the right
 * "moderation.review". The queue joins the posts that are held with the decisions that hold them,
 * then narrows the result to the groups this person covers. Fields meant for the store alone are
 * taken off by `decisionView` before anything is sent.
 */
import type { HeldItem, ModerationDecision } from '@/contract/moderation';
import type { AnswerOf } from '../frame/AnswerOf';
import { ruleSetOf } from '../chat/phrases';
import { mayRestrict } from '../communities/members';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { say } from '../frame/words';
import { covers, may, mayManage, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { decisionsOf, headingOf, heldMessages, PHOTOS_WAIT, type StoredDecision } from './decisions';

const WEEK = 7 * 86_400_000;

/** A reason of ours in the reader's language; the app has words for the others. */
export const reasonFor = ({ locale }: Person, reason: string | null) =>
  reason === PHOTOS_WAIT ? say(PHOTOS_WAIT, locale) : reason;

/**
 * With an empty team `some` finds nobody, so the creator may judge. One team member with the right
 * to review, in that group if one is given, is enough to end this.
 */
export const mayJudgeSelf = (community: StoredCommunity, who: string, groupId?: string) =>
  community.creatorId === who &&
  !community.team.some(({ personId }) => may(community, personId, 'moderation.review', groupId));

/** As the app reads it. */
export const decisionView = (
  { personId: _personId, post: _post, warnedFor: _warnedFor, ...decision }: StoredDecision,
  me: Person,
): AnswerOf<StoredDecision, ModerationDecision> => ({ ...decision, reason: reasonFor(me, decision.reason) });

/**
 * Gives null for somebody who has left, as the name is looked up through the current membership.
 */
export const namedBy = (world: World, community: StoredCommunity, person: string | null) => {
  const member = community.members.find(({ personId }) => personId === person);
  return member ? { displayName: personBy(world, member.personId).displayName, alias: member.alias } : null;
};

/** What waits for this person of the team, each post with the decision that holds it now. */
export function heldItems(world: World, community: StoredCommunity, me: Person): HeldItem[] {
  const waiting = new Map(heldMessages(community).map((message) => [message.id, message]));
  const holds = decisionsOf(community).filter(({ action }) => action === 'hold');
  // A post can be held more than once. A Map keeps the last value for a key and decisions are
  // stored newest last, so with holds h1 and then h2 on one post, only h2 remains and h1 is
  // skipped below.
  const latest = new Map(holds.map((decision) => [decision.subjectId, decision]));
  return holds.flatMap((decision) => {
    const message = waiting.get(decision.subjectId);
    if (!message || latest.get(message.id) !== decision || !covers(community, me.id, message.groupId))
      return [];
    const { id, groupId, body, attachments, createdAt } = message;
    // Looked up afresh, as the membership may have changed since the hold. The id is sent only if
    // this person may restrict the writer; otherwise null replaces the one stored in the decision.
    const writer = community.members.find(({ personId }) => personId === message.authorId);
    return [
      {
        decision: {
          ...decisionView(decision, me),
          membershipId: writer && mayRestrict(community, me, writer) ? writer.id : null,
        },
        message: { id, groupId, title: headingOf(message), body, attachments, createdAt },
        member: namedBy(world, community, decision.personId),
      },
    ];
  });
}

/** When the last held post was decided. */
export const clearedOf = keptFor((_community: StoredCommunity): { at: string | null } => ({ at: null }));

on('GET /v1/communities/{communityId}/moderation/summary', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const since = new Date(Date.now() - WEEK).toISOString();
  // ISO times in UTC sort as text in the order of time, so comparing strings is enough.
  const isNew = ({ createdAt }: { createdAt: string }) => createdAt >= since;
  const decisions = decisionsOf(community);
  // `held` goes by evidence: a photo that merely waits has none and is not counted, while a hold
  // with an empty list of hits is. Decisions that keep a post are left out too. An appeal counts
  // by its own date, not by that of its decision.
  return {
    aiCheck: ruleSetOf(community).rules.some(({ kind, enabled }) => kind === 'ai_intent' && enabled),
    week: {
      checked: community.groups.reduce((sum, { messages }) => sum + messages.filter(isNew).length, 0),
      held: decisions.filter((decision) => decision.evidence && !decision.post && isNew(decision)).length,
      appeals: decisions.filter(({ appeal }) => appeal && isNew(appeal)).length,
    },
    clearedAt: clearedOf(community).at,
  };
});

on('GET /v1/communities/{communityId}/moderation/queue', ({ world, me, path }) =>
  heldItems(world, mayManage(world, me, path.communityId, 'moderation.review'), me),
);
