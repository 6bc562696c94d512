import { buildSettings } from '@/device/buildSettings';

import { followPageHost } from './apiUrl';

export const PRODUCTION_WEB_URL = 'https://zelmora.app';

/** Without a web address of its own, a test server also serves the pages. */
export function resolveWebUrl({ web = '', api = '' }: { web?: string; api?: string }) {
  if (web.trim()) return web.trim();
  try {
    const { hostname, origin } = new URL(api.trim());
    return /(^|\.)zelmora\.app$/i.test(hostname) ? PRODUCTION_WEB_URL : origin;
  } catch {
    return PRODUCTION_WEB_URL;
  }
}

/** The product's web pages, without a slash at the end. */
export const WEB_URL = followPageHost(
  resolveWebUrl({ web: buildSettings.webUrl, api: buildSettings.apiUrl }),
).replace(/\/$/, '');

/** Brings whoever opens it into a community. */
export const joinUrl = (code: string) => `${WEB_URL}/j/${code}`;
