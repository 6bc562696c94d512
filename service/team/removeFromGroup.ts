import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten, type Both } from '../frame/words';
import { noteRemoval } from '../groups/joinRequests';
import { planThatOpens } from '../groups/wayBack';
import { closeAccess } from '../money/planAccess';
import { endPlans } from '../money/endPlans';
import { notify } from '../people/notifications';
import { groupMember, isStaff, managedGroup, mayManage } from '../world/access';

const STOPPED: Both = {
  en: 'You were removed from this group. Your plan has stopped, and you are not charged again.',
  hi: 'आपको इस ग्रुप से हटा दिया गया। आपका प्लान बंद हो गया है, और अब इसके पैसे नहीं कटेंगे।',
};

on('DELETE /v1/communities/{communityId}/groups/{groupId}/members/{membershipId}', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = managedGroup(community, me, path.groupId);
  const who = community.members.find(({ id }) => id === path.membershipId)?.personId;
  if (who && isStaff(community, who)) refuse(403, 'staff.not_allowed', 'The team is in every group');
  if (!who || !groupMember(group, who))
    return refuse(404, 'group.not_member', 'This person is not in the group');
  group.members = group.members.filter(({ personId }) => personId !== who);
  noteRemoval(group, who);
  // Nobody goes on paying for a group that they cannot open, and what came with its plan closes with it.
  const ended = endPlans(world, (each) => each.buyerId === who && each.group?.id === group.id);
  for (const plan of ended) closeAccess(world, plan);
  // Of a plan for another group, which only brought this one along, its buyer decides.
  const goesOn = ended.length > 0 ? undefined : planThatOpens(world, community, group, who);
  const hasStopped = ended.some(({ route, imported }) => route !== 'store' && !imported);
  notify(world, who, {
    type: 'group.removed',
    title: asWritten(community.name, group.name),
    body: goesOn
      ? 'You were removed from this group. Your plan goes on without it. You can cancel it here.'
      : hasStopped
        ? STOPPED
        : 'You were removed from this group.',
    communityId: community.id,
    link: goesOn ? `/subscriptions/${goesOn.id}` : `/community/${community.id}`,
  });
  return { ok: true };
});
