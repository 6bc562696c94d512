/*
 * Takes a member out of a group, and takes that decision back. The removal keeps the old
 * membership in a note on the group and stops the plans bought for it. The way back reads this
 * note and the payments to tell whether the person is put in at once or may only join again. Both
 * routes look the person up by their membership in the community, and tell them how it ended.
 */
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten, type Both } from '../frame/words';
import {
  afterWait,
  forgetRemovals,
  letIn,
  mustHaveRoom,
  noteRemoval,
  removalsOf,
} from '../groups/joinRequests';
import { hasPaidFor, planThatOpens } from '../groups/wayBack';
import { isInFree } from '../money/bought';
import { closeAccess } from '../money/planAccess';
import { goOnWithPlans, stopPlans } from '../money/endPlans';
import type { StoredSubscription } from '../money/storedSubscriptions';
import { dateWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { groupMember, isStaff, managedGroup, mayManage, membershipOf } from '../world/access';

/**
 * Said when one of their plans for this group has stopped and no paid time reaches beyond the
 * wait.
 */
const STOPPED: Both = {
  en: 'You were removed from this group. Your plan has stopped, and you are not charged again.',
  hi: 'आपको इस ग्रुप से हटा दिया गया। आपका प्लान बंद हो गया है, और अब इसके पैसे नहीं कटेंगे।',
};

/** Their paid time outlasts the wait: it lets them in again. */
function mayComeBack({ currentPeriodEnd }: StoredSubscription, from: string): Both {
  const [after, end] = [dateWords(from), dateWords(currentPeriodEnd)];
  return {
    en: `You were removed from this group. You can come back after ${after.en}. Your plan runs until ${end.en}, and you are not charged again.`,
    hi: `आपको इस ग्रुप से हटा दिया गया। आप ${after.hi} के बाद वापस आ सकते हैं। आपका प्लान ${end.hi} तक चलेगा, और अब इसके पैसे नहीं कटेंगे।`,
  };
}

on('DELETE /v1/communities/{communityId}/groups/{groupId}/members/{membershipId}', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = managedGroup(community, me, path.groupId);
  const who = community.members.find(({ id }) => id === path.membershipId)?.personId;
  if (who && isStaff(community, who)) refuse(403, 'staff.not_allowed', 'The team is in every group');
  const was = who && groupMember(group, who);
  if (!was) return refuse(404, 'group.not_member', 'This person is not in the group');
  // Asked while the person is still among the members. The answer is kept as letInFree in the
  // note, where the way back finds it.
  const isFree = isInFree(group, who);
  // A new list takes the place of the old one, and the record in was stays whole for the note.
  group.members = group.members.filter(({ personId }) => personId !== who);
  noteRemoval(group, who, isFree ? { ...was, letInFree: true } : was);
  // Nobody goes on paying for a group that they cannot open. What is paid for opens it again once they have waited.
  const { ended, running } = stopPlans(world, (each) => each.buyerId === who && each.group?.id === group.id);
  // Plans that are still running keep their access, for their paid time may let the person in
  // again.
  for (const plan of ended) closeAccess(world, plan);
  const own = [...ended, ...running];
  // Of a plan for another group, which only brought this one along, its buyer decides.
  const other = own.length > 0 ? undefined : planThatOpens(world, community, group, who);
  // A plan that stops at the end of its period anyway needs no hint on how to cancel it.
  const goesOn = other?.cancelAtPeriodEnd ? undefined : other;
  const hasStopped = own.some(({ imported }) => !imported);
  const from = afterWait(new Date().toISOString());
  // If the wait ends on the 10th, a period until the 20th gives the message about coming back, and
  // one until the 5th gives STOPPED. The times are compared as text, which needs the same ISO form
  // on both sides.
  const paid = running.find(({ imported, currentPeriodEnd }) => !imported && currentPeriodEnd > from);
  notify(world, who, {
    type: 'group.removed',
    title: asWritten(community.name, group.name),
    body: goesOn
      ? 'You were removed from this group. Your plan goes on without it. You can cancel it here.'
      : paid
        ? mayComeBack(paid, from)
        : hasStopped
          ? STOPPED
          : 'You were removed from this group.',
    communityId: community.id,
    link: goesOn ? `/subscriptions/${goesOn.id}` : `/community/${community.id}`,
  });
  return { ok: true };
});

on('PUT /v1/communities/{communityId}/groups/{groupId}/members/{membershipId}', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = managedGroup(community, me, path.groupId);
  const who = community.members.find(({ id }) => id === path.membershipId)?.personId;
  if (!who || !membershipOf(community, who))
    return refuse(404, 'membership.not_found', 'This person is not a member');
  // Somebody may have been removed more than once, and the latest note tells how they last stood.
  const last = removalsOf(group).findLast(({ personId }) => personId === who);
  // A colleague was faster, or they have come back by themselves.
  if (!last || groupMember(group, who)) return { ok: true };
  // Asked before the notes are dropped and the plans go on, so that it sees things as the removal
  // left them.
  const hasPaid = hasPaidFor(world, community, group, who);
  const isIn = hasPaid || !!last.was?.letInFree;
  // Whoever has paid gets in without a check for room. For the others it comes before any change,
  // so a full group leaves the removal as it was.
  if (isIn && !hasPaid) mustHaveRoom(group);
  forgetRemovals(group, who);
  // Picks plans by the same buyer and group as the removal did when it stopped them.
  goOnWithPlans(world, (each) => each.buyerId === who && each.group?.id === group.id);
  if (isIn) {
    // This has to come first: the old details are copied onto the membership that the group holds
    // afterwards.
    letIn(group, who);
    // With what they had not read, and muted where they wanted no alerts.
    Object.assign(groupMember(group, who)!, last.was);
  }
  notify(world, who, {
    type: 'group.approved',
    title: asWritten(community.name, group.name),
    body: isIn ? 'You are in. Say hello!' : 'The decision was taken back. You can join again.',
    communityId: community.id,
    link: `/community/${community.id}/groups/${group.id}`,
  });
  return { ok: true };
});
