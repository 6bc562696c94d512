/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { recordSale, soldProduct } from '../money/bought';
import { demoId, nextId } from '../frame/ids';
import { requestsOf } from './joinRequests';
import { type RunningService, startService } from '../startService';
import { communityBy, groupBy, groupMember, personBy } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { StoredGroup } from '../world/StoredGroup';

const communityId = demoId('community promptly');
const GROUPS = `/v1/communities/${communityId}/groups`;
const idOf = (key: string) => demoId(`group promptly ${key}`);
const at = (key: string) => `${GROUPS}/${idOf(key)}`;
/**
 * The body of most join calls below. Where a test leaves it out, the door has to open without an
 * answer to the question.
 */
const asking = { acceptRules: true, answer: 'Please' };

let platform: RunningService;
// Each test gets a service of its own, so changes to its world never reach the next test. Port 0
// lets the system pick a free port, and platform.url then tells which one it was.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

/**
 * Hands out the object that the running service itself holds, not a copy: a test can change it in
 * place, and the next request works with the change.
 */
const stored = (id: string) => groupBy(communityBy(platform.service.world, communityId), id);

const as = (who: PersonName) => callerAs(platform.url, who);

// Each row is another reason for the same 'asking' body to fail: a recent no, a last day gone by,
// no place left. The const assertion keeps the names literal, so that they fit PersonName.
test.each([
  ['moderator', 'agencies', 'group.rejoin_cooldown'],
  ['creator', 'agencies', 'group.rejoin_cooldown'],
  ['moderator', 'founders', 'group.applications_closed'],
  ['moderator', 'desk', 'group.full'],
] as const)('the %s is kept out of %s with %s', async (who, key, code) => {
  expect((await (await as(who))(`POST ${at(key)}/join`, asking)).code).toBe(code);
});

// Follows one applicant through a single group: still barred after a no, let in by a purchase,
// barred no longer once the days are over, refused, put back to pending, approved. Each part
// builds on the state that the one before has left, so the steps cannot be moved around.
test('a no lasts seven days, and the last day to apply still counts', async () => {
  const sunita = await as('moderator');
  const { request } = await sunita(`GET ${at('agencies')}/my-request`);
  // Whoever looks at what a colleague has decided reads on what.
  const { requests } = await (await as('creator2'))(`GET ${at('agencies')}/requests`);
  expect(requests[0]).toMatchObject({ status: 'rejected', answer: request.answer });
  // In milliseconds: 7 × 86,400,000 = 604,800,000. The next line checks that the refused join
  // names the same moment as the request does, so both screens can show one date.
  expect(Date.parse(request.canAskAgainAt) - Date.parse(request.decidedAt)).toBe(7 * 86_400_000);
  expect((await sunita(`POST ${at('agencies')}/join`, asking)).canRejoinAt).toBe(request.canAskAgainAt);

  // Whoever has bought the way in since waits no longer.
  const group = stored(idOf('agencies'));
  const { grants } = soldProduct(communityBy(platform.service.world, communityId), 'a course');
  // A grant without an end. It opens the door although the seven days still run, and the join
  // carries no answer because none is asked for.
  grants.push({ personId: personId('sunita'), groupId: group.id, until: null });
  expect((await sunita(`POST ${at('agencies')}/join`)).outcome).toBe('active');
  // Both the membership and the grant have to go again. With either left in place, the join
  // further down would not have to ask, and its pending outcome would prove nothing.
  await sunita(`POST ${at('agencies')}/leave`);
  grants.pop();

  // Setting the decision back by the full seven days ends the wait without a fake clock. The last
  // day to apply is set to today in India, so the pending outcome shows that the day itself is
  // still included.
  requestsOf(group)[0]!.decidedAt = moment('7d');
  group.settings.applyBy = indiaDate();
  expect((await sunita(`POST ${at('agencies')}/join`, asking)).outcome).toBe('pending_approval');
  const again = (await sunita(`GET ${at('agencies')}/my-request`)).request;
  // The new request has its own answer and no date for asking again, since nothing has been
  // decided on it yet.
  expect(again).toMatchObject({ status: 'pending', answer: 'Please', canAskAgainAt: null });
  // The applicant cannot ask for a call on her own request here.
  expect((await sunita(`POST ${at('agencies')}/requests/${again.id}/call`)).code).toBe('staff.not_allowed');

  // A slip: "no" stands beside "yes".
  const vikram = await as('creator2');
  const decide = (id: string) => `${at('agencies')}/requests/${id}/decide`;
  await vikram(`POST ${decide(again.id)}`, { approve: false });
  // A no can be taken back only on the latest request. The older one was a no as well, but a newer
  // one has followed it, so it stays decided.
  expect((await vikram(`DELETE ${decide(request.id)}`)).code).toBe('request.decided');
  expect(await vikram(`DELETE ${decide(again.id)}`)).toMatchObject({ status: 'pending' });
  // The second try fails because the first has already made the request pending again: there is no
  // decision left to take back. From pending it can then be approved as usual.
  expect((await vikram(`DELETE ${decide(again.id)}`)).code).toBe('request.decided');
  expect((await vikram(`POST ${decide(again.id)}`, { approve: true })).status).toBe('approved');
  expect((await sunita(`POST ${at('agencies')}/join`)).outcome).toBe('active');
});

