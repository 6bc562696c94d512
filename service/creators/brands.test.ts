/** @jest-environment node */
import type { BrandEnquiry, MediaKit, NewEnquiry } from '@/contract/brands';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { challengesOf } from '../challenges/storedChallenges';
import { dmSettingsOf } from '../direct/dmThreads';
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';

/**
 * One running service serves all the tests here, so what a test changes stays for the ones after
 * it.
 */
let platform: RunningService;
const tokens = new Map<PersonName, string>();

/**
 * The line holds method and path with one space between. Without a person the call goes out with
 * no token, as a stranger's would. Each answer is read as JSON, so a route that answers with
 * nothing would throw here.
 */
async function call(who: PersonName | null, line: string, body?: unknown) {
  const [method, path] = line.split(' ') as [string, string];
  const answer = await fetch(platform.url + path, {
    method,
    headers: {
      'content-type': 'application/json',
      ...(who && { authorization: `Bearer ${tokens.get(who)}` }),
    },
    body: body ? JSON.stringify(body) : undefined,
  });
  return { status: answer.status, body: await answer.json() };
}

beforeAll(async () => {
  platform = await startService();
  for (const who of ['creator', 'member', 'newcomer'] as const)
    tokens.set(who, (await call(null, 'POST /v1/auth/login', signInOf(who))).body.accessToken);
});
afterAll(() => platform.stop());

const RIVERSIDE = demoId('community riverside');
const SEND = `POST /v1/public/communities/${RIVERSIDE}/enquiries`;
/**
 * The tests spread this and give a requestKey of their own: a key used before would update the
 * earlier enquiry instead of making a new one.
 */
const enquiry: NewEnquiry = {
  brandName: 'Coco & Co',
  contactEmail: 'hello@coco.example',
  brief: 'A reel',
  budgetPaise: null,
  requestKey: 'form 1',
};
const deals = async (): Promise<BrandEnquiry[]> => (await call('creator', 'GET /v1/me/brand-enquiries')).body;

test('a brand without an account writes once, however often it sends the form', async () => {
  const before = (await deals()).length;
  const first = await call(null, SEND, enquiry);
  const again = await call(null, SEND, { ...enquiry, brief: 'Two reels' });
  expect(again.body).toEqual(first.body);
  const now = await deals();
  expect(now).toHaveLength(before + 1);
  // New enquiries go to the front of the list, so index 0 is the one just sent, now carrying the
  // second brief.
  expect(now[0]).toMatchObject({ brief: 'Two reels', canDm: false, status: 'new' });
  // The e-mail is checked before the key is looked up, so this repeat of "form 1" changes nothing.
  expect((await call(null, SEND, { ...enquiry, contactEmail: 'nobody' })).status).toBe(422);
  const { notifications } = (await call('creator', 'GET /v1/me/notifications')).body;
  expect(notifications[0].link).toBe(`/growth/brand-deals?open=${now[0]!.id}`);
});

test('a member is answered in a chat, and hears there why it is a no', async () => {
  const { id } = (await call('member', SEND, { ...enquiry, requestKey: 'form 2' })).body;
  const reply = await call('creator', `POST /v1/me/brand-enquiries/${id}/reply`);
  const thread = `/v1/communities/${RIVERSIDE}/inbox/threads/${reply.body.threadId}`;
  // The thread carries the id of the enquiry that was opened last, which the reply route has just
  // set.
  expect((await call('creator', `GET ${thread}`)).body.brandEnquiry.id).toBe(id);
  const change = { status: 'declined', tellBrand: true, declineReason: 'I am away in May' };
  await call('creator', `PATCH /v1/me/brand-enquiries/${id}`, change);
  const { messages } = (await call('member', `GET /v1/communities/${RIVERSIDE}/dm`)).body;
  // The brief was stored before the reason, so finding the reason at index 0 means that this route
  // answers with the newest message first.
  expect(messages[0].body).toBe('I am away in May');
  // Enquiries are looked for among one's own, so somebody else's answers 404 and not 403.
  expect((await call('member', `PATCH /v1/me/brand-enquiries/${id}`, change)).status).toBe(404);
});

