import { buildSettings } from '@/device/buildSettings';

import { followPageHost } from './apiUrl';

/** The product's web pages, without a slash at the end. */
export const WEB_URL = followPageHost(buildSettings.webUrl).replace(/\/$/, '');
