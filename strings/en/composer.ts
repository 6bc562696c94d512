import { below, direct, field, openAgain, planned, sending } from './feed/writing';

/** What a chat says before anything is opened in it: it opens without the larger areas that say it, too. */
export const composer = {
  blocked: (word: string, community: string) =>
    community
      ? `Posts with “${word}” are checked first in ${community}.`
      : `Posts with “${word}” are checked first here.`,
  ...sending,
  planned,
  below,
  field,
  openAgain,
  direct,
};
