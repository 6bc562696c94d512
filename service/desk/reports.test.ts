/** @jest-environment node */
import type { ReportGroup } from '@/contract/moderation';
import type { Notification } from '@/contract/notification';
import { callerAs } from '@/scripts/lib/callerAs';

import { putBack, takenDownOf } from '../chat/takenDown';
import { deletionOf } from '../signIn/enter';
import { demoId } from '../frame/ids';
import { runTasks } from '../frame/everySecond';
import { type RunningService, startService } from '../startService';
import { mayOpen, type StoredAsset, uploadsOf } from '../uploads/storedAssets';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { decisionsOf } from './decisions';
import { reportsOf } from './storedReports';

/**
 * Reading the id through demoId ties the paths to the demo data. POSTS extends this prefix and
 * later tests cut or extend POSTS in turn, so a change to the shape here reaches nearly all
 * requests below.
 */
const C = `/v1/communities/${demoId('community riverside')}`;
const POSTS = `${C}/groups/${demoId('group riverside crew')}/messages`;
const THREAT = 'I know where she lives';

/**
 * Replaced before each test. The helpers below read it when they are called, so they work only
 * inside a test, after beforeEach has run.
 */
let platform: RunningService;
/**
 * Destructuring an empty array leaves all three undefined until beforeEach fills them, which is
 * why they carry a `!` wherever they are called.
 */
let [creator, writer, moderator]: Awaited<ReturnType<typeof callerAs>>[] = [];
// Port 0 lets the system pick a free port, so the address is known only once the service runs;
// callerAs therefore has to wait for platform.url. Promise.all keeps the order of its input, so
// the three names match the three roles.
beforeEach(async () => {
  platform = await startService({ port: 0 });
  [creator, writer, moderator] = await Promise.all(
    (['creator', 'member', 'moderator'] as const).map((who) => callerAs(platform.url, who)),
  );
});
// Without this, the server of a finished test would keep its port open and could keep Jest from
// exiting.
afterEach(() => platform.stop());

/**
 * Posts as the writer and hands back the id alone, which is what the paths and the reports need.
 */
const write = async (body = THREAT): Promise<string> =>
  (await writer!(`POST ${POSTS}`, { kind: 'text', body, attachments: [] })).id;

/**
 * The creator reports unless another caller is passed. The same person, post and category count as
 * one report while it is open, so tests that need a second one vary the category or the caller.
 */
const report = (targetId: string, category = 'hurtful', by = creator!) =>
  by('POST /v1/reports', { targetKind: 'message', targetId, category });

/** Others report it, too, as it is now. */
function othersReport(targetId: string, ...names: ('neha' | 'rohit' | 'dev')[]) {
  // This works on the stored list directly and skips the route: no alert rings and no duplicate is
  // caught. The post must have been reported once already, because that entry is the pattern for
  // the new ones, category included.
  const { world } = platform.service;
  const { list } = reportsOf(world);
  const like = list.find((each) => each.targetId === targetId)!;
  // The current words are looked up, not those of the first report. If no group holds the message
  // any more, post stays undefined and the added report carries no copy.
  const post = world.communities
    .flatMap(({ groups }) => groups.flatMap(({ messages }) => messages))
    .find(({ id }) => id === targetId);
  // The name doubles as the report's id, so the same name twice in one test would give two reports
  // with one id. Spreading the post makes a copy that a later change of the live body does not
  // reach.
  for (const name of names) list.push({ ...like, id: name, by: personId(name), post: post && { ...post } });
}

/**
 * Asks as the moderator, so undefined means that this moderator is not shown the target, not that
 * no report is stored.
 */
const reported = async (id: string): Promise<ReportGroup | undefined> =>
  (await moderator!(`GET ${C}/reports`)).find(({ targetId }: ReportGroup) => targetId === id);

/**
 * Closes as the moderator whatever is open about the target. The action is only a label for what
 * was done: a warning or a removal has to be sent by a request of its own.
 */
const handled = (targetId: string, action: string) =>
  moderator!(`POST ${C}/moderation/reports/handled`, { targetKind: 'message', targetId, action });

