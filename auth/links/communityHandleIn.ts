/** Whose community a page of the app shows; a creator's own page shows none. */
export const communityHandleIn = (route: string) =>
  /^\/(?:community|discover)\/(?!creator\/)([^/?]+)/.exec(route)?.[1];
