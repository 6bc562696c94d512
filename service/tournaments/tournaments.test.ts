/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { tournamentBy } from './storedTournaments';
import { codeOf } from './tournamentView';

const cup = `/v1/communities/${demoId('community chalk')}/tournaments/${demoId('tournament chalk sunday')}`;
/**
 * With null the match stays undecided, which does not count as a result.
 */
const bracket = (winner: 0 | 1 | null) => [{ name: 'Final', matches: [{ a: 'Rook', b: 'Knight', winner }] }];

let platform: RunningService;
beforeEach(async () => {
  // Each test gets its own service, as the tests edit stored tournaments directly. Port 0 lets the
  // system pick a free one.
  platform = await startService({ port: 0 });
});
afterEach(() => platform.stop());

test('players hear of whatever changes for them, each time once', async () => {
  const [creator, member] = await Promise.all([
    callerAs(platform.url, 'creator'),
    callerAs(platform.url, 'member'),
  ]);
  // Without a squad the member would not be among those who are told.
  await member(`POST ${cup}/squads`, { name: 'Rook', captainIgn: 'Rook' });
  const { startsAt } = await creator(`GET ${cup}`);
  const later = new Date(Date.parse(startsAt) + 3_600_000).toISOString();
  // The changes are sent one after another, as each builds on the state that the last one left.
  // Twelve changes make eight messages: the same start with new rules and a new prize label, the
  // completion without a winner, and the new start while cancelled are silent, and the room and
  // its reveal time share one message.
  for (const change of [
    { startsAt: later },
    { startsAt: later, rules: 'Be kind', prizes: [{ place: 'पहला स्थान', prize: '₹1,000' }] },
    { prizes: [{ place: 'Winner', prize: '₹500' }] },
    { room: { roomId: 'table-1', password: 'rook' } },
    { revealAt: new Date(0).toISOString() },
    { room: { roomId: 'table-2', password: 'rook' } },
    { status: 'completed', bracket: bracket(null) },
    { bracket: bracket(1) },
    { bracket: bracket(0) },
    { status: 'cancelled', cancelReason: 'The server is down ' },
    { startsAt },
    { status: 'open', startsAt: later, bracket: [] },
  ])
    await creator(`PATCH ${cup}`, change);
  const { notifications } = await member('GET /v1/me/notifications');
  const told = notifications.filter(({ type }: { type: string }) => type === 'tournament.changed');
  // The newest comes first in the answer, so the list is turned round to follow the changes.
  // Comparing it whole also proves that the silent changes sent nothing.
  expect(told.map(({ body }: { body: string }) => body).toReversed()).toEqual([
    expect.stringMatching(/^Moved to .*11:00 pm$/),
    'The prize has changed: ₹500',
    'The room is set',
    'The room has changed',
    'The results are there',
    'The results have changed',
    'This tournament was cancelled: The server is down',
    expect.stringMatching(/^This tournament takes place after all: .*11:00 pm$/),
  ]);
});

/**
 * Looks up the stored community itself, so a status set through it counts from the next request
 * on.
 */
const chalk = () => communityBy(platform.service.world, demoId('community chalk'));
const statusOf = (who: 'neha' | 'kabir' | 'shabnam') =>
  chalk().members.find(({ personId: id }) => id === personId(who))!;

test('squads that were put out, and those of which nobody is left, free their places', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const full = `/v1/communities/${chalk().id}/tournaments/${demoId('tournament chalk small')}`;
  const squad = { name: 'Rook', captainIgn: 'Rook' };
  // A refusal comes back as an answer with its code; the caller does not throw.
  expect((await member(`POST ${full}/squads`, squad)).code).toBe('tournament.full');
  // Her squad now has nobody who is in the community, so it gives up its place: of 3 places 2 are
  // taken and 1 is left.
  statusOf('neha').status = 'banned';
  expect(await member(`GET ${full}`)).toMatchObject({ squadsRegistered: 2, spotsLeft: 1 });
  expect((await creator(`GET ${full}/squads`)).squads).toHaveLength(2);
  // Her squad still lists her, so it takes its place again and the tournament is full once more.
  statusOf('neha').status = 'active';
  const [first] = (await creator(`GET ${full}/squads`)).squads;
  // This time a place comes free through the status of the squad, although its players are all
  // still members.
  await creator(`POST ${full}/squads/${first.id}/disqualify`, { reason: 'Late twice' });
  expect(await member(`POST ${full}/squads`, squad)).toMatchObject({ squadsRegistered: 3, spotsLeft: 0 });
});

