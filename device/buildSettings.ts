/** The hosts and keys fixed when the app was built. */
export const buildSettings = {
  apiUrl: process.env.EXPO_PUBLIC_API_URL ?? 'https://api.zelmora.app',
  webUrl: process.env.EXPO_PUBLIC_WEB_URL,
  googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID ?? '',
  /** Where films of the video host play inside a page. It ends in "/": a longer name must not pass for it. */
  clipPlayerUrl: process.env.EXPO_PUBLIC_CLIP_PLAYER_URL ?? 'https://www.youtube-nocookie.com/embed/',
  clipPicturesUrl: process.env.EXPO_PUBLIC_CLIP_PICTURES_URL ?? 'https://i.ytimg.com',
  /** Only builds to be tested: a browser may act as if it could check its person's finger. */
  pretendsBiometrics: process.env.EXPO_PUBLIC_PRETEND_BIOMETRICS === '1',
  /** Pages that only developers and their tests open. */
  showsTestPages: process.env.EXPO_PUBLIC_TEST_PAGES === '1',
};
