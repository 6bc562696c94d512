/** The stack knows these before their pages have come, with the large areas of their own. */
export const routeTitles = {
  moderation: 'Moderation',
  manage: 'All tools',
  market: 'Shop',
};