test('a squad that was put out by mistake is let back in while there is a place, and hears of it', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const { id } = (await member(`POST ${cup}/squads`, { name: 'Rook', captainIgn: 'Rook' })).mySquad;
  const out = `${cup}/squads/${id}/disqualify`;
  await creator(`POST ${out}`, { reason: 'Cheated' });
  const { squadsRegistered, maxSquads } = await creator(`GET ${cup}`);
  const stored = tournamentBy(chalk(), cup.split('/').at(-1)!);
  // The count no longer includes the squad that was put out, so this limit leaves no place for it.
  // The stored object is edited directly to avoid a PATCH and its rules.
  stored.maxSquads = squadsRegistered;
  expect((await creator(`DELETE ${out}`)).code).toBe('tournament.full');
  stored.maxSquads = maxSquads;
  // There is a place again by now, so it is the missing right that stops the member.
  expect((await member(`DELETE ${out}`)).code).toBe('staff.not_allowed');
  await creator(`DELETE ${out}`);
  // Sent twice on purpose: the second finds the squad registered already, and the single message
  // below shows that it stayed silent.
  await creator(`DELETE ${out}`);
  expect((await member(`GET ${cup}`)).mySquad.status).toBe('registered');
  const { notifications } = await member('GET /v1/me/notifications');
  const told = notifications.filter(({ body }: { body: string }) => body === 'Your squad is back in');
  expect(told).toHaveLength(1);
});

test('friends join with a code until the start, in the place of who has left, too; who is alone can change', async () => {
  const member = await callerAs(platform.url, 'member');
  const stored = tournamentBy(chalk(), cup.split('/').at(-1)!);
  const [captain, friend] = (['kabir', 'neha'] as const).map((who) => ({
    membershipId: statusOf(who).id,
    alias: who,
    ign: who,
  }));
  const knights = {
    id: 'knights',
    name: 'Knights',
    status: 'registered' as const,
    captain: captain!,
    players: [captain!, friend!],
  };
  // The same knights object goes into the store. Its code is kept under that object, so codeOf
  // gives the test the code that the service expects, and later edits to knights reach the
  // service.
  Object.assign(stored, { format: 'duo', squadSize: 2, squads: [knights] });
  const code = codeOf(knights);
  const join = (sent = code) => member(`POST ${cup}/squads/join`, { code: sent, ign: 'Arjun64' });
  const rook = { name: 'Rook', captainIgn: 'Rook' };
  // Both places of the duo are taken while kabir and neha are members.
  expect((await join()).code).toBe('tournament.squad_full');

  // Her entry stays in the squad, but it no longer holds a place against somebody new.
  statusOf('neha').status = 'left';
  stored.registrationClosesAt = new Date(0).toISOString();
  // Once registration has closed, a new squad is refused, while joining by code still works
  // further down.
  expect((await member(`POST ${cup}/squads`, rook)).code).toBe('tournament.closed');
  // A closed status is stronger than a closed registration: it stops joining by code as well.
  stored.status = 'closed';
  expect((await join()).code).toBe('tournament.closed');
  stored.status = 'open';
  expect((await join()).mySquad.players).toHaveLength(2);
  // The newcomer replaced the entry of neha in the stored list; with her still there it would hold
  // three.
  expect(knights.players.map(({ ign }) => ign)).toEqual(['kabir', 'Arjun64']);

  // Takes the member out again without a request, so that they can enter with a squad of their
  // own.
  knights.players = [captain!];
  stored.registrationClosesAt = null;
  const { mySquad } = await member(`POST ${cup}/squads`, rook);
  // The code of the squad that they are in already does not count as a move.
  expect((await join(mySquad.code)).code).toBe('tournament.entered');
  stored.registrationClosesAt = new Date(0).toISOString();
  // Moving to another squad would give up their own entry, and is refused while registration is
  // closed.
  expect((await join()).code).toBe('tournament.entered');
  stored.registrationClosesAt = null;
  // Alone in Rook, the member can move. Rook is left without players and gives up its place, so 1
  // squad remains.
  expect(await join()).toMatchObject({ squadsRegistered: 1, mySquad: { name: 'Knights' } });
});

