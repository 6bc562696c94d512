/** @jest-environment node */
import type { IntegrationApp } from '@/contract/administration';
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { personId } from '../world/people';

/**
 * Ids come from demoId and a spelt-out name, so the tests reach the seeded communities without
 * copying any id. The callers go with the paths: "creator" acts in this community and in the one
 * called K below, "creator2" in L.
 */
const C = `/v1/communities/${demoId('community riverside')}`;
const L = `/v1/communities/${demoId('community ledger')}`;

let platform: RunningService;
// Each test gets a service of its own. The tests lean on that: every case of the list test expects
// the same phone number to be added as new, which holds only if no earlier test has left it
// behind. Port 0 lets the system pick a free port, and platform.url tells which one it became.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

test('members are found among all, by their name, their filter and their watermark', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const names = async (query: string) =>
    (await creator(`GET ${C}/members?${query}`)).members.map(
      (one: { displayName: string }) => one.displayName,
    );
  // toEqual on the whole list proves that nobody else matches, and for the team it fixes the order
  // as well. For the quiet members just the length is compared, so that line tests the limit and
  // not who is quiet.
  expect(await names('q=shinde')).toEqual(['Rohit Shinde']);
  expect(await names('filter=muted')).toEqual(['Harpreet Singh']);
  expect(await names('filter=quiet&limit=3')).toHaveLength(3);
  expect(await names('only=team')).toEqual(['Meera Joshi', 'Farhan Sheikh', 'Sunita Rao']);
  // A watermark code is the first eight characters of a person's id in capitals. A code that fits
  // nobody is answered with a null member and not with an error.
  const code = personId('neha').slice(0, 8).toUpperCase();
  expect((await creator(`GET ${C}/members/trace?code=${code}`)).member.displayName).toBe('Neha Kulkarni');
  expect((await creator(`GET ${C}/members/trace?code=00000000`)).member).toBeNull();
});

test('the log tells each action once, and nothing of who is online', async () => {
  const creator = await callerAs(platform.url, 'creator2');
  // Gives the actions that one write has added. The log comes newest first, so the new rows are as
  // many from the top as the list has grown: from 12 rows to 13 means the first one. This holds
  // while the log fits on one page, which is 50 rows unless a limit is asked for; beyond that both
  // lengths would be equal. The check on code makes sure that an empty result means a write
  // without a line, not a refused write.
  const linesOf = async (write: string, body: object) => {
    const before = (await creator(`GET ${L}/audit`)).rows.length;
    expect((await creator(write, body)).code).toBeUndefined();
    const { rows } = await creator(`GET ${L}/audit`);
    return rows.slice(0, rows.length - before).map(({ action }: { action: string }) => action);
  };
  const settings = `PUT ${L}/consult/settings`;
  // The new test gets its line from the table NOTED. The consult settings have no entry there, so
  // whether they leave a line depends on what was changed: a price does, going online does not.
  expect(await linesOf(`POST ${L}/tests`, { title: 'Ten questions' })).toEqual(['test.created']);
  expect(await linesOf(settings, { enabled: true, chatRatePaise: 2000 })).toEqual(['price.changed']);
  expect(await linesOf(settings, { onlineNow: true })).toEqual([]);
});

test('the log names a class that was called off, a group that buyers got, a changed test and a deleted task', async () => {
  const K = `/v1/communities/${demoId('community chalk')}`;
  const creator = await callerAs(platform.url, 'creator');
  const batch = `${K}/batches/${demoId('batch chalk bank')}`;
  const [next] = (await creator(`GET ${batch}/sessions?when=upcoming`)).sessions;
  // The test and the task are made before the four writes that are checked, so their own "created"
  // lines lie below the four newest rows and stay out of the comparison.
  const made = (await creator(`POST ${K}/tests`, { title: 'Ten questions' })).id;
  const task = { kind: 'practice', title: 'Say it', accepts: ['audio'], publish: false };
  const taskId = (await creator(`POST ${K}/tasks`, task)).id;
  // The order of these four writes matters, as the expected list is the same order backwards.
  // Calling off a session is logged as batch.changed, because its entry in NOTED names the batch.
  await creator(`PATCH ${batch}/sessions/${next.id}`, { cancelled: true });
  await creator(`PUT ${K}/products/${demoId('course chalk algebra')}/included-groups`, {
    groups: [],
    confirmRemoval: true,
  });
  await creator(`PATCH ${K}/tests/${made}`, { title: 'Nine questions' });
  await creator(`DELETE ${K}/tasks/${taskId}`);
  const { rows } = await creator(`GET ${K}/audit`);
  expect(rows.slice(0, 4).map(({ action }: { action: string }) => action)).toEqual([
    'task.deleted',
    'test.changed',
    'product.changed',
    'batch.changed',
  ]);
});