test('whoever moderates asks an applicant for a call', async () => {
  const C = `/v1/communities/${demoId('community riverside')}`;
  const sunita = await as('moderator');
  // The list spans the groups of the community, so each entry brings the groupId that the path of
  // the call needs.
  const [{ groupId, id }] = await sunita(`GET ${C}/access-requests`);
  const asked = await sunita(`POST ${C}/groups/${groupId}/requests/${id}/call`);
  expect(asked.callRequestedAt).toBeTruthy();
});

// Plays the whole way into a community that asks first: two asks, a no that is taken back, a
// second no, a yes, leaving, and a return through an imported list. The helper 'decide' runs once
// with a no and once with a yes, and checks each time when the applicant may write to the team.
test('a newcomer is let into a community, or told no, and a number on the list of a move needs no answer', async () => {
  const C = `/v1/communities/${demoId('community tadka')}`;
  const [pooja, sunita] = [await as('newcomer'), await as('moderator')];
  const ask = async () => (await pooja(`POST ${C}/join`, asking)).outcome;
  const write = () => pooja(`POST ${C}/dm/messages`, { body: 'At five?', attachments: [], kind: 'free' });
  // Filled in by 'decide', so that the steps after it can reach the same request to take a no back
  // or to give another.
  let request = '';
  const decide = async (approve: boolean) => {
    const requests = await sunita(`GET ${C}/access-requests`);
    // An array matches only at equal length, so this also proves that asking twice has left a
    // single request. The empty memberSince shows that she is not a member yet.
    expect(requests).toMatchObject([{ displayName: 'Pooja Nair', memberSince: null }]);
    const { groupId, id } = requests[0];
    request = `${C}/groups/${groupId}/requests/${id}`;
    // Whoever is asked for a call can answer until it is decided.
    expect((await write()).code).toBe('membership.required');
    // The call is what opens the private chat. Before it a message is refused, after it one goes
    // through, and a no closes the chat again while a yes keeps it open, now as a member.
    await sunita(`POST ${request}/call`);
    const [{ link }] = (await pooja('GET /v1/me/notifications')).notifications;
    expect(link).toBe(`/community/${demoId('community tadka')}/dm`);
    expect((await write()).code).toBeUndefined();
    await sunita(`POST ${request}/decide`, { approve });
    expect((await write()).code).toBe(approve ? undefined : 'membership.required');
    // The newest notification stands first, so index 0 is the one about this decision and no
    // longer the one about the call.
    return (await pooja('GET /v1/me/notifications')).notifications[0].type;
  };
  // The awaits inside the array run one after the other, so the second ask meets the request that
  // the first has made.
  expect([await ask(), await ask()]).toEqual(['pending_approval', 'pending_approval']);
  // Somebody who waits for an answer is not listed among the held members.
  expect((await sunita(`GET ${C}/members?filter=held`)).members).toEqual([]);
  expect(await decide(false)).toBe('group.rejected');
  expect(await sunita(`DELETE ${request}/decide`)).toMatchObject({ status: 'pending' });
  expect(await ask()).toBe('pending_approval');
  await sunita(`POST ${request}/decide`, { approve: false });
  // Asking again right after a no works here, unlike the seven days in the first group above. The
  // next 'decide' finds exactly one open request, which shows that the ask was really taken.
  expect(await ask()).toBe('pending_approval');
  expect(await decide(true)).toBe('group.approved');
  expect(await ask()).toBe('already_member');

  // She has to leave first, or the join would answer 'already_member' as it did just before. With
  // her number among the imported rows, the same call lets her in at once, though this community
  // still asks everybody else.
  await pooja(`POST ${C}/leave`);
  const { id } = await sunita(`POST ${C}/imports`, { source: 'whatsapp' });
  await sunita(`POST ${C}/imports/${id}/rows`, { csv: 'phone,name\n9810000006,Pooja' });
  expect(await ask()).toBe('joined');
});

