/** @jest-environment node */
import type { AutoReplyRule } from '@/contract/autoReplies';
import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { planOf } from '../creators/plans';
import { threadBy } from '../direct/dmThreads';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy, whoMay } from '../world/access';

const C = '/v1/communities/{communityId}';
const T = `${C}/inbox/threads/{threadId}` as const;

let platform: RunningService;
// A new service for each test, so that changed plans, settings and messages do not reach the next
// one. Port 0 lets the system pick a free port.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

/**
 * Signs a person in and gives the token and path ids in the shape that callApi takes, ready to be
 * spread into its options.
 */
async function as(person: PersonName, handle = 'riverside', chat = 'arjun') {
  const { accessToken } = await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(person) });
  const at = { communityId: demoId(`community ${handle}`), threadId: demoId(`chat ${handle} ${chat}`) };
  return { token: accessToken, at };
}

test('drafts are for creators on Pro, and only new ones use up the month', async () => {
  const draft = (who: Awaited<ReturnType<typeof as>>, fresh?: boolean) =>
    callApi(platform.url, 'post', `${T}/draft`, { ...who, body: { fresh } });
  // The member is stopped by the right to manage the inbox, the second creator only afterwards by
  // the plan.
  await expect(draft(await as('member'))).rejects.toThrow(/403/);
  await expect(draft(await as('creator2', 'ledger', 'divya'))).rejects.toThrow(/pro_required/);
  const creator = await as('creator', 'riverside', 'shabnam');
  // Without "fresh" the first draft would come back thirty times and the month would not be used
  // up.
  for (let count = 0; count < 30; count++) await draft(creator, true);
  // The month is spent by now, but the kept draft is still given. The range is Devanagari: the
  // answer follows the language of the question.
  expect((await draft(creator)).text).toMatch(/Shabnam! [\u0900-\u097F]/);
  await expect(draft(creator, true)).rejects.toThrow(/limit_reached/);
});

test('once it is on, a simple question gets what the creator has told several members, once a day', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  const community = communityBy(platform.service.world, creator.at.communityId);
  // Lets the member ask free questions again and again within this test.
  await callApi(url, 'patch', `${C}/inbox/settings`, { ...creator, body: { freeDailyLimit: 0 } });
  async function ask(kind: 'free' | 'priority' = 'free', words = 'What does the plan cost?') {
    const body = { kind, body: words, attachments: [] };
    await callApi(url, 'post', `${C}/dm/messages`, { ...member, body });
    // The route lists the newest message first, while the stored thread has it last. What comes
    // back is the automatic answer if there is one, else the question itself.
    return (await callApi(url, 'get', T, creator)).messages[0];
  }
  await ask();
  await callApi(url, 'post', `${T}/messages`, { ...creator, body: { body: '₹699.', attachments: [] } });
  // An answer exists, but sending is still switched off.
  expect(await ask()).toMatchObject({ autoSent: false });
  await callApi(url, 'put', `${C}/inbox/auto-send`, { ...creator, body: { on: true } });
  // Only a free question has a topic, so one that was paid for is left to the team.
  expect(await ask('priority')).toMatchObject({ autoSent: false });
  // So far one member alone was told ₹699, and a price needs at least two.
  expect(await ask()).toMatchObject({ autoSent: false });
  const tell = async (chat: string, body: string) =>
    callApi(url, 'post', `${T}/messages`, {
      ...(await as('creator', 'riverside', chat)),
      body: { body, attachments: [] },
    });
  // Readers are counted by member and exact text, so this makes the second one.
  await tell('neha', '₹699.');
  // Whoever answers for the creator hears, too.
  const heard = () =>
    whoMay(community, 'inbox.manage').map((id) => notificationsOf(platform.service.world).get(id) ?? []);
  const before = heard().map(({ length }) => length);
  expect(await ask()).toMatchObject({ autoSent: true, autoSentTopic: 'price', body: '₹699.' });
  // Alerts are newest first: with 3 before and 4 now, slice(0, 1) leaves the new one.
  const news = heard().map((alerts, at) => alerts.slice(0, alerts.length - before[at]!));
  const alert = { type: 'dm.auto_sent', body: '“What does the plan cost?” ₹699.' };
  expect(news).toMatchObject([[alert], [alert]]);
  // The answer just sent blocks another in this thread for a day.
  expect(await ask()).toMatchObject({ autoSent: false });

  const { messages } = threadBy(community, creator.at.threadId);
  // Lifts the limit of one a day. It also makes the answers sent so far count as written by hand.
  for (const message of messages) message.autoSent = false;
  const askForRefund = () => ask('free', 'Are there refunds when a Saturday is rained off?');
  await askForRefund();
  // Two members have now been told the same, which would do for a price. A refund is answered from
  // announcements alone.
  for (const chat of ['arjun', 'neha']) await tell(chat, 'I have sent it back.');
  expect(await askForRefund()).toMatchObject({ autoSent: false });
  const announce = async (handle: string, body: string, more = {}) =>
    callApi(url, 'post', `${C}/groups/{groupId}/messages`, {
      token: creator.token,
      at: { ...creator.at, groupId: demoId(`group riverside ${handle}`) },
      body: { kind: 'text', body, attachments: [], ...more },
    });
  const scheduledAt = new Date(Date.now() + 3_600_000).toISOString();
  // It shares "there", "refunds" and "Saturday" with the question, so only its being unpublished
  // keeps it from going out.
  await announce('updates', 'From Saturday there are no refunds.', { scheduledAt });
  expect(await askForRefund()).toMatchObject({ autoSent: false });
  // The first sentence shares just "Saturday" with the question, and two longer words are needed.
  // The second shares "refunds" as well, so it goes out alone.
  await announce('updates', 'Saturday is on. Refunds for a Saturday come within a week.');
  expect(await askForRefund()).toMatchObject({
    autoSent: true,
    body: 'Refunds for a Saturday come within a week.',
  });
});

