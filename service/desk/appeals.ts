/*
 * Lets members ask for another look at what moderators decided about them, and lets the team
 * uphold or reverse it. An appeal lives on its decision, so the list of decisions is the only
 * state, and one decision has at most one appeal. It starts as open and ends as upheld or
 * reversed, or passes to the platform when its time runs out. Whoever lists, decides or opens the
 * photos of an appeal must pass isTheirs, which judges by the group of the post in question.
 */
import { APPEAL_MS } from '@/contract/agreed/waits';
import type { ModerationAppeal } from '@/contract/moderation';
import { putBack, takenDownOf } from '../chat/takenDown';
import { checkOneOf, checkText } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { hasCome } from '../frame/indiaDays';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { opensFiles } from '../uploads/storedAssets';
import { notify } from '../people/notifications';
import { approveHeld } from './review';
import { communityBy, may, mayManage, membershipOf } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { audit } from '../communities/audit';
import {
  decisionsOf,
  heldMessages,
  recordLink,
  STRIKE_DAYS,
  type StoredDecision,
  strikesOf,
} from './decisions';
import { isOut, wasTakenOut } from '../communities/takeOut';
import { decisionView, mayJudgeSelf, namedBy, reasonFor } from './moderation';
import { tellModerators } from './tellModerators';

/** Also after it was taken down. */
function postOf(community: StoredCommunity, { subjectId }: StoredDecision): ModerationAppeal['post'] {
  // Live messages are searched before those taken down. Nothing is found when the decision was
  // about a member rather than a post, which gives null.
  const post = [
    ...community.groups.flatMap(({ messages }) => messages),
    ...takenDownOf(community).flatMap(({ messages }) => messages),
  ].find(({ id }) => id === subjectId);
  if (!post) return null;
  const { groupId, createdAt, body, attachments } = post;
  return { groupId, createdAt, body, attachments };
}

/** What is decided about one report comes within this time: a mute with its warning, a ban with its removal. */
const SAME_MS = 60_000;

/**
 * Works in both directions and excludes the full minute: a warning at 12:00:00 and a mute at
 * 12:00:59 belong together, one at 12:01:00 does not.
 */
const isBeside = (a: StoredDecision, b: StoredDecision) =>
  a.personId === b.personId && Math.abs(Date.parse(a.createdAt) - Date.parse(b.createdAt)) < SAME_MS;

/**
 * As it was reported, and as it would go up again: its writer may have changed it in between. What somebody was muted or
 * banned for is kept with the warning or the removal.
 */
function appealedPost(community: StoredCommunity, decision: StoredDecision) {
  // A decision about a member often has no post of its own, so the latest one beside it that kept
  // a post stands in. Any other decision speaks for itself.
  const told =
    decision.post || decision.subjectKind !== 'member'
      ? decision
      : decisionsOf(community).findLast((each) => each.post && isBeside(each, decision));
  const [reported, now] = [told?.post, postOf(community, decision)];
  if (!reported || !now) return reported ?? now;
  // Group, time and attachments are those of the report; only the text shows both states. "Buy
  // now" changed to "Hello" reads "Buy now → Hello", an unchanged text appears once, and two empty
  // ones give null.
  return { ...reported, body: [...new Set([reported.body, now.body])].filter(Boolean).join(' → ') || null };
}

/** Who works in some groups only answers for the posts there. */
function isTheirs(community: StoredCommunity, who: string, decision: StoredDecision) {
  // Without any post the group is undefined, and the permission is then asked for the community as
  // a whole.
  const groupId = appealedPost(community, decision)?.groupId;
  // Somebody on the team who was the subject needs a further right to judge their own case.
  return (
    may(community, who, 'moderation.review', groupId) &&
    (decision.personId !== who || mayJudgeSelf(community, who, groupId))
  );
}

/** What was taken down closes its photos; whoever looks again still opens them. */
opensFiles.push((world, who, { id }) =>
  world.communities.some((community) =>
    decisionsOf(community).some(
      (decision) =>
        decision.appeal?.status === 'open' &&
        appealedPost(community, decision)?.attachments?.some(({ assetId }) => assetId === id) &&
        isTheirs(community, who, decision),
    ),
  ),
);

