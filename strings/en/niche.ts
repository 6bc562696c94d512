/**
 * Holds the wording that changes with a community's topic: the welcome question, place names,
 * widget lines, the topic picker and the entries of the plus menu. Plain strings are used as they
 * stand, while functions slot a name, price or count into a sentence. Names, prices and times are
 * inserted as given, so they must arrive ready to show.
 */
export const niche = {
  // A null, undefined or empty name takes the general sentence, so no gap is left where the name
  // would stand.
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
  widget: {
    endsIn: (time: string) => `Ends in ${time}`,
    paidTitle: (group: string) => `Switch on paid access for ${group}`,
    // The words "a month" are added here, so the price must come without a period: '₹99' gives
    // "Members can join for ₹99 a month once you switch it on."
    paidBody: (price: string) =>
      `The group is ready. Members can join for ${price} a month once you switch it on.`,
    paidAction: 'Switch on',
    minutes: (minutes: number) => `${minutes} min`,
    // Done comes first, then the total: (2, 5) reads "2 of 5 done".
    stepsDone: (done: number, total: number) => `${done} of ${total} done`,
    openPlan: 'Open plan',
    checkinDue: (weekday: string) => `Check-in ${weekday}`,
  },
  closest: {
    title: (topic: string) => `It sounds like ${topic}`,
    noneTitle: 'What is your community about?',
    asks: (question: string) => `New members are asked: ${question}`,
    use: 'Use this',
    pick: 'Pick',
  },
  summary: {
    none: 'Your topic asks new members nothing, so there are no answers.',
    empty: 'Nobody has answered yet',
  },
  plus: {
    forNiche: (word: string) => `For ${word}`,
    cookAlong: { label: 'Cook-along', hint: 'Cook together on video' },
    onlineEvent: { label: 'Online event', hint: 'People book a seat and meet on video' },
    doubtClass: { label: 'Doubt class', hint: 'Answer questions live' },
  },
};
