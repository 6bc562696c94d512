/*
 * Opens a new community for a person who has a phone number. The request is checked first, then
 * the whole record is built with its creator as first member and its starter groups, and only then
 * does it enter the world. The welcome post follows, and after it either the trial or the notice
 * about the plan. The answer is the view of the stored community.
 */
import type { NewCommunity } from '@/contract/community';
import { communityView } from './communities';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { checkText } from '../frame/checkField';
import { canBeCommunity, OF_COMMUNITIES } from '../people/handles';
import { mustBeOwnName } from '../people/mustBeOwnName';
import { storeMessage } from '../chat/sendMessage';
import { planOf } from '../creators/plans';
import { startTrial } from '../purchases/proPlan';
import { startersOf } from '../niche/starters';
import { addToGroup } from '../world/access';
import { blankGroup } from '../world/blankGroup';
import { firstNameOf } from '../world/names';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';

/**
 * Skipped starters are dropped before positions are given, so the numbers have no gaps: of three
 * starters with the second skipped, the others get 0 and 1.
 */
const starterGroups = ({ niche, starterKit }: NewCommunity, createdAt: string): StoredGroup[] =>
  startersOf(niche, starterKit.language)
    .filter(({ key }) => !starterKit.skipGroups.includes(key))
    .map(({ key, ...told }, position) => ({
      ...blankGroup({ ...told, position, createdAt }),
      starterKey: key,
    }));

on('POST /v1/communities', ({ world, me, body }) => {
  // The checks come before anything is added to the world. No return follows refuse, so the code
  // relies on it to throw.
  if (!me.phone) refuse(403, 'creator.phone_required', 'Add your phone number first');
  const name = checkText(body, 'name', { min: 2, max: 60 });
  mustBeOwnName(name);
  const handle = checkText(body, 'handle', { min: 3, max: 30 });
  if (!OF_COMMUNITIES.test(handle))
    refuseFields({ path: ['handle'], code: 'invalid_format', message: 'Invalid handle' });
  if (!canBeCommunity(world, me, handle))
    refuse(409, 'community.handle_taken', 'This address is taken. Try another one.');

  const { niche, theme, description, starterKit, startProTrial } = body;
  // An empty or absent post becomes null without being checked, and no message is stored for it.
  const welcomePost = body.welcomePost ? checkText(body, 'welcomePost', { max: 4000 }) : null;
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
        alias: firstNameOf(me) || name,
        status: 'active',
        joinedAt: createdAt,
        silencedUntil: null,
      },
    ],
    team: [],
    groups: starterGroups(body, createdAt),
  };
  community.groups.forEach((group) => addToGroup(group, me.id));
  // Has to be read before the push below: afterwards the new community itself would be found, and
  // isFirst would be false for everybody.
  const isFirst = !world.communities.some(({ creatorId }) => creatorId === me.id);
  world.communities.push(community);
  // The first broadcast group gets the post, otherwise the first group of any type. If the kit
  // leaves no group there is none, and the post is dropped without an error.
  const speaksIn = community.groups.find(({ type }) => type === 'broadcast') ?? community.groups[0];
  if (welcomePost && speaksIn)
    storeMessage(
      { world, community, group: speaksIn },
      me,
      { kind: 'text', body: welcomePost, attachments: [], silent: true, commentsEnabled: true },
      null,
    );
  // Who has agreed on a plan of their own keeps it.
  if (startProTrial && planOf(me).plan !== 'custom') startTrial(world, me);
  else if (isFirst) planOf(me).showWelcome = true;
  return communityView(world, community);
});
