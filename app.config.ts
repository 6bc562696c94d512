import type { ExpoConfig } from 'expo/config';

import packageJson from './package.json';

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
  extra: { router: { root: 'screens' } },
};

export default config;