on('GET /v1/communities/{communityId}/moderation/appeals', ({ world, me, path, query }) => {
  // Only the first gate: each appeal below must also pass isTheirs, so a moderator of some groups
  // gets a shorter list. Without a status in the query, appeals of every status are returned.
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  return decisionsOf(community).flatMap((decision) => {
    const { appeal, personId } = decision;
    if (!appeal || (query.status && appeal.status !== query.status)) return [];
    if (!isTheirs(community, me.id, decision)) return [];
    return [
      {
        ...appeal,
        decision: { ...appeal.decision, reason: reasonFor(me, appeal.decision.reason) },
        member: namedBy(world, community, personId),
        post: appealedPost(community, decision),
      },
    ];
  });
});

/** Why somebody may not post for now: as the mute says, else the warning that came with it. */
function whyMuted(decisions: StoredDecision[], mutedUntil: string | null | undefined) {
  // A mute that has run out needs no reason any more.
  if (!mutedUntil || hasCome(mutedUntil)) return null;
  const standing = decisions.filter(({ overturned }) => !overturned);
  // The end time ties the member's present silence to the decision that set it, so a mute that
  // ended at another time doesn't lend its reason.
  const mute = standing.findLast(({ action, until }) => action === 'mute' && until === mutedUntil);
  if (!mute) return null;
  const warning = standing.findLast((each) => each.action === 'warn' && isBeside(each, mute));
  return mute.reason ?? warning?.reason ?? null;
}

/** Whoever was put out can still read why, and ask for another look. */
on('GET /v1/communities/{communityId}/moderation/me', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  // Only the caller's own decisions leave this route, which is why it can do without a team
  // permission.
  const decisions = decisionsOf(community).filter(({ personId }) => personId === me.id);
  const mutedUntil = community.members.find(({ personId }) => personId === me.id)?.silencedUntil;
  return {
    decisions: decisions.map((decision) => decisionView(decision, me)).toReversed(),
    standing: {
      statusReason: reasonFor(me, whyMuted(decisions, mutedUntil)),
      strikes: strikesOf(community, me.id),
      strikeDays: STRIKE_DAYS,
      mutedUntil,
    },
  };
});

on(
  'POST /v1/communities/{communityId}/moderation/decisions/{decisionId}/appeal',
  ({ world, me, path, body }) => {
    const community = communityBy(world, path.communityId);
    // Somebody else's decision is answered like one that doesn't exist, so ids can't be tried out.
    const decision = decisionsOf(community).find(
      ({ id, personId }) => id === path.decisionId && personId === me.id,
    );
    if (!decision) return refuse(404, 'decision.not_found', 'This decision does not exist');
    // Allow and unmute took nothing from the member, so there is nothing to undo.
    if (decision.appeal || decision.overturned || ['allow', 'unmute'].includes(decision.action))
      refuse(409, 'decision.not_appealable', 'This can no longer be appealed');
    // The appeal keeps its own copy of these fields, so it tells what was appealed without the
    // whole decision.
    const { action, reason, decidedBy, ai, subjectId, subjectKind } = decision;
    const now = Date.now();
    // The text is checked while this object is being built, so a refused text leaves the decision
    // without an appeal.
    decision.appeal = {
      id: nextId(),
      decisionId: decision.id,
      decision: { action, reason, decidedBy, ai, subjectId, subjectKind },
      status: 'open',
      text: checkText(body, 'text', { max: 1000 }),
      createdAt: new Date(now).toISOString(),
      decidedAt: null,
      decisionNote: null,
      escalateAt: new Date(now + APPEAL_MS).toISOString(),
    };
    tellModerators(world, community, {
      type: 'moderation.appeal',
      about: me.displayName,
      body: 'Asks for another look',
      lane: 'appeals',
      to: (who) => isTheirs(community, who, decision),
      // A function and not a value, so that whoever calls it later sees the status of that moment.
      waits: () => decision.appeal?.status === 'open',
    });
    return decision.appeal;
  },
);

/** Undoes what was decided, as far as it still stands. */
function reverse(world: World, community: StoredCommunity, decision: StoredDecision) {
  // Set before anything else, since muteEnd below skips overturned mutes and would otherwise count
  // this one again.
  decision.overturned = true;
  // A message still in the queue was never taken down, so it is approved; otherwise whatever this
  // decision took down is put back.
  const held = heldMessages(community).find(({ id }) => id === decision.subjectId);
  if (held) approveHeld(world, community, held);
  else putBack(world, community, decision.id);
  const member = community.members.find(({ personId }) => personId === decision.personId);
  // The rest changes a membership, which a decision about a post never touched.
  if (!member || decision.subjectKind !== 'member') return;
  // Worked out anew instead of cleared, because another mute may still run: with mutes until the
  // 5th and the 9th, taking back the second leaves the 5th.
  if (decision.action === 'mute') member.silencedUntil = muteEnd(community, member.personId);
  // Coming back is theirs to choose.
  if (PUT_OUT.includes(decision.action) && isOut(member) && !isOutAgain(community, decision))
    Object.assign(member, { status: 'left', letBack: true });
}

