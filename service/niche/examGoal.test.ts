/** @jest-environment node */
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { signIns } from '../world/people';

let platform: RunningService;
// One service for all tests here, so a goal that was saved stays for those that follow. The
// refused cases save nothing.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

const send = (method: string, path: string, body: object, token?: string) =>
  fetch(platform.url + path, {
    method,
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    body: JSON.stringify(body),
  });

/**
 * Signs in anew for every save and gives back the raw response, so that a test can look at the
 * status or at the body.
 */
async function save(who: string, goal: object) {
  const { phone, password } = signIns.find((each) => each.who === who)!;
  const { accessToken } = await (await send('POST', '/v1/auth/login', { phone, password })).json();
  return send('PUT', `/v1/communities/${demoId('community chalk')}/niche/exam`, goal, accessToken);
}

const goal = { examDate: '2031-03-09', examName: 'Bank Prelims' };

// Each change is laid over a valid goal, so only that one thing can be the reason: no staff
// rights, a day that February lacks, or a plan that starts on the exam day itself.
test.each<[string, object, number]>([
  ['member', {}, 403],
  ['creator', { examDate: '2031-02-30' }, 422],
  ['creator', { planStart: '2031-03-09' }, 422],
])('%s with %j is refused', async (who, change, status) =>
  expect((await save(who, { ...goal, ...change })).status).toBe(status),
);

test('a field that is left out stays, and null takes it away', async () => {
  await save('creator', { ...goal, focus: 'Ratios', planStart: '2031-01-01' });
  // The focus is left out and planStart is null: the first must survive from the save before, the
  // second must go.
  const { exam } = await (await save('creator', { ...goal, planStart: null })).json();
  expect(exam).toEqual({ date: goal.examDate, name: goal.examName, focus: 'Ratios', planStart: null });
});
