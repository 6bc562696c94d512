/** @jest-environment node */
import type { MessageAttachment } from '@/contract/groupMessage';
import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { ruleSetOf } from '../chat/phrases';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { type StoredRequest, requestsOf } from '../groups/joinRequests';
import { leftRequestsOf } from '../consults/leftRequests';
import { bookingsOf } from '../calls/storedCalls';
import { reportOrdersOf } from '../consults/storedConsults';
import { batchesOf, hasPaidFee } from '../batches/storedBatches';
import { admit } from '../courses/students';
import { allCourses, publishedCourses } from '../courses/storedCourses';
import { marketOrders } from '../market/orderReads';
import { isOwed } from '../market/ordersToCome';
import { ledgerOf } from '../money/ledger';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { type RunningService, startService } from '../startService';
import { deletionOf } from '../signIn/enter';
import { communityBy, groupMember, personBy } from '../world/access';
import { film } from '../world/demoFiles';
import { personId as personOf } from '../world/people';
import { requestsOf as workRequestsOf } from '../work/storedRequests';
import { dmSettingsOf, threadBy } from './dmThreads';

/**
 * Pins down who may write in a community's chats, what a paid question costs and when it counts as
 * answered. The tests talk to a running service over its HTTP API, as a member on one side and the
 * creator or a moderator on the other. Where a state would take days or an outside payment to
 * reach, they change the stored world directly and then ask the API again. They share the service
 * in `platform`, which is started anew for each test, since many of them leave the community badly
 * altered.
 */
const C = '/v1/communities/{communityId}';
/**
 * `as const` keeps the path a literal type rather than a plain string, so that paths built from it
 * can still be matched to a route by the type checker.
 */
const T = `${C}/inbox/threads/{threadId}` as const;
const communityId = demoId('community riverside');

/**
 * Replaced before each test, so helpers read it when they are called. A value taken from it while
 * the tests are still being declared would be undefined.
 */
let platform: RunningService;
// Port 0 lets the system pick a free port, so test files running side by side do not collide.
// `void` keeps the hook from handing the service to Jest as its result.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

/**
 * A function and not a constant: the community belongs to the world of the current service, and an
 * object kept from an earlier test would be changed without any effect on this one.
 */
const riverside = () => communityBy(platform.service.world, communityId);

/**
 * Signs in and returns what `callApi` needs to act as that person. The chat is chosen apart from
 * the person: the creator gets the chat of `arjun` unless another is named, so `as('creator',
 * 'neha')` is the same creator looking at a different member's chat.
 */
async function as(person: PersonName, chat = 'arjun') {
  const { accessToken } = await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(person) });
  return { token: accessToken, at: { communityId, threadId: demoId(`chat riverside ${chat}`) } };
}

test('fetching a chat marks nothing as read; reporting it does', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator', 'neha')];
  // Looks at both sides at once: the member's list gives a number, the inbox of the team gives a
  // yes or no. That is why the expected pairs are [1, true] and [0, false].
  const unread = async () => [
    (await callApi(url, 'get', '/v1/me/dm-threads', member)).threads[0]!.unreadCount,
    (await callApi(url, 'get', `${C}/inbox`, creator)).threads[0]!.unread,
  ];
  // Both sides open their chat with a plain GET first. If fetching marked anything as read, the
  // pair would have changed before the two POST calls below.
  await callApi(url, 'get', `${C}/dm`, member);
  await callApi(url, 'get', T, creator);
  expect(await unread()).toEqual([1, true]);
  await callApi(url, 'post', `${C}/dm/read`, member);
  await callApi(url, 'post', `${T}/read`, creator);
  expect(await unread()).toEqual([0, false]);
});

test('the team sees which of them wrote to a member', async () => {
  const [creator, helper] = [await as('creator'), await as('moderator')];
  const body = { body: 'See you on Sunday', attachments: [] };
  const { senderAccountId } = await callApi(platform.url, 'post', `${T}/messages`, { ...helper, body });
  // The helper is taken off the team after writing. The name must still come with the chat, so it
  // cannot be looked up among those who are on the team now.
  riverside().team = [];
  const { writers } = await callApi(platform.url, 'get', T, creator);
  expect(writers).toMatchObject({ [senderAccountId]: 'Sunita Rao', [personOf('meera')]: 'Meera Joshi' });
});

test('a question that is answered between two pages makes no other slip by', async () => {
  const { url } = platform;
  const creator = await as('creator', 'neha');
  const body = { body: 'Well?', attachments: [] };
  await callApi(url, 'post', `${C}/dm/messages`, {
    ...(await as('member')),
    body: { ...body, kind: 'priority' },
  });
  // One thread to a page, by deadline. The cursor is spread in only when there is one, so the
  // first call sends no cursor at all.
  const page = (cursor?: string) =>
    callApi(url, 'get', `${C}/inbox`, {
      ...creator,
      query: { tab: 'priority', order: 'deadline', limit: '1', ...(cursor && { cursor }) },
    });
  const first = await page();
  // Answering the first question takes it off the priority list, which shrinks from two to one. A
  // cursor that counted places would now skip one entry and find nothing; the second page must
  // still bring the other member.
  await callApi(url, 'post', `${T}/messages`, { ...creator, body });
  const second = await page(first.nextCursor!);
  expect([...first.threads, ...second.threads].map(({ member }) => member.displayName)).toEqual([
    'Neha Kulkarni',
    'Arjun Patel',
  ]);
  expect(second.nextCursor).toBeNull();
});

