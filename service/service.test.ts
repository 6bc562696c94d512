/** @jest-environment node */
import { setTimeout as wait } from 'node:timers/promises';

import { Centrifuge } from 'centrifuge';
import { WebSocket } from 'ws';

import { demoId } from './frame/ids';
import { asWritten, withNote } from './frame/words';
import { notify } from './people/notifications';
import { type RunningService, startService } from './startService';
import { signIns } from './world/people';

type Who = (typeof signIns)[number]['who'];

const riverside = `/v1/communities/${demoId('community riverside')}`;
const chalk = `/v1/communities/${demoId('community chalk')}`;
const crew = `${riverside}/groups/${demoId('group riverside crew')}`;
const updates = `${riverside}/groups/${demoId('group riverside updates')}`;
const squad = `${riverside}/groups/${demoId('group riverside squad')}`;
const text = (body: string) => ({
  kind: 'text',
  body,
  attachments: [],
  silent: false,
  commentsEnabled: true,
});

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());
// The tests lock an account, empty a community and change languages, so each one has to begin with
// a fresh world.
beforeEach(() => platform.service.reset());

// oxlint-disable-next-line typescript/no-explicit-any -- answers of every shape
async function ask(line: string, body?: object, token?: string): Promise<{ status: number; body: any }> {
  // The line is cut at its spaces, so a path must not contain one.
  const [method, path] = line.split(' ');
  const answer = await fetch(platform.url + path, {
    method,
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    body: body && JSON.stringify(body),
  });
  // Parses each answer as JSON, errors included. A route that replies with a page would throw
  // here.
  return { status: answer.status, body: await answer.json() };
}

async function signIn(who: Who) {
  // The status is not looked at: when a sign-in is refused, the caller gets the error body and
  // finds no `accessToken` in it.
  const { phone, password } = signIns.find((each) => each.who === who)!;
  return (await ask('POST /v1/auth/login', { phone, password })).body;
}

// Each row gives the name, who asks (null for nobody), the request, its body, and the status and
// code to expect. The code matters as much as the status, since several rows end in 403 for
// different reasons.
test.each<[string, Who | null, string, object | undefined, number, string]>([
  ['without a token', null, 'GET /v1/me', undefined, 401, 'auth.invalid_token'],
  ['where nothing is', 'member', 'GET /v1/nothing', undefined, 404, 'route.not_found'],
  [
    'a stranger reads the groups',
    'newcomer',
    `GET ${riverside}/groups`,
    undefined,
    403,
    'membership.required',
  ],
  ['a member reads a paid group', 'member', `GET ${squad}/messages`, undefined, 403, 'group.not_member'],
  [
    'a member writes in a channel',
    'member',
    `POST ${updates}/messages`,
    text('Hi'),
    403,
    'group.posting_closed',
  ],
  ['a member pins', 'member', `POST ${crew}/messages/x/pin`, { pinned: true }, 403, 'staff.not_allowed'],
  ['an empty post', 'member', `POST ${crew}/messages`, text(' '), 422, 'validation.failed'],
  ['the other team', 'moderator', `GET ${chalk}/groups`, undefined, 403, 'membership.required'],
])('refuses %s', async (_, who, line, body, status, code) => {
  const token = who ? (await signIn(who)).accessToken : undefined;
  const answer = await ask(line, body, token);
  expect([answer.status, answer.body.code]).toEqual([status, code]);
});

test('wrong passwords count down, then nobody gets in for a while', async () => {
  const { phone, password } = signIns[1]!;
  const tries = [];
  // The tries run one after another, because each answer must show the count that the one before
  // has left.
  for (let i = 0; i < 5; i += 1)
    tries.push((await ask('POST /v1/auth/login', { phone, password: 'no' })).body.triesLeft);
  expect(tries).toEqual([4, 3, 2, 1, 0]);
  // This is the right password: the lock holds for the account whatever is typed, so a sixth try
  // gets 429 and not a session.
  const locked = await ask('POST /v1/auth/login', { phone, password });
  expect([locked.status, locked.body.code]).toEqual([429, 'auth.locked']);
});

