/*
 * Checks what happens when the app starts again while somebody was waiting for a code. Each case
 * stores a way in of a given age, sets the link that opened the app, renders `GoOnWithCode` and
 * looks at the navigation, the resumed challenge and the pending invite.
 */
import { setTimeout as wait } from 'node:timers/promises';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));
jest.mock('@/device/window/launchUrl', () => ({ launchUrl: async () => mockOpened }));
/**
 * Jest lifts the mocks above this line, but the value is read only when `launchUrl` is called. The
 * `mock` prefix is what lets a factory refer to it.
 */
let mockOpened: string | null = null;

const MINUTE = 60_000;
const INVITE = 'https://zelmora.test/j/ab12';

test.each([
  ['goes on with the code', 2 * MINUTE, null, true],
  ['goes on for the invite that they came by', 2 * MINUTE, INVITE, true],
  ['begins anew once the code is too old', 11 * MINUTE, null, false],
  ['follows the link that they opened since', 2 * MINUTE, 'https://zelmora.test/j/cd34', false],
])('whoever waits for a code when the phone ends the app %s', async (_, age, opened, goesOn) => {
  // Fresh modules stand for a new start of the app: state held in them by the former case is gone.
  jest.resetModules();
  mockPush.mockClear();
  mockOpened = opened;
  const challenge = { challengeId: 'c1', resendSeconds: 30, phone: '+919810044001', purpose: 'signUp' };
  const wayIn = { challenge, sentAt: Date.now() - age, name: 'Tara', joinCode: 'ab12', route: '/join/ab12' };
  const { storage } = require('@/device/storage/storage') as typeof import('@/device/storage/storage');
  await storage.set('zelmora.way-in', JSON.stringify(wayIn));

  const { useAuth } = require('@/core/session/useAuth') as typeof import('@/core/session/useAuth');
  const { notePainted } = require('@/core/boot/firstPaint') as typeof import('@/core/boot/firstPaint');
  // Its React is that of the modules that were read anew.
  const { render } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native');
  const { GoOnWithCode } = require('./GoOnWithCode') as typeof import('./GoOnWithCode');
  const { resumeWayIn } = require('./keptWayIn') as typeof import('./keptWayIn');
  useAuth.setState({ status: 'signedOut' });
  // The component waits for the settled session and the first paint, so both are brought about
  // here.
  notePainted();
  await render(<GoOnWithCode />);
  await wait(100);
  expect(mockPush.mock.calls).toEqual(goesOn ? [['/verify']] : []);
  expect(resumeWayIn()?.challengeId).toBe(goesOn ? 'c1' : undefined);
  expect(useAuth.getState().pendingJoinCode).toBe(goesOn ? 'ab12' : null);
});