const riversideGroup = (key: string) => demoId(`group riverside ${key}`);

// Each row gives a rule for which groups are on the profile, and whether the newcomer then ends up
// in 'updates' and in 'crew'. With all but 'crew' shown she is in the first alone. With only
// groups to ask at shown she is in neither. With only paid ones shown she is in both, hidden as
// they are.
test.each<[string, (group: StoredGroup) => boolean, boolean[]]>([
  ['one that only its members see', ({ id }) => id !== riversideGroup('crew'), [true, false]],
  ['each but one that they can ask to join', ({ joinMode }) => joinMode === 'approval', [false, false]],
  // A paid group beside them lets nobody in.
  ['each that is free, so that nobody finds nothing', ({ joinMode }) => joinMode === 'payment', [true, true]],
])('newcomers are in the open groups that are on show: off the profile is %s', async (_, isShown, inside) => {
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  // Has to come before the loop, because the rules read joinMode. It makes sure that the second
  // row has at least one group on show.
  groupBy(riverside, riversideGroup('first-5k')).joinMode = 'approval';
  for (const group of riverside.groups) group.access.listedOnProfile = isShown(group);
  const pooja = await as('newcomer');
  expect((await pooja(`POST /v1/communities/${riverside.id}/join`, asking)).outcome).toBe('joined');
  const isIn = (key: string) =>
    groupMember(groupBy(riverside, riversideGroup(key)), personId('pooja')) !== undefined;
  expect(['updates', 'crew'].map(isIn)).toEqual(inside);
});

test('what comes with a product may stay after its door has changed; nothing archived is added', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const board = groupBy(chalk, demoId('group chalk board'));
  const meera = await as('creator');
  const path = `/v1/communities/${chalk.id}/products/${demoId('course chalk algebra')}/included-groups`;
  // Removal is confirmed in advance, so that no answer below is a question about buyers who would
  // lose the group.
  const put = async (accessDays: number | null) =>
    meera(`PUT ${path}`, { groups: [{ groupId: board.id, accessDays }], confirmRemoval: true });
  // A private group that asks first may keep its place among those of the product, and its days
  // can still be changed. Zero days are refused, since such a purchase would open nothing.
  Object.assign(board, { type: 'private', joinMode: 'approval' });
  expect((await put(30)).groups).toMatchObject([{ accessDays: 30 }]);
  expect((await put(0)).code).toBe('included_groups.days');
  // Once the group has ended, nobody buys the course for it.
  const member = await as('member');
  const told = async () => (await member(`GET ${path}`)).groups.length;
  expect(await told()).toBe(1);
  board.archivedAt = moment('1d');
  // The same saved list is read from two sides: a member no longer sees the archived group, 0
  // entries, while whoever edits the product still gets it back, 1 entry.
  expect([await told(), (await put(30)).groups.length]).toEqual([0, 1]);
  board.archivedAt = null;
  // The list has to be emptied before the last check. A group that is already on it may stay, so
  // only a fresh attempt shows that an archived one cannot be added.
  await meera(`PUT ${path}`, { groups: [], confirmRemoval: true });
  Object.assign(board, { joinMode: 'invite', archivedAt: moment('1d') });
  expect((await put(null)).code).toBe('included_groups.not_allowed');
});