test('only the newest tokens of a session are good, and a session can be ended with a reason', async () => {
  const old = await signIn('member');
  const renew = () => ask('POST /v1/auth/refresh', { refreshToken: old.refreshToken });
  // Moves the last renewal a minute into the past, which spares the test a real wait. `&&=` leaves
  // sessions alone that were never renewed and have no time to move.
  const waitAMinute = () => {
    for (const session of platform.service.world.sessions.values()) session.renewedAt &&= Date.now() - 60_000;
  };
  // The answer is thrown away on purpose, as if it had never arrived. The renewal still counts:
  // the old access token is refused from here on.
  await renew();
  expect((await ask('GET /v1/me', undefined, old.accessToken)).status).toBe(401);
  // The answer was lost, and the phone asks again when it has a network.
  waitAMinute();
  // Sends the old refresh token a second time. It still works after a minute, as nobody has used
  // the tokens from the lost answer.
  const renewed = (await renew()).body;
  // This request is also the first use of the renewed tokens, which matters for the last refusal
  // below.
  expect((await ask('GET /v1/me', undefined, renewed.accessToken)).body.displayName).toBe('Arjun Patel');
  // Another page of the same browser may have asked at the same time.
  const session = [...platform.service.world.sessions.values()].at(-1)!;
  // Makes the renewal look as if it had just happened, so the old refresh token is accepted once
  // more although newer tokens are in use. A map keeps the order of insertion, so the last session
  // is the one this test opened.
  session.renewedAt = Date.now();
  const second = (await renew()).body;
  expect((await ask('GET /v1/me', undefined, second.accessToken)).status).toBe(200);
  waitAMinute();
  // Now both things have happened: newer tokens were used, and a minute has gone by. The old
  // refresh token is refused.
  expect(await renew()).toMatchObject({ status: 401, body: { code: 'auth.invalid_token' } });

  await ask('POST /_control/sessions/revoke', { phone: signIns[1]!.phone, code: 'auth.device_limit' });
  // The refusal carries the code given when the session was ended, not the general
  // `auth.invalid_token`, so that a client can tell the person why.
  const refused = await ask('POST /v1/auth/refresh', { refreshToken: renewed.refreshToken });
  expect(refused).toMatchObject({ status: 401, body: { code: 'auth.device_limit' } });
});

test('the log keeps what was asked, and no secrets', async () => {
  // Empties the array in place, so that the service goes on writing to the same one.
  platform.service.log.splice(0);
  await signIn('member');
  // The list must hold this one entry, so the request that reads the log is not in it.
  // `objectContaining` allows other fields in the entry, but `body` has to match as a whole: a
  // logged password would fail the test.
  expect((await ask('GET /_control/requests')).body.requests).toEqual([
    expect.objectContaining({ path: '/v1/auth/login', status: 200, body: { phone: signIns[1]!.phone } }),
  ]);
});

/** A real client, and the answer to its wish to hear a channel. */
async function clientOf(accessToken: string) {
  const connect = async () => (await ask('GET /v1/realtime/token', undefined, accessToken)).body;
  const client = new Centrifuge((await connect()).url, {
    websocket: WebSocket,
    // Asks for a new token whenever the client needs one, rather than reusing the first, which was
    // fetched for the address alone.
    getToken: async () => (await connect()).token,
    minReconnectDelay: 10,
    maxReconnectDelay: 50,
  });
  // Returns the body of a refusal too, so a test can read either `token` or `code` from it.
  const mayHear = async (channel: string) =>
    (await ask('POST /v1/realtime/subscribe', { channel }, accessToken)).body;
  return { client, mayHear };
}

test('a real client hears its groups, nothing else, and comes back after the network was gone', async () => {
  const [member, creator] = [await signIn('member'), await signIn('creator')];
  const { client, mayHear } = await clientOf(member.accessToken);
  // Neither another person's own channel nor a paid group that the member is not in may be heard.
  expect(await mayHear(`user:${creator.account.id}`)).toMatchObject({ code: 'realtime.not_allowed' });
  expect(await mayHear(`group:${demoId('group riverside squad')}`)).toMatchObject({
    code: 'realtime.not_allowed',
  });

  const channel = `group:${demoId('group riverside crew')}`;
  const subscription = client.newSubscription(channel, {
    getToken: async () => (await mayHear(channel)).token,
  });
  const heard: string[] = [];
  subscription.on('publication', ({ data }) => heard.push(data.message.body));
  // Looks every 10 ms and has no limit of its own: a message that never comes ends in the time
  // limit of the test runner.
  const hearing = async (body: string) => {
    while (!heard.includes(body)) await wait(10);
  };
  subscription.subscribe();
  client.connect();
  // A message posted before the subscription stands could be missed, so nothing is posted until it
  // is ready.
  await subscription.ready();
  await ask(`POST ${crew}/messages`, text('Before'), creator.accessToken);
  await hearing('Before');

  // The listener has to be there before the sockets are cut, or the event could pass unseen.
  const lost = new Promise((done) => client.once('connecting', done));
  await ask('POST /_control/sockets/cut', { forMs: 50 });
  // Without this wait, `ready()` could still see the old subscription and return at once, and the
  // next post would go out while the client is away.
  await lost;
  await subscription.ready();
  await ask(`POST ${crew}/messages`, text('After'), creator.accessToken);
  await hearing('After');

  // The client is still connected when its membership goes. This shows that the loss also stops
  // messages on a subscription that was allowed earlier.
  platform.service.world.communities[0]!.members = [];
  await ask(`POST ${crew}/messages`, text('Among ourselves'), creator.accessToken);
  client.disconnect();
  expect(heard).toEqual(['Before', 'After']);
});

