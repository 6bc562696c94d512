/** Pages that draw their whole window themselves, with all that lies below them. */
export const APP_IMMERSIVE: readonly string[] = [
  '/reels',
  '/welcome',
  '/topics',
  '/notify',
  '/set-password',
  '/confirm-email',
  '/confirm-phone',
  '/qr-login',
  '/scan-join',
  '/camera-off',
  '/create-community',
  '/open',
];

export const FULL_SCREEN: readonly RegExp[] = [
  /\/live\/(?!new$)[^/]+$/,
  /\/reels\/record$/,
  /\/events\/calls\/[^/]+$/,
  /\/tests\/[^/]+\/take$/,
  /^\/create-community$/,
];

export const isAtOrBelow = (path: string, root: string) => path === root || path.startsWith(`${root}/`);

export const isImmersive = (path: string) => APP_IMMERSIVE.some((root) => isAtOrBelow(path, root));