// Covers groups added to a product after it has been sold: who counts as an earlier buyer, who is
// let in on request, from when the days run, and what happens on removal.
test('earlier buyers get the group that they are asked about, from today on, and hear when it is taken away', async () => {
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const [squad, crew] = ['squad', 'crew'].map((key) => groupBy(riverside, demoId(`group riverside ${key}`)));
  Object.assign(crew!, { type: 'private', joinMode: 'invite' });
  // Emptied so that a membership found later can only come from the backfill.
  crew!.members = [];
  const pack = soldProduct(riverside, 'a pack');
  const arjun = personId('arjun');
  const boughtAt = moment('20d');
  // Two sales to one person, 20 and 10 days back. The count of earlier buyers is still 1, because
  // it counts people and not purchases.
  for (const day of [boughtAt, moment('10d')]) recordSale(riverside, 'a pack', arjun, day);
  const meera = await as('creator');
  const put = async (groups: StoredGroup[], more: object = {}) =>
    meera(`PUT /v1/communities/${riverside.id}/products/a%20pack/included-groups`, {
      groups: groups.map(({ id }) => ({ groupId: id, accessDays: 14 })),
      ...more,
    });
  expect((await put([squad!])).earlierBuyers).toBe(1);
  await put([squad!, crew!]);
  // Both groups are on the list, but only 'crew' is named for the backfill. The buyer therefore
  // gets into 'crew' and stays out of 'squad'.
  await put([squad!, crew!], { backfill: true, backfillGroupIds: [crew!.id] });
  expect([groupMember(squad!, arjun), groupMember(crew!, arjun)?.status]).toEqual([undefined, 'active']);
  expect(pack.grants).toHaveLength(1);
  // The 14 days run from now. Counted from the first purchase 20 days ago, they would have ended 6
  // days ago. Comparing with 13 days leaves room for the time that the test itself takes.
  expect(Date.parse(pack.grants[0]!.until!)).toBeGreaterThan(Date.now() + 13 * 86_400_000);
  expect(pack.buyers[0]!.boughtAt).toBe(boughtAt);

  // Taking away a group that buyers are in needs a second, confirmed call. The first changes
  // nothing, and the confirmed one ends the membership and tells the buyer.
  expect((await put([])).code).toBe('included_groups.buyers_lose');
  await put([], { confirmRemoval: true });
  expect(groupMember(crew!, arjun)).toBeUndefined();
  expect((await (await as('member'))('GET /v1/me/notifications')).notifications[0]).toMatchObject({
    title: expect.stringContaining(crew!.name),
    body: expect.stringContaining('no longer comes with your purchase'),
    link: `/community/${riverside.id}/groups/${crew!.id}`,
  });
});

test('whoever leaves a group asks again, but for what they have paid for; the team stays', async () => {
  const C = `/v1/communities/${demoId('community riverside')}/groups`;
  const [arjun, sunita] = [await as('member'), await as('moderator')];
  const crew = `${C}/${demoId('group riverside crew')}`;
  expect((await sunita(`POST ${crew}/leave`)).code).toBe('group.team_stays');
  expect((await arjun(`POST ${crew}/leave`)).membership).toBeNull();
  expect((await arjun(`GET ${crew}/messages`)).code).toBe('group.not_member');

  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const group = groupBy(riverside, demoId('group riverside crew'));
  // The group is now both off the profile and by invitation only, so for somebody who has left it,
  // it is gone from the list and its door is shut.
  Object.assign(group, { joinMode: 'invite', access: { ...group.access, listedOnProfile: false } });
  const listed = async () =>
    (await arjun(`GET ${C}`)).groups.find(({ id }: { id: string }) => id === group.id)?.joinMode;
  expect([await listed(), (await arjun(`POST ${crew}/join`, asking)).code]).toEqual([
    undefined,
    'group.invite_only',
  ]);
  soldProduct(riverside, 'a product').grants.push({
    personId: personId('arjun'),
    groupId: group.id,
    until: null,
  });
  // One grant turns both answers around: the group is back in the list, shown as 'open' although
  // it is stored as 'invite', and the join succeeds. List and join have to agree, or the page
  // would offer a button that fails.
  expect([await listed(), (await arjun(`POST ${crew}/join`, asking)).outcome]).toEqual(['open', 'active']);
});

test('who is outside a group learns of its team alone', async () => {
  const sunita = await as('moderator');
  // Null says that the count is withheld. The clinic, which she may read, gives three names, the
  // most that the page ever shows.
  expect(await sunita(`GET ${at('desk')}/about`)).toMatchObject({ aliases: [], sharedCount: null });
  expect((await sunita(`GET ${at('clinic')}/about`)).aliases).toHaveLength(3);
  // Never having asked is a normal answer with null, not an error.
  expect(await sunita(`GET ${at('desk')}/my-request`)).toEqual({ request: null });
  // Whoever may buy it learns how alive it is.
  const squad = `/v1/communities/${demoId('community riverside')}/groups/${demoId('group riverside squad')}`;
  // The group has a price and this member cannot read it, so the date of the last message is empty
  // and lastPostAt is sent in its place.
  expect(await (await as('member'))(`GET ${squad}`)).toMatchObject({
    lastMessageAt: null,
    lastPostAt: expect.any(String),
  });
});

