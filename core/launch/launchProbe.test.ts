import { createLaunchProbe } from './createLaunchProbe';

const START = 1_000_000;

function probe() {
  const made = createLaunchProbe(START);
  made.start(START);
  return made;
}

test('a tick that comes late by less than a fifth of a second is no stall', () => {
  const launch = probe();
  launch.tick(START + 250);
  launch.tick(START + 650);
  launch.painted(START + 700);
  expect(launch.end(START + 1700)).toMatchObject({
    paintMs: 700,
    windowMs: 1000,
    odd: false,
    stalls: { count: 1, maxMs: 300, totalMs: 300, top: [{ at: 350, ms: 300 }] },
  });
  expect(launch.end()).toBeNull();
});

test('the longest twelve stalls are kept, all are counted', () => {
  const launch = probe();
  let now = START;
  for (let at = 0; at < 13; at++) launch.tick((now += 300 + at));
  const { stalls } = launch.end(now)!;
  expect(stalls).toMatchObject({ count: 13, maxMs: 212 });
  expect(stalls.top.map(({ ms }) => ms)).toEqual([
    212, 211, 210, 209, 208, 207, 206, 205, 204, 203, 202, 201,
  ]);
});

test('slow requests are told without ids, from the paint on', () => {
  const launch = probe();
  launch.painted(START + 1000);
  launch.fetched('https://host/v1/communities/4f/groups?x=1', 2999, 200, START + 3000);
  launch.fetched('https://host/v1/communities/4f/groups?x=1', 3000, undefined, START + 3500);
  expect(launch.end(START + 4000)).toMatchObject({
    odd: true,
    slowFetches: [{ path: '/v1/communities/:id/groups', ms: 3000, status: null, at: -500 }],
  });
});

test('what covered the screen at the first touch makes a launch odd', () => {
  const launch = probe();
  launch.overlay('never opened', false, START);
  launch.overlay('sheet', true, START + 100);
  launch.touch(START + 450);
  launch.touch(START + 900);
  launch.overlay('sheet', false, START + 1100);
  launch.overlay('consent', true, START + 1200);
  expect(launch.end(START + 2000)).toMatchObject({
    odd: true,
    touches: 2,
    firstTouchAt: 450,
    jsGapAtTouch: 350,
    overlaysAtFirstTouch: ['sheet'],
    overlays: [
      { name: 'sheet', at: 100, ms: 1000 },
      { name: 'consent', at: 1200, ms: null },
    ],
  });
});