test('what a rule of the community would hold is refused with its reason, and paid for by nobody', async () => {
  const { url } = platform;
  const member = await as('member');
  const ask = { ...member, body: { kind: 'priority' as const, body: 'Is this a lottery?', attachments: [] } };
  const credits = async () => (await callApi(url, 'get', `${C}/dm`, member)).credits;
  // Taken before the refused attempt, so that the comparison below shows the refusal came without
  // a charge.
  const before = await credits();
  await expect(callApi(url, 'post', `${C}/dm/messages`, ask)).rejects.toThrow(/not allowed here/);
  expect(await credits()).toBe(before);
  const settings = { ...(await as('creator')), body: { moderationEnabled: false } };
  // The same words go through once moderation is switched off, which shows that the rule refused
  // them and not the price, the lane or the member.
  await callApi(url, 'patch', `${C}/inbox/settings`, settings);
  expect(await callApi(url, 'post', `${C}/dm/messages`, ask)).toMatchObject({ body: 'Is this a lottery?' });
});

test('a daily limit of 0 is none, and a long chat comes in pages', async () => {
  const { url } = platform;
  const member = await as('member');
  // With a limit of 0 the chat reports `freeLeftToday` as null, not as 0: null stands for no
  // limit, while 0 would read as nothing left.
  await callApi(url, 'patch', `${C}/inbox/settings`, {
    ...(await as('creator')),
    body: { freeDailyLimit: 0 },
  });
  // Sent one after the other, because the pages below depend on their order.
  for (const body of ['1', '2', '3', '4'])
    await callApi(url, 'post', `${C}/dm/messages`, {
      ...member,
      body: { kind: 'free', body, attachments: [] },
    });
  // Messages come newest first, so a limit of 3 gives 4, 3 and 2. The third of them, 2, then
  // serves as `before`, and the next page starts with 1. Nothing is older than that, so `hasOlder`
  // turns false.
  const newest = await callApi(url, 'get', `${C}/dm`, { ...member, query: { limit: '3' } });
  expect(newest).toMatchObject({ freeLeftToday: null, hasOlder: true });
  const older = await callApi(url, 'get', `${C}/dm`, {
    ...member,
    query: { before: newest.messages[2]!.id },
  });
  expect([older.messages[0]!.body, older.hasOlder]).toEqual(['1', false]);
});

test('a paid question alerts all who may answer, until its member takes it back', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  const asked = await callApi(url, 'post', `${C}/dm/messages`, {
    ...member,
    body: { kind: 'priority', body: 'Shoes for rain?', attachments: [] },
  });
  // The moderator must hear of it as well as the creator. The alert is expected at the top of the
  // list, and its link leads both to the same chat in the inbox.
  for (const who of ['creator', 'moderator'] as const) {
    const { notifications } = await callApi(url, 'get', '/v1/me/notifications', await as(who));
    expect(notifications[0]).toMatchObject({
      type: 'dm.priority',
      link: `/community/${communityId}/inbox/${creator.at.threadId}`,
    });
  }
  // Nobody has opened the chat yet, so taking the question back leaves nothing to answer. The
  // thread itself stays in the inbox, with `openPriority` back to null.
  await callApi(url, 'delete', `${C}/dm/messages/{messageId}`, {
    ...member,
    at: { ...member.at, messageId: asked.id },
  });
  const { threads } = await callApi(url, 'get', `${C}/inbox`, creator);
  expect(threads.find(({ id }) => id === creator.at.threadId)).toMatchObject({ openPriority: null });

  // Whoever answers for the creator writes to her, too, and is not the one to answer that.
  const moderator = await as('moderator');
  // The thread id is taken from the reply, since this chat is the moderator's own and not the one
  // that `as` points to.
  const { threadId } = await callApi(url, 'post', `${C}/dm/messages`, {
    ...moderator,
    body: { kind: 'free', body: 'May I take Sunday off?', attachments: [] },
  });
  // The same thread is looked for in both inboxes: the creator has to find it, while the moderator
  // must not be offered their own message as work for the team.
  const isListed = async (who: typeof moderator) =>
    (await callApi(url, 'get', `${C}/inbox`, who)).threads.some(({ id }) => id === threadId);
  expect([await isListed(creator), await isListed(moderator)]).toEqual([true, false]);
});

test('whoever is off the team reads in the bell no more what a member has written to it', async () => {
  const [member, helper] = [await as('member'), await as('moderator')];
  // The entry is found by its type and the end of its link. A free message shows up under the type
  // `dm.priority` too, which is why the lookup works for the one sent below.
  const quoted = async () =>
    (await callApi(platform.url, 'get', '/v1/me/notifications', helper)).notifications.find(
      ({ type, link }) => type === 'dm.priority' && link?.endsWith(`/inbox/${helper.at.threadId}`),
    )?.body;
  const body = { kind: 'free', body: 'Nobody at home knows', attachments: [] } as const;
  await callApi(platform.url, 'post', `${C}/dm/messages`, { ...member, body });
  expect(await quoted()).toBe('Nobody at home knows');
  // Leaving the team has to act on notifications that were already sent. The result is undefined
  // whether the entry is gone or has merely lost its text; either way the member's words are no
  // longer shown.
  riverside().team = [];
  expect(await quoted()).toBeUndefined();
});

test('a raised price is refused until its writer has seen it', async () => {
  const { url } = platform;
  const member = await as('member');
  // `shownCredits` is the price the writer had on the screen. It may be left out, and the last
  // call of this test shows that the current price is then charged without a comparison.
  const ask = (shownCredits?: number) =>
    callApi(url, 'post', `${C}/dm/messages`, {
      ...member,
      body: { kind: 'priority', body: 'Which shoes?', attachments: [], shownCredits },
    });
  const settings = { ...(await as('creator')), body: { priorityCredits: 30 } };
  await callApi(url, 'patch', `${C}/inbox/settings`, settings);
  // The price is 30 by now. A writer who saw 20 is refused rather than charged 10 more than
  // expected; one who saw 30 pays 30.
  await expect(ask(20)).rejects.toThrow(/price has gone up/);
  expect((await ask(30)).creditsSpent).toBe(30);
  expect((await ask()).creditsSpent).toBe(30);
});