test('a threat stays at the desk as it was reported, whatever its writer makes of it', async () => {
  const id = await write();
  await report(id);
  // Nothing was edited between writing and reporting, so there is no difference to tell and since
  // is null.
  expect((await reported(id))?.message).toMatchObject({ body: THREAT, since: null });
  await writer!(`PATCH ${POSTS}/${id}`, { body: 'Have a nice day' });
  // Neha's report holds the friendly words. The desk must still show the threat from the first
  // report, with the edit told only in since, and count two.
  othersReport(id, 'neha');
  const changed = { body: THREAT, since: { kind: 'changed', to: 'Have a nice day' } };
  expect(await reported(id)).toMatchObject({ reports: 2, message: changed });

  await writer!(`DELETE ${POSTS}/${id}`);
  // By now the writer has deleted the post, yet the desk has to name its author, so that the
  // moderator can still warn them.
  othersReport(id, 'rohit');
  const { member } = (await reported(id))!;
  expect(member?.mayRestrict).toBe(true);
  await moderator!(`PATCH ${C}/members/${member!.membershipId}`, { action: 'warn', reason: 'Stop' });
  // The first call closes the reports, the second finds none open. It still answers ok, because
  // somebody who lost the first answer will send it again.
  expect([await handled(id, 'warned'), await handled(id, 'warned')]).toEqual([{ ok: true }, { ok: true }]);
  expect(await reported(id)).toBeUndefined();
  // Closing a report must also drop its copy of the post; otherwise deleted words would stay in
  // the store with no decision left to make.
  expect(reportsOf(platform.service.world).list.some(({ targetId, post }) => targetId === id && post)).toBe(
    false,
  );
});

test('what somebody reported is not the newest line of its group for them, and counts on', async () => {
  // Cutting '/messages' off POSTS leaves the path of the group itself, whose answer carries the
  // preview and the post count.
  const group = async (who = creator!) => who(`GET ${POSTS.replace('/messages', '')}`);
  const missed = async () => (await creator!(`POST ${POSTS.replace('/messages', '/catch-up')}`)).summary;
  // Long enough to be told to whoever missed much.
  const words = `${THREAT}, and I tell it to everybody who comes to the ghat steps on Sunday at a quarter to six.`;
  // The two awaits run one after the other, so the group is read when the new post is already its
  // newest line.
  const [id, before] = [await write(words), await group()];
  expect(before.lastMessagePreview).toBe(words);
  expect(await missed()).toContain(words);
  await report(id);
  const after = await group();
  // The creator reported the post, so their preview has to fall back to something else.
  expect(after.lastMessagePreview).not.toBe(words);
  expect(await missed()).not.toContain(words);
  // The post is hidden from one reader, not taken down: a lower count would betray a gap or upset
  // what is counted as read.
  expect(after.postCount).toBe(before.postCount);
  // The moderator did not report it, so their preview stays. The catch-up is stricter and leaves
  // the words out for them too.
  expect((await group(moderator!)).lastMessagePreview).toBe(words);
  // It may be a cry for help, which the team leaves in the chat: others are not told it there either.
  const others = async () => (await moderator!(`POST ${POSTS.replace('/messages', '/catch-up')}`)).summary;
  expect(await others()).not.toContain(words);
  // Closing the report as kept does not bring the words back into the summary, so that check
  // cannot rest on open reports alone.
  await handled(id, 'kept');
  expect(await others()).not.toContain(words);
});

test('a report that arrives after its post was deleted still holds it', async () => {
  const id = await write();
  // Deleting comes before reporting here, so no earlier report holds a copy: the route has to find
  // the words of a post that has already left the chat.
  await writer!(`DELETE ${POSTS}/${id}`);
  await report(id, 'child_safety');
  expect((await reported(id))?.message).toMatchObject({ body: THREAT, since: { kind: 'deleted' } });
});

