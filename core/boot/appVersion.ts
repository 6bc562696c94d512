import { appInfo } from '@/device/appInfo';

/** The installed package's version; a page has only the one of its build. */
export function pickAppVersion(platform: string, native?: string | null, configured?: string | null) {
  const installed = platform === 'web' ? '' : native?.trim();
  return installed || configured?.trim() || '1.0.0';
}

export const APP_VERSION = pickAppVersion('android', appInfo.version, appInfo.configuredVersion);
