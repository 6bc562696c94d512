/** @jest-environment node */
import { randomUUID } from 'node:crypto';

import type { AtRiskMember } from '@/contract/members';
import type { HeldItem } from '@/contract/moderation';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { challengesOf } from '../challenges/storedChallenges';
import { demoId } from '../frame/ids';
import { threadsOf } from '../direct/dmThreads';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy } from '../world/access';
import { personId } from '../world/people';

/**
 * Ids are worked out from the same keys as the demo data, so a test can name a group by a short
 * key. Where a test needs the bare id of the community, it takes the last part of this path.
 */
const C = `/v1/communities/${demoId('community riverside')}`;
const idOf = (key: string) => demoId(`group riverside ${key}`);
const G = (key: string) => `${C}/groups/${idOf(key)}`;
const ARJUN = demoId('membership riverside arjun');
const text = (body: string) => ({ kind: 'text', body, attachments: [] });

let platform: RunningService;
// The tests write straight into the world, so each gets a service of its own. Port 0 lets the
// system pick a free one.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

/**
 * The address is read at each call, since the platform is a new one for every test.
 */
const as = (who: PersonName) => callerAs(platform.url, who);

test('whoever ticks a day of their program has not gone quiet, though they open no chat', async () => {
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  // Twenty days back, counted in milliseconds.
  const old = new Date(Date.now() - 20 * 86_400_000).toISOString();
  const arjun = personId('arjun');
  riverside.members.find((each) => each.personId === arjun)!.joinedAt = old;
  for (const { members, messages } of riverside.groups) {
    // His reading marks and posts are moved back as well as his joining, for a recent trace could
    // keep him off the list.
    for (const each of members) if (each.personId === arjun) each.readUpTo = old;
    for (const each of messages) if (each.authorId === arjun) each.createdAt = old;
  }
  // Direct messages name their writer in senderAccountId, so they need a pass of their own.
  for (const { messages } of threadsOf(riverside))
    for (const each of messages) if (each.senderAccountId === arjun) each.createdAt = old;
  const [creator, member] = [await as('creator'), await as('member')];
  const isQuiet = async () =>
    (await creator(`GET ${C}/insights/at-risk`)).some(
      ({ membershipId }: AtRiskMember) => membershipId === ARJUN,
    );
  const program = `${C}/programs/${demoId('program riverside first 5k')}`;
  await member(`GET ${program}`);
  // Opening the program does not count as a sign of life. This also shows that he was on the list
  // before the tick, without which the last check would prove nothing.
  expect(await isQuiet()).toBe(true);
  await member(`PUT ${program}/days/12/items/0/done`);
  expect(await isQuiet()).toBe(false);
});

test('what is refused', async () => {
  // Each case holds who asks, the request, its body and the code expected. The kind toString is
  // there because every plain object inherits that name, so a careless lookup of kinds would find
  // it.
  const cases: [PersonName, string, object | undefined, string][] = [
    ['moderator', `PATCH ${G('crew')}`, { name: 'Mine' }, 'staff.not_allowed'],
    ['manager', `PUT ${C}/moderation/rules`, { rules: [] }, 'staff.not_allowed'],
    ['member', `POST ${C}/links`, {}, 'staff.not_allowed'],
    ['member', `GET ${C}/insights/at-risk`, undefined, 'staff.not_allowed'],
    ['member', `POST ${C}/inbox/threads`, { membershipId: ARJUN }, 'staff.not_allowed'],
    [
      'moderator',
      `DELETE ${G('crew')}/members/${demoId('membership riverside meera')}`,
      undefined,
      'staff.not_allowed',
    ],
    ['creator', `PATCH ${G('crew')}`, { type: 'premium' }, 'group.free_stays'],
    ['creator', `PATCH ${G('squad')}`, { joinMode: 'open' }, 'group.paid_stays'],
    ['creator', `PATCH ${G('crew')}`, { endsAt: '2020-01-01T00:00:00Z' }, 'group.ends_at'],
    [
      'creator',
      `PUT ${C}/moderation/rules`,
      { rules: [{ kind: 'toString', action: 'hold' }] },
      'validation.failed',
    ],
  ];
  // The cases run one after the other against the same service, and the line in the pair tells
  // which one failed.
  for (const [who, line, body, code] of cases)
    expect([line, (await (await as(who))(line, body)).code]).toEqual([line, code]);
});

