import { googleIdToken } from './googleSignIn';

/** Google asks for an account only while it knows of none. */
let mockKnown: string | undefined;
const mockPicks: string[] = [];
const mockAnswer = () => ({ type: 'success', data: { idToken: mockKnown } });
jest.mock('@react-native-google-signin/google-signin', () => ({
  isErrorWithCode: () => false,
  statusCodes: {},
  GoogleSignin: {
    configure: () => undefined,
    hasPlayServices: async () => true,
    signInSilently: async () => mockAnswer(),
    signOut: async () => void (mockKnown = undefined),
    signIn: async () => {
      mockKnown ??= mockPicks.shift();
      return mockAnswer();
    },
  },
}));

test('whoever signs in picks their own account, whoever did before; who is signed in is not asked again', async () => {
  mockKnown = 'my mother';
  mockPicks.push('me');
  expect(await googleIdToken()).toBe('me');
  expect(await googleIdToken({ silent: true })).toBe('me');
});

test('a second tap, before the accounts are shown, leaves the answer to the first', async () => {
  mockPicks.push('me');
  expect(await Promise.all([googleIdToken(), googleIdToken()])).toEqual(['me', null]);
});