test('whoever is answered about a deal can write back, also where others pay for that', async () => {
  const { world } = platform.service;
  // With free messages off, the change from 403 to 200 below has to come from the creator's
  // answer.
  Object.assign(dmSettingsOf(communityBy(world, RIVERSIDE)), { freeEnabled: false });
  // Joining comes first: an enquiry gets a chat only when its sender is a member at that time.
  await call('newcomer', `POST /v1/communities/${RIVERSIDE}/join`, { acceptRules: true });
  const { id } = (await call('newcomer', SEND, { ...enquiry, requestKey: 'form 3' })).body;
  const write = () =>
    call('newcomer', `POST /v1/communities/${RIVERSIDE}/dm/messages`, { kind: 'free', body: 'In May' });
  expect((await write()).status).toBe(403);
  const { threadId } = (await call('creator', `POST /v1/me/brand-enquiries/${id}/reply`)).body;
  const body = 'Gladly. When?';
  await call('creator', `POST /v1/communities/${RIVERSIDE}/inbox/threads/${threadId}/messages`, { body });
  expect((await write()).status).toBe(200);
});

test('a kit keeps what a save leaves out, and hides from brands what the creator hides', async () => {
  const before: MediaKit = (await call('creator', 'GET /v1/me/media-kit')).body;
  expect(before.enquiryUrl).toBe('https://zelmora.app/meera/work-with-me');
  // Older reels, and those that are not out, count for nothing.
  expect(before.reelViewsMonthly).toBe(1240 + 12_400 + 860);
  const saved = await call('creator', 'PATCH /v1/me/media-kit', { city: 'Pune', showEngagement: false });
  expect(saved.body).toMatchObject({ city: 'Pune', pitchLine: before.pitchLine, formats: before.formats });
  const shown = await call(null, `GET /v1/communities/${RIVERSIDE}/work-with-me`);
  expect(shown.body.activeWeeklyPercent).toBeNull();
});

test('whoever only checks in to a challenge counts as active', async () => {
  const community = platform.service.world.communities.find(({ id }) => id === RIVERSIDE)!;
  const { groups } = community;
  // Copies without messages stand in for the groups, so that check-ins are the activity left to
  // count. The groups come back at the end, the check-ins do not.
  community.groups = groups.map((group) => ({ ...group, messages: [] }));
  // The creator's own kit still gives the number, although the test before hid it from brands.
  const percent = async () => (await call('creator', 'GET /v1/me/media-kit')).body.activeWeeklyPercent;
  expect(await percent()).toBeGreaterThan(0);
  for (const each of challengesOf(community)) each.checkins = [];
  expect(await percent()).toBe(0);
  community.groups = groups;
});

test('the address for brands leads strangers somewhere, also when search leaves the community out', async () => {
  const { world } = platform.service;
  const hers = world.communities.filter(({ creatorId }) => creatorId === personId('meera'));
  const landsAt = async () => {
    const { enquiryUrl }: MediaKit = (await call('creator', 'GET /v1/me/media-kit')).body;
    // The handle is the last part but one of the address. It may name a creator or a community, so
    // the creator's page is tried first.
    const handle = enquiryUrl!.split('/').at(-2);
    const creator = await call(null, `GET /v1/public/creators/${handle}`);
    if (creator.status === 200) return creator.body.communities[0]?.id;
    return (await call(null, `GET /v1/communities/handle/${handle}`)).body.id;
  };
  for (const community of hers) {
    // Hidden one at a time and not put back in between, so the last round runs with none of hers
    // in search.
    community.listedInSearch = false;
    expect(hers.map(({ id }) => id)).toContain(await landsAt());
  }
  for (const community of hers) community.listedInSearch = true;
});

test('insights are for the team, and their steps only get smaller', async () => {
  const path = `GET /v1/communities/${RIVERSIDE}/insights/funnel?days=365`;
  expect((await call('member', path)).status).toBe(403);
  const { steps, bySource } = (await call('creator', path)).body;
  // Later steps are held against the first count, not against their neighbours; the sources have
  // to add up to that same count.
  const [joined, ...later] = steps.map(({ count }: { count: number }) => count);
  expect(joined).toBeGreaterThan(0);
  expect(Math.max(...later)).toBeLessThanOrEqual(joined);
  expect(bySource.reduce((sum: number, { joins }: { joins: number }) => sum + joins, 0)).toBe(joined);
});
