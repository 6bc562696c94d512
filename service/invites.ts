import type { InvitePreview } from '@/contract/join';
import { demoId } from './frame/ids';
import { keptFor } from './frame/keptFor';
import { onOpen } from './frame/on';
import { refuse } from './frame/Refusal';
import { publicPage } from './publicPages';
import { communityBy, mayRead } from './world/access';
import type { World } from './world/World';

export interface Invite {
  code: string;
  communityId: string;
  groupId?: string;
  item?: InvitePreview['item'];
  /** The plan that opens the door is not for sale at the moment. */
  withoutProduct?: boolean;
  /** Whose own link it is. */
  referrerId?: string;
  /** The link works no more. */
  dead?: boolean;
}

const to = (handle: string) => demoId(`community ${handle}`);

/** One for each way in which joining can end. */
export const invitesOf = keptFor((_world: World): Invite[] => [
  { code: 'RUN6AM', communityId: to('riverside') },
  { code: 'FIRST5K', communityId: to('riverside'), groupId: demoId('group riverside first-5k') },
  { code: 'MATHS1', communityId: to('chalk') },
  { code: 'TADKA1', communityId: to('tadka') },
  { code: 'SQUAD1', communityId: to('respawn') },
  { code: 'SQUAD2', communityId: to('respawn'), withoutProduct: true },
  {
    code: 'LONGRUN',
    communityId: to('riverside'),
    item: {
      title: 'Sunday long run',
      subtitle: '12 km along the river, chai at the end',
      appPath: `/community/${to('riverside')}/events/${demoId('event riverside long-run')}`,
    },
  },
  { code: 'OLD123', communityId: to('ledger'), dead: true },
]);

export function inviteBy(world: World, code: string): Invite {
  const invite = invitesOf(world).find((each) => each.code.toLowerCase() === code.toLowerCase());
  if (!invite) return refuse(404, 'invite.not_found', 'This invite does not exist');
  if (!invite.dead) return invite;
  const { name, avatarKey } = communityBy(world, invite.communityId);
  return refuse(404, 'invite.ended', 'This invite no longer works', { community: { name, avatarKey } });
}

onOpen('GET /v1/join/{code}', ({ world, me, path }): InvitePreview => {
  const { communityId, groupId, item } = inviteBy(world, path.code);
  const stored = communityBy(world, communityId);
  const {
    creator,
    groups,
    courses: _courses,
    bookingTypes: _types,
    events: _events,
    membership,
    ...community
  } = publicPage(world, stored, me);
  const group = groups.find(({ id }) => id === groupId);
  return {
    community,
    creator,
    membership,
    openGroupIds: stored.groups.filter((each) => me && mayRead(stored, each, me.id)).map(({ id }) => id),
    ...(group && { group: { id: group.id, name: group.name, type: group.type } }),
    ...(item && { item }),
  };
});