// Two members were told ₹699 and a third is told what stands in the row. Any other sum, such as
// 899, 99 or 2400, holds the answer back. In the last row "Rs. 699" gives the same 699, and the 30
// of "30 days" is no sum, as it has two digits and no currency.
test.each([
  ['the price has changed since', '₹899 from now on.', undefined],
  ['it has gone down to two digits', '₹99 from now on.', undefined],
  ['the new one has no sign before it', 'Now it is 99/- only', undefined],
  ['it is written in words', 'अब सिर्फ़ 99 रुपये', undefined],
  ['another thing has another price', 'The camp is ₹2,400.', undefined],
  ['the same price was told in other words', 'It is Rs. 699 for 30 days, Neha.', '₹699.'],
])('a price that several were told goes out unread or not: %s', async (_, said, answer) => {
  const [member, creator] = [await as('member'), await as('creator')];
  const community = communityBy(platform.service.world, creator.at.communityId);
  await callApi(platform.url, 'put', `${C}/inbox/auto-send`, { ...creator, body: { on: true } });
  const thread = (chat: string) => threadBy(community, demoId(`chat riverside ${chat}`));
  // Serves as a pattern: the copies below change its id, sender, kind and words.
  const [asked] = thread('arjun').messages;
  // Each of them had asked what it costs.
  for (const [chat, text] of [
    ['arjun', '₹699.'],
    ['neha', '₹699.'],
    ['shabnam', said],
  ] as const) {
    const { messages, memberId } = thread(chat);
    // Put straight into the stored thread, so that the creator's reply that comes next follows a
    // question about the price.
    messages.push({
      ...asked!,
      id: chat,
      senderAccountId: memberId,
      kind: 'free',
      body: 'What does the plan cost?',
    });
    const body = { body: text, attachments: [] };
    // Sent through the API by the creator, so it counts as an answer by hand.
    await callApi(platform.url, 'post', `${T}/messages`, {
      ...(await as('creator', 'riverside', chat)),
      body,
    });
  }
  const body = { kind: 'free' as const, body: 'What does the plan cost?', attachments: [] };
  await callApi(platform.url, 'post', `${C}/dm/messages`, { ...member, body });
  const [newest] = (await callApi(platform.url, 'get', T, creator)).messages;
  // When nothing was sent, the newest message is the member's own question, which gives undefined.
  expect(newest!.autoSent ? newest!.body : undefined).toBe(answer);
});

const LINK = 'Here it is: https://films.example.com/hills, password rain';

// In the first row the topic is access, which takes its answer from announcements only. In the
// others the buyers mention fees without asking for a price, so what they were told is no answer
// to a price question, even with a sum such as ₹499 in it.
test.each([
  ['I can’t open the film', 'How do I get access to the film?', LINK],
  ['I have paid the fees, where is the film?', 'What are the fees?', LINK],
  ['I have paid the fees', 'What are the fees?', 'Got it, thank you! Your password is 48213.'],
  ['I have paid the fees', 'What are the fees?', '₹499 received, thank you! Your password is rain.'],
  ['Fees bhej di hai', 'Have you got my fees?', '₹1,500 received, thank you!'],
  ['मैंने fees भेज दी है', 'मेरी fees मिल गई?', '₹1,500 received, thank you!'],
])('what buyers were told goes unread to nobody else: %s', async (fromBuyers, fromOther, told) => {
  const [member, creator] = [await as('member'), await as('creator')];
  const community = communityBy(platform.service.world, creator.at.communityId);
  await callApi(platform.url, 'put', `${C}/inbox/auto-send`, { ...creator, body: { on: true } });
  const [asked] = threadBy(community, creator.at.threadId).messages;
  // Two buyers get the same words, so the rule of several readers is met and cannot be what holds
  // the answer back.
  for (const chat of ['neha', 'shabnam']) {
    const { messages, memberId } = threadBy(community, demoId(`chat riverside ${chat}`));
    messages.push({ ...asked!, id: chat, senderAccountId: memberId, kind: 'free', body: fromBuyers });
    await callApi(platform.url, 'post', `${T}/messages`, {
      ...(await as('creator', 'riverside', chat)),
      body: { body: told, attachments: [] },
    });
  }
  const body = { kind: 'free' as const, body: fromOther, attachments: [] };
  await callApi(platform.url, 'post', `${C}/dm/messages`, { ...member, body });
  const [newest] = (await callApi(platform.url, 'get', T, creator)).messages;
  // The question is still the newest message, so nothing was sent after it.
  expect(newest!.body).toBe(fromOther);
});