test('a list of who paid is read by phone number, and a second one brings up to date', async () => {
  const creator = await callerAs(platform.url, 'creator2');
  const move = await creator(`POST ${L}/imports`, { source: 'telegram' });
  // A community has one open move at a time, so a second start is refused until the first is
  // closed.
  expect((await creator(`POST ${L}/imports`, { source: 'telegram' })).code).toBe('import.running');
  const csv =
    'Serial number,Name,Phone\n1,Arjun,98100 00002\n2,New,+91 98765 43210\n3,Nobody,\n4,New,9876543210\n5,"Half, one",12345\n';
  const send = () => creator(`POST ${L}/imports/${move.id}/rows`, { csv });
  const invalid = [
    { line: 4, reason: 'no_phone', value: '' },
    { line: 5, reason: 'twice', value: '9876543210' },
    { line: 6, reason: 'bad_phone', value: '12345' },
  ];
  // Sending the same list again must not add anybody twice: the new number moves from added to
  // updated, while the match and the three bad lines stay as they were.
  expect(await send()).toEqual({ added: 1, updated: 0, matched: 1, invalid });
  expect(await send()).toEqual({ added: 0, updated: 1, matched: 1, invalid });
  expect((await creator(`POST ${L}/imports/${move.id}/close`)).closedAt).toBeTruthy();
  expect((await send()).code).toBe('import.closed');
});

// Each list holds one and the same number, 98765 43210, in another spelling or layout, and has to
// end as exactly one person added with no bad line. The payment case has a twelve-digit reference
// under a heading that also says "number", so neither the first long number nor that word alone
// may decide which column is read.
test.each([
  ['a column with another heading', 'Serial number,Name,WhatsApp\n1,New,98765 43210\n'],
  ['a Hindi heading', 'नाम,फ़ोन नंबर\nनया,९८७६५४३२१०\n'],
  ['no heading', 'New,98765.43210\n'],
  ['semicolons', 'Name;Phone\n"New; one";98765–43210\n'],
  ['tabs', 'Name\tPhone\nNew, one\t9876543210.0\n'],
  ['a payment’s number before it', 'UPI reference number,Contact\n412345678901,tel:98765-43210\n'],
  ['a title above the headings', 'Our members in 2026,\n,\nName,Phone\nNew,98765 43210\n'],
  ['a leading 0', 'Phone\n098765 43210\n'],
  ['signs that nobody sees', 'Phone\n\u202A+91 98765 43210\u202C\n'],
])('a list with %s is read', async (_, csv) => {
  const creator = await callerAs(platform.url, 'creator2');
  const move = await creator(`POST ${L}/imports`, { source: 'other' });
  const send = (text: string) => creator(`POST ${L}/imports/${move.id}/rows`, { csv: text });
  const added = await send(csv);
  // These are the first bytes of workbook files sent as if they were text. toString reads them as
  // UTF-8, which replaces bytes that are not valid there, so a workbook has to be recognised by
  // what is left of its start.
  for (const start of ['504b030414', 'd0cf11e0a1b11ae1'])
    expect((await send(Buffer.from(start, 'hex').toString())).code).toBe('import.excel');
  // The first row is the person just added, now with a country code, and counts as updated. Two
  // numbers in one cell are reported as bad_phone; neither of them is picked.
  const again = await send('Phone\n+919876543210\n98765 43210 / 98765 43211\n');
  await creator(`POST ${L}/imports/${move.id}/close`);
  expect(added).toEqual({ added: 1, updated: 0, matched: 0, invalid: [] });
  expect(again).toMatchObject({ updated: 1, invalid: [{ line: 3, reason: 'bad_phone' }] });
});