test('nobody pays for a question to a creator whose account is about to go', async () => {
  const { url, service } = platform;
  const member = await as('member');
  const credits = async () => (await callApi(url, 'get', `${C}/dm`, member)).credits;
  const before = await credits();
  const creator = personBy(service.world, communityBy(service.world, communityId).creatorId);
  // A minute ahead, so the account still exists while its deletion is already set. Paid questions
  // have to stop at this point and not when the account is gone, or credits would be spent on an
  // answer that may not come.
  deletionOf(creator).purgeAfter = new Date(Date.now() + 60_000).toISOString();
  const body = { kind: 'priority', body: 'Hello?', attachments: [] } as const;
  await expect(callApi(url, 'post', `${C}/dm/messages`, { ...member, body })).rejects.toThrow(
    /community.closing/,
  );
  // Besides the unchanged credits, the chat itself must report paid questions as off, so that a
  // client can hide the choice before anyone tries it.
  const { settings, ...chat } = await callApi(url, 'get', `${C}/dm`, member);
  expect([chat.credits, settings.priorityEnabled]).toEqual([before, false]);
});

test('a question waits for nobody while its writer could not read the answer, and the chat says why', async () => {
  const { url, service } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  await callApi(url, 'post', `${C}/dm/messages`, {
    ...member,
    body: { kind: 'priority', body: 'Which shoes?', attachments: [] },
  });
  const thread = () => callApi(url, 'get', T, creator);
  // The two fields change together: either a question is open and nothing stands in the way of an
  // answer, or there is a reason and no question is shown as waiting.
  const isOpen = { openPriorityMessageId: expect.any(String), whyNot: null };
  const isClosed = { openPriorityMessageId: null, whyNot: expect.any(String) };
  expect(await thread()).toMatchObject(isOpen);
  await callApi(url, 'post', `${C}/dm/block`, member);
  expect(await thread()).toMatchObject(isClosed);
  // Lifting the block brings the same question back. It was only held out of sight meanwhile,
  // neither answered nor deleted, so code that closes it for good on a block would fail here.
  await callApi(url, 'delete', `${C}/dm/block`, member);
  expect(await thread()).toMatchObject(isOpen);
  const community = service.world.communities.find(({ id }) => id === communityId)!;
  const { memberId } = threadBy(community, creator.at.threadId);
  // Set in the stored world, without going through moderation. The thread must work out from the
  // current membership whether its writer can still read an answer.
  community.members.find(({ personId }) => personId === memberId)!.status = 'banned';
  expect(await thread()).toMatchObject(isClosed);
});

test('a question that was read is paid for when its answer comes, even if it was deleted meanwhile', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  const ask = (body: string) =>
    callApi(url, 'post', `${C}/dm/messages`, {
      ...member,
      body: { kind: 'priority', body, attachments: [] },
    });
  const takeBack = ({ id }: { id: string }) =>
    callApi(url, 'delete', `${C}/dm/messages/{messageId}`, {
      ...member,
      at: { ...member.at, messageId: id },
    });
  const read = () => callApi(url, 'post', `${T}/read`, creator);
  const answer = () =>
    callApi(url, 'post', `${T}/messages`, { ...creator, body: { body: 'The blue ones', attachments: [] } });
  // Ids of the paid questions that count as answered, newest first. A deleted question is listed
  // here too once an answer has been counted for it, as the third case below shows.
  const paidFor = async () =>
    (await callApi(url, 'get', `${C}/dm`, member)).messages
      .filter(({ kind, repliedAt }) => kind === 'priority' && repliedAt)
      .map(({ id }) => id);
  // The demo chat may hold answered questions from the start, so the expectations below put new
  // ids in front of these.
  const before = await paidFor();

  // First case: deleted before the team had read it. The answer that follows belongs to no
  // question, and the list stays as it was.
  const unread = await ask('Which shoes?');
  await takeBack(unread);
  await answer();
  expect(await paidFor()).toEqual(before);

  // Second case: read, deleted and then asked again in better words. The first answer goes to the
  // new question. The second one is sent to show that it does not fall back on the deleted one,
  // which would make the member pay twice.
  const badlyPut = await ask('Shoes?');
  await read();
  await takeBack(badlyPut);
  const better = await ask('Which shoes for rain?');
  await answer();
  await answer();
  expect(await paidFor()).toEqual([better.id, ...before]);

  // Third case: read and deleted, with nothing asked in its place. The team no longer sees an open
  // question, yet an answer that may already have been under way still counts for it.
  const taken = await ask('And which socks?');
  await read();
  await takeBack(taken);
  expect((await callApi(url, 'get', T, creator)).openPriorityMessageId).toBeNull();
  await answer();
  expect(await paidFor()).toEqual([taken.id, better.id, ...before]);

  // Someone who has bought a course can be written to even from outside the community. The
  // students are cleared first so that leaving really ends the chat and the next answer is
  // refused.
  for (const { students } of publishedCourses(riverside())) students.clear();
  await callApi(url, 'post', `${C}/leave`, member);
  await expect(answer()).rejects.toThrow(/not a member/);
  const waiting = await callApi(url, 'get', `${C}/inbox`, { ...creator, query: { tab: 'waiting' } });
  expect(waiting.threads.some(({ id }) => id === member.at.threadId)).toBe(false);
});

