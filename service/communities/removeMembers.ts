import type { BulkRemoval } from '@/contract/members';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { grantOf, mayManage } from '../world/access';
import { actOnMember, memberView } from './members';

const MOST = 100;

on('POST /v1/communities/{communityId}/members/remove', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const ids = Array.isArray(body.membershipIds) ? [...new Set(body.membershipIds)] : [];
  if (ids.length === 0 || ids.length > MOST)
    refuseFields({ path: ['membershipIds'], code: 'invalid_value', message: `Expected 1 to ${MOST} ids` });
  const reason = body.reason ? checkText(body, 'reason', { max: 500 }) : undefined;
  const answer: BulkRemoval = { removed: [], skipped: [] };
  for (const membershipId of ids) {
    const member = community.members.find(({ id }) => id === membershipId);
    const isTeam = member && grantOf(community, member.personId) && me.id !== community.creatorId;
    const why =
      (!member && 'not_found') ||
      (member?.personId === community.creatorId && 'owner') ||
      (member?.personId === me.id && 'self') ||
      (member?.status !== 'active' && 'not_present') ||
      (isTeam && 'team');
    if (why) {
      answer.skipped.push({ membershipId, reason: why });
      continue;
    }
    // Whoever removes many is told that the reason stays with the team.
    actOnMember(
      world,
      community,
      me,
      { membershipId, action: 'remove', hours: 24, reason },
      { forLog: true },
    );
    answer.removed.push(membershipId);
  }
  return answer;
});

on('GET /v1/communities/{communityId}/members/trace', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const code = checkText(query, 'code', { min: 8, max: 8 }).toLowerCase();
  const member = community.members.find(({ personId }) => personId.startsWith(code));
  return { member: member ? memberView(world, community, member) : null };
});