test('a grant for one group reaches into no other', async () => {
  const moderator = await as('moderator');
  // The queue is read while the moderator still reaches all of it. After the grant shrinks, the id
  // of this decision could no longer be had that way.
  const held: HeldItem[] = await moderator(`GET ${C}/moderation/queue`);
  const { team } = communityBy(platform.service.world, demoId('community riverside'));
  team.find(({ role }) => role === 'moderator')!.groupIds = [idOf('wheels')];
  const review = `POST ${C}/moderation/decisions/${held[0]!.decision.id}/review`;
  // Any refusal will do here, be it for the missing right or because the decision is not found.
  expect((await moderator(review, { outcome: 'approve' })).code).toBeDefined();
  for (const line of [
    `DELETE ${G('crew')}/members/${ARJUN}`,
    `GET ${G('injuries')}/requests`,
    `GET ${C}/members?groupId=${idOf('crew')}`,
  ])
    expect([line, (await moderator(line)).code]).toEqual([line, 'staff.not_allowed']);
  // The two requests differ in the group alone, so it is the group that decides.
  expect((await moderator(`POST ${C}/links`, { groupId: idOf('crew') })).code).toBe('staff.not_allowed');
  expect(await moderator(`POST ${C}/links`, { groupId: idOf('wheels') })).toMatchObject({ uses: 0 });
  // The counts follow the grant, too. The post from the queue still waits, but not in a group that
  // this moderator looks after.
  expect(await moderator(`GET ${C}/insights/today`)).toMatchObject({
    heldForReview: 0,
    pendingJoinRequests: 0,
  });
});

test('settings are merged and take effect', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  // Only two settings are sent. Topics, which are not among them, have to stay on, and the private
  // type brings approval for joining with it.
  const saved = await creator(`PATCH ${G('crew')}`, {
    type: 'private',
    settings: { slowModeSeconds: 60, autoPinReactions: 1 },
  });
  expect(saved).toMatchObject({
    joinMode: 'approval',
    settings: { slowModeSeconds: 60, topicsEnabled: true },
  });
  const { id } = await member(`POST ${G('crew')}/messages`, text('One'));
  // The second post follows well within the 60 seconds of slow mode.
  expect((await member(`POST ${G('crew')}/messages`, text('Two'))).code).toBe('group.slow_mode');
  const react = (ask = creator) => ask(`POST ${G('crew')}/messages/${id}/reactions`, { emoji: '❤️' });
  // With autoPinReactions at 1, a single reaction is enough to pin.
  expect((await react()).pinKind).toBe('auto');
  // Nobody brings back what the team has unpinned by reacting anew.
  await creator(`POST ${G('crew')}/messages/${id}/pin`, { pinned: false });
  await react();
  // The limit of one reaction is reached again by another person, and the post still stays
  // unpinned.
  expect((await react(member)).pinKind).toBeNull();
});

test('blocking screenshots everywhere lets nobody copy from a group where that was off', async () => {
  const creator = await as('creator');
  // The squad gets a value of its own that differs from the new group's further down, so a change
  // that overwrote it would show.
  await creator(`PATCH ${G('squad')}`, { settings: { copyForwardEnabled: false } });
  const { groups } = await creator(`PUT ${C}/protection`, { screenshotBlock: true });
  const squad = groups.find(({ id }: { id: string }) => id === idOf('squad'));
  expect(squad).toMatchObject({ screenshotBlock: true, copyForwardEnabled: false });
  // A group that is made later is protected, too.
  const id = randomUUID();
  // The new group takes both values from the community: the block that was just set, and copying,
  // which only the squad had turned off.
  const made = await creator(`POST ${C}/groups`, { id, name: 'Notes', type: 'public', joinMode: 'open' });
  expect(made.settings).toMatchObject({ screenshotBlock: true, copyForwardEnabled: true });
});

