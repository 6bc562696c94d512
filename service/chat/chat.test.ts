/** @jest-environment node */
import type { GroupFeedPage } from '@/contract/groupMessage';
import type { Notification } from '@/contract/notification';
import { signInOf, type PersonName } from '@/scripts/lib/people';

import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { mayOpen, uploadsOf } from '../uploads/storedAssets';
import { isOut, reelsOf } from '../video/storedReels';
import { addToGroup, communityBy } from '../world/access';
import type { StoredGroup } from '../world/StoredGroup';
import { messageView } from './messageView';
import { ruleSetOf } from './phrases';

/**
 * Both are paths without a method, which ask expects in front of them. G ends with the id of its
 * group, and some tests use that to find the stored group.
 */
const C = `/v1/communities/${demoId('community riverside')}`;
const G = `${C}/groups/${demoId('group riverside tea')}`;
/**
 * The least a plain message is sent with. Tests spread it and then override single fields, so what
 * they write after the spread wins.
 */
const text = (body: string) => ({ kind: 'text', body, attachments: [] });

/**
 * One service runs for all tests here and its world is shared: what a test posts, mutes or
 * reconfigures is still there for the next. That is why many of them put things back at the end,
 * or compare with a count taken at their start.
 */
let platform: RunningService;
const tokens = {} as Record<PersonName, string>;
beforeAll(async () => {
  platform = await startService();
  for (const who of ['member', 'creator', 'moderator', 'manager'] as const) {
    // The sign-in data decide whose token comes back, not the creator named as the caller. The
    // first sign-ins go out without an authorization header, as ask leaves it out while the
    // creator has no token.
    tokens[who] = (await ask('creator', 'POST /v1/auth/login', signInOf(who))).accessToken;
  }
});
afterAll(() => platform.stop());

/**
 * Puts a file straight into the stored uploads, without sending one. The owner is given by the
 * short name from which the id of a person is made, and the same id used twice replaces the
 * earlier file.
 */
function keepFile(id: string, owner: string) {
  const file = {
    id,
    ownerId: demoId(`person ${owner}`),
    communityId: null,
    purpose: 'dm',
    filename: `${id}.pdf`,
    mimeType: 'application/pdf',
    sizeBytes: 0,
    // No bytes, to agree with the size of 0 above.
    bytes: () => new Uint8Array(),
    createdAt: new Date().toISOString(),
  };
  uploadsOf(platform.service.world).set(id, file);
  return file;
}

// oxlint-disable-next-line typescript/no-explicit-any -- answers of every shape
async function ask(who: PersonName, line: string, body?: object): Promise<any> {
  // The line is method and path with one space between. Whatever follows a second space would be
  // dropped, so search words with spaces must be encoded before they get here.
  const [method, path] = line.split(' ');
  const answer = await fetch(platform.url + path, {
    method,
    headers: {
      'content-type': 'application/json',
      ...(tokens[who] && { authorization: `Bearer ${tokens[who]}` }),
    },
    body: body && JSON.stringify(body),
  });
  // The status is not looked at, so a refusal comes back just like a success. Tests tell them
  // apart by code, which is undefined where nothing was refused.
  return answer.json();
}

test('a recipe is found among posts of its kind, however much was said since', async () => {
  const recipe = { title: 'Poha', steps: ['Rinse the flakes'], ingredients: [] };
  const { id } = await ask('creator', `POST ${G}/messages`, {
    ...text('Poha'),
    kind: 'recipe',
    payload: recipe,
  });
  // Sent after the recipe, so that a page of one message without a filter shows this question
  // instead. Only then does finding the recipe prove that the kinds are filtered before the page
  // is cut.
  await ask('creator', `POST ${G}/messages`, text('Who is coming tomorrow?'));
  const read = async (kinds: string) =>
    ((await ask('member', `GET ${G}/messages?limit=1${kinds}`)) as GroupFeedPage).messages[0]?.id;
  expect(await read('')).not.toBe(id);
  expect(await read('&kinds=recipe,itinerary')).toBe(id);
  // Taken away again, so that later tests which read this group don't meet it.
  await ask('creator', `DELETE ${G}/messages/${id}`);
});

test('a long chat is read page by page, also when the last message of a page is gone', async () => {
  const seen = new Set<string>();
  let before = '';
  // Six pages of 30 make the 180 different ids expected below. A cursor that skipped or repeated a
  // message would leave the set smaller, as long as the chat holds no fewer than 180 to begin
  // with.
  for (let page = 0; page < 6; page += 1) {
    const { messages, nextBefore }: GroupFeedPage = await ask(
      'member',
      `GET ${G}/messages?limit=30${before}`,
    );
    for (const { id } of messages) seen.add(id);
    // The last message of the third page is the one the next page starts after. It has been
    // counted already, so deleting it must not change the total; it shows that the cursor works
    // without its message.
    if (page === 2) await ask('creator', `DELETE ${G}/messages/${messages.at(-1)!.id}`);
    // The cursor is encoded because it goes into a query as it came from the answer.
    before = `&before=${encodeURIComponent(nextBefore!)}`;
  }
  expect(seen.size).toBe(180);
});

test('what one person hides stays with the others, and its answers say that it is gone', async () => {
  const post = await ask('creator', `POST ${G}/messages`, text('Cups?'));
  const comment = await ask('creator', `POST ${G}/messages/${post.id}/comments`, text('Steel ones'));
  await ask('moderator', `POST ${G}/messages/${post.id}/comments`, {
    ...text('Good'),
    replyToId: comment.id,
  });
  // The member hides the comment that the moderator has answered. Their list then holds the answer
  // alone, and its quote has lost the words, while the creator still gets both comments.
  await ask('member', `POST ${G}/messages/${comment.id}/hide`);
  const { comments } = await ask('member', `GET ${G}/messages/${post.id}/comments`);
  expect(comments).toMatchObject([{ body: 'Good', replyTo: { deleted: true, snippet: null } }]);
  expect((await ask('creator', `GET ${G}/messages/${post.id}/comments`)).comments).toHaveLength(2);

  // Watches what is sent out live. The spy lets the calls through, so the service goes on working,
  // and it is restored before the expectations so that a failing one doesn't leave it in place.
  const publish = jest.spyOn(platform.service.world, 'publish');
  await ask('moderator', `POST ${G}/messages/${post.id}/comments`, {
    ...text('Two, please'),
    replyToId: comment.id,
  });
  // The second argument is the event as it goes to everybody, the fourth a function that gives the
  // version for one person. The same message thus quotes the hidden comment in the first and not
  // in the second.
  const [, event, , more] = publish.mock.calls.find(([, { type }]) => type === 'message.created')!;
  publish.mockRestore();
  expect(event).toMatchObject({ message: { replyTo: { snippet: 'Steel ones' } } });
  const live = more!(demoId('person arjun'));
  expect(live).toMatchObject({ message: { body: 'Two, please', replyTo: { deleted: true, snippet: null } } });
});