test('where names are hidden, the team reads them live as well, and members an alias', async () => {
  const member = await signIn('member');
  const channel = `group:${demoId('group riverside crew')}`;
  // Both people listen to the same channel. `Promise.all` keeps their order, so the first author
  // below is what the creator saw and the second what the member saw.
  const heard = await Promise.all(
    (['creator', 'member'] as const).map(async (who) => {
      const { client, mayHear } = await clientOf((await signIn(who)).accessToken);
      const subscription = client.newSubscription(channel, {
        getToken: async () => (await mayHear(channel)).token,
      });
      // Listens before subscribing, so that the first message cannot slip by. Later ones change
      // nothing, as a promise settles once.
      const first = new Promise<{ author: object }>((tell) =>
        subscription.on('publication', ({ data }) => tell(data.message)),
      );
      subscription.subscribe();
      client.connect();
      await subscription.ready();
      // `first` travels inside an object. Returned bare, it would be awaited here, and the test
      // would hang: the post it waits for is sent only after both clients are ready.
      return { client, first };
    }),
  );
  await ask(`POST ${crew}/messages`, text('I was ill'), member.accessToken);
  const authors = await Promise.all(heard.map(async ({ first }) => (await first).author));
  for (const { client } of heard) client.disconnect();
  expect(authors).toMatchObject([{ displayName: 'Arjun Patel' }, { displayName: null, alias: 'Arjun' }]);
});

test('whoever reads Hindi is refused in Hindi', async () => {
  const { accessToken } = await signIn('member');
  await ask('PATCH /v1/me', { locale: 'hi' }, accessToken);
  const { body } = await ask(`POST ${updates}/messages`, text('Hi'), accessToken);
  // The code is the same in every language, so that clients can act on it; only the message is
  // translated.
  expect(body).toEqual({ code: 'group.posting_closed', message: 'यहाँ सिर्फ़ क्रिएटर और टीम पोस्ट करते हैं' });
});

test('an alert is in the language of whoever gets it, names stay as they are', async () => {
  const { accessToken, account } = await signIn('member');
  await ask('PATCH /v1/me', { locale: 'hi' }, accessToken);
  // Calls `notify` directly, since the test is about the words alone and not about what leads to
  // an alert.
  notify(platform.service.world, account.id, {
    type: 'group.approved',
    title: asWritten('Riverside', 'Crew'),
    body: withNote('You are in. Say hello!', 'Asha'),
  });
  const { body } = await ask('GET /v1/me/notifications?limit=1', undefined, accessToken);
  // The title is left as written and joined with a dot. In the body the sentence is translated,
  // while the note after the colon stays as it is.
  const told = { title: 'Riverside · Crew', body: 'आप ग्रुप में आ गए। सबको नमस्ते कहें!: Asha' };
  expect(body.notifications[0]).toMatchObject(told);
});

test('a new community has its creator, two groups and an address of its own', async () => {
  const { accessToken } = await signIn('newcomer');
  const starterKit = { language: 'en', skipGroups: [], groupPrices: [] };
  const told = {
    name: ' Sunday Sketchers ',
    handle: 'sketchers',
    niche: 'arts_crafts',
    theme: 'pink',
    starterKit,
  };
  // Fields in `more` win over those in `told`, so a call names only what differs.
  const create = (more: object) => ask('POST /v1/communities', { ...told, ...more }, accessToken);

  expect((await create({ handle: 'Sunday!' })).body.code).toBe('validation.failed');
  // Both handles are well formed, unlike the one above, but cannot be had. The answer is the same
  // for either.
  for (const handle of ['riverside', 'join'])
    expect((await create({ handle })).body.code).toBe('community.handle_taken');
  const { body: community } = await create({});
  // The spaces around the name are gone, and the one member is the creator.
  expect(community).toMatchObject({ name: 'Sunday Sketchers', memberCount: 1 });

  const { running } = (await ask('GET /v1/me/communities', undefined, accessToken)).body;
  expect(running).toMatchObject([{ id: community.id }]);
  const { groups } = (await ask(`GET /v1/communities/${community.id}/groups`, undefined, accessToken)).body;
  // `toMatchObject` also compares the length of an array, so these must be the only groups, in
  // this order.
  expect(groups).toMatchObject([{ type: 'broadcast' }, { type: 'public', membership: 'active' }]);
});