test('what was written for few under an alias stays so when others read it, and its writers hear that names are shown', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const { world } = platform.service;
  const neha = personId('neha');
  const group = communityBy(world, C.split('/').at(-1)!).groups.find(({ id }) => id === idOf('injuries'))!;
  const { messages } = group;
  // Neha has to be in the group to count among those who are told.
  addToGroup(group, neha);
  // The copy is taken before the group is opened, so it carries nothing that the opening may add
  // to the posts.
  const written = structuredClone(messages[0]!);
  // Both posts get the same time from the copy. What tells old from new is whether the post was
  // there when names were turned on.
  const say = (id: string) => messages.push({ ...written, id, authorId: neha, parentId: null });
  const nameOn = async (id: string, ask = member) =>
    (await ask(`GET ${G('injuries')}/messages/${id}`)).author.displayName;
  say('old');
  // Opened, saved again, and changed back for a moment.
  for (const hiddenIdentities of [false, false, true, false])
    await creator(`PATCH ${G('injuries')}`, {
      type: 'public',
      joinMode: 'open',
      settings: { hiddenIdentities },
    });
  const told = ['neha', 'arjun'] as const;
  // Lists are matched with their length, so Neha must have exactly one alert after four saves,
  // three of which showed names.
  const alerts = told.map((who) =>
    (notificationsOf(world).get(personId(who)) ?? []).filter(({ type }) => type === 'group.names'),
  );
  // Arjun has written nothing there.
  expect(alerts).toMatchObject([[{ body: 'From now on, members see your name here' }], []]);
  say('new');
  expect([await nameOn('old'), await nameOn('new')]).toEqual([null, 'Neha Kulkarni']);
  // The creator reads the name in any case; only members are kept from it.
  expect(await nameOn('old', creator)).toBe('Neha Kulkarni');
  expect((await member(`GET ${G('injuries')}/messages/new`)).author.alias).toBe('Neha Kulkarni');

  // This one is written under an alias in another group and then moved to where names are shown.
  // The move must not uncover the writer.
  const { id } = await member(`POST ${G('tea')}/messages`, text('I am afraid'));
  await creator(`POST ${G('tea')}/messages/${id}/move`, { toGroupId: idOf('injuries') });
  const moved = await member(`GET ${G('injuries')}/messages/${id}`);
  expect(moved).toMatchObject({ body: 'I am afraid', author: { displayName: null } });
  // The mark that keeps the alias is for the service alone and does not go out with the post.
  expect(moved).not.toHaveProperty('keepsAlias');
});

test('whoever wrote in a closed group hears once that all can read it now, also after they left it', async () => {
  const creator = await as('creator');
  const { world } = platform.service;
  const community = communityBy(world, C.split('/').at(-1)!);
  const group = community.groups.find(({ id }) => id === idOf('tea'))!;
  // Set directly on the stored group, so that closing it goes through no route and sends no alert.
  Object.assign(group, { type: 'private', joinMode: 'approval' });
  const writers = [personId('neha'), community.creatorId];
  // The writer's id serves as the id of the post, too, which keeps the two copies apart.
  for (const authorId of writers)
    group.messages.push({ ...structuredClone(group.messages[0]!), id: authorId, authorId, parentId: null });
  // Neha leaves after she has written, and still has to hear of the opening.
  group.members = group.members.filter((member) => member.personId !== writers[0]);
  const heard = () =>
    writers.map(
      (who) => (notificationsOf(world).get(who) ?? []).filter(({ type }) => type === 'group.opened').length,
    );
  // A save that leaves the way in alone must alert nobody.
  await creator(`PATCH ${G('tea')}`, { name: 'Tea' });
  expect(heard()).toEqual([0, 0]);
  // Closed for a moment after that: what stood there before was open to all.
  for (const joinMode of ['open', 'approval', 'open'])
    await creator(`PATCH ${G('tea')}`, { type: 'public', joinMode });
  // The group was opened twice, yet Neha hears it once. The creator, who opened it, hears nothing.
  expect(heard()).toEqual([1, 0]);
});