test('only those who may act on others’ posts do, and nobody writes in another’s name', async () => {
  const post = await ask('creator', `POST ${G}/messages`, text('Who brings milk?'));
  const own = await ask('member', `POST ${G}/messages`, text('Me'));
  const [there, mine] = [`${G}/messages/${post.id}`, `${G}/messages/${own.id}`];
  // The author carries the id of their membership, which is what the member routes take, not the
  // id of the person.
  const memberOf = ({ author }: { author: { membershipId: string } }) =>
    `${C}/members/${author.membershipId}`;
  // Each row is a caller, a request and its body. The moderator may pin but neither rewrite a
  // member's words nor ban, and the manager can't ban either, so being on the team is not enough
  // by itself.
  const refused: [PersonName, string, object?][] = [
    ['member', `POST ${there}/pin`, { pinned: true }],
    ['member', `POST ${there}/move`, { toGroupId: demoId('group riverside crew') }],
    ['member', `PATCH ${there}`, { body: 'Not me' }],
    ['member', `PATCH ${mine}`, { archiveAt: new Date().toISOString() }],
    ['member', `GET ${there}/seen`],
    ['member', `PATCH ${memberOf(post)}`, { action: 'ban' }],
    ['member', `POST ${C}/moderation/phrases`, { phrase: 'milk', action: 'hold' }],
    ['moderator', `PATCH ${mine}`, { body: 'I bring everything' }],
    ['moderator', `PATCH ${memberOf(post)}`, { action: 'ban' }],
    ['manager', `PATCH ${memberOf(own)}`, { action: 'ban' }],
  ];
  for (const [who, line, body] of refused) {
    const { code } = await ask(who, line, body);
    // Caller and line are compared along with the code, so that a failure names the row it comes
    // from.
    expect([who, line, code]).toEqual([who, line, expect.stringMatching(/not_allowed|not_yours/)]);
  }
  const pinned = { ...text('Up there'), pinAfterSending: true };
  const { team } = communityBy(platform.service.world, demoId('community riverside'));
  // This is the stored grant itself and not a copy: changing its groups below takes effect with
  // the next request.
  const grant = team.find(({ role }) => role === 'moderator')!;
  const isPinned = async () => (await ask('moderator', `POST ${G}/messages`, pinned)).pinnedAt !== null;
  expect(await isPinned()).toBe(true);
  const everywhere = grant.groupIds;
  // With the grant limited to another group, the same request still sends the message but leaves
  // it unpinned. The wish to pin is dropped without a refusal, which is why pinnedAt is looked at
  // and not a code.
  grant.groupIds = [demoId('group riverside crew')];
  expect(await isPinned()).toBe(false);
  // The shared grant gets its former groups back, or the moderator would have no rights in this
  // group in later tests.
  grant.groupIds = everywhere;
});

test('an archived post leaves the members, and an edit cannot slip past the watched words', async () => {
  const post = await ask('creator', `POST ${G}/messages`, text('Old news'));
  const own = await ask('member', `POST ${G}/messages`, text('Good news'));
  // An archive time of now takes effect at once: the member no longer finds the post, while the
  // moderator still does.
  await ask('moderator', `PATCH ${G}/messages/${post.id}`, { archiveAt: new Date().toISOString() });
  // Harmless when it was sent, this post gets a watched word by an edit. It is then held like a
  // new one, yet its writer and the moderator go on seeing it.
  await ask('member', `PATCH ${G}/messages/${own.id}`, { body: 'I won the lottery' });
  // A topic has no body, so its title is what must be checked. Both ways into the chat are tried:
  // an edit of a topic already sent, and a new topic with the same title.
  const topic = { kind: 'topic', payload: { title: 'Shoes' }, attachments: [] };
  const made = await ask('member', `POST ${G}/messages`, topic);
  const called = { payload: { title: 'I won the lottery' } };
  expect((await ask('member', `PATCH ${G}/messages/${made.id}`, called)).moderationStatus).toBe('held');
  expect((await ask('member', `POST ${G}/messages`, { ...topic, ...called })).moderationStatus).toBe('held');
  const seenBy = async (who: PersonName) => {
    // Four messages are sent in this test, so the newest five are enough to include both posts
    // asked about.
    const { messages }: GroupFeedPage = await ask(who, `GET ${G}/messages?limit=5`);
    return [post, own].map(({ id }) => messages.some((message) => message.id === id));
  };
  expect(await seenBy('member')).toEqual([false, true]);
  expect(await seenBy('moderator')).toEqual([true, true]);
  expect(await ask('member', `GET ${G}/messages/${own.id}`)).toMatchObject({ moderationStatus: 'held' });
});

test('watched words are found wherever they stand, and hold a post back from the others', async () => {
  // Each match gives its start and the place just after its end. The first word covers 0 to 7; the
  // exclamation mark, two spaces and "The" take 7 to 13, and the second word runs from 13 to 20.
  // Upper and lower case count as the same.
  const { matches } = await ask('member', `POST ${G}/messages/check`, { body: 'Lottery! The lottery!' });
  expect(matches).toEqual([
    { start: 0, end: 7 },
    { start: 13, end: 20 },
  ]);
  const held = await ask('member', `POST ${G}/messages`, text('My lottery numbers'));
  expect(held).toMatchObject({ blockedWord: 'lottery', moderationStatus: 'held' });
  // The newest decision comes first, so it is the one about the post just held. A rule made it,
  // which is why there is no judgement of an AI in it.
  const { decisions } = await ask('member', `GET ${C}/moderation/me`);
  expect(decisions[0]).toMatchObject({
    subjectId: held.id,
    decidedBy: 'rule',
    ai: null,
    reason: 'contains custom_phrase',
  });
});

test('whoever sends something to a group has not read what others wrote there', async () => {
  const unread = async () => (await ask('member', `GET ${G}`)).unreadCount;
  await ask('member', `POST ${G}/read`, {});
  const said = await ask('creator', `POST ${G}/messages`, text('Bring your bib'));
  // Written after the creator's post and without reading it. The count stays at 1: the member's
  // own message is not counted, and sending it doesn't move their read mark past what came before.
  await ask('member', `POST ${G}/messages`, text('Watch this reel'));
  expect(await unread()).toBe(1);
  // Reading up to the creator's post is enough for 0, although the member's own message is newer.
  await ask('member', `POST ${G}/read`, { messageId: said.id });
  expect(await unread()).toBe(0);
});

