/** @jest-environment node */
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { pictureAttachment } from '../world/pictures';

const community = `/v1/communities/${demoId('community riverside')}`;
const crew = `${community}/groups/${demoId('group riverside crew')}`;
let platform: RunningService;
/**
 * Filled once by beforeAll; call looks up the token by name for every request.
 */
const tokens = new Map<PersonName, string>();

/**
 * Sends a request as the given person. At login there is no token yet, and the header is left out.
 */
async function call(who: PersonName, method: string, path: string, body?: object) {
  const token = tokens.get(who);
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const answer = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
  // The status is put beside the fields of the body, so one expectation can cover both. The answer
  // has to be JSON, also when it is a refusal.
  return { http: answer.status, ...(await answer.json()) };
}

beforeAll(async () => {
  platform = await startService({ port: 0 });
  for (const who of ['creator', 'member', 'moderator', 'manager'] as const) {
    const { accessToken } = await call(who, 'POST', '/v1/auth/login', signInOf(who));
    tokens.set(who, accessToken);
  }
});
afterAll(() => platform.stop());

test('a member’s photo waits for the team, and one decision settles it everywhere', async () => {
  // The demo world may already hold waiting photos, so the counts below are compared with this
  // one.
  const before = (await call('moderator', 'GET', `${crew}/photos`)).pendingCount;
  const { id } = await call('member', 'POST', `${crew}/posts/structured`, {
    post: { type: 'photo', caption: 'First light' },
    attachments: [pictureAttachment('scenes/river-sunrise'), pictureAttachment('scenes/geometry')],
  });
  const wall = (who: PersonName) => call(who, 'GET', `${crew}/photos`);
  // The first picture is the photo itself; only those after it are listed as further ones.
  const furtherIds = [pictureAttachment('scenes/geometry').assetId];
  const mine = { id, caption: 'First light', approved: false, furtherIds };
  // The team and the author both see the photo while it waits. toMatchObject wants arrays of equal
  // length, so no second photo may be on the wall.
  expect(await wall('moderator')).toMatchObject({ pendingCount: before + 1, photos: [mine] });
  expect(await wall('member')).toMatchObject({ photos: [mine] });
  // To somebody who is neither its author nor deciding on it, the waiting photo must not show at
  // all.
  expect((await wall('manager')).photos).toEqual([]);
  // The creator's page for today has to count the same waiting photos as the wall does.
  const today = await call('creator', 'GET', `${community}/insights/today`);
  expect(today.photosWaiting).toBe(before + 1);

  const act = (who: PersonName, what: string) => call(who, 'POST', `${crew}/photos/${id}/${what}`);
  expect((await act('member', 'approve')).http).toBe(403);
  const pick = () => call('moderator', 'PUT', `${crew}/photos/${id}/pick`, { pick: true });
  // A photo cannot be picked while it waits. The same call succeeds further down, once the photo
  // is approved.
  expect((await pick()).http).toBe(409);
  expect((await act('moderator', 'approve')).http).toBe(200);
  // The first decision stands: a later one the other way changes nothing and is told how it ended.
  expect(await act('moderator', 'reject')).toMatchObject({
    code: 'decision.reviewed',
    message: 'It was approved meanwhile. The post is up.',
  });
  expect((await pick()).http).toBe(200);
  expect((await wall('manager')).photos).toMatchObject([{ id, approved: true, pick: true }]);
  // Searches the whole queue as text, so the id is found wherever it might sit. Approving on the
  // wall must have cleared it from there too.
  const queue = await call('moderator', 'GET', `${community}/moderation/queue`);
  expect(JSON.stringify(queue)).not.toContain(id);
});

// Walks one photo through two holds: the first is lifted by an appeal, the second is decided on
// the wall.
test('a photo that is held again after an appeal can be decided again', async () => {
  const { id } = await call('member', 'POST', `${crew}/posts/structured`, {
    post: { type: 'photo', caption: 'At the weir' },
    attachments: [pictureAttachment('scenes/river-sunrise')],
  });
  const { decisions } = await call('member', 'GET', `${community}/moderation/me`);
  // Holding the photo was itself recorded as a decision about it, and that record is what the
  // author appeals against.
  const hold = decisions.find(({ subjectId }: { subjectId: string }) => subjectId === id);
  const asked = `${community}/moderation/decisions/${hold.id}/appeal`;
  const appeal = await call('member', 'POST', asked, { text: 'It is only the river' });
  const granted = `${community}/moderation/appeals/${appeal.id}/decide`;
  expect((await call('creator', 'POST', granted, { outcome: 'reverse' })).http).toBe(200);
  // The edit comes after the appeal was granted, and its new words are what gets the photo held
  // again. Without it there would be nothing left to decide.
  await call('member', 'PATCH', `${crew}/messages/${id}`, { body: 'I won the lottery' });
  const reject = () => call('moderator', 'POST', `${crew}/photos/${id}/reject`);
  // Must not be answered with a 409 on account of the first hold, which is already settled.
  expect((await reject()).http).toBe(200);
  // The second hold is settled now, so the same request again meets the 409.
  expect(await reject()).toMatchObject({ http: 409, message: 'It was removed meanwhile.' });
});
