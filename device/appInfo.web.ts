import Constants from 'expo-constants';

import type { AppInfo } from './appInfo';

/** A page has no package, and a browser does not say which device it runs on. */
export const appInfo: AppInfo = {
  version: null,
  build: null,
  configuredVersion: Constants.expoConfig?.version ?? null,
  device: null,
  os: null,
};
