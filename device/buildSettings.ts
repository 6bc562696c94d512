/** The hosts and keys fixed when the app was built. */
export const buildSettings = {
  apiUrl: process.env.EXPO_PUBLIC_API_URL ?? 'https://api.zelmora.app',
  webUrl: process.env.EXPO_PUBLIC_WEB_URL,
  googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID ?? '',
  /** Only builds to be tested: a browser may act as if it could check its person's finger. */
  pretendsBiometrics: process.env.EXPO_PUBLIC_PRETEND_BIOMETRICS === '1',
  /** Pages that only developers and their tests open. */
  showsTestPages: process.env.EXPO_PUBLIC_TEST_PAGES === '1',
};