test('who joins the team goes by name from then on: what they wrote under an alias keeps it, also in answers to it', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const { world } = platform.service;
  const neha = personId('neha');
  // The team is joined by phone number, so Neha needs one. The verified tick is set to see that it
  // does not give her away on old posts.
  Object.assign(
    world.people.find(({ id }) => id === neha)!,
    { phone: '+919810000077', verified: true },
  );
  const { messages } = communityBy(world, C.split('/').at(-1)!).groups.find(({ id }) => id === idOf('tea'))!;
  const written = { ...structuredClone(messages[0]!), authorId: neha, parentId: null };
  // This post keeps the time of the one it was copied from, while the later one gets the present
  // time, after she has joined the team.
  messages.push({ ...written, id: 'before' });
  const grant = { role: 'moderator', permissions: ['posts.manage'], groupIds: [] };
  await creator(`POST ${C}/team`, { phone: '+919810000077', ...grant });
  messages.push({ ...written, id: 'after', replyToId: 'before', createdAt: new Date().toISOString() });
  const read = (id: string, ask = member) => ask(`GET ${G('tea')}/messages/${id}`);
  // In most communities few have the verified tick.
  const unknown = { alias: 'Neha K', displayName: null, isStaff: false, staffRole: null, verified: false };
  // Not only the name stays hidden. The role and the tick must be missing as well, since either
  // would point to her.
  expect((await read('before')).author).toMatchObject(unknown);
  // The answer carries her name, but the post that it quotes is still shown under the alias.
  expect(await read('after')).toMatchObject({
    author: { displayName: 'Neha Kulkarni', staffRole: 'moderator', verified: true },
    replyTo: { name: 'Neha K' },
  });
  expect((await read('before', creator)).author.displayName).toBe('Neha Kulkarni');
  // Nor does a search tell whose alias it was.
  const search = `GET /v1/me/search?communityId=${C.split('/').at(-1)}`;
  const { people } = await member(`${search}&q=Neha`);
  expect(people).toMatchObject([{ name: 'Neha Kulkarni', alias: null }]);
  // A search for all posts of one person must leave the older one out, or the result itself would
  // link the alias to the name.
  const { posts } = await member(`${search}&authorId=${people[0].membershipId}`);
  const found = posts.map(({ id }: { id: string }) => id);
  expect([found.includes('before'), found.includes('after')]).toEqual([false, true]);
});

test('a board and the hidden members show the name that members read, and what began under an alias keeps it', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const community = communityBy(platform.service.world, C.split('/').at(-1)!);
  const neha = personId('neha');
  // The board has to show people and must hold a check-in by Neha, or there would be no name to
  // look for.
  const challenge = challengesOf(community).find(
    ({ anonymousLeaderboard, checkins }) =>
      !anonymousLeaderboard && checkins.some((each) => each.personId === neha),
  )!;
  const { id, groupId } = challenge;
  const group = community.groups.find((each) => each.id === groupId)!;
  const { settings, members } = group;
  const board = async () =>
    (await member(`GET ${C}/challenges/${id}`)).leaderboard.map(({ alias }: { alias: string }) => alias);
  // Changed on the stored settings, not through the route. So the board follows the setting for
  // now, and it can be turned back below without a trace.
  settings.hiddenIdentities = false;
  expect(await board()).toContain('Neha Kulkarni');
  // Arjun is the one who reads the board. Outside the group he gets the alias, though names are
  // on.
  group.members = members.filter(({ personId: who }) => who !== personId('arjun'));
  expect(await board()).toContain('Neha K');
  group.members = members;
  settings.hiddenIdentities = true;
  expect(await board()).toContain('Neha K');
  // This time names are turned on through the route, and a challenge that began under aliases
  // keeps them.
  await creator(`PATCH ${C}/groups/${groupId}`, { settings: { hiddenIdentities: false } });
  expect(await board()).toContain('Neha K');
  // Its next run has names.
  const week = 7 * 86_400_000;
  // The start moves back by whole weeks until the run is over. For 10 days that is ceil(10 / 7) =
  // 2 weeks, so a weekly repeat falls on the old start again.
  const startsAt = new Date(Date.parse(challenge.startsAt) - Math.ceil(challenge.days / 7) * week);
  Object.assign(challenge, { repeatWeekly: true, startsAt: startsAt.toISOString() });
  await member(`POST ${C}/challenges/${id}/checkin`);
  // Arjun's check-in is the first of the new run, so he stands there alone and by name.
  expect(await board()).toEqual(['Arjun Patel']);

  const { id: membershipId } = community.members.find((each) => each.personId === neha)!;
  // The name is sent along by the one who hides, and their list gives it back as the alias.
  await member(`POST ${C}/members/${membershipId}/hide`, { name: 'Neha Kulkarni' });
  expect(await member(`GET ${C}/members/hidden`)).toMatchObject([{ alias: 'Neha Kulkarni' }]);
});

