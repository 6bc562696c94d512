/** @jest-environment node */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Upload } from 'tus-js-client';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { signIns } from '../world/people';
import { uploadsOf } from './storedAssets';

let platform: RunningService;
// One service runs for all tests here, so what one test uploads also counts towards the member's
// daily allowance in the next.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

const signIn = async (who: string) => {
  const { phone, password } = signIns.find((each) => each.who === who)!;
  const body = JSON.stringify({ phone, password });
  const headers = { 'content-type': 'application/json' };
  const answer = await fetch(`${platform.url}/v1/auth/login`, { method: 'POST', headers, body });
  return { authorization: `Bearer ${(await answer.json()).accessToken}`, ...headers };
};

const photo = readFileSync(join(__dirname, '../assets/scenes/jalebi.webp'));

/**
 * Uploads as a real client does and resolves to the new asset's id, which is the last segment of
 * the address the service gave the upload. Parts hold at most 20,000 bytes, and without retries a
 * refused part fails the test at once.
 */
const send = (headers: Record<string, string>, bytes: Buffer, metadata: Record<string, string>) =>
  new Promise<string>((done, failed) => {
    const upload = new Upload(bytes, {
      endpoint: `${platform.url}/v1/uploads/files`,
      headers: { authorization: headers.authorization! },
      chunkSize: 20_000,
      retryDelays: null,
      metadata,
      onSuccess: () => done(upload.url!.split('/').at(-1)!),
      onError: failed,
    });
    upload.start();
  });

test('a photo arrives in parts and is for those who can read its message', async () => {
  const member = await signIn('member');
  const creator = await signIn('creator');
  const communityId = demoId('community riverside');
  const id = await send(member, photo, {
    purpose: 'message',
    name: 'jalebi.webp',
    type: 'image/webp',
    communityId,
  });

  const lookUp = async (headers: Record<string, string>) => {
    // The second id belongs to no file; the lookup is expected to leave it out instead of failing.
    const body = JSON.stringify({ ids: [id, demoId('nothing')] });
    const answer = await fetch(`${platform.url}/v1/uploads/assets/lookup`, { method: 'POST', headers, body });
    return (await answer.json()).assets;
  };
  // The creator neither owns the photo nor can read a message that carries it yet. Posting it to
  // the group below is what opens it.
  expect(await lookUp(creator)).toEqual([]);
  const group = `${platform.url}/v1/communities/${communityId}/groups/${demoId('group riverside crew')}`;
  const attachments = [{ kind: 'image', assetId: id }];
  const body = JSON.stringify({ kind: 'media', attachments, silent: false, commentsEnabled: true });
  await fetch(`${group}/messages`, { method: 'POST', headers: member, body });

  const [asset] = await lookUp(creator);
  expect(asset).toMatchObject({
    kind: 'image',
    status: 'ready',
    sizeBytes: photo.length,
    filename: 'jalebi.webp',
  });
  // No sign-in goes along: the token in the address has to be enough.
  const part = await fetch(asset.downloadUrl, { headers: { range: 'bytes=10-19' } });
  expect(part.status).toBe(206);
  // The range includes its last byte and subarray does not, so 10-19 matches subarray(10, 20).
  expect(Buffer.from(await part.arrayBuffer())).toEqual(photo.subarray(10, 20));
  // Cutting off the query removes the token, and nobody is signed in.
  expect((await fetch(asset.downloadUrl.split('?')[0])).status).toBe(401);
  // A file sent for a message is not among the public purposes, even for those who know its id.
  expect((await fetch(`${platform.url}/v1/public/assets/${id}`)).status).toBe(404);
});

// These purposes are closed even to people of the community the file names; only its owner gets in
// unless an area adds a rule of its own.
test.each(['submission', 'credential', 'support'])('a %s is nobody else’s to open', async (purpose) => {
  const [member, creator] = await Promise.all([signIn('member'), signIn('creator')]);
  const communityId = demoId('community riverside');
  const id = await send(member, photo, { purpose, name: 'a.webp', type: 'image/webp', communityId });
  const open = async (headers: Record<string, string>) =>
    (await fetch(`${platform.url}/v1/uploads/assets/${id}`, { headers })).status;
  expect([await open(member), await open(creator)]).toEqual([200, 404]);
});

test('a file beyond today’s allowance is refused with what is left', async () => {
  const member = await signIn('member');
  // Only the size is announced, far above the 300 MB of a day, so the refusal comes before any
  // byte is sent.
  const headers = { ...member, 'upload-length': String(10 ** 10), 'tus-resumable': '1.0.0' };
  const answer = await fetch(`${platform.url}/v1/uploads/files`, { method: 'POST', headers });
  expect(answer.status).toBe(429);
  expect(await answer.json()).toMatchObject({ code: 'uploads.daily_limit', leftBytes: expect.any(Number) });

  const allowance = async () =>
    (await (await fetch(`${platform.url}/v1/uploads/limits`, { headers: member })).json()).daily;
  // No community is named, which leaves the chat storage check out and the daily allowance as the
  // one limit at work.
  const id = await send(member, photo, { purpose: 'message', name: 'a.webp', type: 'image/webp' });
  const { limitBytes, leftBytes } = await allowance();
  expect(leftBytes).toBeLessThan(limitBytes);
  const files = uploadsOf(platform.service.world);
  const midnight = Date.parse(`${indiaDate()}T00:00+05:30`);
  const { ownerId } = files.get(id)!;
  // Moves the member's files to a millisecond before midnight in India. They then belong to
  // yesterday, and the whole allowance must be back.
  for (const file of files.values())
    if (file.ownerId === ownerId) file.createdAt = new Date(midnight - 1).toISOString();
  expect((await allowance()).leftBytes).toBe(limitBytes);
});