test.each([
  ['before anybody read it', false],
  ['once nobody can be answering it', true],
])('a paid question that was deleted costs nothing, %s', async (_, isRead) => {
  const { url, service } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  const credits = async () => {
    // Refunds that fall due with time are made by the scheduled tasks. Running them before each
    // look means the test does not have to wait for the clock.
    runTasks(service.world);
    return (await callApi(url, 'get', `${C}/dm`, member)).credits;
  };
  const before = await credits();
  const body = { kind: 'priority', body: 'What is this on my face?', attachments: [] } as const;
  const { id, creditsSpent } = await callApi(url, 'post', `${C}/dm/messages`, { ...member, body });
  if (isRead) await callApi(url, 'post', `${T}/read`, creator);
  const question = { ...member, at: { ...member.at, messageId: id } };
  await callApi(url, 'delete', `${C}/dm/messages/{messageId}`, question);
  // Looked at before any time is moved. An unread question has already given its credits back
  // here, while one that was read still costs them, as an answer may be on its way.
  const atOnce = await credits();
  const { takenBack } = threadBy(riverside(), creator.at.threadId);
  // Moves the deletion eleven minutes into the past, beyond the time in which a late answer could
  // still be expected. The map holds the moment of deletion under the id of the message.
  if (isRead) takenBack.set(id, new Date(Date.now() - 11 * 60_000).toISOString());
  // Credits are read twice after the refund is due, and the tasks run each time. If a refund did
  // not remember that it was made, the third figure would be higher than the second.
  expect([atOnce, await credits(), await credits()]).toEqual([
    isRead ? before - creditsSpent : before,
    before,
    before,
  ]);
  const { notifications } = await callApi(url, 'get', '/v1/me/notifications', member);
  expect(notifications[0]!.body).toBe(`Your credits are back: ${creditsSpent}`);
});

test('of two paid questions of one member, the chosen one is answered, and both are counted', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  const ask = async (body: string) => {
    const sent = { kind: 'priority', body, attachments: [] } as const;
    return (await callApi(url, 'post', `${C}/dm/messages`, { ...member, body: sent })).id;
  };
  // The id of the question is optional. With it the answer goes to that question; without it, to
  // the one that is open, as the unnamed answer further down shows.
  const answer = (questionId?: string) =>
    callApi(url, 'post', `${T}/messages`, { ...creator, body: { body: 'Yes', attachments: [], questionId } });
  const open = async () => (await callApi(url, 'get', T, creator)).openPriorityMessageId;
  const total = async () => (await callApi(url, 'get', `${C}/inbox`, creator)).priority!;
  const before = await total();
  const [fish, tank] = [await ask('My fish are dying'), await ask('Which tank next?')];
  // Both questions count on their own although they sit in one thread: two more open, and 2 x 2000
  // = 4000 paise more waiting to be earned.
  expect(await total()).toMatchObject({ open: before.open + 2, paidPaise: before.paidPaise + 4000 });
  // Answers the later question first. The earlier one must then be the open one, so the choice has
  // to follow the given id and not the order of asking.
  await answer(tank);
  expect(await open()).toBe(fish);
  // A colleague had just answered it: that is no answer to the other.
  await answer(tank);
  expect(await open()).toBe(fish);
  const wrong = await answer();
  expect(await open()).toBeNull();
  // Deleting the answer opens the question it had closed, here the one about the fish. The
  // question about the tank keeps its own answer and stays closed.
  await callApi(url, 'delete', `${T}/messages/{messageId}`, {
    ...creator,
    at: { ...creator.at, messageId: wrong.id },
  });
  expect(await open()).toBe(fish);
});

test('an answer that is taken back was none: the paid question waits again, and is paid for once', async () => {
  const { url, service } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  await callApi(url, 'post', `${C}/dm/messages`, {
    ...member,
    body: { kind: 'priority', body: 'Which shoes?', attachments: [] },
  });
  const answer = (body: string) =>
    callApi(url, 'post', `${T}/messages`, { ...creator, body: { body, attachments: [] } });
  const takeBack = async ({ id }: { id: string }) => {
    await callApi(url, 'delete', `${T}/messages/{messageId}`, {
      ...creator,
      at: { ...creator.at, messageId: id },
    });
    return (await callApi(url, 'get', T, creator)).openPriorityMessageId;
  };
  // Adds up the whole ledger, so that a second entry for the same question would show in the sum
  // wherever it was written.
  const earned = () => ledgerOf(service.world).reduce((sum, { grossPaise }) => sum + grossPaise, 0);
  const before = earned();
  // Two answers to one question. With the first taken back, the second still stands as its answer,
  // so nothing is open. Only when both are gone does the question wait again, and the ledger is
  // back at its old sum.
  const wrong = [await answer('Hi Neha'), await answer('Your knee is fine')];
  expect(await takeBack(wrong[0]!)).toBeNull();
  expect(await takeBack(wrong[1]!)).not.toBeNull();
  expect(earned()).toBe(before);
  // The same order once more, but with one answer left standing. The question stays closed
  // although the message that first answered it is gone, and 2000 paise are earned once, not once
  // for each message.
  const right = await answer('The blue ones');
  await answer('In your size');
  expect(await takeBack(right)).toBeNull();
  expect(earned()).toBe(before + 2000);
});

test('the badge counts what still waits to be read, for the creator and whoever answers for her', async () => {
  const { url } = platform;
  const member = await as('member');
  const inbox = async (who: PersonName) => {
    const { running, joined } = await callApi(url, 'get', '/v1/me/communities', await as(who));
    // The community is listed under those a person runs or those they have joined. Both lists are
    // searched, so the helper works for the creator and the moderator alike.
    return [...running!, ...joined!].find(({ id }) => id === communityId)!.unread!.inbox;
  };
  const before = [await inbox('creator'), await inbox('moderator')];
  const { id } = await callApi(url, 'post', `${C}/dm/messages`, {
    ...member,
    body: { kind: 'free', body: 'Hello', attachments: [] },
  });
  const after = [await inbox('creator'), await inbox('moderator')];
  expect(after).toEqual(before.map((count) => count + 1));
  // A message that was taken back unread must leave the count as well, or the badge would point to
  // something nobody can find.
  await callApi(url, 'delete', `${C}/dm/messages/{messageId}`, {
    ...member,
    at: { ...member.at, messageId: id },
  });
  expect([await inbox('creator'), await inbox('moderator')]).toEqual(before);
});

