import type { ExpoConfig } from 'expo/config';

import packageJson from './package.json';

/** Each text style names one of these; the files carry the same names. */
const fontFaces = [
  'PlusJakartaSans_400Regular',
  'PlusJakartaSans_500Medium',
  'PlusJakartaSans_600SemiBold',
  'PlusJakartaSans_700Bold',
  'PlusJakartaSans_800ExtraBold',
  'FunnelDisplay_700Bold',
  'Newsreader_500MediumItalic',
];

/** Its links open the installed app, once it names the app's signature in /.well-known/assetlinks.json. */
const webHost = new URL(process.env.ZELMORA_WEB_URL || 'https://zelmora.app').hostname;

const config: ExpoConfig = {
  name: 'zelmora',
  slug: 'zelmora',
  scheme: 'zelmora',
  version: packageJson.version,
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  icon: './assets/icons/icon.png',
  android: {
    package: 'app.zelmora',
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', host: webHost }],
      },
    ],
    adaptiveIcon: { foregroundImage: './assets/icons/adaptive.png', backgroundColor: '#3F66EA' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icons/favicon.png' },
  plugins: [
    ['expo-router', { root: 'screens', sitemap: false }],
    './scripts/native/roomyStorage',
    ['expo-notifications', { icon: './assets/icons/notification.png', color: '#3F66EA' }],
    [
      'expo-splash-screen',
      {
        image: './assets/icons/splash-light.png',
        imageWidth: 120,
        backgroundColor: '#EDEFF4',
        dark: { image: './assets/icons/splash-dark.png', backgroundColor: '#0D111C' },
      },
    ],
    // A browser takes its fonts from public/index.html.
    ['expo-font', { fonts: fontFaces.map((face) => `./assets/fonts/${face}.ttf`) }],
  ],
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  extra: { router: { root: 'screens', sitemap: false } },
};

export default config;
