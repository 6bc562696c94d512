import { buildSettings } from '@/device/buildSettings';

/** Every host address of the build passes through here. */
export const followPageHost = (url: string) => url;

/** Scheme and host of the platform's API, without a slash at the end. */
export const API_URL = followPageHost(buildSettings.apiUrl).replace(/\/$/, '');
export const API_HOST_URL = API_URL;