const PUT_OUT = ['ban', 'remove'];

const aboutMember = (community: StoredCommunity, who: string | null) =>
  decisionsOf(community).filter(({ personId, subjectKind }) => personId === who && subjectKind === 'member');

/** By the mutes that still stand. Whoever was let post again, or put out, has none from before. */
function muteEnd(community: StoredCommunity, who: string) {
  const all = aboutMember(community, who);
  // Without such a decision the index is -1, so the slice starts at 0 and takes them all.
  const ended = all.findLastIndex(({ action }) => action === 'unmute' || PUT_OUT.includes(action));
  const ends = all
    .slice(ended + 1)
    .flatMap(({ action, overturned, until }) => (action === 'mute' && !overturned && until ? until : []));
  // The latest end wins, whichever mute was given last. Null means that they may post.
  return ends.toSorted().at(-1) ?? null;
}

/** Nothing keeps them out any more, and they have not come back yet. */
const mayJoinAgain = (
  community: StoredCommunity,
  { action, subjectKind, overturned, personId }: StoredDecision,
) =>
  overturned &&
  subjectKind === 'member' &&
  PUT_OUT.includes(action) &&
  personId !== null &&
  !membershipOf(community, personId) &&
  !wasTakenOut(community, personId);

/** They were put out again, for another reason: that stands. */
function isOutAgain(community: StoredCommunity, decision: StoredDecision) {
  // The list holds the very same decision objects, so indexOf finds this one by identity, and only
  // what was decided after it counts.
  const all = aboutMember(community, decision.personId);
  return all
    .slice(all.indexOf(decision) + 1)
    .some(({ action, overturned }) => PUT_OUT.includes(action) && !overturned);
}

on('POST /v1/communities/{communityId}/moderation/appeals/{appealId}/decide', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const outcome = checkOneOf(body, 'outcome', ['uphold', 'reverse']);
  const decision = decisionsOf(community).find(({ appeal }) => appeal?.id === path.appealId);
  // An appeal outside the caller's groups gets the same answer as a missing one.
  if (!decision?.appeal || !isTheirs(community, me.id, decision))
    return refuse(404, 'appeal.not_found', 'This appeal does not exist');
  // This also stops the team once the appeal has passed to the platform, since its status is then
  // no longer open.
  if (decision.appeal.status !== 'open') refuse(409, 'appeal.decided', 'This was decided already');
  // Has to run before mayJoinAgain below, which reads the overturned mark and the membership that
  // this changes.
  if (outcome === 'reverse') reverse(world, community, decision);
  Object.assign(decision.appeal, {
    status: outcome === 'reverse' ? 'reversed' : 'upheld',
    decidedAt: new Date().toISOString(),
  });
  audit(community, {
    by: me,
    action: outcome === 'reverse' ? 'appeal.reversed' : 'appeal.upheld',
    target: { kind: decision.subjectKind, id: decision.subjectId },
    aboutId: decision.personId,
  });
  // False for an upheld decision, and also when another removal still stands; the member is then
  // not told that they can join.
  const isFree = mayJoinAgain(community, decision);
  // A decision without a person has nobody to tell. A mute taken back is announced as an unmute,
  // every other outcome as a decided appeal.
  if (decision.personId)
    notify(world, decision.personId, {
      type:
        decision.action === 'mute' && outcome === 'reverse'
          ? 'community.unmute'
          : 'moderation.appeal_decided',
      title: asWritten(community.name),
      body: isFree
        ? 'The decision was taken back. You can join again.'
        : outcome === 'reverse'
          ? 'The decision was taken back'
          : 'The decision stays as it is',
      communityId: community.id,
      link: isFree ? `/community/${community.id}` : recordLink(community),
    });
  return decision.appeal;
});

// What a team leaves unanswered is decided by the platform.
everySecond((world) => {
  // Both times are ISO strings in UTC, so comparing them as text is enough. Only open appeals move
  // on, so one that was decided in time keeps its outcome, and none is moved twice.
  const now = new Date().toISOString();
  for (const community of world.communities)
    for (const { appeal } of decisionsOf(community))
      if (appeal?.status === 'open' && appeal.escalateAt <= now) appeal.status = 'platform';
});