test('whoever brings members over is reminded once of each day, until the move ends', async () => {
  const creator = await callerAs(platform.url, 'creator2');
  const move = await creator(`POST ${L}/imports`, { source: 'whatsapp' });
  const reminders = async () =>
    (await creator('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'community.move_reminder',
    ).length;
  // Moves the clock to a number of days after the start, plus a second to be past the exact
  // moment. The tasks run twice to show that one day brings no second reminder. The timers stay
  // real, and the real clock is back before the next request is sent.
  const goOn = (days: number) => {
    const now = Date.parse(move.startedAt) + days * 86_400_000 + 1000;
    jest.useFakeTimers({ now, doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick'] });
    runTasks(platform.service.world);
    runTasks(platform.service.world);
    jest.useRealTimers();
  };
  goOn(1);
  expect(await reminders()).toBe(0);
  goOn(2);
  expect(await reminders()).toBe(1);
  await creator(`POST ${L}/imports/${move.id}/close`);
  goOn(6);
  expect(await reminders()).toBe(1);
});

test('an app is connected by who agreed to it, once, and leads back to the app alone', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const connect = (returnUrl: string) => creator(`POST ${C}/integrations/google_meet/connect`, { returnUrl });
  expect((await connect('javascript:alert(1)')).code).toBe('integration.bad_return');
  const { url } = await connect('zelmora://connected');
  // The redirect is not followed, because its target is an app's own scheme that fetch cannot
  // open; the test needs just the location header. Agreeing uses the link up, so the second try
  // finds nothing.
  const agree = () => fetch(url, { method: 'POST', redirect: 'manual' });
  expect((await agree()).headers.get('location')).toBe('zelmora://connected');
  expect((await agree()).status).toBe(404);
  const { apps } = await creator(`GET ${C}/integrations`);
  const stand = apps.map(({ kind, status, makesLinks }: Record<string, unknown>) => [
    kind,
    status,
    makesLinks,
  ]);
  expect(stand).toContainEqual(['google_meet', 'connected', false]);
});

test('apps that a helper has connected stop once they are off the team, and another one makes the links', async () => {
  const [creator, helper] = [
    await callerAs(platform.url, 'creator'),
    await callerAs(platform.url, 'moderator'),
  ];
  // This grant is deleted further down, which is what takes the helper off the team while the apps
  // they connected are still in place.
  const grant = `${C}/team/${personId('sunita')}`;
  await creator(`PATCH ${grant}`, { role: 'moderator', permissions: ['settings.manage'], groupIds: [] });
  const connect = async (who: typeof creator, kind: string) => {
    const returnUrl = 'zelmora://connected';
    const { url } = await who(`POST ${C}/integrations/${kind}/connect`, { returnUrl });
    await fetch(url, { method: 'POST', redirect: 'manual' });
  };
  await connect(creator, 'google_meet');
  for (const kind of ['zoom', 'google_sheets']) await connect(helper, kind);
  // The tasks run before the list is read, so that what they do about an app whose connector has
  // left already shows. Of each app just the kind, the status and whether it makes the links are
  // compared.
  const stand = async () => {
    runTasks(platform.service.world);
    const { apps } = await creator(`GET ${C}/integrations`);
    const shown = (apps as IntegrationApp[]).filter(({ kind }) => kind !== 'google_calendar');
    return shown.map(({ kind, status, makesLinks }) => [kind, status, makesLinks].join(' '));
  };
  expect(await stand()).toEqual([
    'zoom connected true',
    'google_meet connected false',
    'google_sheets connected false',
  ]);
  await creator(`DELETE ${grant}`);
  // The helper's two apps turn to error, while google_meet stays connected because the creator
  // connected it, and it takes over making the links from zoom.
  expect(await stand()).toEqual([
    'zoom error false',
    'google_meet connected true',
    'google_sheets error false',
  ]);
  const { notifications } = await creator('GET /v1/me/notifications');
  expect(notifications[0].type).toBe('community.app_stopped');
});
