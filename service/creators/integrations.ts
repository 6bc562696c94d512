/*
 * Keeps two settings of a community: which groups and courses an outside plan opens, and which
 * outside apps may read about buyers. Both live in kept objects that the routes change in place.
 * Plans can be mapped only after the setup route has run, and a buyer data switch moves only while
 * its app is available. Changes go into the audit log.
 */
import type { BuyerDataShare } from '@/contract/administration';
import type { SubscriptionIntegration } from '@/contract/creator';
import { audit } from '../communities/audit';
import { checkList, checkText } from '../frame/checkField';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { coursesOf } from '../courses/storedCourses';
import { mayManage, mustCreate } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { appsOf } from './connectedApps';

/**
 * A function, so that each call makes a new object. The mappings are replaced on it later, and a
 * shared constant would carry that change along.
 */
const ledgerPlans = (): SubscriptionIntegration => ({
  mappings: [
    {
      externalPlanId: 'plan_yearly',
      label: 'Yearly letter',
      groupIds: [demoId('group ledger plan')],
      courseIds: [],
    },
  ],
  graceDays: 5,
  webhookUrl: 'https://example.com/hooks/ledger',
});

/** Plans that are billed outside the app, and what they open here. Null until the creator sets it up. */
export const planMappingOf = keptFor(({ handle }: StoredCommunity) => ({
  setup: handle === 'ledger' ? ledgerPlans() : null,
}));

/** What apps outside may read of buyers. */
export const buyerDataOf = keptFor((_community: StoredCommunity): BuyerDataShare[] => [
  { app: 'calendar_invites', on: true, available: true },
  { app: 'google_sheets', on: false, available: false },
  { app: 'google_sheets_names', on: false, available: false },
  { app: 'shiprocket', on: false, available: false },
]);

on('GET /v1/communities/{communityId}/integrations/subscription-api', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  return planMappingOf(community).setup ?? refuse(404, 'integration.not_set_up', 'This is not set up');
});

/** An app that was disconnected gets nothing more. */
const sharesOf = (community: StoredCommunity) =>
  buyerDataOf(community).map((share) => {
    // “google_sheets_names” becomes “google_sheets”, so both switches follow the one connected
    // app.
    const kind = share.app.replace(/_names$/, '');
    const app = appsOf(community).find((each) => each.kind === kind);
    // A known app decides by its status. Without one the stored value holds, which is how calendar
    // invites are available with no app.
    const available = app ? app.status === 'connected' : share.available;
    // The answer says off while the app is away, but the stored choice is not touched. Once the
    // app is connected again, a switch that was on shows as on.
    return { ...share, available, on: available && share.on };
  });

on('GET /v1/communities/{communityId}/integrations/buyer-data', ({ world, me, path }) => ({
  apps: sharesOf(mustCreate(world, me, path.communityId)),
}));

on('PUT /v1/communities/{communityId}/integrations/buyer-data', ({ world, me, path, body }) => {
  const community = mustCreate(world, me, path.communityId);
  // Taken from the stored list and not from sharesOf, which returns copies: setting “on” there
  // would be lost.
  const share = buyerDataOf(community).find(({ app }) => app === body.app);
  if (!share || !sharesOf(community).some(({ app, available }) => app === body.app && available))
    return refuse(409, 'integration.not_connected', 'Connect this app first');
  // Only a real true switches it on; “true” as text or 1 switches it off.
  share.on = body.on === true;
  audit(community, {
    by: me,
    action: 'integration.changed',
    subject: body.app,
    metadata: { buyerData: share.on },
  });
  return { apps: sharesOf(community) };
});

on('POST /v1/communities/{communityId}/integrations/subscription-api/setup', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const kept = planMappingOf(community);
  // Asking again returns what is there. It neither empties the mappings nor writes a second audit
  // line.
  if (!kept.setup) {
    kept.setup = { mappings: [], graceDays: 3, webhookUrl: `https://example.com/hooks/${community.handle}` };
    audit(community, { by: me, action: 'integration.added', subject: community.name });
  }
  return kept.setup;
});

on(
  'PUT /v1/communities/{communityId}/integrations/subscription-api/mappings',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'settings.manage');
    const { setup } = planMappingOf(community);
    if (!setup) return refuse(404, 'integration.not_set_up', 'This is not set up');
    // Only ids of this community may be opened. Others are dropped without a refusal: of a known
    // and an unknown group id, the known one stays.
    const groups = new Set(community.groups.map(({ id }) => id));
    const courses = new Set(coursesOf(community).map(({ id }) => id));
    const mappings = checkList<(typeof body.mappings)[number]>(body, 'mappings').map((mapping) => ({
      externalPlanId: checkText(mapping, 'externalPlanId', { max: 200 }),
      label: mapping.label === null ? null : checkText(mapping, 'label', { max: 120 }),
      groupIds: checkList<string>(mapping, 'groupIds').filter((id) => groups.has(id)),
      courseIds: checkList<string>(mapping, 'courseIds').filter((id) => courses.has(id)),
    }));
    // Compares after the check of each row: ids a, b, a make a set of 2 against 3 rows, which is
    // refused.
    if (new Set(mappings.map(({ externalPlanId }) => externalPlanId)).size < mappings.length)
      refuse(409, 'integration.plan_twice', 'A plan is in the list twice');
    // Reached only when the whole list has passed, so a refusal leaves the old mappings as they
    // were. The new list takes their place entirely; a plan that is not in it is gone.
    setup.mappings = mappings;
    audit(community, { by: me, action: 'integration.changed', metadata: { plans: mappings.length } });
    return setup;
  },
);