test('what answers unread ends with Pro, and is asked about anew when Pro comes back', async () => {
  const creator = await as('creator');
  const { world } = platform.service;
  const plan = planOf(personBy(world, communityBy(world, creator.at.communityId).creatorId));
  const isOn = async () => (await callApi(platform.url, 'get', `${C}/inbox/auto-send`, creator)).on;
  await callApi(platform.url, 'put', `${C}/inbox/auto-send`, { ...creator, body: { on: true } });
  expect(await isOn()).toBe(true);
  // Changes the very plan that the service reads. The switch itself stays as it was set.
  plan.plan = 'free';
  expect(await isOn()).toBe(false);
  // A second ahead, so that the new plan surely starts after the switch was set, however fast the
  // test runs. ISO times compare as text, and the earlier switch no longer counts.
  Object.assign(plan, { plan: 'pro', planStartedAt: new Date(Date.now() + 1000).toISOString() });
  expect(await isOn()).toBe(false);
});

test('a message gets one auto reply: for a word, else as the first, else in quiet hours', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  const community = communityBy(platform.service.world, creator.at.communityId);
  const thread = threadBy(community, creator.at.threadId);
  // Listed in the reverse of their rank, so the replies below show that the kind decides and not
  // the place in the list.
  const rules: AutoReplyRule[] = [
    { kind: 'after_hours', triggers: [], reply: 'Asleep', enabled: true },
    { kind: 'first_message', triggers: [], reply: 'Welcome', enabled: true },
    { kind: 'keyword', triggers: ['this'], reply: 'Off', enabled: false },
    { kind: 'keyword', triggers: ['Hi', 'फ़ीस'], reply: 'Word', enabled: true },
  ];
  const put = (who: typeof member, list: AutoReplyRule[]) =>
    callApi(url, 'put', `${C}/inbox/auto-replies`, { ...who, body: { rules: list } });
  await expect(put(member, rules)).rejects.toThrow(/403/);
  // A keyword rule without a trigger could not match, and the whole list is refused for it.
  await expect(put(creator, [{ ...rules[3]!, triggers: [] }])).rejects.toThrow(/422/);
  await put(creator, rules);
  await callApi(url, 'patch', `${C}/inbox/settings`, { ...creator, body: { freeDailyLimit: 0 } });
  // Cuts "HH:MM" out of an ISO time, which is in UTC like the quiet hours below.
  const clock = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString().slice(11, 16);
  async function repliesTo(body: string, kind: 'free' | 'priority' = 'free') {
    const { length } = thread.messages;
    await callApi(url, 'post', `${C}/dm/messages`, { ...member, body: { kind, body, attachments: [] } });
    // Skips the member's own message: with 4 before, it is at index 4 and replies start at 5.
    return thread.messages.slice(length + 1).map((reply) => reply.autoReply && reply.body);
  }

  // Quiet for all but one hour of the day, and now is inside at whatever time the test runs. At
  // 12:30 it is 11:30 to 10:30, past midnight.
  community.quietHours = { start: clock(-1), end: clock(-2), tz: 'UTC' };
  // Empties the same array that the service holds, so the next message is the member's first
  // again.
  thread.messages.length = 0;
  // All three kinds would fit here, and the keyword wins.
  expect(await repliesTo('hi!')).toEqual(['Word']);
  thread.messages.length = 0;
  // "this" holds the letters of "Hi" but not the word, and the rule for "this" is off.
  expect(await repliesTo('Is this on?')).toEqual(['Welcome']);
  // No longer the first message, so quiet hours get their turn.
  expect(await repliesTo('Is this on?')).toEqual(['Asleep']);
  // "Asleep" went out less than twelve hours ago. A keyword has no such pause, as the next line
  // shows.
  expect(await repliesTo('Hello?')).toEqual([]);
  expect(await repliesTo('hi!')).toEqual(['Word']);
  community.quietHours = { start: clock(1), end: clock(2), tz: 'UTC' };
  expect(await repliesTo('Is this on?')).toEqual([]);
  // The trigger is spelt with a dot below its first letter and the message without, yet they
  // match. The question stays open after the reply, as it was paid for.
  expect(await repliesTo('फीस कितनी है?', 'priority')).toEqual(['Word']);
  expect((await callApi(url, 'get', T, creator)).openPriorityMessageId).not.toBeNull();
});
