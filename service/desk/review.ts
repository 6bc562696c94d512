import type { Review } from '@/contract/moderation';
import { messageView, type Place } from '../chat/messageView';
import { goOut } from '../chat/sendMessage';
import { holdAgain, takeDown } from '../chat/takenDown';
import { audit } from '../communities/audit';
import { decisionsOf, heldMessages, membershipIdOf, recordLink, type StoredDecision } from './decisions';
import { actOnMember, restrictable } from '../communities/members';
import { clearedOf, decisionView, heldItems } from './moderation';
import { checkOneOf, checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import type { Said } from '../frame/inHindi';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { covers, managedGroup, mayManage } from '../world/access';
import type { Person } from '../world/Person';
import { messageBy } from '../world/posts';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';

/*
 * Reports, mutes and appeals:
 *
 * 1. A report holds the post as it was until the team has decided, whatever its writer changes or deletes.
 * 2. A post is decided once, and whoever comes second reads what became of it. Whoever held back the wrong one puts it up.
 * 3. You can ask for another look at what was decided about you; whoever is banned asks about the ban first.
 *    Once it is taken back, they are in their groups as before.
 * 4. Whoever looks again reads what was reported, and what would go up again.
 * 5. A mute lasts as long as the longest that still stands, and an appeal takes back its own alone.
 * 6. What the team leaves unanswered goes to the platform.
 * 7. A child or a life at risk comes first, and rings in words of its own. Nobody takes such a report back.
 * 8. Whoever deletes their account takes their words along, also those that were reported or taken down.
 */

/** A held post goes out now: at its old place, members who have read on would never find it. */
export function approveHeld(world: World, community: StoredCommunity, message: StoredMessage) {
  const group = community.groups.find(({ id }) => id === message.groupId)!;
  const place: Place = { world, community, group };
  Object.assign(message, { moderationStatus: 'approved', moderationNote: null });
  if (message.publishedAt) {
    const now = new Date().toISOString();
    Object.assign(message, { publishedAt: now, createdAt: now });
    group.messages = [...group.messages.filter((each) => each !== message), message];
    goOut(place, message);
  }
  // Its writer and the team have the post already, marked as held.
  const updated = { type: 'message.updated', message: messageView(place, message, null) } as const;
  world.publish(`group:${group.id}`, updated, message.hiddenFor);
}

interface Decided extends Omit<Review, 'then'> {
  decisionId: string;
  /** What is done to the writer. */
  also?: Review['then'];
}

/** For whoever was slower: a colleague may have decided the opposite. */
function whatBecame({ groups }: StoredCommunity, decision: StoredDecision | undefined): Said {
  const post = groups.flatMap(({ messages }) => messages).find(({ id }) => id === decision?.subjectId);
  if (!post) return 'It was removed meanwhile.';
  return post.moderationStatus === 'approved'
    ? 'It was approved meanwhile. The post is up.'
    : 'This post was decided already';
}

/** The only way to decide about a held post, wherever the team sees it. A second decision is refused. */
export function reviewPost(
  world: World,
  community: StoredCommunity,
  me: Person,
  { decisionId, outcome, also, note, notAProblem, instead }: Decided,
) {
  const decision = decisionsOf(community).find(({ id }) => id === decisionId);
  if (decision && instead) holdAgain(community, decision, (groupId) => covers(community, me.id, groupId));
  const held = heldItems(world, community, me).find((each) => each.decision.id === decisionId);
  if (!held?.message || !decision) return refuse(409, 'decision.reviewed', whatBecame(community, decision));
  const group = managedGroup(community, me, held.message.groupId);
  const message = messageBy(group, held.message.id);
  const approved = outcome === 'approve';
  const writerId = also && membershipIdOf(community, message.authorId);
  // Refused before anything is decided.
  if (writerId) restrictable(community, me, writerId);

  if (approved) approveHeld(world, community, message);
  else takeDown({ world, community, group }, message, decision);
  Object.assign(decision, {
    action: approved ? 'allow' : 'remove',
    decidedBy: 'human',
    ...(note && { reason: note }),
  });
  // What they asked for has happened.
  if (approved && decision.appeal && !decision.appeal.decidedAt)
    Object.assign(decision.appeal, { status: 'reversed', decidedAt: new Date().toISOString() });
  if (!heldMessages(community).length) clearedOf(community).at = new Date().toISOString();
  audit(community, {
    by: me,
    action: approved ? 'post.approved' : 'post.removed',
    target: { kind: 'message', id: message.id },
    aboutId: message.authorId,
    reason: note,
    metadata: notAProblem ? { notAProblem } : {},
  });
  notify(world, message.authorId, {
    type: approved ? 'moderation.approved' : 'moderation.removed',
    title: asWritten(community.name, group.name),
    body: approved ? 'Your post is up now' : 'The team removed your post',
    communityId: community.id,
    link: approved ? `/community/${community.id}/groups/${group.id}` : recordLink(community),
  });
  if (also && writerId)
    actOnMember(
      world,
      community,
      me,
      { membershipId: writerId, action: also, hours: 24, reason: note },
      { withPost: true },
    );
  return decisionView(decision, me);
}

on(
  'POST /v1/communities/{communityId}/moderation/decisions/{decisionId}/review',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'moderation.review');
    if (body.then) mayManage(world, me, path.communityId, 'members.manage');
    return reviewPost(world, community, me, {
      decisionId: path.decisionId,
      outcome: checkOneOf(body, 'outcome', ['approve', 'remove']),
      also: body.then && checkOneOf(body, 'then', ['mute', 'warn', 'ban']),
      note: body.note ? checkText(body, 'note', { max: 500 }) : undefined,
      notAProblem: body.notAProblem === true || undefined,
      instead: body.outcome === 'approve' && body.instead === 'remove' ? 'remove' : undefined,
    });
  },
);