test('who was warned reads what for; an appeal brings it along until the account is gone', async () => {
  // Taken before anything is written, to show further down that a report, a warning and an appeal
  // leave the week's number of held posts as it was.
  const before = (await moderator!(`GET ${C}/moderation/summary`)).week.held;
  const id = await write();
  await report(id);
  const { membershipId } = (await reported(id))!.member!;
  // The edit comes before the warning, so the evidence below can hold the threat only if it was
  // taken from the reported copy.
  await writer!(`PATCH ${POSTS}/${id}`, { body: 'Have a nice day' });
  await moderator!(`PATCH ${C}/members/${membershipId}`, { action: 'warn', reason: 'Stop' });
  // This has to follow the warning. Closing with 'warned' looks for a warning that already exists
  // and attaches the post to it.
  await handled(id, 'warned');
  const [warning] = (await writer!(`GET ${C}/moderation/me`)).decisions;
  expect(warning).toMatchObject({ action: 'warn', evidence: { hits: [{ match: THREAT }] } });
  // The warned person gets the words as evidence; the stored post behind them is for those who
  // review the decision.
  expect(warning.post).toBeUndefined();
  await writer!(`POST ${C}/moderation/decisions/${warning.id}/appeal`, { text: 'A joke' });
  // Only the post is optional here. If the appeal itself were missing, the call would throw, so
  // undefined further down means that the appeal is still listed but has lost its post.
  const appealed = async () =>
    (await moderator!(`GET ${C}/moderation/appeals?status=open`)).find(
      ({ decisionId }: { decisionId: string }) => decisionId === warning.id,
    ).post?.body;
  expect(await appealed()).toBe(THREAT);
  expect((await moderator!(`GET ${C}/moderation/summary`)).week.held).toBe(before);

  // These leave the writer's words in two more places before the account goes: an open report, and
  // a removal that is under appeal.
  const [other, removed] = [await write('Me again'), await write('Buy my tips')];
  await report(other);
  await moderator!(`DELETE ${POSTS}/${removed}`);
  // Decisions come newest first, so the removal stands before the warning.
  const removal = (await writer!(`GET ${C}/moderation/me`)).decisions[0];
  const { id: appealId } = await writer!(`POST ${C}/moderation/decisions/${removal.id}/appeal`, {
    text: 'Why?',
  });
  const { world } = platform.service;
  const arjun = world.people.find(({ id: who }) => who === personId('arjun'))!;
  // Moving the deadline to this moment makes the deletion due, so the next run of the tasks
  // carries it out without waiting.
  deletionOf(arjun).purgeAfter = new Date().toISOString();
  runTasks(world);
  expect([await appealed(), await reported(other)]).toEqual([undefined, undefined]);
  // What the team removed is gone with them, too.
  expect(JSON.stringify(await moderator!(`GET ${C}/moderation/appeals`))).not.toContain('Buy my tips');
  // Reversing a removal would normally put the post back. With the account purged, there must be
  // nothing left to restore.
  await moderator!(`POST ${C}/moderation/appeals/${appealId}/decide`, { outcome: 'reverse' });
  expect(JSON.stringify(await moderator!(`GET ${POSTS}`))).not.toContain('Buy my tips');
});

test('whoever looks again at a ban or a mute reads the post that it was for', async () => {
  // Two posts, so that it shows which of them a decision is tied to: the insult for the mute, the
  // joke for the ban.
  const [insult, joke] = [await write(), await write('I will kill him if he drops one more catch')];
  for (const id of [insult, joke]) await report(id);
  // Read while the report is open, since the desk stops listing the post once it is handled.
  const { membershipId } = (await reported(insult))!.member!;
  const act = (action: string) =>
    moderator!(`PATCH ${C}/members/${membershipId}`, { action, hours: 24, reason: 'Stop' });
  // The writer appeals the decision with this action, then the creator, who did not take it, reads
  // the post that came along.
  const appealed = async (action: string) => {
    const { decisions } = await writer!(`GET ${C}/moderation/me`);
    const { id } = decisions.find((each: { action: string }) => each.action === action);
    await writer!(`POST ${C}/moderation/decisions/${id}/appeal`, { text: 'A joke' });
    const appeals = await creator!(`GET ${C}/moderation/appeals?status=open`);
    return appeals.find(({ decisionId }: { decisionId: string }) => decisionId === id).post?.body;
  };
  // The mute goes out before the warning. Closing the report with 'warned' fills in warnings only,
  // yet the mute must show the insult as well.
  for (const action of ['mute', 'warn']) await act(action);
  await handled(insult, 'warned');
  expect(await appealed('mute')).toBe(THREAT);
  // The insult is closed by now and the joke is still reported, so the ban belongs to the joke,
  // even though that post is deleted only afterwards.
  await act('ban');
  await moderator!(`DELETE ${POSTS}/${joke}`);
  expect(await appealed('ban')).toMatch(/catch/);
});

