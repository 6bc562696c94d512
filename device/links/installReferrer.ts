import { getInstallReferrerAsync } from 'expo-application';

/** What the store tells about the link that led to this app. */
export const installReferrer = (): Promise<string> => getInstallReferrerAsync();
