import type { NewGroup } from '@/contract/group';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mustNotBeTooDear } from '../money/checkPrice';
import {
  checkAccent,
  checkApplyBy,
  checkDescription,
  checkGroupName,
  checkJoinQuestion,
  checkPerks,
  checkPlace,
  GROUP_TYPES,
  JOIN_MODES,
} from './groupChecks';
import { groupView } from './groups';
import { requestsOf } from './joinRequests';
import { addToGroup, covers, groupMember, isStaff, keepGroup, mayManage, personBy } from '../world/access';
import { blankGroup } from '../world/blankGroup';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';

function priceOf({ type, plan }: NewGroup, creator: Person, productId: string): Partial<StoredGroup> {
  if (type !== 'premium' || !plan) return refuse(422, 'group.price_required', 'A paid group needs a price');
  const pricePaise = checkWhole(plan, 'pricePaise', { min: 100 });
  mustNotBeTooDear([pricePaise]);
  const interval = checkOneOf(plan, 'interval', ['month', 'quarter', 'year']);
  if (creator.verified) return { price: { pricePaise, interval }, productId };
  if (interval !== 'month')
    refuse(403, 'creator.unverified', 'Until the creator is verified, only a monthly price can be kept');
  return { waitingPricePaise: pricePaise };
}

/** The paid groups whose plans bring the new group with them. */
function planGroups(community: StoredCommunity, planIds: unknown) {
  const gone = () => refuse(422, 'group.plan_unknown', 'Choose a plan of this community');
  if (!Array.isArray(planIds) || planIds.length === 0) return gone();
  return planIds.map(
    (id) => community.groups.find(({ productId }) => productId && productId === id) ?? gone(),
  );
}

function settingsOf({ type, settings: sent }: NewGroup) {
  const mastermind = sent?.mastermind
    ? { seats: checkWhole(sent.mastermind, 'seats', { min: 2, max: 500 }) }
    : null;
  const given = sent ?? {};
  return {
    theme: checkAccent(given),
    mastermind,
    ...(type === 'premium' && { inside: checkPerks(given) }),
    ...(type === 'private' && {
      applyBy: checkApplyBy(given),
      place: checkPlace(given),
      callFirst: given.callFirst === true,
    }),
  };
}

/** Somebody has come in, asked to, or said something: what its form sends again changes nothing any more. */
const isInUse = (community: StoredCommunity, group: StoredGroup) =>
  group.messages.length > 0 ||
  requestsOf(group).length > 0 ||
  group.members.some(({ personId }) => !isStaff(community, personId));

on('POST /v1/communities/{communityId}/groups', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const id = checkText(body, 'id');
  const earlier = community.groups.find((group) => group.id === id);
  if (earlier && (isInUse(community, earlier) || !covers(community, me.id, id)))
    return groupView(world, community, earlier, me);
  const isTaken = world.communities.some(({ groups }) =>
    groups.some((group) => group.id === id && group !== earlier),
  );
  if (isTaken || !/^[\da-f-]{36}$/.test(id)) refuse(422, 'group.id', 'This group could not be made');

  const joinMode = checkOneOf(body, 'joinMode', JOIN_MODES);
  const blank = blankGroup({
    name: checkGroupName(body),
    description: checkDescription(body),
    type: checkOneOf(body, 'type', GROUP_TYPES),
    position: earlier?.position ?? community.groups.length,
    createdAt: earlier?.createdAt ?? new Date().toISOString(),
  });
  const settings = { ...blank.settings, ...settingsOf(body) };
  const plans = joinMode === 'synced' ? planGroups(community, body.syncedPlanIds) : [];
  const made: StoredGroup = {
    ...blank,
    ...(joinMode === 'payment' &&
      priceOf(body, personBy(world, community.creatorId), earlier?.productId ?? nextId())),
    id,
    joinMode,
    joinQuestion: checkJoinQuestion(body),
    access: {
      membersCanPost: blank.access.membersCanPost && body.access?.membersCanPost !== false,
      listedOnProfile: body.access?.listedOnProfile !== false,
      manualInvitesAllowed: body.access?.manualInvitesAllowed !== false,
      liveAdvice: false,
    },
    settings,
    mastermind: settings.mastermind,
    applyBy: settings.applyBy ?? null,
    place: settings.place ?? null,
    syncedPlanIds: plans.flatMap(({ productId }) => productId ?? []),
  };
  if (earlier) community.groups.splice(community.groups.indexOf(earlier), 1);
  const group = keepGroup(community, me.id, made);
  const payers = plans.flatMap(({ members }) => members.filter(({ status }) => status === 'active'));
  for (const { personId } of payers) if (!groupMember(group, personId)) addToGroup(group, personId);
  return groupView(world, community, group, me);
});