/**
 * A complete form for a paid group under a fresh id each time, at 9900 paise, that is ₹99 a month.
 * Tests override just the field they are about.
 */
const paid = (change: object = {}) => ({
  id: nextId(),
  name: 'Inner room',
  type: 'premium',
  joinMode: 'payment',
  plan: { pricePaise: 9900, interval: 'month' },
  ...change,
});

// The id comes from the sender, which is what makes a repeated send harmless: it finds the group
// made before. The test sends one form several times with other prices, and counts at the end that
// one group carries that id.
test('a group is made once, by those who may, and sells only for a verified creator', async () => {
  const vikram = await as('creator2');
  const creator = personBy(platform.service.world, personId('vikram'));
  expect((await (await as('moderator'))(`POST ${GROUPS}`, paid())).code).toBe('staff.not_allowed');
  expect((await vikram(`POST ${GROUPS}`, paid({ plan: null }))).code).toBe('group.price_required');
  expect((await vikram(`POST ${GROUPS}`, paid({ id: demoId('group chalk parents') }))).code).toBe('group.id');

  creator.verified = true;
  const body = paid();
  const made = await vikram(`POST ${GROUPS}`, body);
  expect(made).toMatchObject({
    id: body.id,
    price: body.plan,
    productId: expect.any(String),
    membership: 'active',
  });
  expect(await vikram(`POST ${GROUPS}`, body)).toEqual(made);
  // Its form says another price by now, which counts until somebody is in.
  const send = (pricePaise: number) =>
    vikram(`POST ${GROUPS}`, { ...body, plan: { pricePaise, interval: 'month' } });
  // 50 paise is not taken, and the stored price stays at 9900. The answer itself is left unread,
  // as only the stored group matters here.
  await send(50);
  expect(stored(body.id).price).toEqual(body.plan);
  expect((await send(19_900)).price.pricePaise).toBe(19_900);
  // Borrows the record of a member elsewhere and changes the person, so that somebody besides the
  // creator is in. From then on a resend no longer moves the price: 100 is sent and 19,900 stays.
  stored(body.id).members.push({ ...stored(idOf('desk')).members[0]!, personId: personId('arjun') });
  expect((await send(100)).price.pricePaise).toBe(19_900);
  const named = communityBy(platform.service.world, communityId).groups.filter(({ id }) => id === body.id);
  expect(named).toHaveLength(1);

  creator.verified = false;
  const waiting = await vikram(`POST ${GROUPS}`, paid());
  // Without a verified creator there is no product yet, and the price is kept aside in
  // waitingPricePaise until there can be one.
  expect([waiting.productId, stored(waiting.id).waitingPricePaise]).toEqual([null, 9900]);
  // Its link may be out already: nobody comes for it as for a free one.
  const visitor = await as('newcomer');
  expect(await visitor(`GET /v1/me/items/group/${waiting.id}`)).toMatchObject({ priceLabel: '₹99 a month' });
});

test('a group that comes with a plan begins with those who pay for it', async () => {
  const syncedPlanIds = [stored(idOf('desk')).productId];
  const made = await (
    await as('creator2')
  )(`POST ${GROUPS}`, paid({ joinMode: 'synced', plan: null, syncedPlanIds }));
  // The ten members come from the plan of another group, taken over at creation. Having no price
  // of its own, the group gets no product either.
  expect(made).toMatchObject({ memberCount: 10, syncedPlanIds, productId: null });
});

test('members who asked come in when the door opens to all, the oldest first, while there is room', async () => {
  const C = `/v1/communities/${demoId('community riverside')}`;
  const [creator, pooja] = [await as('creator'), await as('newcomer')];
  const group = groupBy(
    communityBy(platform.service.world, demoId('community riverside')),
    demoId('group riverside injuries'),
  );
  const path = `${C}/groups/${group.id}`;
  // She joins the community before she asks at the group, and after 'dev' has asked, which makes
  // hers the younger request.
  await pooja(`POST ${C}/join`, asking);
  await pooja(`POST ${path}/join`, asking);
  const old = group.joinQuestion;
  await creator(`PATCH ${path}`, { joinQuestion: 'Which city are you from?' });
  // The request keeps the question that was put to her, so her answer still makes sense after the
  // wording has changed.
  expect((await creator(`GET ${path}/requests`)).requests.at(-1)).toMatchObject({
    question: old,
    answer: 'Please',
  });

  const inside = () => group.members.filter(({ status }) => status === 'active').length;
  // The cap leaves exactly one place: with five inside it would be six. Of the two who wait, the
  // older request takes it and the other stays pending until the cap is lifted.
  await creator(`PATCH ${path}`, { type: 'public', joinMode: 'open', memberCap: inside() + 1 });
  const statusOf = (who: 'dev' | 'pooja') =>
    group.members.find((each) => each.personId === personId(who))?.status;
  expect([statusOf('dev'), statusOf('pooja')]).toEqual(['active', 'pending']);
  await creator(`PATCH ${path}`, { memberCap: null });
  expect(statusOf('pooja')).toBe('active');
});