test('an answer takes along what was unread before it; who muted the chat hears replies alone', async () => {
  const post = await ask('member', `POST ${G}/messages`, text('Is the river path dry?'));
  const comments = `${G}/messages/${post.id}/comments`;
  // Reduces the alerts to those that link to a comment, each as its type and the id behind the
  // equals sign. Comparing whole lists this way also shows that no further alert is there.
  const told = async (who: PersonName) => {
    const { notifications } = await ask(who, 'GET /v1/me/notifications');
    return (notifications as { type: string; link: string }[]).flatMap(({ type, link }) =>
      link.includes('?comment=') ? [[type, link.split('=')[1]]] : [],
    );
  };
  const publish = jest.spyOn(platform.service.world, 'publish');
  const first = await ask('creator', `POST ${comments}`, text('Dry since noon'));
  // Taken between the two comments: the id of the first alert and the unread count are compared
  // with what the second comment makes of them.
  const { notifications: before, unreadCount } = await ask('member', 'GET /v1/me/notifications');
  const second = await ask('creator', `POST ${comments}`, text('Wet again'));
  // Two comments under one post leave a single alert. It links to the newer comment, lists both
  // with the newer on top, and counts as one unread alert, so the total stays as it was after the
  // first.
  expect(await told('member')).toEqual([['comment.new', second.id]]);
  expect((await ask('member', 'GET /v1/me/notifications')).notifications[0].body).toBe(
    'Wet again\nDry since noon',
  );
  expect((await ask('member', 'GET /v1/me/notifications')).unreadCount).toBe(unreadCount);
  // The live event names the alert it takes the place of, so a listening app can drop the old one
  // instead of showing both.
  expect(publish).toHaveBeenCalledWith(
    `user:${demoId('person arjun')}`,
    expect.objectContaining({ type: 'notification.created', replaces: before[0].id }),
  );
  publish.mockRestore();
  const { notifications: unread } = await ask('member', 'GET /v1/me/notifications');
  // Once the alert is read, its words are not carried on: the next comment stands alone in the
  // body. The list still has one alert for this post, now linking to the newest comment.
  await ask('member', 'POST /v1/me/notifications/read', { ids: [unread[0].id] });
  const last = await ask('creator', `POST ${comments}`, text('Dry again'));
  expect((await ask('member', 'GET /v1/me/notifications')).notifications[0].body).toBe('Dry again');
  expect(await told('member')).toEqual([['comment.new', last.id]]);
  const reply = await ask('member', `POST ${comments}`, { ...text('Thanks'), replyToId: first.id });
  // An answer to somebody's comment gets a type of its own and stands first in the creator's list.
  expect((await told('creator'))[0]).toEqual(['comment.reply', reply.id]);

  // While the chat is muted, a plain comment under the member's post brings no alert. Nor does an
  // answer to their own comment when it is below a post they have hidden: hiding counts for more
  // than being answered.
  await ask('member', `POST ${G}/mute`, { until: 'always' });
  const hidden = await ask('creator', `POST ${G}/messages`, text('Boats'));
  const asked = await ask('member', `POST ${G}/messages/${hidden.id}/comments`, text('How many?'));
  await ask('member', `POST ${G}/messages/${hidden.id}/hide`);
  await ask('creator', `POST ${G}/messages/${hidden.id}/comments`, { ...text('Two'), replyToId: asked.id });
  await ask('creator', `POST ${comments}`, text('Mind the steps'));
  expect(await told('member')).toEqual([['comment.new', last.id]]);
  await ask('creator', `POST ${G}/messages`, { ...text('Go now'), replyToId: post.id });
  // Silent wins even over an answer. This one is sent last, so if it rang it would stand in front
  // of "Go now", which is expected to be the newest alert.
  await ask('creator', `POST ${G}/messages`, { ...text('Psst'), replyToId: post.id, silent: true });
  const { notifications } = await ask('member', 'GET /v1/me/notifications');
  expect(notifications[0]).toMatchObject({ type: 'comment.reply', body: 'Go now' });
  // Lifts the mute, without which later tests would miss alerts for this member.
  await ask('member', `POST ${G}/mute`, { until: null });
});

test('a muted member neither posts nor comments until the time is over', async () => {
  const { messages } = await ask('member', `GET ${G}/messages`);
  const own = await ask('member', `POST ${G}/messages`, text('Hello'));
  // The member's post comes before the mute for two reasons: it yields the id of the membership to
  // mute, and it is what the refused edit is tried on later.
  const mine = own.author.membershipId;
  const comments = `POST ${G}/messages/${messages[0].id}/comments`;
  await ask('moderator', `PATCH ${C}/members/${mine}`, { action: 'mute', hours: 1 });
  expect((await ask('member', `POST ${G}/messages`, text('Hello?'))).code).toBe('membership.muted');
  expect((await ask('member', comments, text('Hello?'))).code).toBe('membership.muted');
  // The reel belongs to the community but to no chat of the test, so the mute is shown to hold for
  // the membership as a whole and not for one group.
  const [reel] = reelsOf(communityBy(platform.service.world, demoId('community riverside')));
  const said = await ask('member', `POST /v1/reels/${reel!.id}/comments`, { body: 'Nice' });
  expect(said.code).toBe('membership.muted');
  const edit = { body: 'Hello, all' };
  expect((await ask('member', `PATCH ${G}/messages/${own.id}`, edit)).code).toBe('membership.muted');
  // The hours sent along don't matter when a mute is lifted: the comment right after it is
  // accepted.
  await ask('moderator', `PATCH ${C}/members/${mine}`, { action: 'unmute', hours: 24 });
  expect((await ask('member', comments, text('Hello!'))).body).toBe('Hello!');
});

test('what a rule would hold in a chat is refused where nothing can wait for the team', async () => {
  const { world } = platform.service;
  const community = communityBy(world, demoId('community riverside'));
  const reel = `/v1/reels/${reelsOf(community).find(isOut)!.id}/comments`;
  // The first challenge also gives the group for the live session below, so a rule limited to that
  // group must be found for its check-ins, its live comments and its tips.
  const [{ id: challengeId, groupId }] = (await ask('member', `GET ${C}/challenges`)).challenges;
  const checkin = `${C}/challenges/${challengeId}/checkin`;
  const { id } = await ask('creator', `POST ${C}/live`, { title: 'Ask me', groupId, tipsEnabled: true });
  // Read before the refused tip. The words have to be checked before credits are taken; the same
  // balance afterwards shows that no one pays for a tip that is turned down.
  const { balance } = await ask('member', 'GET /v1/me/credits');
  const rules = ruleSetOf(community);
  // A copy of an existing rule, limited to one group and with a word of its own. It is pushed into
  // the stored rules directly and must be popped at the end, after the last request that depends
  // on it.
  rules.rules.push({ ...rules.rules[2]!, id: 'here', groupId, config: { phrases: ['bicycle'] } });
  const refused: [string, object][] = [
    [reel, { body: 'You won the lottery' }],
    [checkin, { note: 'You won the lottery' }],
    [checkin, { note: 'A bicycle' }],
    [`/v1/live/${id}/comments`, { body: 'A bicycle' }],
    [`/v1/live/${id}/tips`, { credits: 5, message: 'You won the lottery' }],
  ];
  // A chat would hold these words for the team. Here nothing is stored: each request is refused
  // with a code, and the path is compared too, to show which one failed.
  for (const [path, body] of refused)
    expect([path, await ask('member', `POST ${path}`, body)]).toMatchObject([
      path,
      { code: 'dm.against_rules' },
    ]);
  expect((await ask('member', 'GET /v1/me/credits')).balance).toBe(balance);
  // The word is watched in the challenge's group alone, so under a reel it passes. The creator may
  // even use the word that is refused to members everywhere else in this test.
  expect(await ask('member', `POST ${reel}`, { body: 'A bicycle' })).toMatchObject({ mine: true });
  expect(await ask('creator', `POST ${reel}`, { body: 'No lottery here' })).toMatchObject({ mine: true });
  rules.rules.pop();
});

