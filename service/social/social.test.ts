/** @jest-environment node */
import type { SocialAccount } from '@/contract/creator';
import type { SocialQueueItem, SocialQueueList, SocialRuleInfo } from '@/contract/social';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { runTasks } from '../frame/everySecond';
import { type RunningService, startService } from '../startService';
import { personBy } from '../world/access';
import { socialAccountsOf } from './accounts';
import { socialOf } from './storedRules';

/**
 * demoId gives the same id for the same key, so these constants point at the demo data that the
 * service starts with.
 */
const C = `/v1/communities/${demoId('community riverside')}`;
const CREW = demoId('group riverside crew');
const ACCOUNT = demoId('social instagram');

let platform: RunningService;
// The tests change stored data directly, so each gets a service of its own. Port 0 lets the system
// pick a free port.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

const as = (who: PersonName) => callerAs(platform.url, who);
/**
 * The sign and the capital are there on purpose: the rule must come back with "Dawn" and still
 * match "#dawn" in a post.
 */
const fields = { groupIds: [CREW], format: 'post', pick: 'hashtag', hashtag: '#Dawn' };
const waiting = async (who: PersonName = 'creator'): Promise<SocialQueueList> =>
  (await as(who))(`GET ${C}/social/queue?status=waiting`);

// Three different limits: a member may not see the queue, a manager may not see the rules, and
// even the creator can't make a rule for an account that is still pending.
test.each([
  ['member', 'GET', '/social/queue?status=waiting', undefined, 'staff.not_allowed'],
  ['manager', 'GET', '/social/rules', undefined, 'creator.only'],
  [
    'creator',
    'POST',
    '/social/rules',
    { ...fields, socialAccountId: demoId('social youtube') },
    'social.not_connected',
  ],
] as const)('%s: %s %s is refused', async (who, method, path, body, code) =>
  expect(await (await as(who))(`${method} ${C}${path}`, body)).toMatchObject({ code }),
);

// Each case changes one thing after the post was lined up. The item must then lose its moment but
// stay in the queue, where it can still be posted by hand.
test.each([
  'for children',
  'for those who are invited',
  'archived',
  'asked about',
  'left out by another tag',
])('a fitting post waits once it is %s, and goes out once', async (how) => {
  const creator = await as('creator');
  const rule: SocialRuleInfo = await creator(`POST ${C}/social/rules`, {
    ...fields,
    format: 'post',
    socialAccountId: ACCOUNT,
  });
  expect(rule).toMatchObject({ hashtag: 'Dawn', waiting: 0, enabled: true });
  const before = await waiting();
  const crew = platform.service.world.communities
    .find(({ id }) => C.endsWith(id))!
    .groups.find(({ id }) => id === CREW)!;
  const { messages } = crew;
  // The rule posts to Instagram, which takes no plain post without a picture, so the new messages
  // borrow one.
  const pictured = messages.find(({ attachments }) => attachments.some(({ kind }) => kind === 'image'));
  const attachments = pictured?.attachments ?? [{ kind: 'image' as const, assetId: 'any' }];
  // Published 5 ms ahead because a rule takes only posts strictly later than its since, which may
  // be set within the same millisecond.
  const say = (id: string, authorId: string, body: string) =>
    messages.push({
      ...messages[0]!,
      id,
      authorId,
      body,
      attachments,
      publishedAt: new Date(Date.now() + 5).toISOString(),
    });
  const { creatorId, team } = platform.service.world.communities.find(({ id }) => C.endsWith(id))!;
  // Of the three messages only this one should be taken by the new rule: the next has no tag, and
  // the last was written by a member.
  say('a', creatorId, 'First light #dawn');
  messages.at(-1)!.payload = { paidPartnership: true };
  say('b', creatorId, 'No tag at all');
  const personId = messages.find(({ authorId }) => authorId !== creatorId)!.authorId;
  say('c', personId, 'Mine #dawn');
  // What a member wrote before they joined the team stays in the community, too.
  const since = new Date().toISOString();
  team.push({ personId, role: 'moderator', permissions: [], groupIds: [], since });
  // The second run must add nothing, as the first has already queued the post for this rule.
  runTasks(platform.service.world);
  runTasks(platform.service.world);
  // The count taken here is three higher than before: the first message for the new rule, and the
  // first two for the demo rule that asks in this group.
  const { items, counts } = await waiting();
  const made = items.filter((item) => item.ruleId === rule.id);
  // toMatchObject also compares the length of lists, so this proves that the other two messages
  // were not taken.
  expect(made).toMatchObject([{ text: 'First light #dawn', paidPartnership: true }]);
  // The item has an hour's notice, so nothing has gone out in the runs so far.
  expect(Date.parse(made[0]!.goesOutAt!)).toBeGreaterThan(Date.now());
  // It was lined up while anybody could read it.
  if (how === 'for children') crew.settings.kidsGroup = true;
  else if (how === 'for those who are invited') crew.joinMode = 'invite';
  else if (how === 'asked about') await creator(`PATCH ${C}/social/rules/${rule.id}`, { pick: 'ask' });
  else if (how === 'left out by another tag')
    await creator(`PATCH ${C}/social/rules/${rule.id}`, { hashtag: 'Dusk' });
  else messages.find(({ id }) => id === 'a')!.archiveAt = new Date().toISOString();
  runTasks(platform.service.world);
  // Found among the waiting items, so it lost only its moment and not its place in the queue.
  expect((await waiting()).items.find(({ id }) => id === made[0]!.id)!.goesOutAt).toBeNull();
  // Another rule asks about all that the team posts there.
  expect(counts.waiting).toBe(before.counts.waiting + 3);

  const act = (what: string): Promise<SocialQueueItem> =>
    creator(`POST ${C}/social/queue/${made[0]!.id}/${what}`);
  // A decision by hand works although the moment is gone. Asking again gives the same decidedAt,
  // and skipping afterwards is refused.
  const posted = await act('post');
  expect(posted.status).toBe('posted');
  expect((await act('post')).decidedAt).toBe(posted.decidedAt);
  expect(await act('skip')).toMatchObject({ code: 'social.decided' });
});