test('whoever is banned from a chat, where the post stays up, reads what for, as whoever looks again does', async () => {
  const joke = await write('The umpire needs glasses');
  // Nobody reports this post, so the membership comes from the message's author instead of the
  // desk.
  const membershipId = (await moderator!(`GET ${POSTS}/${joke}`)).author.membershipId;
  // messageId is the only link between the ban and the post, since there is neither a report nor a
  // removal to find it by.
  await moderator!(`PATCH ${C}/members/${membershipId}`, { action: 'ban', hours: 24, messageId: joke });
  const [ban] = (await writer!(`GET ${C}/moderation/me`)).decisions;
  expect(ban).toMatchObject({ action: 'ban', evidence: { hits: [{ match: 'The umpire needs glasses' }] } });
  await writer!(`POST ${C}/moderation/decisions/${ban.id}/appeal`, { text: 'A joke' });
  const appeals = await creator!(`GET ${C}/moderation/appeals?status=open`);
  expect(appeals.find((each: { decisionId: string }) => each.decisionId === ban.id).post.body).toMatch(
    /umpire/,
  );
});

test('whoever warns for one report has warned once, and once more when the post is reported anew', async () => {
  const ids = [await write(), await write('Me again')];
  await report(ids[0]!);
  const { membershipId } = (await reported(ids[0]!))!.member!;
  const line = `${C}/members/${membershipId}`;
  const strikes = async () => (await creator!(`GET ${line}/summary`)).strikes;
  const before = await strikes();
  // Creator and moderator send the same warning at the same time, as two people at one desk might.
  // Naming the post lets the second be recognised as the same warning.
  const warn = (messageId?: string) =>
    Promise.all(
      [creator!, moderator!].map((ask) =>
        ask(`PATCH ${line}`, { action: 'warn', reason: 'Stop', messageId }),
      ),
    );
  // Six requests go out: four about the first post and two about the second. They make two
  // strikes, one for each post.
  for (const messageId of [ids[0], ids[0], ids[1]]) await warn(messageId);
  expect(await strikes()).toBe(before + 2);

  // Somebody else who reports what is still open asks for no second strike.
  await report(ids[0]!, 'spam');
  // The first report is still open, so the new category does not count as reporting anew and the
  // earlier warning still covers the post.
  await warn(ids[0]);
  expect(await strikes()).toBe(before + 2);
  // Closing matters here: with no report open, the next one starts afresh and clears the mark of
  // the old warning, so the third strike can count.
  await handled(ids[0]!, 'warned');
  await writer!(`PATCH ${POSTS}/${ids[0]}`, { body: 'And where she works' });
  await report(ids[0]!);
  await warn(ids[0]);
  expect(await strikes()).toBe(before + 3);
});

test('an appeal that the team leaves unanswered goes to the platform', async () => {
  await moderator!(`DELETE ${POSTS}/${await write()}`);
  const removal = (await writer!(`GET ${C}/moderation/me`)).decisions[0];
  await writer!(`POST ${C}/moderation/decisions/${removal.id}/appeal`, { text: 'Why?' });
  const { world } = platform.service;
  // A run before the deadline must change nothing. Without it, the test would also pass if appeals
  // went to the platform at once.
  runTasks(world);
  const riverside = world.communities.find(({ handle }) => handle === 'riverside')!;
  // This is the stored appeal itself, not an answer over HTTP, so its deadline can be moved and
  // its status read again after the tasks have run.
  const { appeal } = decisionsOf(riverside).find(({ id }) => id === removal.id)!;
  expect(appeal!.status).toBe('open');
  appeal!.escalateAt = new Date().toISOString();
  runTasks(world);
  expect(appeal!.status).toBe('platform');
});

test('nothing goes up again unread that was harmless only when a friend reported it', async () => {
  const id = await write('Good morning');
  // The copy taken here says only 'Good morning'; the threat comes in with the edit that follows.
  await report(id);
  await writer!(`PATCH ${POSTS}/${id}`, { body: THREAT });
  await moderator!(`DELETE ${POSTS}/${id}`);
  const [removal] = (await writer!(`GET ${C}/moderation/me`)).decisions;
  await writer!(`POST ${C}/moderation/decisions/${removal.id}/appeal`, { text: 'I only greeted' });
  const appeals = await moderator!(`GET ${C}/moderation/appeals?status=open`);
  const { post } = appeals.find(({ decisionId }: { decisionId: string }) => decisionId === removal.id);
  // Both versions are joined by an arrow. With the reported copy alone, whoever decides would see
  // a greeting and might put the threat back up.
  expect(post.body).toBe(`Good morning → ${THREAT}`);
});