test('who can’t come withdraws until the start, and a friend plays in their place', async () => {
  const [member, friend] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'newcomer')];
  // Needed first, as a newcomer is not a member of this community yet.
  await friend(`POST /v1/communities/${chalk().id}/join`, { acceptRules: true });
  const stored = tournamentBy(chalk(), cup.split('/').at(-1)!);
  const knights = stored.squads.find(({ name }) => name === 'KnightKabir')!;
  Object.assign(stored, { format: 'duo', squadSize: 2 });
  const join = (who: typeof member) => who(`POST ${cup}/squads/join`, { code: codeOf(knights), ign: 'Rook' });
  await join(member);
  // The captain and the member fill the duo, so the friend has to wait until one withdraws.
  expect((await join(friend)).code).toBe('tournament.squad_full');
  expect((await member(`DELETE ${cup}/squads/mine`)).mySquad).toBeNull();
  // A refusal carries no squad, so the result is then undefined; the late correction below relies
  // on that.
  const correct = async (ign: string) => (await friend(`PATCH ${cup}/squads/mine`, { ign })).mySquad?.players;
  expect((await join(friend)).mySquad.players).toHaveLength(2);
  // The captain comes first, so the friend who joined stands at index 1.
  expect((await correct('Rook64'))[1]).toMatchObject({ ign: 'Rook64' });
  const { startsAt } = stored;
  // Puts the start in the past, which ends both withdrawing and correcting a name. It is put back
  // afterwards for the second half of the test.
  stored.startsAt = new Date(0).toISOString();
  expect((await friend(`DELETE ${cup}/squads/mine`)).code).toBe('tournament.closed');
  expect(await correct('Too late')).toBeUndefined();
  stored.startsAt = startsAt;

  const { squadsRegistered } = await member(`POST ${cup}/squads`, { name: 'Rook', captainIgn: 'Rook' });
  // A match refers to its squads by name, so a renamed squad has to be renamed in the bracket too.
  const match = { a: 'KnightKabir', b: 'Rook', winner: null };
  Object.assign(stored, { format: 'solo', bracket: [{ name: 'Final', matches: [match] }] });
  // In a solo tournament the new player name also becomes the name of the squad, and the match
  // follows it.
  expect(await member(`PATCH ${cup}/squads/mine`, { ign: 'Rook64' })).toMatchObject({
    mySquad: { name: 'Rook64' },
    bracket: [{ matches: [{ ...match, b: 'Rook64' }] }],
  });
  // Nobody is left in a solo squad after this, so the count drops by one.
  expect(await member(`DELETE ${cup}/squads/mine`)).toMatchObject({ squadsRegistered: squadsRegistered - 1 });
});

test.each(['was banned', 'deletes their account'])(
  'a squad hears once that a player has withdrawn, or %s, while a friend can still join it',
  async (way) => {
    const { world } = platform.service;
    const [member, friend] = [
      await callerAs(platform.url, 'member'),
      await callerAs(platform.url, 'newcomer'),
    ];
    await friend(`POST /v1/communities/${chalk().id}/join`, { acceptRules: true });
    const stored = tournamentBy(chalk(), cup.split('/').at(-1)!);
    const knights = stored.squads.find(({ name }) => name === 'KnightKabir')!;
    // Four places keep the squad from being full, with three players at most.
    Object.assign(stored, { format: 'squad', squadSize: 4 });
    for (const [who, ign] of [
      [member, 'Rook'],
      [friend, 'Pawn'],
    ] as const)
      await who(`POST ${cup}/squads/join`, { code: codeOf(knights), ign });
    // The task needs one look with everybody in the squad. Without it, the list of who was seen
    // would still be empty and no departure would be noticed.
    runTasks(world);
    await member(`DELETE ${cup}/squads/mine`);
    // Run between the two departures, so that each gets a message of its own; seen in a single
    // look, both names would share one.
    runTasks(world);
    // Read while Pawn is still listed, since the ban below needs the membership.
    const { membershipId } = knights.players.find(({ ign }) => ign === 'Pawn')!;
    if (way === 'was banned') chalk().members.find(({ id }) => id === membershipId)!.status = 'banned';
    else await friend('DELETE /v1/me');
    runTasks(world);
    // The second run finds the same players as the first and must add nothing.
    runTasks(world);
    // Read from the store for kabir, the captain who stays, with the newest first: Pawn, who left
    // last, comes before Rook.
    const told = (notificationsOf(world).get(personId('kabir')) ?? []).filter(
      ({ type }) => type === 'tournament.changed',
    );
    expect(told.map(({ body }) => body)).toEqual([
      expect.stringContaining('No longer in your squad: Pawn.'),
      expect.stringContaining('No longer in your squad: Rook.'),
    ]);
  },
);

test('the winners can be written to after their captain has left', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const stored = tournamentBy(chalk(), cup.split('/').at(-1)!);
  const knights = stored.squads.find(({ name }) => name === 'KnightKabir')!;
  Object.assign(stored, { format: 'duo', squadSize: 2 });
  await member(`POST ${cup}/squads/join`, { code: codeOf(knights), ign: 'Arjun64' });
  // Set directly, so no message about results plays a part here.
  stored.status = 'completed';
  const leads = async () => {
    const { squads } = await creator(`GET ${cup}/squads`);
    return squads.find(({ name }: { name: string }) => name === 'KnightKabir').captain;
  };
  expect(await leads()).toMatchObject({ ign: 'KnightKabir' });
  // The captain stays named in the squad, but the lead passes to the first player who is still a
  // member.
  statusOf('kabir').status = 'left';
  const { membershipId, ign } = await leads();
  expect(ign).toBe('Arjun64');
  // The organiser can open a thread with the membership just read, so it has to be that of
  // somebody who is still there.
  const thread = await creator(`POST /v1/communities/${chalk().id}/inbox/threads`, { membershipId });
  expect(thread).toMatchObject({ threadId: expect.any(String) });
  // The member's own view follows the same rule as the list for the organiser.
  expect((await member(`GET ${cup}`)).mySquad.isCaptain).toBe(true);
});