// Each case fits a plain post as well, as it has a picture, but must end up only in the fullest
// format that takes it.
test.each([
  [['image'], 'post'],
  [['image', 'image'], 'carousel'],
  [['image', 'video'], 'reel'],
] as const)('a post with %j goes to an account once', async (kinds, format) => {
  const creator = await as('creator');
  const groupIds = [demoId('group riverside updates')];
  // The demo data has a plain and a carousel rule for this group and account; with this one all
  // three formats compete for the post.
  const reels = { groupIds, format: 'reel', pick: 'ask', hashtag: null, socialAccountId: ACCOUNT };
  await creator(`POST ${C}/social/rules`, reels);
  const { rules }: { rules: SocialRuleInfo[] } = await creator(`GET ${C}/social/rules`);
  const { creatorId, groups } = platform.service.world.communities.find(({ id }) => C.endsWith(id))!;
  const { messages } = groups.find(({ id }) => id === groupIds[0])!;
  const publishedAt = new Date(Date.now() + 5).toISOString();
  const attachments = kinds.map((kind, at) => ({ kind, assetId: `any ${at}` }));
  // The first picture, "any 0", is the item's assetId, so only "any 1" is left among the further
  // ones.
  const out = format === 'carousel' ? [format, 'any 1'] : [format];
  messages.push({
    ...messages[0]!,
    id: 'new',
    authorId: creatorId,
    body: 'At dawn',
    attachments,
    publishedAt,
  });
  // The result is one flat list, so a second item for the same post would show up as an extra
  // entry and fail the comparison.
  const made = async () =>
    (await waiting()).items
      .filter(({ text }) => text === 'At dawn')
      // Whoever decides sees all pictures that go out.
      .flatMap((item) => (item.furtherIds.length ? [item.format, ...item.furtherIds] : item.format));
  runTasks(platform.service.world);
  expect(await made()).toEqual(out);

  // Nor does it go out again once nothing more goes out that way.
  const { id } = rules.find((rule) => rule.format === format)!;
  // The item outlives its rule's being switched off, and still keeps the plain rule from taking
  // the post.
  await creator(`PATCH ${C}/social/rules/${id}`, { enabled: false });
  runTasks(platform.service.world);
  expect(await made()).toEqual(out);
});