test('what the team removed, and what was taken back, waits for nobody', async () => {
  const [removed, harmless] = [await write(), await write('Hello')];
  await report(removed);
  // The report's id is kept because withdrawing goes by report, not by post.
  const { reportId } = await report(harmless);
  await moderator!(`DELETE ${POSTS}/${removed}`);
  await writer!(`DELETE ${POSTS}/${harmless}`);
  // Both posts have left the chat, but only the team's removal settles the matter. What the writer
  // deleted still waits, with its one report.
  expect([await reported(removed), (await reported(harmless))?.reports]).toEqual([undefined, 1]);
  await creator!(`POST /v1/me/reports/${reportId}/withdraw`);
  expect(await reported(harmless)).toBeUndefined();
  const [{ action, evidence }] = (await writer!(`GET ${C}/moderation/me`)).decisions;
  // Although the desk no longer lists the removed post, the decision its writer reads still quotes
  // the threat.
  expect([action, evidence.hits[0].match]).toEqual(['remove', THREAT]);
});

test('the photo of a deleted post opens for those who decide about it, and for no others', async () => {
  const { world } = platform.service;
  // One byte is enough, as only the right to open the file is tested, not what is in it.
  const [file, of] = [new Uint8Array(1), personId('arjun')];
  const photo: StoredAsset = {
    id: 'photo',
    ownerId: of,
    communityId: null,
    purpose: 'message',
    filename: 'a.webp',
    mimeType: 'image/webp',
    sizeBytes: 1,
    bytes: () => file,
    createdAt: '',
  };
  // Stored directly, without an upload request. With communityId null, no community is named on
  // the file that could open it by itself.
  uploadsOf(world).set(photo.id, photo);
  const attachments = [{ kind: 'image', assetId: photo.id }];
  const { id } = await writer!(`POST ${POSTS}`, { kind: 'media', body: '', attachments });
  // Sunita is on the team and Neha is not, so [true, false] means open to the desk alone. It is a
  // function because the answer changes with each step below.
  const opens = () => (['sunita', 'neha'] as const).map((who) => mayOpen(world, personId(who), photo));
  await report(id);
  await writer!(`DELETE ${POSTS}/${id}`);
  expect(opens()).toEqual([true, false]);
  // Closing the report drops its copy of the post, and with it the reason for which Sunita could
  // open the photo.
  await handled(id, 'kept');
  expect(opens()).toEqual([false, false]);

  const removed = await writer!(`POST ${POSTS}`, { kind: 'media', body: '', attachments });
  await moderator!(`DELETE ${POSTS}/${removed.id}`);
  // The team removed this one and nobody reported it, so it opens for neither until an appeal
  // calls for another look.
  expect(opens()).toEqual([false, false]);
  const [removal] = (await writer!(`GET ${C}/moderation/me`)).decisions;
  const appeal = await writer!(`POST ${C}/moderation/decisions/${removal.id}/appeal`, { text: 'A joke' });
  const appeals = await moderator!(`GET ${C}/moderation/appeals?status=open`);
  expect(appeals.find(({ id: each }: { id: string }) => each === appeal.id).post).toMatchObject({
    attachments,
  });
  expect(opens()).toEqual([true, false]);
  // Once the appeal is decided, nobody has to look at the photo any more and it closes again.
  await moderator!(`POST ${C}/moderation/appeals/${appeal.id}/decide`, { outcome: 'uphold' });
  expect(opens()).toEqual([false, false]);
});

test('what a post led to is looked at again by those alone who work in its group', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  // POSTS contains the id of the crew's group, so this picks a group other than the one the test
  // writes in.
  const elsewhere = community.groups.find(({ id }) => !POSTS.includes(id))!.id;
  // Sunita stays on the team but now covers that other group only.
  community.team.find(({ personId: who }) => who === personId('sunita'))!.groupIds = [elsewhere];
  const id = await write();
  await report(id);
  // The `reported` helper asks as the moderator, who no longer sees this group, so the creator
  // reads the desk here.
  const { membershipId } = (await creator!(`GET ${C}/reports`)).find(
    ({ targetId }: ReportGroup) => targetId === id,
  ).member;
  await creator!(`PATCH ${C}/members/${membershipId}`, { action: 'warn', reason: 'Stop' });
  await creator!(`POST ${C}/moderation/reports/handled`, { targetId: id, action: 'warned' });
  const [warning] = (await writer!(`GET ${C}/moderation/me`)).decisions;
  await writer!(`POST ${C}/moderation/decisions/${warning.id}/appeal`, { text: 'A joke' });
  const seenBy = async (who: typeof creator) =>
    (await who!(`GET ${C}/moderation/appeals?status=open`)).some(
      ({ decisionId }: { decisionId: string }) => decisionId === warning.id,
    );
  // Both may review in this community; only the group sets them apart.
  expect([await seenBy(creator), await seenBy(moderator)]).toEqual([true, false]);
});