test('a saved post is found again with its place, until it is deleted', async () => {
  const post = await ask('creator', `POST ${G}/messages`, text('Keep this'));
  await ask('member', 'POST /v1/me/saves', { kind: 'message', id: post.id });
  // Asked anew at each use, as the list follows the posts: a deleted one drops out without being
  // unsaved. The test relies on nothing else being saved by this member.
  const saved = async () => (await ask('member', 'GET /v1/me/saves')).items;
  expect(await saved()).toMatchObject([
    {
      title: 'Keep this',
      groupId: post.groupId,
      creatorName: 'Meera Joshi',
      creatorAvatarKey: expect.any(String),
    },
  ]);
  await ask('creator', `DELETE ${G}/messages/${post.id}`);
  expect(await saved()).toEqual([]);
  const { id } = await ask('member', `POST ${G}/messages`, text('Mine'));
  await ask('member', 'POST /v1/me/saves', { kind: 'message', id });
  // The list shows the writer of the post and not the owner of the community, so a post of the
  // member's own has their name, and null where they have no picture.
  expect(await saved()).toMatchObject([{ creatorName: 'Arjun', creatorAvatarKey: null }]);
});

test('posts are translated in both directions; AI that writes is for Pro creators, up to a limit', async () => {
  const post = await ask(
    'creator',
    `POST ${G}/messages`,
    text('कल सुबह the dam पर मिलते हैं, 6 बजकर पाँच मिनट पर। घड़ी मिला लो।'),
  );
  const translate = (id: string, to: string) => ask('member', `POST ${C}/messages/${id}/translate`, { to });
  expect((await translate(post.id, 'en')).text).toBe(
    'See you at the dam tomorrow morning, five past 6. Set your watches.',
  );
  const polish = () => ask('creator', `POST ${C}/ai/polish`, { text: 'see you  at six', mode: 'tidy' });
  // Tidying closes up the double space, begins with a capital letter and adds the full stop; the
  // words stay the same.
  expect((await polish()).text).toBe('See you at six.');
  let answer = await polish();
  // Asks until a refusal comes. The bound of 50 lies above the allowance of 30, so it isn't
  // reached when the limit works, and it keeps the test from running on forever when it doesn't.
  for (let tries = 0; !answer.code && tries < 50; tries += 1) answer = await polish();
  expect(answer).toMatchObject({ code: 'ai.limit_reached', used: 30, allowance: 30 });
});

test('a cheer counts once and can be taken back', async () => {
  const checkins = async () => (await ask('member', `GET ${C}/challenges`)).challenges[0];
  const { id, todayCheckins } = await checkins();
  const [first] = todayCheckins;
  const cheer = `${C}/challenges/${id}/checkins/${first.id}/cheer`;
  // Cheering is a PUT: sending it twice leaves the same state as once, so the count is one higher
  // and not two.
  for (let times = 0; times < 2; times += 1) await ask('member', `PUT ${cheer}`);
  expect((await checkins()).todayCheckins[0]).toMatchObject({ cheers: first.cheers + 1, cheered: true });
  await ask('member', `DELETE ${cheer}`);
  // Compared whole with the check-in as it was at the start, so taking the cheer back must restore
  // the count as well as the member's own mark.
  expect((await checkins()).todayCheckins[0]).toEqual(first);
});

/**
 * Its two options have the places 0 and 1, which makes 2 the first right answer that doesn't
 * exist. The test of planned posts uses this poll too.
 */
const poll = { question: 'Hill or river?', options: ['Hill', 'River'] };
// Each row changes one thing in a message that would otherwise be accepted, so the code can come
// from that change alone. The word constructor is chosen because plain JavaScript objects inherit
// a property of that name: looking a kind up in an object without asking for its own keys would
// find something.
test.each([
  ['a kind that there is not', { kind: 'constructor' }, 'validation.failed'],
  ['words that are no text', { body: { a: 1 } }, 'validation.failed'],
  ['attachments that are no list', { attachments: 'photo' }, 'validation.failed'],
  ['an attachment that is nothing', { attachments: [null] }, 'validation.failed'],
  ['answers that are no texts', { poll: { ...poll, options: [{}, {}] } }, 'validation.failed'],
  ['a right answer that is none of them', { poll: { ...poll, correctOption: 2 } }, 'validation.failed'],
  ['a card of the team', { payload: { type: 'stream', url: 'https://example.com' } }, 'staff.not_allowed'],
  ['a poll, which is the team’s', { kind: 'poll', poll }, 'staff.not_allowed'],
  ['the file of somebody else', { attachments: [{ kind: 'file', assetId: 'hers' }] }, 'asset.not_found'],
])('a message with %s is refused', async (_, change, code) => {
  // Only the last row needs this file. It belongs to another person than the sender, and the
  // answer is that it isn't found, not that it is forbidden. Keeping it again for the other rows
  // just replaces it.
  keepFile('hers', 'meera');
  expect(await ask('member', `POST ${G}/messages`, { ...text('Look'), ...change })).toMatchObject({ code });
});

test('who is removed gets no more posts, and comes back into the open groups alone', async () => {
  const riverside = platform.service.world.communities.find(({ handle }) => handle === 'riverside')!;
  const arjun = demoId('person arjun');
  const guarded = riverside.groups.find(({ joinMode }) => joinMode === 'approval')!;
  // Adds the member to a group that takes people after approval, past the approval itself. Coming
  // back to the community must not bring this place back.
  addToGroup(guarded, arjun);
  // The id of the membership is looked up while the member is still there, as the removal is
  // addressed by it.
  const { id } = riverside.members.find(({ personId }) => personId === arjun)!;
  await ask('creator', `PATCH ${C}/members/${id}`, { action: 'remove' });
  const { posts } = await ask('member', 'GET /v1/me/groups/channel-posts');
  expect(posts).not.toContainEqual(expect.objectContaining({ communityId: riverside.id }));
  // Joining again also matters for what follows: later tests write in the open group as this
  // member.
  await ask('member', `POST ${C}/join`, { acceptRules: true });
  expect(await ask('member', `GET ${C}/groups/${guarded.id}/messages`)).toMatchObject({
    code: 'group.not_member',
  });
});

test('the posts of all channels go on where somebody stopped, also when that post is gone', async () => {
  const feed = 'GET /v1/me/groups/channel-posts';
  // Second and third post of the feed as it is before anything is lost. The second will be the
  // last of a page of two, the third is what must come next.
  const [, last, next] = (await ask('member', feed)).posts;
  const { nextBefore, nextBeforeId } = await ask('member', `${feed}?limit=2`);
  const { groups } = communityBy(platform.service.world, last.communityId);
  const channel = groups.find(({ id }) => id === last.groupId)!;
  // Taken out of the stored messages directly, so the cursor now points to a post that is nowhere
  // to be found. Time and id still say where it stood, and the next page begins right after that
  // place.
  channel.messages = channel.messages.filter(({ id }) => id !== last.post.id);
  const { posts } = await ask('member', `${feed}?limit=1&before=${nextBefore}&beforeId=${nextBeforeId}`);
  expect(posts).toEqual([next]);
});

