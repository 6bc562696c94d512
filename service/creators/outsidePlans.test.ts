/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { noteRemoval } from '../groups/joinRequests';
import { learnerAccess } from '../courses/courseView';
import { coursesOf } from '../courses/storedCourses';
import { type RunningService, startService } from '../startService';
import { communityBy, groupBy, groupMember, personBy } from '../world/access';
import { personId } from '../world/people';
import { outsideOf } from './connectedApps';
import { planMappingOf } from './integrations';

let platform: RunningService;
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

test.each([
  ['who joins with the number of a running plan has what it opens', 'active', false, true],
  ['a plan that has ended opens nothing', 'expired', false, false],
  ['whoever was just taken out of a group stays out', 'active', true, false],
])('%s', async (_, status, wasTakenOut, isIn) => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const [course] = coursesOf(communityBy(world, demoId('community chalk')));
  coursesOf(ledger).push({ ...course!, id: 'letters', students: new Map(), plans: [], pastPlans: [] });
  planMappingOf(ledger).setup!.mappings[0]!.courseIds = ['letters'];
  const pooja = personBy(world, personId('pooja'));
  const row = outsideOf(ledger).find(({ membershipId }) => !membershipId)!;
  Object.assign(row, { phone: pooja.phone, status });
  if (wasTakenOut) noteRemoval(lounge, pooja.id);

  const newcomer = await callerAs(platform.url, 'newcomer');
  await newcomer(`POST /v1/communities/${ledger.id}/join`, { acceptRules: true });
  expect(groupMember(lounge, pooja.id) !== undefined).toBe(isIn);
  const isPaid = status === 'active';
  expect(row.membershipId !== null).toBe(isPaid);
  expect(learnerAccess(coursesOf(ledger).at(-1)!, pooja.id).level).toBe(isPaid ? 'full' : 'none');
});
