/*
 * Reads and changes how a whole community guards its content against screenshots and copying. Both
 * routes pass the same gate, which asks for the right to manage settings and for cover over every
 * group. A change goes into the community's own settings first and is then copied into each group,
 * and both routes answer with the same view.
 */
import type { ContentProtection } from '@/contract/protection';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { covers, mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { protectionOf } from '../world/protectionOf';
import type { World } from '../world/World';

/**
 * Archived groups are left out of the answer, though a change is written to them as well.
 */
const protectionView = (community: StoredCommunity): ContentProtection => ({
  settings: protectionOf(community),
  groups: community.groups
    .filter(({ archivedAt }) => !archivedAt)
    .map(({ id, name, settings: { screenshotBlock, copyForwardEnabled } }) => ({
      id,
      name,
      screenshotBlock,
      copyForwardEnabled,
    })),
});

/** It reaches every group, so those who look after some groups only are left out. */
function protectedCommunity(world: World, me: Person, communityId: string) {
  const community = mayManage(world, me, communityId, 'settings.manage');
  // A community without groups passes, as there is none that the person does not cover.
  if (!community.groups.every(({ id }) => covers(community, me.id, id)))
    refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return community;
}

on('GET /v1/communities/{communityId}/protection', ({ world, me, path }) =>
  protectionView(protectedCommunity(world, me, path.communityId)),
);

on('PUT /v1/communities/{communityId}/protection', ({ world, me, path, body = {} }) => {
  const community = protectedCommunity(world, me, path.communityId);
  const settings = protectionOf(community);
  // Both fields are checked before either is written, so a wrong type in the second leaves the
  // first unsaved, too.
  for (const name of ['screenshotBlock', 'copyForward'] as const)
    if (body[name] !== undefined && typeof body[name] !== 'boolean')
      refuseFields({ path: [name], code: 'invalid_type' });
  const { screenshotBlock, copyForward } = body;
  if (screenshotBlock !== undefined) settings.screenshotBlock = screenshotBlock;
  if (copyForward !== undefined) settings.copyForward = copyForward;
  for (const group of community.groups) {
    const { screenshotBlock: isBlocked, copyForwardEnabled: mayCopy } = group.settings;
    // A field that was not sent keeps the group's own value, while a false that was sent does
    // replace it. With only screenshotBlock: true, a group that forbids copying still forbids it.
    group.settings = {
      ...group.settings,
      screenshotBlock: screenshotBlock ?? isBlocked,
      copyForwardEnabled: copyForward ?? mayCopy,
    };
  }
  return protectionView(community);
});