test('whoever may not see a held post doesn’t read it in the answer to it either', async () => {
  const { world } = platform.service;
  const photo = keepFile('photo', 'arjun');
  // Held because of its words, with a file attached. The file has to share the fate of its
  // message: whoever can't read the one must not open the other.
  const held = await ask('member', `POST ${G}/messages`, {
    ...text('I won the lottery, call 98100 00001'),
    attachments: [{ kind: 'file', assetId: photo.id }],
  });
  expect(held.moderationStatus).toBe('held');
  const { id } = await ask('member', `POST ${G}/messages`, { ...text('Anybody?'), replyToId: held.id });
  // The same answer is read by different people, and only its quote is compared. The creator may
  // see the held post, so for them the quote is whole.
  const quoteFor = async (who: PersonName) => (await ask(who, `GET ${G}/messages/${id}`)).replyTo;
  expect(await quoteFor('creator')).toMatchObject({ deleted: false });
  const reader = world.people.find(({ displayName }) => displayName === 'Neha Kulkarni')!;
  const community = communityBy(world, demoId('community riverside'));
  const group = community.groups.find((each) => G.endsWith(each.id))!;
  expect(mayOpen(world, reader.id, photo)).toBe(false);
  expect(mayOpen(world, community.creatorId, photo)).toBe(true);
  const place = { world, community, group };
  const answer = group.messages.find((each) => each.id === id)!;
  // Null stands for a view made for nobody in particular. It must hide as much as that of an
  // ordinary member: the quote keeps the id but gives neither name nor words, just as if the post
  // were deleted.
  for (const who of [reader, null])
    expect(messageView(place, answer, who).replyTo).toEqual({
      id: held.id,
      name: null,
      snippet: null,
      deleted: true,
    });
});

const CHANNEL = `${C}/groups/${demoId('group riverside updates')}`;
/**
 * Keeps the order of the answer, newest first, so the first element is the latest alert of that
 * type.
 */
const alertsOf = async (who: PersonName, type: string) =>
  (await ask(who, 'GET /v1/me/notifications')).notifications.filter(
    (each: { type: string }) => each.type === type,
  );

test('in a large group only what the team announces rings, and nothing takes its place', async () => {
  // Gives the number of all alerts about new posts, and the words of the newest one from the
  // channel. The number shows alerts from other groups too, so a post in the tea group that rang
  // would be noticed.
  const newest = async () => {
    const told = await alertsOf('member', 'post.new');
    const ofChannel = told.filter(({ link }: { link: string }) =>
      link.includes(`${CHANNEL.split('/').at(-1)!}?message=`),
    );
    return [told.length, ofChannel[0]?.body];
  };
  const [count] = await newest();
  await ask('creator', `POST ${G}/messages`, text('Tea?'));
  await ask('creator', `POST ${CHANNEL}/messages`, { ...text('Psst'), silent: true });
  const talk = await ask('creator', `POST ${G}/messages`, text('Old news'));
  const toGroupId = demoId('group riverside updates');
  await ask('creator', `POST ${G}/messages/${talk.id}/move`, { toGroupId });
  // Three things have stayed quiet: talk in the large group, a silent post in the channel, and an
  // old message moved into it. The channel has no alert yet, hence undefined.
  expect(await newest()).toEqual([count, undefined]);
  await ask('creator', `POST ${CHANNEL}/messages`, text('Track session at 7'));
  await ask('creator', `POST ${CHANNEL}/messages`, text('Called off'));
  // Two announcements make two alerts. Unlike comments under one post, the later one doesn't
  // swallow the earlier.
  expect(await newest()).toEqual([count + 2, 'Called off']);
  const deal = { product: 'Running socks, 3 pairs', store: 'Trailmart', url: 'https://example.com/socks' };
  const usual = { kind: 'deal', silent: false, pinUntilClose: false, scheduledAt: null, expiresAt: null };
  for (const [more, body, line] of [
    [3, 'Lowest since Diwali.', 'Running socks, 3 pairs, ₹399 · Lowest since Diwali.'],
    [4, null, 'Running socks, 3 pairs, ₹399'],
  ] as const) {
    // The price is given in paise, a hundredth of a rupee: 39,900 becomes ₹399 in the alert.
    // Without words of the creator the line ends there, with no separator left hanging.
    const posted = { ...usual, body, deal: { ...deal, pricePaise: 39_900, endsAt: null } };
    await ask('creator', `POST ${CHANNEL}/alerts`, posted);
    expect(await newest()).toEqual([count + more, line]);
  }
});

test('whoever pays for the notes of a large group in which only the team writes hears of each', async () => {
  const { groups } = communityBy(platform.service.world, demoId('community riverside'));
  const group = groups.find((each) => each.price && !each.archivedAt)!;
  const { members, access } = group;
  // Borrows the members of the tea group, which makes the paid group a large one with the member
  // in it. Size, payment and who may write are then the things that decide whether a post rings.
  group.members = groups.find((each) => G.endsWith(each.id))!.members;
  const rings = async (body: string) => {
    await ask('creator', `POST ${C}/groups/${group.id}/messages`, text(body));
    return (await alertsOf('member', 'post.new'))[0]?.body === body;
  };
  expect(await rings('Good morning')).toBe(false);
  // A new object instead of a change in the old one: the access kept above stays as it was and can
  // be put back at the end.
  group.access = { ...access, membersCanPost: false };
  expect(await rings('Nifty opens flat')).toBe(true);
  Object.assign(group, { members, access });
});

test('what the team writes to the guests of an event rings until that is over', async () => {
  const event = eventsOf(communityBy(platform.service.world, demoId('community riverside')))[0]!;
  const { groupId, endsAt } = event;
  const rings = async (who: PersonName, body: string) => {
    await ask(who, `POST ${G}/messages`, text(body));
    // Whoever didn't write is asked, since nobody is told of their own message: the creator when
    // the member writes, otherwise the member.
    const told = await alertsOf(who === 'member' ? 'creator' : 'member', 'post.new');
    return told.some((alert: Notification) => alert.body.startsWith(body));
  };
  event.groupId = demoId('group riverside tea');
  // The event ends a minute from now, time enough for the first two messages. During it the team
  // rings and a member's question doesn't; with the end set to now, the team's message is quiet as
  // well.
  event.endsAt = new Date(Date.now() + 60_000).toISOString();
  expect(await rings('moderator', 'Come round to gate 2')).toBe(true);
  expect(await rings('member', 'Is there parking?')).toBe(false);
  event.endsAt = new Date().toISOString();
  expect(await rings('moderator', 'Who has lost a cap?')).toBe(false);
  Object.assign(event, { groupId, endsAt });
});