test('a child at risk comes first and rings in words of its own; the same alert rings again once it was read', async () => {
  const [insult, risk] = [await write('You are slow'), await write()];
  const rung = async () =>
    (await moderator!('GET /v1/me/notifications')).notifications.filter(
      ({ type }: Notification) => type === 'moderation.report',
    );
  const before = (await rung()).length;
  await report(insult);
  // These three go straight into the store and ring nothing. With the creator's two, the insult
  // reaches five reports against two for the risk.
  othersReport(insult, 'neha', 'rohit', 'dev');
  await report(insult, 'spam');
  // The second report finds the first alert unread, so one alert stands for both.
  expect(await rung()).toHaveLength(before + 1);
  await report(risk, 'child_safety');
  // The moderator reports it too. They already have an alert about it and are not told of their
  // own report.
  await report(risk, 'child_safety', moderator);
  const alerts = await rung();
  expect(alerts).toHaveLength(before + 2);
  expect(alerts[0].body).toBe('A child or a life may be in danger');
  const [first, second] = await moderator!(`GET ${C}/reports`);
  // Two reports come before five, because a child at risk outranks any number of others.
  expect([first.targetId, second.targetId]).toEqual([risk, insult]);
  await moderator!('POST /v1/me/notifications/read', { ids: alerts.map(({ id }: Notification) => id) });
  // A third category makes this a new report rather than a repeat of an open one. As the earlier
  // alert has been read, it rings again.
  await report(insult, 'other');
  expect(await rung()).toHaveLength(before + 3);

  // The unread alert about the insult hides no second child at risk.
  await report(await write('Come alone'), 'child_safety');
  expect((await rung())[0].body).toBe('A child or a life may be in danger');
  expect(await rung()).toHaveLength(before + 4);
});

test('the next life at risk rings once the last one was dealt with, whoever has not read of that', async () => {
  // Only the urgent words are counted, and for the creator, since the moderator does the reporting
  // in this test and hears nothing of it.
  const rung = async () =>
    (await creator!('GET /v1/me/notifications')).notifications.filter(
      ({ body }: Notification) => body === 'A child or a life may be in danger',
    ).length;
  const risk = async (words: string) => {
    const id = await write(words);
    await report(id, 'child_safety', moderator);
    return { id, rung: await rung() };
  };
  const [first, second] = [await risk('I am 13, who is awake?'), await risk('And alone')];
  // The first alert is unread and its post still waits, so the second risk adds none.
  expect([first.rung, second.rung]).toEqual([1, 1]);
  // The second post is still undecided, so the unread alert still has something to point to and
  // the third risk stays silent.
  await handled(first.id, 'kept');
  expect((await risk('Hello?')).rung).toBe(1);
  // Takes down what the desk still lists, so that no post is left for the old alert to wait for.
  for (const { targetId } of (await moderator!(`GET ${C}/reports`)) as ReportGroup[])
    await moderator!(`DELETE ${POSTS}/${targetId}`);
  // Reporting a post that the team has already removed must not count as waiting again; if it did,
  // the next risk would stay silent.
  await report(second.id, 'child_safety');
  expect((await risk('I will end it tonight')).rung).toBe(2);
});

test('the next report rings once a colleague has decided about the last, which is no longer new', async () => {
  // Gives one boolean for each alert, newest first: true while it is unread. That shows both how
  // many there are and which have been settled.
  const rung = async () =>
    (await creator!('GET /v1/me/notifications')).notifications
      .filter(({ type }: Notification) => type === 'moderation.report')
      .map(({ readAt }: Notification) => readAt === null);
  const before = await rung();
  const [first, second] = [await write('You are slow'), await write('And late')];
  // Two reports, but one alert for the creator, because the first is still unread when the second
  // arrives.
  for (const id of [first, second]) await report(id, 'hurtful', moderator);
  // Nobody hears of their own report.
  expect((await moderator!('GET /v1/me/notifications')).notifications[0].type).not.toBe('moderation.report');
  await handled(first, 'kept');
  // One of the two posts still waits, so the shared alert stays unread.
  expect(await rung()).toEqual([true, ...before]);
  await handled(second, 'kept');
  // With the second decided, nothing waits and the alert counts as read, though the creator never
  // opened it.
  expect(await rung()).toEqual([false, ...before]);
  await report(await write('Go home'), 'hurtful', moderator);
  expect(await rung()).toEqual([true, false, ...before]);
});