test('a mastermind gets more seats, and no other group becomes one', async () => {
  const creator = await as('creator');
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const table = chalk.groups.find(({ mastermind }) => mastermind)!;
  const change = { settings: { mastermind: { seats: 14 } } };
  // The seats are read in two places of the answer, on the group itself and in its settings, and
  // both must follow.
  const saved = { mastermind: { seats: 14 }, settings: { mastermind: { seats: 14 } } };
  expect(await creator(`PATCH /v1/communities/${chalk.id}/groups/${table.id}`, change)).toMatchObject(saved);
  // The same change on an ordinary group makes no mastermind of it.
  expect((await creator(`PATCH ${C}/groups/${idOf('squad')}`, change)).mastermind).toBeNull();
});

test('a group made free keeps its members and charges nobody again', async () => {
  const creator = await as('creator');
  // Counted anew at each call, so that it can be compared before and after.
  const paying = () =>
    subscriptionsOf(platform.service.world).filter(
      (plan) => plan.group?.id === idOf('squad') && isLive(plan),
    );
  const { memberCount } = await creator(`GET ${G('squad')}`);
  // Without a running plan at the start, finding none at the end would say nothing.
  expect(paying()).not.toHaveLength(0);
  const helper = { role: 'moderator', permissions: ['settings.manage'], groupIds: [] };
  // A grant is addressed by the id of the person who holds it. It is changed here because a
  // moderator needs the right to settings for what follows.
  await creator(`PATCH ${C}/team/${personId('sunita')}`, helper);
  const moderator = await as('moderator');
  // The newest alert comes first, so each step is checked right after it was made. It is the
  // creator who reads them, as the helper makes the changes.
  const news = async () => (await creator('GET /v1/me/notifications')).notifications[0].type;
  // The end is set ten days ahead, and taken back before the group is made free.
  await moderator(`PATCH ${G('squad')}`, { endsAt: new Date(Date.now() + 864_000_000).toISOString() });
  expect(await news()).toBe('subscription.group_end');
  await moderator(`PATCH ${G('squad')}`, { endsAt: null });
  // The count from the start is expected again: nobody drops out when the price goes.
  expect(await moderator(`PATCH ${G('squad')}`, { makeFree: true })).toMatchObject({
    joinMode: 'open',
    price: null,
    memberCount,
  });
  expect(paying()).toHaveLength(0);
  expect(await news()).toBe('subscription.group_free');
});

test('a link lets one person in, once, and never past a price', async () => {
  const [creator, member, other] = [await as('creator'), await as('member'), await as('creator2')];
  // Gives the whole request for joining, with the code of a new link that is good for one use.
  const link = async (key: string, expiresAt?: string) =>
    `POST /v1/join/${(await creator(`POST ${C}/links`, { groupId: idOf(key), maxUses: 1, expiresAt })).code}`;
  const placeIn = async (key: string) => (await member(`GET ${G(key)}`)).membership;
  const wish = { acceptRules: true };
  // Arjun is in this group at first, so he has to be out before a link can let him in.
  await creator(`DELETE ${G('injuries')}/members/${ARJUN}`);
  // An end that has passed closes the link even though nobody has used it.
  expect((await member(await link('injuries', '2020-01-01T00:00:00Z'), wish)).code).toBe('invite.ended');
  const join = await link('injuries');
  await member(join, wish);
  expect(await placeIn('injuries')).toBe('active');
  // The single use is spent, so a second person is turned away.
  expect((await other(join, wish)).code).toBe('invite.ended');
  await creator(`DELETE ${G('injuries')}/members/${ARJUN}`);
  // The same person cannot use the spent link again to undo their removal.
  await member(join, wish);
  await member(await link('squad'), wish);
  // Neither the spent link nor a fresh one to the paid group has given him a place.
  expect([await placeIn('injuries'), await placeIn('squad')]).toEqual([null, null]);
  const removed = async () =>
    (await creator(`GET ${C}/members?groupId=${idOf('injuries')}&only=removed`)).members;
  // An old page may still offer to leave.
  await member(`POST ${G('injuries')}/leave`);
  // Leaving after a removal must not wipe out the note of it.
  expect(await removed()).toMatchObject([{ membershipId: ARJUN }]);
  // Whoever then leaves by themselves is not put back in by a colleague who takes it for a mistake.
  await member(await link('injuries'), wish);
  await member(`POST ${G('injuries')}/leave`);
  // Coming back by a new link and then leaving clears the list, for now it was his own choice.
  expect(await removed()).toEqual([]);
});