test('among up to thirty people every message rings, once for whoever it answers', async () => {
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const crew = riverside.groups.find(({ id }) => id === demoId('group riverside crew'))!;
  const { members } = crew;
  // Cuts the group down to thirty active members, the most for whom every message rings. Filtering
  // makes a new array, so the list kept above is untouched and can be put back.
  crew.members = members.filter(({ status }) => status === 'active').slice(-30);
  const chat = `${C}/groups/${crew.id}/messages`;
  // Only unread alerts that link to this group, as type and title. Alerts from before are kept as
  // a baseline, because other tests have written here.
  const about = async () =>
    (await ask('member', 'GET /v1/me/notifications')).notifications
      .filter(
        ({ readAt, link }: { readAt: string | null; link: string }) => !readAt && link.includes(crew.id),
      )
      .map(({ type, title }: { type: string; title: string }) => [type, title]);
  const before = await about();
  await ask('moderator', `POST ${chat}`, text('Where are you? We wait at the gate'));
  const rung = ['post.new', `Riverside Runners · Sunita Rao in ${crew.name}`];
  expect(await about()).toEqual([rung, ...before]);
  // Further messages gather in one alert. The newest stands first and without a name, as the title
  // has it; those before it carry their writer. The line break in this one becomes a space, so
  // each message keeps to its own line, and the deleted one is gone from the text.
  await ask('creator', `POST ${chat}`, text('Coming,\n5 minutes'));
  const late = await ask('moderator', `POST ${chat}`, text('We have left'));
  await ask('moderator', `POST ${chat}`, text('Ok · bye'));
  await ask('moderator', `DELETE ${chat}/${late.id}`);
  expect((await ask('member', 'GET /v1/me/notifications')).notifications[0].body).toBe(
    'Ok, bye\nMeera Joshi: Coming, 5 minutes\nSunita Rao: Where are you? We wait at the gate',
  );
  const asked = await ask('member', `POST ${chat}`, text('Which gate?'));
  // An answer to the member is also a message in a small group, and could ring twice. It brings
  // the alert for a reply alone, in front of the earlier one, which stays as it was.
  await ask('moderator', `POST ${chat}`, { ...text('The north one'), replyToId: asked.id });
  expect(await about()).toEqual([
    ['comment.reply', 'Riverside Runners · Sunita Rao replied to you'],
    rung,
    ...before,
  ]);
  // The thirty-first member makes the group a large one, and the next message no longer rings.
  // What remains is the two alerts from before: the reply and the gathered messages.
  addToGroup(crew, 'one more');
  await ask('moderator', `POST ${chat}`, text('Anybody else?'));
  expect(await about()).toHaveLength(before.length + 2);
  crew.members = members;
});

test('an alert reads as its message does now, and keeps its place, as read, when that is gone', async () => {
  const newest = async () => {
    const { notifications } = await ask('member', 'GET /v1/me/notifications');
    return notifications[0].body;
  };
  const gone = 'You can no longer read this message';
  const post = await ask('member', `POST ${G}/messages`, text('Who has a tent?'));
  const said = await ask('moderator', `POST ${G}/messages/${post.id}/comments`, text('Call 91234 56780'));
  // Counted while the alert is still unread, to compare with the count after its message is
  // deleted.
  const { unreadCount } = await ask('member', 'GET /v1/me/notifications');
  expect(await newest()).toBe('Call 91234 56780');
  const path = `${G}/messages/${said.id}`;
  // Half of a date would be another day.
  const away = 'A'.repeat(111);
  // The day name ends at character 118, that is 111 letters, a space and 6 more; the 18 would end
  // at 121. A cut at 120 would leave "Monday 1", so the text is shortened back to the word before
  // the number.
  await ask('moderator', `PATCH ${path}`, { body: `${away} Monday 18 January` });
  expect(await newest()).toBe(`${away} Monday…`);
  await ask('moderator', `PATCH ${path}`, { body: 'I have one' });
  expect(await newest()).toBe('I have one');
  // Moving the post takes its comments along: the alert can still be read and shows the same
  // words.
  await ask('creator', `POST ${G}/messages/${post.id}/move`, { toGroupId: demoId('group riverside crew') });
  expect(await newest()).toBe('I have one');
  // After the move the comment is reached through the new group, so the deletion needs the changed
  // path.
  const moved = path.replace(demoId('group riverside tea'), demoId('group riverside crew'));
  await ask('moderator', `DELETE ${moved}`);
  expect(await newest()).toBe(gone);
  // The alert stays in the list with a line in place of the words, and no longer counts as unread:
  // exactly one fewer than before.
  expect((await ask('member', 'GET /v1/me/notifications')).unreadCount).toBe(unreadCount - 1);

  // A private chat follows the same rule: a deleted message leaves none of its words in the alert.
  const thread = `${C}/inbox/threads/${demoId('chat riverside arjun')}/messages`;
  const { id } = await ask('creator', `POST ${thread}`, { body: 'The code is 4711', attachments: [] });
  expect(await newest()).toBe('The code is 4711');
  await ask('creator', `DELETE ${thread}/${id}`);
  expect(await newest()).toBe(gone);
});

test('a planned post is archived some hours after it is out, and waits where its group has ended', async () => {
  const { world } = platform.service;
  const later = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
  // Planned for 48 hours from now, and to be archived 24 hours after it is out. The second time is
  // a distance and not a date, because the first may still change.
  const plan = (body: string) =>
    ask('moderator', `POST ${G}/messages`, { ...text(body), scheduledAt: later(48), archiveAfterHours: 24 });
  const post = await plan('Go');
  // Translating must not be a way to read ahead: for a member a planned post doesn't exist yet.
  const peek = await ask('member', `POST ${C}/messages/${post.id}/translate`, { to: 'hi' });
  expect(peek.code).toBe('message.not_found');
  // Setting the plan to now publishes it. The 24 hours count from that moment and not from the old
  // plan, which would have given 72 hours from now.
  const out = await ask('moderator', `PATCH ${G}/messages/${post.id}`, { scheduledAt: later(0) });
  expect(Date.parse(out.archiveAt) - Date.parse(out.publishedAt)).toBe(24 * 3_600_000);
  const asked = await ask('moderator', `POST ${G}/messages`, {
    ...text(''),
    kind: 'poll',
    poll: { ...poll, closesAt: later(72) },
    scheduledAt: later(48),
  });
  // The poll was to be out at 48 hours and close at 72, so it is open for 24. Planned for 96
  // instead, it closes at 120. Rounding absorbs the moments that pass between the requests.
  const moved = await ask('moderator', `PATCH ${G}/messages/${asked.id}`, { scheduledAt: later(96) });
  expect(Math.round((Date.parse(moved.poll.closesAt) - Date.now()) / 3_600_000)).toBe(120);

  const community = communityBy(world, demoId('community riverside'));
  const group = community.groups.find(({ id }) => id === post.groupId)!;
  const third = await plan('Nobody is here any more');
  // Makes the post due without waiting. The time is written into the stored message, since a
  // request with the same time would publish it at once, as seen above.
  group.messages.find(({ id }) => id === third.id)!.scheduledAt = later(0);
  group.archivedAt = later(0);
  runTasks(world);
  // The group is opened again before the post is read. It is still unpublished, although the tasks
  // ran after its hour.
  group.archivedAt = null;
  expect((await ask('creator', `GET ${G}/messages/${third.id}`)).publishedAt).toBeNull();
});

