import { isKeptOut, letIn } from '../groups/joinRequests';
import { isOver, learnerAccess } from '../courses/courseView';
import { admit } from '../courses/students';
import { coursesOf } from '../courses/storedCourses';
import { groupMember, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { outsideOf } from './connectedApps';
import { planMappingOf } from './integrations';

/**
 * Whoever pays for a plan on the creator's own website, under this number, finds open what that plan opens here. What they
 * have already with a plan or a purchase stays as it is, and no longer hangs on that alone. `graceDays` after the plan has
 * ended, it closes again, unless something else keeps it open.
 */
export function openOutsidePlans(community: StoredCommunity, me: Person) {
  const membership = membershipOf(community, me.id);
  const paid = outsideOf(community).filter(({ phone, status }) => phone === me.phone && status === 'active');
  if (!membership) return;
  for (const plan of paid) {
    plan.membershipId = membership.id;
    const opens = planMappingOf(community).setup?.mappings.find(
      ({ externalPlanId }) => externalPlanId === plan.externalPlanId,
    );
    for (const group of community.groups.filter(({ id }) => opens?.groupIds.includes(id))) {
      if (group.archivedAt || isKeptOut(group, me.id)) continue;
      if (!groupMember(group, me.id)) letIn(group, me.id);
      Object.assign(groupMember(group, me.id)!, { letInFree: true, notOnlyBought: true });
    }
    for (const course of coursesOf(community).filter(({ id }) => opens?.courseIds.includes(id))) {
      const { source } = learnerAccess(course, me.id);
      if (!isOver(course) && (!source || source === 'plan')) admit(course, me.id, 'outside');
    }
  }
}
