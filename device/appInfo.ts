import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';

export interface AppInfo {
  /** Version name and build number of the installed package. */
  version: string | null;
  build: string | null;
  /** Version name in the build's configuration. */
  configuredVersion: string | null;
  device: string | null;
  os: string | null;
}

export const appInfo: AppInfo = {
  version: Application.nativeApplicationVersion,
  build: Application.nativeBuildVersion,
  configuredVersion: Constants.expoConfig?.version ?? null,
  device: Device.modelName,
  os: Device.osVersion,
};