test('an account is linked on its own page, once; without it nothing goes out', async () => {
  const creator = await as('creator');
  const states = async () =>
    ((await creator('GET /v1/me/social-accounts')) as SocialAccount[]).map(({ provider, status }) => [
      provider,
      status,
    ]);
  // YouTube is already pending in the demo data, so this reuses its entry instead of adding a
  // third account.
  const { url } = await creator('POST /v1/me/social-accounts', {
    provider: 'youtube',
    returnUrl: 'https://app.example/connected',
  });
  // Redirects are not followed, or fetch would go on to the return address and the location header
  // would be lost.
  const allow = () => fetch(url, { method: 'POST', redirect: 'manual' });
  expect((await allow()).headers.get('location')).toBe('https://app.example/connected');
  // The first call used up the ticket, so the same link is over.
  expect((await allow()).status).toBe(404);
  await creator(`DELETE /v1/me/social-accounts/${ACCOUNT}`);
  // A disconnected account stays listed, in its old place.
  expect(await states()).toEqual([
    ['instagram', 'disconnected'],
    ['youtube', 'connected'],
  ]);
  const { rules }: { rules: SocialRuleInfo[] } = await creator(`GET ${C}/social/rules`);
  // Both demo rules post to the Instagram account, so disconnecting it switches off the two of
  // them.
  expect(rules.some(({ enabled }) => enabled)).toBe(false);
  const { items } = await waiting();
  // Switching off took the moments away, and the next check shows that posting by hand is refused
  // too.
  expect(items.some(({ goesOutAt }) => goesOutAt)).toBe(false);
  expect(await creator(`POST ${C}/social/queue/${items[0]!.id}/post`)).toMatchObject({
    code: 'social.not_connected',
  });
});

test('a job goes out with all that it takes to apply, also without a note, and not once it is closed', async () => {
  const creator = await as('creator');
  const { world } = platform.service;
  const { creatorId } = world.communities.find((each) => C.endsWith(each.id))!;
  const accounts = socialAccountsOf(personBy(world, creatorId));
  // Copies a connected account and changes its provider, which saves the linking steps. It can't
  // stay Instagram, as the jobs here have no picture.
  const page = { ...accounts[0]!, id: 'page', provider: 'facebook' };
  accounts.push(page);
  const groupId = demoId('group riverside updates');
  const rule = { groupIds: [groupId], format: 'post', pick: 'all', hashtag: null, socialAccountId: page.id };
  const { id } = await creator(`POST ${C}/social/rules`, rule);
  const applyUrl = 'https://jobs.example/pacer';
  const job = { role: 'Pacer', company: 'City Half', location: 'Pune', experience: 'Freshers', applyUrl };
  // Made through the endpoint rather than pushed into the list, so the job is stored in the form
  // the service itself gives it.
  const post = (body: string | null) =>
    creator(`POST ${C}/groups/${groupId}/alerts`, {
      kind: 'job_alert',
      body,
      silent: true,
      pinUntilClose: false,
      jobAlert: { ...job, deadline: '2099-03-20' },
    });
  await post('Say that I sent you');
  // The id of the job without a note is kept, as this is the one closed below.
  const { messageId } = await post(null);
  const facts = 'Pacer · City Half · Freshers\nPune · Apply by Fri, 20 Mar';
  const made = async () => {
    runTasks(platform.service.world);
    const { items } = await waiting();
    return items
      .filter(({ ruleId }) => ruleId === id)
      .map(({ text, goesOutAt }) => [text, goesOutAt !== null]);
  };
  // Sorted because the order of the two items doesn't matter here; the text with the note comes
  // first, as "S" sorts before "h". Both still have a moment to go out.
  expect((await made()).toSorted()).toEqual([
    [`${facts}\nSay that I sent you\n${applyUrl}`, true],
    [`${facts}\n${applyUrl}`, true],
  ]);
  await creator(`POST ${C}/alerts/${messageId}/close`, {});
  // Closing one job takes away only its own moment. Sorting puts false before true, whichever item
  // comes first.
  expect((await made()).map(([, goesOut]) => goesOut).toSorted()).toEqual([false, true]);
});

test('what the network signed out before it could go out is not called posted', async () => {
  const { world } = platform.service;
  const riverside = world.communities.find(({ id }) => C.endsWith(id))!;
  // This is the stored item itself, not an answer from the service, so changes to it count at once
  // and the task's changes show on it.
  const item = socialOf(riverside).queue.find(({ goesOutAt }) => goesOutAt)!;
  // Brought forward from the next day, so that the next run finds it due.
  item.goesOutAt = new Date().toISOString();
  const account = socialAccountsOf(personBy(world, riverside.creatorId)).find(({ id }) => id === ACCOUNT)!;
  // Set directly, which leaves the rule switched on, unlike a disconnect by the person.
  account.status = 'failed';
  runTasks(world);
  // The moment is cleared even though nothing was posted, so a later sign-in doesn't send the item
  // out unasked.
  expect(item).toMatchObject({ status: 'waiting', goesOutAt: null });
  account.status = 'connected';
  expect(await (await as('creator'))(`POST ${C}/social/queue/${item.id}/post`)).toMatchObject({
    status: 'posted',
  });
});
