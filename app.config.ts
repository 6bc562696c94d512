import type { ExpoConfig } from 'expo/config';

import packageJson from './package.json';

/** Settings fixed when the app is built: the hosts it talks to and its sign-in client. */
const apiUrl = process.env.ZELMORA_API_URL ?? 'https://api.zelmora.app';
const webUrl = process.env.ZELMORA_WEB_URL ?? 'https://zelmora.app';

const config: ExpoConfig = {
  name: 'zelmora',
  slug: 'zelmora',
  scheme: 'zelmora',
  version: packageJson.version,
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  android: { package: 'app.zelmora' },
  web: { bundler: 'metro', output: 'single' },
  plugins: [['expo-router', { root: 'screens' }]],
  experiments: { typedRoutes: true, reactCompiler: true },
  extra: {
    apiUrl,
    webUrl,
    googleWebClientId: process.env.ZELMORA_GOOGLE_CLIENT_ID ?? '',
    router: { root: 'screens' },
  },
};

export default config;