test('nobody takes back that a child is at risk, but what else they said about the same post', async () => {
  const id = await write();
  // The same person and post in two categories make two reports with ids of their own, so one can
  // go while the other stays.
  const [risk, spam] = [await report(id, 'child_safety'), await report(id, 'spam')];
  const takeBack = ({ reportId }: { reportId: string }) =>
    creator!(`POST /v1/me/reports/${reportId}/withdraw`);
  expect(await takeBack(risk)).toMatchObject({ code: 'report.stays' });
  expect(await takeBack(spam)).toEqual({ ok: true });
  // The spam report is gone and the one about the child remains, so the refusal above changed
  // nothing.
  expect((await reported(id))?.reports).toBe(1);
});

test('a creator without a team closes what was reported about themselves, but for a child at risk', async () => {
  // With an empty team, nobody else could judge the creator's posts, which is the case in which
  // they may do so themselves.
  communityBy(platform.service.world, demoId('community riverside')).team = [];
  const { id } = await creator!(`POST ${POSTS}`, { kind: 'text', body: 'Come alone', commentsEnabled: true });
  const mine = async () =>
    (await creator!(`GET ${C}/reports`)).some(({ targetId }: ReportGroup) => targetId === id);
  await report(id, 'spam', writer);
  expect(await mine()).toBe(true);
  // One open report of this category is enough to take the whole post off the creator's desk, the
  // spam report included.
  await report(id, 'child_safety', writer);
  expect(await mine()).toBe(false);
  // The answer is the same as for a report that does not exist, so the creator does not learn that
  // their post was reported as a risk.
  expect(
    await creator!(`POST ${C}/moderation/reports/handled`, { targetId: id, action: 'kept' }),
  ).toMatchObject({ code: 'report.not_found' });
});

test('whoever answered what the team takes down as a scam is told not to pay, and when it is back', async () => {
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  // Without a team, the moderator's caller is an ordinary seller here and the creator alone
  // decides.
  riverside.team = [];
  const seller = moderator!;
  // Sets up one whole case: the seller's offer, the writer's reply, which makes them one who
  // answered, and the creator's report.
  const offer = async (category: string) => {
    const payload = { title: 'Ten cooks wanted' };
    const { id } = await seller(`POST ${POSTS}`, { kind: 'topic', payload, body: '₹2,000', attachments: [] });
    await writer!(`POST ${POSTS}`, { kind: 'text', body: 'I pay now', attachments: [], replyToId: id });
    await report(id, category);
    return id;
  };
  // The prefix catches both post.removed and post.restored, newest first.
  const told = async () =>
    (await writer!('GET /v1/me/notifications')).notifications
      .map(({ type }: Notification) => type)
      .filter((type: string) => type.startsWith('post.re'));
  // Removed by the team, but reported as hurtful: that is no warning about money, so the writer is
  // told nothing.
  await creator!(`DELETE ${POSTS}/${await offer('hurtful')}`);
  // Sold, and nobody has looked at the report.
  await seller(`DELETE ${POSTS}/${await offer('illegal')}`);
  const honest = await offer('illegal');
  // The report is closed as kept before the removal, so no open report calls the offer illegal
  // when it goes.
  await creator!(`POST ${C}/moderation/reports/handled`, { targetId: honest, action: 'kept' });
  await creator!(`DELETE ${POSTS}/${honest}`);
  expect(await told()).toEqual([]);
  // The one case that tells: the report for 'illegal' is still open and it is the team that
  // removes the post.
  await creator!(`DELETE ${POSTS}/${await offer('illegal')}`);
  expect(await told()).toEqual(['post.removed']);
  // The last entry is the newest takedown, which is the offer the writer was just told about.
  putBack(world, riverside, takenDownOf(riverside).at(-1)!.decisionId);
  expect(await told()).toEqual(['post.restored', 'post.removed']);
});
