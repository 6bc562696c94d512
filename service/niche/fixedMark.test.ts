/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('who has asked in a clinic hears that their prompt was put right, and can say that it works', async () => {
  // The caller named member signs in as the demo's moderator. What counts is that the same person
  // asks and later marks the fix.
  const [member, creator] = [
    await callerAs(platform.url, 'moderator'),
    await callerAs(platform.url, 'creator2'),
  ];
  const clinic = `/v1/communities/${demoId('community promptly')}/groups/${demoId('group promptly clinic')}`;
  const asked = await member(`POST ${clinic}/messages`, { kind: 'text', body: 'It writes too much.' });
  // forMessageId ties the fix to the question; through it the service knows whom to tell and who
  // may mark it.
  const fix = await creator(`POST ${clinic}/posts/structured`, {
    post: { type: 'fix', prompt: 'Answer in one line.', why: null, forMessageId: asked.id },
  });
  // Takes the first notification in the list, which must be the one about the fix, with the prompt
  // as its text.
  const [told] = (await member('GET /v1/me/notifications')).notifications;
  expect(told).toMatchObject({ type: 'comment.reply', body: 'Answer in one line.' });
  expect(await member(`PUT ${clinic}/posts/${fix.id}/fixed`)).toEqual({ fixedAt: expect.any(String) });
});