test('a rule of one group holds posts there; a post is decided once, and held again after an edit', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  // The rule is tied to one group, which is why the same text is posted in two.
  const rules = [{ kind: 'phone_number', action: 'hold', enabled: true, groupId: idOf('crew') }];
  await creator(`PUT ${C}/moderation/rules`, { rules });
  const call = text('Call 98765 43210');
  // Another group lets the number through, so the hold below comes from the group's rule.
  expect((await member(`POST ${G('first-5k')}/messages`, call)).moderationStatus).toBe('approved');
  const { id } = await member(`POST ${G('crew')}/messages`, call);
  // The queue is read afresh each time, because the edit brings the post into it once more. It
  // fails if the post is not there.
  const review = async () => {
    const queue: HeldItem[] = await creator(`GET ${C}/moderation/queue`);
    const { decision } = queue.find(({ message }) => message?.id === id)!;
    expect(decision).toMatchObject({ subjectId: id, evidence: { hits: [{ kind: 'phone_number' }] } });
    return `POST ${C}/moderation/decisions/${decision.id}/review`;
  };
  const first = await review();
  expect((await creator(first, { outcome: 'approve' })).action).toBe('allow');
  // The second decision asks for the opposite, so it would show if it took effect.
  expect(await creator(first, { outcome: 'remove' })).toMatchObject({
    code: 'decision.reviewed',
    message: 'It was approved meanwhile. The post is up.',
  });
  await member(`PATCH ${G('crew')}/messages/${id}`, { body: 'Call 9123456789' });
  await creator(await review(), { outcome: 'remove' });
  // With a limit of one, the newest post is read, and this must be an older one now.
  expect((await member(`GET ${G('crew')}/messages?limit=1`)).messages[0].id).not.toBe(id);
});

test('a removed post comes back with its comments when the decision is taken back, and a ban can be appealed', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const { id } = await member(`POST ${G('crew')}/messages`, text('A joke'));
  // The comment is there to see whether it comes back together with the post.
  await creator(`POST ${G('crew')}/messages/${id}/comments`, text('Not a good one'));
  await creator(`DELETE ${G('crew')}/messages/${id}`);
  const newest = async () => (await creator(`GET ${G('crew')}/messages?limit=1`)).messages[0];
  expect((await newest()).id).not.toBe(id);
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'ban' });

  // The latest decisions come first: the ban, then the removal. The cut leaves out what the demo
  // data may hold. A banned member can still read them and appeal.
  const decisions = (await member(`GET ${C}/moderation/me`)).decisions.slice(0, 2);
  expect(decisions).toMatchObject([{ action: 'ban' }, { action: 'remove', subjectId: id }]);
  for (const decision of decisions) {
    const appeal = await member(`POST ${C}/moderation/decisions/${decision.id}/appeal`, { text: 'Sorry' });
    // Called twice for each appeal: the first call reverses the decision, the second is refused
    // because it has been decided.
    const decideIt = () =>
      creator(`POST ${C}/moderation/appeals/${appeal.id}/decide`, { outcome: 'reverse' });
    expect((await decideIt()).status).toBe('reversed');
    expect((await decideIt()).code).toBe('appeal.decided');
  }
  // The post is back at the top and still counts its comment.
  expect(await newest()).toMatchObject({ id, commentCount: 1 });
  // Once the ban is lifted he joins like a newcomer, by accepting the rules.
  expect((await member(`POST ${C}/join`, { acceptRules: true })).outcome).toBe('joined');
});