test('in a community with a paid door, every member pays', async () => {
  const { url, service } = platform;
  const respawn = service.world.communities.find(({ entry }) => entry === 'payment')!;
  dmSettingsOf(respawn).whoCanMessage = 'premium';
  const member = { ...(await as('newcomer')), at: { communityId: respawn.id } };
  const whyNot = async () => (await callApi(url, 'get', `${C}/dm`, member)).whyNot;
  // The door is opened for a moment so that the newcomer can join without paying. As long as it is
  // open, this member counts as one without a plan.
  respawn.entry = 'open';
  await callApi(url, 'post', `${C}/join`, { ...member, body: { acceptRules: true } });
  expect(await whyNot()).toMatch(/plan/);
  // Nothing about the membership has changed, only the entry of the community. Who counts as a
  // paying member is therefore worked out when the chat is fetched and not fixed on joining.
  respawn.entry = 'payment';
  expect(await whyNot()).toBeNull();
});

test.each([
  ['a series of tests', 'bank-mocks'],
  ['a review', 'full-paper'],
])('whoever has paid for %s is a paying member, until the money is back', async (_, key) => {
  const { url, service } = platform;
  const { world } = service;
  const chalk = communityBy(world, demoId('community chalk'));
  dmSettingsOf(chalk).whoCanMessage = 'premium';
  const member = { ...(await as('newcomer')), at: { communityId: chalk.id } };
  const whyNot = async () => (await callApi(url, 'get', `${C}/dm`, member)).whyNot;
  await callApi(url, 'post', `${C}/join`, { ...member, body: { acceptRules: true } });
  expect(await whyNot()).toMatch(/plan/);
  const body = { productId: demoId(`market product chalk ${key}`) };
  const { orderId } = await callApi(url, 'post', '/v1/orders', { ...member, body });
  // Settles the order directly in the world, in place of a real payment. The refund below goes the
  // same way, and the right to write has to follow both.
  settleOrder(world, orderId);
  expect(await whyNot()).toBeNull();
  refundOrder(world, orderId, { reason: 'Not needed', by: personBy(world, chalk.creatorId) });
  expect(await whyNot()).toMatch(/plan/);
});