test('who is off the team announces nothing more, neither planned nor in the place of an old post', async () => {
  const { world } = platform.service;
  const community = communityBy(world, demoId('community riverside'));
  const { team } = community;
  // An hour ahead, so that none of the three planned posts goes out by itself; the test sets the
  // times it needs in the stored messages.
  const scheduledAt = new Date(Date.now() + 3_600_000).toISOString();
  const planned = await ask('moderator', `POST ${CHANNEL}/messages`, { ...text('Come to us'), scheduledAt });
  const early = await ask('moderator', `POST ${CHANNEL}/messages`, { ...text('At sx'), scheduledAt });
  const unread = await ask('moderator', `POST ${CHANNEL}/messages`, { ...text('Bring tea'), scheduledAt });
  const old = await ask('moderator', `POST ${CHANNEL}/messages`, text('Run at six'));
  const comment = await ask('moderator', `POST ${CHANNEL}/messages/${old.id}/comments`, text('Seven'));
  const talk = await ask('moderator', `POST ${G}/messages`, text('Tea at seven'));
  const { messages } = community.groups.find(({ id }) => id === planned.groupId)!;
  messages.find(({ id }) => id === planned.id)!.scheduledAt = new Date().toISOString();
  const others = team.filter(({ role }) => role !== 'moderator');
  // Back on the team, they find it waiting still: "tomorrow" may be over by then.
  for (community.team of [others, team, others]) runTasks(world);
  const change = (who: PersonName, path: string, body: object) => ask(who, `PATCH ${path}`, body);
  // This post isn't due yet and waits all the same: leaving the team stops what is still planned,
  // not just what has come to its hour.
  expect((await ask('creator', `GET ${CHANNEL}/messages/${early.id}`)).waits).toBe(true);
  // Whoever corrects it before its hour lets it go out.
  expect((await change('creator', `${CHANNEL}/messages/${early.id}`, { body: 'At six' })).waits).toBe(false);
  // The hour of this one is over, so new words alone don't send it out; it needs a new time as
  // well, which follows.
  const edited = await change('creator', `${CHANNEL}/messages/${planned.id}`, { body: 'Come along' });
  expect(edited).toMatchObject({ body: 'Come along', publishedAt: null, waits: true });
  // The clock of her phone is ahead: it is her post now, and goes out by itself.
  const soon = { scheduledAt: new Date(Date.now() + 60_000).toISOString() };
  expect((await change('creator', `${CHANNEL}/messages/${planned.id}`, soon)).waits).toBe(false);
  // They have parted on bad terms.
  const helper = community.members.find(({ personId }) => personId === demoId('person sunita'))!;
  helper.status = 'banned';
  // Everything still unpublished in the channel becomes due at once. The post the creator has
  // taken over goes out under their name, even with its first writer banned, and the one nobody
  // touched goes on waiting.
  for (const each of messages) if (!each.publishedAt) each.scheduledAt = new Date().toISOString();
  runTasks(world);
  helper.status = 'active';
  expect(await ask('member', `GET ${CHANNEL}/messages/${planned.id}`)).toMatchObject({
    body: 'Come along',
    author: { displayName: 'Meera Joshi' },
  });
  expect((await ask('creator', `GET ${CHANNEL}/messages/${unread.id}`)).waits).toBe(true);

  const rewritten = { body: 'The run is called off' };
  // Off the team, the writer can't rewrite an announcement where only the team may post, as that
  // would be a new one in an old place. Their comment there and their post in the open chat remain
  // theirs to edit; undefined means no refusal.
  for (const [path, code] of [
    [`${CHANNEL}/messages/${old.id}`, 'group.posting_closed'],
    [`${CHANNEL}/messages/${comment.id}`, undefined],
    [`${G}/messages/${talk.id}`, undefined],
  ] as const)
    expect([path, (await change('moderator', path, rewritten)).code]).toEqual([path, code]);
  // Puts the moderator back on the shared team.
  community.team = team;
});

test('a post that waits for the team is announced to nobody when it is moved, and its alerts move along', async () => {
  const held = await ask('member', `POST ${G}/messages`, text('My lottery numbers'));
  const post = await ask('member', `POST ${G}/messages`, text('A fine day'));
  await ask('creator', `POST ${G}/messages/${post.id}/comments`, text('It is'));
  const publish = jest.spyOn(platform.service.world, 'publish');
  const squad = { toGroupId: demoId('group riverside squad') };
  // A group the writer isn't in is refused, and the post stays where it was. The move that counts
  // is the one after it, to another group.
  expect((await ask('creator', `POST ${G}/messages/${post.id}/move`, squad)).code).toMatch(/writer_outside/);
  const toGroupId = demoId('group riverside crew');
  for (const { id } of [held, post]) await ask('creator', `POST ${G}/messages/${id}/move`, { toGroupId });
  // An empty array vanishes in flatMap, so what is left is the ids of the messages announced as
  // new. Both posts were moved, but the held one must not be among them.
  const told = publish.mock.calls.flatMap(([, event]) =>
    event.type === 'message.created' ? event.message.id : [],
  );
  publish.mockRestore();
  expect(told).toEqual([post.id]);
  // The alert came from the comment made before the move. Its link now leads to the new group, or
  // the member would follow it to a place the post has left.
  const [alert] = await alertsOf('member', 'comment.new');
  expect(alert.link).toContain(`/groups/${toGroupId}/post/${post.id}`);
});

test('what members say in a closed group is moved to none that others read', async () => {
  const { groups } = communityBy(platform.service.world, demoId('community riverside'));
  const [injuries, squad, crew] = ['injuries', 'squad', 'crew'].map((name) =>
    groups.find(({ id }) => id === demoId(`group riverside ${name}`))!,
  ) as [StoredGroup, StoredGroup, StoredGroup];
  for (const group of [injuries, squad]) addToGroup(group, demoId('person arjun'));
  const closed = `${C}/groups/${injuries.id}`;
  const mine = await ask('member', `POST ${closed}/messages`, text('Is it my heart?'));
  const plain = await ask('creator', `POST ${closed}/messages`, text('Ice it'));
  const answered = await ask('creator', `POST ${closed}/messages`, text('How are you?'));
  await ask('member', `POST ${closed}/messages/${answered.id}/comments`, text('My tests are back'));
  // Gives the code of the refusal, or undefined when the move went through. A refused post stays
  // in place, so the same one can be tried again with another group.
  const move = async ({ id }: { id: string }, { id: toGroupId }: StoredGroup) =>
    (await ask('creator', `POST ${closed}/messages/${id}/move`, { toGroupId })).code;
  // The second post is the creator's own, but a member has answered below it, and those words
  // would move along. The third goes to a group the member is in as well: what counts is who else
  // reads there.
  for (const [post, to] of [
    [mine, crew],
    [answered, crew],
    [mine, squad],
  ] as const)
    expect(await move(post, to)).toBe('message.said_to_few');
  // Words of the creator with no answer below them may go.
  expect(await move(plain, crew)).toBeUndefined();
  // Nobody finds it without its link.
  Object.assign(injuries, { joinMode: 'open', access: { ...injuries.access, listedOnProfile: false } });
  expect(await move(mine, crew)).toBe('message.said_to_few');
  // Leaves in the target only people who are in the closed group too. Nobody new would read the
  // post then, and the same move that was refused above is allowed.
  squad.members = squad.members.filter(({ personId }) =>
    injuries.members.some((each) => each.personId === personId),
  );
  expect(await move(mine, squad)).toBeUndefined();
});