test('thousands who ask after a video that goes round leave the other news in the bell', async () => {
  const C = `/v1/communities/${demoId('community riverside')}`;
  const path = `${C}/groups/${demoId('group riverside injuries')}`;
  const [creator, ...all] = await Promise.all((['creator', 'newcomer', 'creator2'] as const).map(as));
  const alerts = async () => (await creator!('GET /v1/me/notifications')).notifications;
  const before = (await alerts()).length;
  // One after the other and not in parallel, because the alert opens with whoever asked last, and
  // the last two requests are picked by position further down.
  for (const person of all) {
    await person(`POST ${C}/join`, asking);
    await person(`POST ${path}/join`, asking);
  }
  const heard = await alerts();
  expect(heard[0]).toMatchObject({
    title: expect.stringMatching(/^Vikram.* · /),
    body: expect.stringMatching(/^Wants to join\n.+: Wants to join$/),
  });
  // One more tells who has joined.
  expect(heard).toHaveLength(before + 2);
  // It is news until the last of them has an answer, wherever that was given.
  const { requests } = await creator!(`GET ${path}/requests`);
  const decide = (id: string) => creator!(`POST ${path}/requests/${id}/decide`, { approve: false });
  const [first, second] = requests.slice(-2);
  await decide(second.id);
  // With the later request answered, the alert is rewritten for the one still open: another name
  // in the title, a single line in the body, and still unread. Answering that one too marks it as
  // read.
  expect((await alerts())[0]).toMatchObject({
    title: expect.not.stringMatching(/^Vikram/),
    body: 'Wants to join',
    readAt: null,
  });
  await decide(first.id);
  expect((await alerts())[0].readAt).not.toBeNull();
});

// Tries two ways in which a helper might turn a seat that comes with the job into a lasting one:
// approving the own old request, and using an invite link of the own making. Both have to be tried
// before the helper leaves the team, as the last line checks that neither has held.
test('whoever is taken on while they wait for an answer does not let themselves in for good', async () => {
  const R = `/v1/communities/${demoId('community riverside')}`;
  const [creator, arjun] = [await as('creator'), await as('member')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const group = groupBy(riverside, demoId('group riverside injuries'));
  const isIn = () => groupMember(group, personId('arjun')) !== undefined;
  // He has to be outside first, since only then does the join leave a request that waits.
  group.members = group.members.filter((each) => each.personId !== personId('arjun'));
  await arjun(`POST ${R}/groups/${group.id}/join`, asking);
  const { id } = requestsOf(group).at(-1)!;
  const { phone } = personBy(platform.service.world, personId('arjun'));
  const given = { role: 'moderator', permissions: ['members.manage'], groupIds: [] };
  const helper = await creator(`POST ${R}/team`, { phone, ...given });

  // They are in with the team, and go with it.
  expect(isIn()).toBe(true);
  const decide = `POST ${R}/groups/${group.id}/requests/${id}/decide`;
  expect((await arjun(decide, { approve: true })).code).toBe('request.decided');
  const { code } = await arjun(`POST ${R}/links`, { channel: 'invite', groupId: group.id, maxUses: 1 });
  await arjun(`POST /v1/join/${code}`, { acceptRules: true });
  await creator(`DELETE ${R}/team/${helper.id}`);
  expect(isIn()).toBe(false);
});

test.each([true, false])(
  'who joined first cannot be told from a group’s page, with names hidden: %s',
  async (hidden) => {
    const sunita = await as('moderator');
    const group = stored(idOf('clinic'));
    group.settings.hiddenIdentities = hidden;
    const few = async () => (await sunita(`GET ${at('clinic')}/about`)).aliases;
    const before = await few();
    // Turning the stored list around swaps first and last to join. The names must come out the
    // same, whether they are real or hidden ones.
    group.members.reverse();
    expect(await few()).toEqual(before);
  },
);
