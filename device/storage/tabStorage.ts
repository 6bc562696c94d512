/** What outlives a reload of a browser's tab. The installed app is not reloaded. */
export const tabStorage = {
  get: (_key: string): string | null => null,
  set: (_key: string, _text: string | null): void => undefined,
};