test('a poll is found by its question, a card by its title, and a text also by single words', async () => {
  await ask('creator', `POST ${G}/messages`, {
    kind: 'poll',
    attachments: [],
    poll: { question: 'Foam roller?', options: ['Yes', 'No'], anonymous: true, multiple: false },
  });
  await ask('creator', `POST ${G}/messages`, {
    kind: 'topic',
    attachments: [],
    payload: { title: 'Foam at the weir' },
  });
  const { messages } = await ask('member', `GET ${G}/messages?q=foam`);
  // Neither message has a body, so they are found by question and title. The newer one comes
  // first.
  expect(messages.map(({ kind }: { kind: string }) => kind)).toEqual(['topic', 'poll']);
  // The words stand in another order than in the title and with two spaces between them, and still
  // match. Each word has to be there, though: one that is missing empties the result, as the next
  // search shows.
  const apart = await ask('member', `GET ${G}/messages?q=${encodeURIComponent('weir  foam')}`);
  expect(apart.messages).toMatchObject([{ kind: 'topic' }]);
  expect(await ask('member', `GET ${G}/messages?q=${encodeURIComponent('weir nowhere')}`)).toMatchObject({
    messages: [],
  });
  const [topic] = messages;
  const under = { kind: 'text', body: 'Bring your own', attachments: [], topicId: topic.id };
  const { id } = await ask('creator', `POST ${G}/messages`, under);
  // The filter gives what was written under the topic and also the topic itself, newest first.
  const ofTopic = await ask('member', `GET ${G}/messages?topicId=${topic.id}`);
  expect(ofTopic.messages).toMatchObject([{ id }, { id: topic.id }]);
});

test('a file that came without words is found by its name', async () => {
  // The name comes with the message and differs from that of the stored file. The search for "diet
  // chart" must see the underscore as a space and ignore capitals.
  const file = { kind: 'file', assetId: keepFile('chart', 'arjun').id, name: 'Diet_chart March.pdf' };
  const { id } = await ask('member', `POST ${G}/messages`, { kind: 'file', attachments: [file] });
  const q = encodeURIComponent('diet chart');
  expect((await ask('member', `GET ${G}/messages?q=${q}`)).messages).toMatchObject([{ id }]);
  // The search across all groups has no words to show as a title here, so the name of the file
  // takes their place.
  expect((await ask('member', `GET /v1/me/search?q=${q}`)).posts).toMatchObject([{ id, title: file.name }]);
  await ask('creator', `DELETE ${G}/messages/${id}`);
});

test('an activity is found by what is at home, and by the age of a child', async () => {
  // Title and step contain neither of the words searched for, so a match can come only from the
  // materials or the age. "Crayon" also shows that the beginning of a word is enough.
  const fields = { title: 'Boat', minutes: 9, builds: null, safety: null, steps: [{ text: 'Fold' }] };
  const post = { type: 'activity', ageBand: '4 to 6 yrs', materials: [{ name: 'Crayons' }], ...fields };
  const { id } = await ask('creator', `POST ${G}/posts/structured`, { post });
  for (const q of ['crayon', encodeURIComponent('4 to 6')])
    expect((await ask('member', `GET ${G}/messages?q=${q}`)).messages).toMatchObject([{ id }]);
  await ask('creator', `DELETE ${G}/messages/${id}`);
});

test('an answer below a post is found in the chat and everywhere, as long as its post is there', async () => {
  const post = await ask('creator', `POST ${G}/messages`, text('What helps a sore heel?'));
  const answer = await ask('creator', `POST ${G}/messages/${post.id}/comments`, text('Volini, twice'));
  // Searches the chat and then everything the member can read, and joins the results. One comment
  // is expected once from each, and after its post is deleted from neither, though nobody deleted
  // the comment itself.
  const find = async () => [
    ...(await ask('member', `GET ${G}/messages?q=volini`)).messages,
    ...(await ask('member', 'GET /v1/me/search?q=volini')).posts,
  ];
  expect(await find()).toMatchObject([{ id: answer.id }, { id: answer.id, snippet: 'Volini, twice' }]);
  await ask('creator', `DELETE ${G}/messages/${post.id}`);
  expect(await find()).toEqual([]);
});

test('each key of a writer is taken once, and goes back to them alone', async () => {
  const publish = jest.spyOn(platform.service.world, 'publish');
  const clientKey = 'sending-1-1';
  const said = { ...text('Once'), clientKey };
  const first = await ask('member', `POST ${G}/messages`, said);
  // The repeated request gets the answer of the first instead of a second message, as when an app
  // sends again because it heard nothing. The creator's same key is a different one: keys belong
  // to their writer.
  expect(await ask('member', `POST ${G}/messages`, said)).toEqual(first);
  const other = await ask('creator', `POST ${G}/messages`, said);
  const keysFor = async (who: PersonName) =>
    ((await ask(who, `GET ${G}/messages?limit=2`)) as GroupFeedPage).messages.map((one) => one.clientKey);
  // The creator's message is the newer and comes first. Each reader gets the key of their own
  // message and nothing for the other's.
  expect(await keysFor('member')).toEqual([undefined, clientKey]);
  expect(await keysFor('creator')).toEqual([clientKey, undefined]);

  const question = { kind: 'free', body: 'Once', attachments: [], clientKey: 'sending-1-2' };
  const { id } = await ask('member', `POST ${C}/dm/messages`, question);
  const [, event, , more] = publish.mock.calls.find(([, { type }]) => type === 'dm.message')!;
  expect(event).toMatchObject({ message: { id } });
  // The event for everybody must hold no key, neither for the direct message nor for the first
  // post in the group. The writer's own version adds it, so that their app can match the message
  // with the one it is sending.
  expect(JSON.stringify([event, publish.mock.calls[0]![1]])).not.toContain('sending-');
  expect(more!(demoId('person arjun'))).toMatchObject({ message: { id, clientKey: 'sending-1-2' } });
  publish.mockRestore();
  for (const each of [first, other]) await ask('creator', `DELETE ${G}/messages/${each.id}`);

  // A refusal takes no key.
  const refused = { kind: 'text', attachments: [{}], clientKey: 'sending-1-3' };
  expect((await ask('member', `POST ${G}/messages`, refused)).id).toBeUndefined();
  expect((await ask('member', `POST ${G}/messages`, { ...said, clientKey: 'sending-1-3' })).id).toBeDefined();
});