describe('whoever waits for the team can write to it', () => {
  // Takes away what would already let the demo member write: homework in the courses, and requests
  // for work and orders, which are handed to another member. Without this the tests below would
  // find the chat open for a reason other than their own. It runs after the outer hook, so the
  // service is up.
  beforeEach(() => {
    const modules = allCourses(platform.service.world).flatMap(({ course }) => course.modules);
    for (const lesson of modules.flatMap(({ lessons }) => lessons))
      Object.assign(lesson, { kind: 'video', practice: null });
    for (const request of workRequestsOf(riverside()))
      if (request.requesterId === personOf('arjun')) request.requesterId = personOf('neha');
    for (const order of marketOrders(platform.service.world, communityId))
      if (order.buyerId === personOf('arjun')) order.buyerId = personOf('neha');
  });
  const write = (member: Awaited<ReturnType<typeof as>>) =>
    callApi(platform.url, 'post', `${C}/dm/messages`, {
      ...member,
      body: { kind: 'free', body: 'It is about my knee', attachments: [] },
    });
  // Asks for the chat as this member sees it. `freeEnabled` in that reply already includes
  // exceptions made for the member, so it can be true while the setting of the community is false.
  const takesFree = async (member: Awaited<ReturnType<typeof as>>) => {
    const { settings, whyNot } = await callApi(platform.url, 'get', `${C}/dm`, member);
    return settings.freeEnabled && !whyNot;
  };

  test('who has left a request, until the team has come to it and written', async () => {
    const member = await as('member');
    // Shuts the free lane in two ways, by the switch and by asking for a plan, so that the request
    // has to overcome both.
    Object.assign(dmSettingsOf(riverside()), {
      freeEnabled: false,
      freeDailyLimit: 0,
      whoCanMessage: 'premium',
    });
    await expect(write(member)).rejects.toThrow(/lane_closed/);
    await callApi(platform.url, 'post', `${C}/consult/requests`, member);
    await write(member);
    // The exception belongs to this member's chat. The settings of the community still say that
    // free messages are off.
    expect((await callApi(platform.url, 'get', `${C}/dm/settings`, member)).freeEnabled).toBe(false);
    const creator = await as('creator');
    const at = { communityId, requestId: leftRequestsOf(riverside())[0]!.id };
    // Ticking the request off does not end the right to write, as the member has had no word yet.
    // It ends with the message below.
    await callApi(platform.url, 'post', `${C}/consult/requests/{requestId}/answered`, { ...creator, at });
    expect(await takesFree(member)).toBe(true);
    const body = { body: 'Which knee?', attachments: [] };
    await callApi(platform.url, 'post', `${T}/messages`, { ...creator, body });
    expect(await takesFree(member)).toBe(false);
  });

  test('who has left a request, for a week after the team has answered in the inbox', async () => {
    const [member, creator] = [await as('member'), await as('creator')];
    Object.assign(dmSettingsOf(riverside()), { freeEnabled: false, whoCanMessage: 'premium' });
    const answer = () =>
      callApi(platform.url, 'post', `${T}/messages`, {
        ...creator,
        body: { body: 'Which knee?', attachments: [] },
      });
    // Nobody had asked for this one.
    await answer();
    expect(await takesFree(member)).toBe(false);
    // The same answer as before, but now a request is waiting. Writing in the inbox settles that
    // request, so it disappears from the list, and the member may write back.
    await callApi(platform.url, 'post', `${C}/consult/requests`, member);
    await answer();
    expect((await callApi(platform.url, 'get', `${C}/consult/requests`, creator)).requests).toEqual([]);
    expect(await takesFree(member)).toBe(true);
    const thread = threadBy(riverside(), creator.at.threadId);
    // Eight days back, one more than the week that is given. The times are replaced as a whole, so
    // no newer one keeps the chat open.
    thread.soughtAt = [new Date(Date.now() - 8 * 86_400_000).toISOString()];
    expect(await takesFree(member)).toBe(false);
  });

  test.each([
    ['are closed', { freeEnabled: false, freeDailyLimit: 0 }],
    ['are counted', { freeEnabled: true, freeDailyLimit: 1 }],
  ])(
    'who has paid for an answer, until a day after the last word of the team, where free messages %s',
    async (_, settings) => {
      const [member, creator] = [await as('member'), await as('creator')];
      Object.assign(dmSettingsOf(riverside()), settings);
      const thread = threadBy(riverside(), creator.at.threadId);
      // Removes the paid questions of the demo chat, which could otherwise count as a reason to
      // write before this test has paid for one.
      thread.messages = thread.messages.filter(({ kind }) => kind !== 'priority');
      const answer = () =>
        callApi(platform.url, 'post', `${T}/messages`, {
          ...creator,
          body: { body: 'Which knee?', attachments: [] },
        });
      await answer();
      // Where messages are counted, the one free message of the day is used up here. Where the
      // lane is closed the limit is 0 and this is skipped. Both cases then start from a refusal.
      if (settings.freeDailyLimit) await write(member);
      await expect(write(member)).rejects.toThrow(/lane_closed|free_used/);
      const body = { kind: 'priority' as const, body: 'What helps a knee?', attachments: [] };
      await callApi(platform.url, 'post', `${C}/dm/messages`, { ...member, body });
      // Two in a row, to show that the paid question lifts the daily limit of 1 and does not
      // merely add one message.
      await write(member);
      await write(member);
      await answer();
      await write(member);
      // Makes the words of the team a day older, those of the member not, because the day is
      // counted from the last word of the team. `filter` gives a new list but the same messages,
      // so the change reaches the stored thread.
      for (const message of thread.messages.filter(
        ({ senderAccountId }) => senderAccountId !== thread.memberId,
      ))
        message.createdAt = new Date(Date.parse(message.createdAt) - 86_400_000).toISOString();
      await expect(write(member)).rejects.toThrow(/lane_closed|free_used/);
    },
  );

  test('the team, as often as it likes', async () => {
    const moderator = await as('moderator');
    Object.assign(dmSettingsOf(riverside()), {
      freeEnabled: false,
      freeDailyLimit: 1,
      whoCanMessage: 'premium',
    });
    // Twice, with a limit of 1 and the free lane closed: neither setting holds back someone on the
    // team.
    await write(moderator);
    expect((await write(moderator)).kind).toBe('free');
  });

  test('who has homework to send, as often as the settings say', async () => {
    const member = await as('newcomer');
    await callApi(platform.url, 'post', `${C}/join`, { ...member, body: { acceptRules: true } });
    // Unlike a request or a paid question, homework opens the closed lane but keeps the daily
    // limit. The second message below is refused with `free_used`.
    Object.assign(dmSettingsOf(riverside()), {
      freeEnabled: false,
      freeDailyLimit: 1,
      whoCanMessage: 'members',
    });
    const { id } = personBy(platform.service.world, personOf('pooja'));
    const course = publishedCourses(riverside()).find(({ price }) => price?.pricePaise)!;
    const lesson = course.modules[0]!.lessons[0]!;
    admit(course, id, 'purchase');
    // An assignment that is still a draft is nothing to hand in yet, so it must not open the chat
    // until `draft` is cleared.
    Object.assign(lesson, { kind: 'assignment', draft: true });
    expect(await takesFree(member)).toBe(false);
    lesson.draft = false;
    await write(member);
    await expect(write(member)).rejects.toThrow(/free_used/);
    course.students.get(id)!.endedAt = new Date().toISOString();
    expect(await takesFree(member)).toBe(false);
    // A course that is still being made for their group has nothing for them yet.
    const group = riverside().groups.find((each) => groupMember(each, id))!;
    // The course is now unpublished and tied to a group the member belongs to. The students are
    // cleared next, so that the group is the only thing left that could give access.
    Object.assign(course, { status: 'draft', plans: [group] });
    course.students.clear();
    expect(await takesFree(member)).toBe(false);
    Object.assign(course, { status: 'published', plans: [] });
  });

  test('who has homework to send, with its film and its link, where others send words alone', async () => {
    const member = await as('member');
    const { world } = platform.service;
    const { id } = personBy(world, personOf('arjun'));
    dmSettingsOf(riverside()).attachmentsEnabled = false;
    // Switches on whatever rules there are and has them hold messages, so that a link is sure to
    // meet one. What gets through later does so because of the homework.
    for (const rule of ruleSetOf(riverside()).rules) Object.assign(rule, { enabled: true, action: 'hold' });
    const send = (body: string, attachments: MessageAttachment[] = []) =>
      callApi(platform.url, 'post', `${C}/dm/messages`, {
        ...member,
        body: { kind: 'free', body, attachments },
      });
    const sendFilm = () => send('My run', [film('morning-run')]);
    const sendLink = () => send('It is on https://example.com/my-run');
    const takesFiles = async () =>
      (await callApi(platform.url, 'get', `${C}/dm`, member)).settings.attachmentsEnabled;
    expect(await takesFiles()).toBe(false);
    await expect(sendFilm()).rejects.toThrow(/attachments_off/);
    await expect(sendLink()).rejects.toThrow(/Links cannot be sent/);

    const course = publishedCourses(riverside()).find(({ price }) => price?.pricePaise)!;
    // A lesson can ask for homework through `practice` as well, whatever its kind. This covers the
    // way that the assignment in the test before does not.
    course.modules[0]!.lessons[0]!.practice = { instructions: 'Film your run', replyDays: 3 };
    admit(course, id, 'purchase');
    expect(await takesFiles()).toBe(true);
    await sendFilm();
    await sendLink();
    // The exception covers the film and the link that homework needs. Words against the rules are
    // still refused.
    await expect(send('Buy a lottery ticket')).rejects.toThrow(/not allowed here/);
  });

  test('from outside, who has bought a course with homework, unless they were removed', async () => {
    const member = await as('newcomer');
    const { id } = personBy(platform.service.world, personOf('pooja'));
    const read = () => callApi(platform.url, 'get', `${C}/dm`, member);
    const course = publishedCourses(riverside()).find(({ price }) => price?.pricePaise)!;
    Object.assign(course.modules[0]!.lessons[0]!, { kind: 'assignment', draft: false });
    // Being enrolled is not enough from outside; it takes a purchase. The entry is cleared before
    // the second `admit`, so that the two ways in are not mixed.
    admit(course, id, 'enrol');
    await expect(read()).rejects.toThrow(/membership.required/);
    course.students.clear();
    admit(course, id, 'purchase');
    dmSettingsOf(riverside()).freeEnabled = false;
    const { threadId } = await write(member);
    const creator = await as('creator');
    const at = { communityId, threadId };
    expect((await callApi(platform.url, 'get', T, { ...creator, at })).whyNot).toBeNull();
    await callApi(platform.url, 'post', `${T}/messages`, {
      ...creator,
      at,
      body: { body: 'Well done', attachments: [] },
    });
    expect((await callApi(platform.url, 'get', '/v1/me/dm-threads', member)).threads).toMatchObject([
      { threadId, unreadCount: 1 },
    ]);
    // The answer may come when the course is over, unless its money went back.
    const student = course.students.get(id)!;
    // A copy whose 30 days of access ran out long ago. The member must still be able to read the
    // reply to homework that was handed in, and the team to write it.
    const whenOver = { ...student, enrolledAt: '2020-01-01T00:00:00.000Z', accessDays: 30 };
    course.students.set(id, whenOver);
    expect((await read()).messages[0]).toMatchObject({ body: 'Well done' });
    expect((await callApi(platform.url, 'get', T, { ...creator, at })).whyNot).toBeNull();
    // Works on the copy that is now in the map, so the service sees it. An end that was set
    // explicitly shuts the chat, other than access that simply ran out.
    whenOver.endedAt = new Date().toISOString();
    await expect(read()).rejects.toThrow(/membership.required/);
    course.students.set(id, student);
    await callApi(platform.url, 'post', `${C}/join`, { ...member, body: { acceptRules: true } });
    const membership = riverside().members.find(({ personId }) => personId === id)!;
    // Silenced while a member, then gone. The purchase would let them write from outside, but the
    // silence has to outlast the membership, or leaving would be a way around it.
    membership.silencedUntil = new Date(Date.now() + 86_400_000).toISOString();
    await callApi(platform.url, 'post', `${C}/leave`, member);
    await expect(write(member)).rejects.toThrow(/membership.muted/);
    // Being removed weighs more than the purchase: even reading is refused now, where silence had
    // stopped writing alone.
    membership.status = 'removed';
    await expect(read()).rejects.toThrow(/membership.required/);
  });

  test('an applicant who is asked for a call, until the team has decided', async () => {
    const member = await as('member');
    Object.assign(dmSettingsOf(riverside()), { freeEnabled: false, whoCanMessage: 'premium' });
    const { memberId } = threadBy(riverside(), member.at.threadId);
    const request: StoredRequest = {
      id: 'asked',
      personId: memberId,
      answer: null,
      createdAt: new Date().toISOString(),
      status: 'pending',
      callRequestedAt: null,
    };
    // The store keeps this very object, so the later changes to `request` are what the service
    // reads. Waiting for a decision is not yet a reason to write; being asked for a call is.
    requestsOf(riverside().groups[0]!).push(request);
    expect(await takesFree(member)).toBe(false);
    request.callRequestedAt = request.createdAt;
    expect(await takesFree(member)).toBe(true);
    await write(member);
    request.status = 'rejected';
    expect(await takesFree(member)).toBe(false);
  });

  test('to whom the team writes from the page of an order, for a week, as often as they like', async () => {
    const [member, creator] = [await as('member'), await as('creator')];
    Object.assign(dmSettingsOf(riverside()), { freeEnabled: false, whoCanMessage: 'premium' });
    const thread = threadBy(riverside(), creator.at.threadId);
    const { id: membershipId } = riverside().members.find(({ personId }) => personId === thread.memberId)!;
    const comesFromOrder = () =>
      callApi(platform.url, 'post', `${C}/inbox/threads`, { ...creator, body: { membershipId } });
    // Opening the chat from an order says nothing to the member, so it gives no right to reply.
    // That comes once the team has also sent a message.
    await comesFromOrder();
    expect(await takesFree(member)).toBe(false);
    const body = { body: 'Which size?', attachments: [] };
    await callApi(platform.url, 'post', `${T}/messages`, { ...creator, body });
    await comesFromOrder();
    // A limit of 1 and two messages from the member: within the week this right is not counted by
    // the day.
    dmSettingsOf(riverside()).freeDailyLimit = 1;
    await write(member);
    await write(member);
    thread.soughtAt = [new Date(Date.now() - 8 * 86_400_000).toISOString()];
    expect(await takesFree(member)).toBe(false);
  });

  test('among paying members, who has a paid course, pays for a class, has paid time left, or waits for a report, a call, work or a parcel', async () => {
    const member = await as('newcomer');
    await callApi(platform.url, 'post', `${C}/join`, { ...member, body: { acceptRules: true } });
    const { id } = personBy(platform.service.world, personOf('pooja'));
    dmSettingsOf(riverside()).whoCanMessage = 'premium';
    const groups = riverside().groups.filter(({ type }) => type === 'premium');
    // The starting point for all that follows: in no premium group and unable to write. Each block
    // below adds one reason, sees the chat open, takes the reason away and sees it close again.
    expect([groups.some((group) => groupMember(group, id)), await takesFree(member)]).toEqual([false, false]);

    const course = publishedCourses(riverside()).find(({ price }) => price?.pricePaise)!;
    admit(course, id, 'purchase');
    expect(await takesFree(member)).toBe(true);
    const { price } = course;
    // The course becomes free after it was bought. Someone who has paid for it must not lose their
    // standing through a later change of price.
    course.price = null;
    expect(await takesFree(member)).toBe(true);
    course.price = price;
    course.students.get(id)!.endedAt = new Date().toISOString();
    expect(await takesFree(member)).toBe(false);

    const places = batchesOf(riverside()).flatMap((batch) => batch.places);
    const paid = places.find((place) => place.status === 'active' && hasPaidFee(place))!;
    // Hands a paid, active place in a class to the newcomer instead of building one.
    paid.personId = id;
    expect(await takesFree(member)).toBe(true);
    // A waived fee still leaves the place valid, so the member keeps the right to write. Leaving
    // the class is what ends it.
    paid.fees = paid.fees.map((fee) => ({ ...fee, status: 'waived' }));
    expect(await takesFree(member)).toBe(true);
    paid.status = 'left';
    expect(await takesFree(member)).toBe(false);

    const plan = subscriptionsOf(platform.service.world).find((each) => each.communityId === communityId)!;
    // A cancelled subscription with paid time left still counts. With its end a day ahead the chat
    // is open; with its end at this moment it is closed.
    const ended = { ...plan, id: 'ended', buyerId: id, status: 'cancelled' as const };
    subscriptionsOf(platform.service.world).push(ended);
    ended.currentPeriodEnd = new Date(Date.now() + 86_400_000).toISOString();
    expect(await takesFree(member)).toBe(true);
    ended.currentPeriodEnd = new Date().toISOString();
    expect(await takesFree(member)).toBe(false);

    const [order] = reportOrdersOf(riverside());
    // A copy of an existing order for a report, put at the end of the list, so that `pop` below
    // removes exactly this one.
    reportOrdersOf(riverside()).push({ ...order!, id: 'mine', personId: id, status: 'in_progress' });
    expect(await takesFree(member)).toBe(true);
    reportOrdersOf(riverside()).pop();
    expect(await takesFree(member)).toBe(false);

    const call = bookingsOf(riverside()).find(({ status }) => status === 'confirmed')!;
    // The call ends at this very moment and still counts, since there may be something to say
    // right after it. Half an hour past its end (1,800,000 ms) it no longer does.
    Object.assign(call, { personId: id, endsAt: new Date().toISOString() });
    expect(await takesFree(member)).toBe(true);
    call.endsAt = new Date(Date.now() - 1_800_000).toISOString();
    expect(await takesFree(member)).toBe(false);

    const work = workRequestsOf(riverside()).find(({ status }) => status === 'paid')!;
    work.requesterId = id;
    expect(await takesFree(member)).toBe(true);
    // Paid work is still owed to the member; once accepted, there is nothing left to wait for.
    work.status = 'accepted';
    expect(await takesFree(member)).toBe(false);

    const parcel = marketOrders(platform.service.world, communityId).find(isOwed)!;
    parcel.buyerId = id;
    expect(await takesFree(member)).toBe(true);
    // Delivered alone is not the whole condition: the return is set to null as well, so that no
    // open return keeps the order alive.
    Object.assign(parcel, { status: 'delivered', parcel: { ...parcel.parcel, return: null } });
    expect(await takesFree(member)).toBe(false);
  });
});

