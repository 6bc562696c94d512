/** The way from this page to the same place in the installed app; null where that makes no sense. */
export const appLinkFor = (_route: string): string | null => null;
