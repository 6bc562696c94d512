import type { ContentProtection, ProtectionSettings } from '@/contract/protection';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { covers, mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** As new groups start. */
const settingsOf = keptFor((_community: StoredCommunity): ProtectionSettings => ({
  screenshotBlock: false,
  copyForward: true,
}));

const protectionOf = (community: StoredCommunity): ContentProtection => ({
  settings: settingsOf(community),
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
  if (!community.groups.every(({ id }) => covers(community, me.id, id)))
    refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return community;
}

on('GET /v1/communities/{communityId}/protection', ({ world, me, path }) =>
  protectionOf(protectedCommunity(world, me, path.communityId)),
);

on('PUT /v1/communities/{communityId}/protection', ({ world, me, path, body = {} }) => {
  const community = protectedCommunity(world, me, path.communityId);
  const settings = settingsOf(community);
  for (const name of ['screenshotBlock', 'copyForward'] as const)
    if (body[name] !== undefined && typeof body[name] !== 'boolean')
      refuseFields({ path: [name], code: 'invalid_type' });
  const { screenshotBlock, copyForward } = body;
  if (screenshotBlock !== undefined) settings.screenshotBlock = screenshotBlock;
  if (copyForward !== undefined) settings.copyForward = copyForward;
  for (const group of community.groups) {
    const { screenshotBlock: isBlocked, copyForwardEnabled: mayCopy } = group.settings;
    group.settings = {
      ...group.settings,
      screenshotBlock: screenshotBlock ?? isBlocked,
      copyForwardEnabled: copyForward ?? mayCopy,
    };
  }
  return protectionOf(community);
});