test('an answer that was paid for can be read after leaving, also in the bell, and nothing more is asked', async () => {
  const { url } = platform;
  const quoted = async () =>
    (await callApi(url, 'get', '/v1/me/notifications', member)).notifications[0]!.body;
  const [member, creator] = [await as('member'), await as('creator')];
  const ask = () =>
    callApi(url, 'post', `${C}/dm/messages`, {
      ...member,
      body: { kind: 'priority', body: 'Left or right?', attachments: [] },
    });
  await ask();
  await callApi(url, 'post', `${T}/messages`, { ...creator, body: { body: 'Right', attachments: [] } });
  // As a buyer of a course the member could still write from outside. Without courses, what is
  // left is the right to read the answer that was paid for.
  for (const { students } of publishedCourses(riverside())) students.clear();
  await callApi(url, 'post', `${C}/leave`, member);
  const { messages, hasLeft } = await callApi(url, 'get', `${C}/dm`, member);
  expect([messages[0]!.body, hasLeft, await quoted()]).toEqual(['Right', true, 'Right']);
  await expect(ask()).rejects.toThrow(/dm.not_allowed/);
  // Adds a banned membership for the member who left. A ban ends even the reading of a paid
  // answer, and the bell then shows a fixed sentence in place of the quoted text.
  riverside().members.push({ ...riverside().members[0]!, personId: personOf('arjun'), status: 'banned' });
  await expect(callApi(url, 'get', `${C}/dm`, member)).rejects.toThrow(/membership.required/);
  expect(await quoted()).toBe('You can no longer read this message');
});
