import type { NewCommunity } from '@/contract/community';
import { communityView } from './communities';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { checkText } from '../frame/checkField';
import { startersOf } from '../niche/starters';
import { addToGroup } from '../world/access';
import { blankGroup } from '../world/blankGroup';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';

const HANDLE = /^[a-z0-9][a-z0-9_]{2,29}$/;

/** Paths of the web site, which would hide a community of that name. */
const RESERVED = new Set(
  `community communities courses discover join open buy growth help hub subscriptions invoices credentials
  verification kit paid start verify earnings calls inbox pay certificates zelmora activity archived connected feed
  gallery market messages moderation notifications notify privacy reels search settings studio topics welcome`.split(
    /\s+/,
  ),
);

const starterGroups = ({ niche, starterKit }: NewCommunity, createdAt: string): StoredGroup[] =>
  startersOf(niche, starterKit.language)
    .filter(({ key }) => !starterKit.skipGroups.includes(key))
    .map(({ key: _key, ...told }, position) => blankGroup({ ...told, position, createdAt }));

on('POST /v1/communities', ({ world, me, body }) => {
  if (!me.phone) refuse(403, 'creator.phone_required', 'Add your phone number first');
  const name = checkText(body, 'name', { min: 2, max: 60 });
  const handle = checkText(body, 'handle', { min: 3, max: 30 });
  if (!HANDLE.test(handle))
    refuseFields({ path: ['handle'], code: 'invalid_format', message: 'Invalid handle' });
  const isTaken =
    RESERVED.has(handle) ||
    world.communities.some((community) => community.handle === handle) ||
    world.people.some((person) => person !== me && person.handle === handle);
  if (isTaken) refuse(409, 'community.handle_taken', 'This address is taken. Try another one.');

  const { niche, theme, description, starterKit } = body;
  const createdAt = new Date().toISOString();
  const community: StoredCommunity = {
    id: nextId(),
    name,
    handle,
    niche,
    theme,
    description: description?.trim() || null,
    rules: null,
    languages: [starterKit.language],
    entry: 'open',
    avatarKey: null,
    coverKey: null,
    memberCountHidden: false,
    communityStatus: 'active',
    listedInSearch: true,
    createdAt,
    creatorId: me.id,
    members: [
      {
        id: nextId(),
        personId: me.id,
        alias: me.displayName.split(' ')[0] || name,
        status: 'active',
        joinedAt: createdAt,
        silencedUntil: null,
      },
    ],
    team: [],
    groups: starterGroups(body, createdAt),
  };
  community.groups.forEach((group) => addToGroup(group, me.id));
  world.communities.push(community);
  me.handle ??= handle;
  return communityView(world, community);
});
