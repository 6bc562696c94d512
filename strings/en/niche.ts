export const niche = {
  memberBodyGroups: (name: string | null | undefined) =>
    name
      ? `Recipe cards ${name} posts in any group show here, newest first.`
      : 'Recipe cards posted in any group show here, newest first.',
  question: {
    caption: 'About you',
    save: 'Save',
    later: 'Not now',
    change: 'Change',
    seen: (creator: string) => `Only ${creator} and the team see your answer.`,
  },
  /** Names of places that a niche's preset does not list. */
  tileNames: {
    trading_finance: { shop: 'Tools and sheets' },
    careers: { shop: 'Templates', events: 'Workshops' },
    music_dance: { shop: 'Notes and tracks' },
    gaming: { learn: 'Guides' },
  },
  plus: {
    forNiche: (word: string) => `For ${word}`,
    cookAlong: { label: 'Cook-along', hint: 'Cook together on video' },
    doubtClass: { label: 'Doubt class', hint: 'Answer questions live' },
  },
};
