/** @jest-environment node */
import { signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { spendAi } from './aiText';

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
});
afterAll(() => platform.stop());

async function post(path: string, body: object, token?: string) {
  const headers = {
    'content-type': 'application/json',
    ...(token && { authorization: `Bearer ${token}` }),
  };
  const answer = await fetch(platform.url + path, { method: 'POST', headers, body: JSON.stringify(body) });
  return { status: answer.status, ...(await answer.json()) };
}
const tokenOf = async (who: 'creator' | 'creator2' | 'member') =>
  (await post('/v1/auth/login', signInOf(who))).accessToken as string;
const polish = (community: string) => `/v1/communities/${demoId(`community ${community}`)}/ai/polish`;

test('AI writes for creators on Pro, so much a month; what it cannot write costs nothing', async () => {
  const creator = await tokenOf('creator');
  const ask = (mode: string) => post(polish('riverside'), { text: 'see you at six', mode }, creator);
  expect(await ask('hindi')).toMatchObject({ status: 422 });
  for (let turn = 0; turn < 30; turn += 1)
    expect(await ask('tidy')).toMatchObject({ text: 'See you at six.' });
  expect(await ask('tidy')).toMatchObject({
    code: 'ai.limit_reached',
    used: 30,
    allowance: 30,
    resetsAt: expect.stringMatching(/T18:30:00.000Z$/),
  });
  // The next month in India begins with none.
  const { resetsAt } = await ask('tidy');
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse(resetsAt));
  expect(spendAi(community, () => 'written')).toBe('written');
  now.mockRestore();
});

test('AI answers in the language of what it was given, and says a name once', async () => {
  const creator = await tokenOf('creator');
  const ai = polish('riverside').replace('polish', '');
  const ask = async (what: string, body: object) =>
    (await post(ai + what, body, creator)) as { text: string };
  const hindi = 'कल सुबह छह बजे मिलते हैं';
  const greeted = await ask('polish', { text: hindi, mode: 'friendlier' });
  expect(greeted.text).toBe(`सबको नमस्ते! ${hindi}। 🙂`);
  const { signs } = await post(`${ai}horoscope`, { notes: hindi }, creator);
  for (const { text } of signs) expect(text).not.toMatch(/[a-z.]/i);
  const details = { kind: 'course', style: 'details' };
  const described = await ask('describe', { ...details, name: 'योग', facts: 'योग\nरोज़ सुबह' });
  expect(described.text).toBe('योग। रोज़ सुबह। सवाल हों तो बेझिझक पूछिए।');
  expect((await ask('describe', { ...details, name: 'Yoga batch', facts: 'Yoga batch' })).text).toBe(
    'Yoga batch. Questions are welcome, just ask in the chat.',
  );
});

test.each([
  ['creator2', 'ledger', 'plan.pro_required'],
  ['member', 'riverside', expect.any(String)],
] as const)('the %s of %s is refused', async (who, community, code) => {
  const answer = await post(polish(community), { text: 'Hello', mode: 'tidy' }, await tokenOf(who));
  expect(answer).toMatchObject({ status: 403, code });
});
