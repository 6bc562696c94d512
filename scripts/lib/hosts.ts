/** Hosts written into test builds. Each browser of the tests leads them to a platform and a build of its own. */
export const API_HOST = 'api.zelmora.test';
export const WEB_HOST = 'web.zelmora.test';
