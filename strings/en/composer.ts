export const composer = {
  blocked: (word: string, community: string) =>
    community
      ? `Posts with “${word}” are checked first in ${community}.`
      : `Posts with “${word}” are checked first here.`,
};