test('unhiding a member leaves hidden what was hidden singly', async () => {
  const [member, moderator] = [await as('member'), await as('moderator')];
  const one = await member(`POST ${G('crew')}/messages`, text('One'));
  const two = await member(`POST ${G('crew')}/messages`, text('Two'));
  // One post is hidden by itself and then its writer altogether, so the first is hidden for two
  // reasons.
  await moderator(`POST ${G('crew')}/messages/${one.id}/hide`);
  await moderator(`POST ${C}/members/${ARJUN}/hide`);
  expect(await moderator(`GET ${C}/members/hidden`)).toHaveLength(1);
  // The list belongs to the person who hides, so Arjun does not see that he is on it.
  expect(await member(`GET ${C}/members/hidden`)).toEqual([]);
  await moderator(`DELETE ${C}/members/${ARJUN}/hide`);
  // The answer is searched as text for both ids. Only the post hidden along with its writer may be
  // back.
  const seen = JSON.stringify(await moderator(`GET ${G('crew')}/messages?limit=5`));
  expect([seen.includes(one.id), seen.includes(two.id)]).toEqual([false, true]);
});

test('a warning leaves a mute in place and counts once; a moderator without the right mutes nobody', async () => {
  const [creator, moderator, manager] = [await as('creator'), await as('moderator'), await as('manager')];
  const summary = () => moderator(`GET ${C}/members/${ARJUN}/summary`);
  // The demo data may hold strikes already, so the count is compared with what it was before.
  const { strikes } = await summary();
  await moderator(`PATCH ${C}/members/${ARJUN}`, { action: 'mute', hours: 24 });
  const warned = await moderator(`PATCH ${C}/members/${ARJUN}`, {
    action: 'warn',
    hours: 24,
    reason: 'Please',
  });
  // The mute survives the warning, and the two together add one strike.
  expect([warned.status, (await summary()).strikes]).toEqual(['muted', strikes + 1]);
  expect((await manager(`GET ${C}/members/${ARJUN}/summary`)).code).toBe('staff.not_allowed');

  // Read by the creator, before the moderator's rights are cut down to reviewing.
  const [held]: HeldItem[] = await creator(`GET ${C}/moderation/queue`);
  communityBy(platform.service.world, demoId('community riverside')).team.find(
    ({ role }) => role === 'moderator',
  )!.permissions = ['moderation.review'];
  const review = `POST ${C}/moderation/decisions/${held!.decision.id}/review`;
  // oxlint-disable-next-line unicorn/no-thenable -- the name of the field
  expect((await moderator(review, { outcome: 'remove', then: 'mute' })).code).toBe('staff.not_allowed');
  // This needs the decision to be still open, so the refused request before it must have changed
  // nothing.
  expect((await moderator(review, { outcome: 'remove' })).action).toBe('remove');
});

test('a rule takes the place of its like, and others stay; a handled report is gone for all of the team', async () => {
  const [creator, moderator] = [await as('creator'), await as('moderator')];
  // Each call sends only the rules named in it, so what else is in the answer has been kept from
  // before.
  const put = (...rules: object[]) => creator(`PUT ${C}/moderation/rules`, { rules });
  const link = { kind: 'link', action: 'hold', enabled: true };
  // Same kind, but for one group, which makes it a rule of its own beside the one for the whole
  // community.
  const own = { ...link, groupId: idOf('crew') };
  const { rules: before } = await put(own);
  const { rules: after } = await put({ ...link, action: 'warn' });
  // An unchanged length shows that the new rule replaced one and was not added.
  expect(after).toHaveLength(before.length);
  expect(after.filter(({ kind }: { kind: string }) => kind === 'link')).toMatchObject([
    { action: 'warn', groupId: null },
    { action: 'hold', groupId: idOf('crew') },
  ]);

  const reports = () => moderator(`GET ${C}/reports`);
  const [first, ...rest] = await reports();
  const handled = { targetKind: 'message', targetId: first.targetId, action: 'kept' };
  const say = () => creator(`POST ${C}/moderation/reports/handled`, handled);
  // Handling a report twice is no error, as two of the team may do so at the same time.
  expect([await say(), await say()]).toEqual([{ ok: true }, { ok: true }]);
  // The creator handled it, and it is gone from the moderator's list, with the others left in
  // their order.
  expect(await reports()).toEqual(rest);
});
