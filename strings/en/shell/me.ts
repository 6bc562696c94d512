/**
 * Supplies the wording for a member's own area: menu entries, kept things, profile editing and
 * credentials. Entries that need a value are functions returning the finished text, and the rest
 * are constants. Dates reach them already written out, so their format is up to the caller.
 */
export const me = {
  title: 'Me',
  settings: 'Settings',
  signInOther: 'Sign in on another device',
  sharePage: 'Share page',
  editPage: 'Edit page',
  seeAsFans: 'See it as fans do',
  editProfile: 'Edit profile',
  bioLink: 'Link page',
  copy: 'Copy',
  copied: 'Copied',
  yourStuff: 'Your things',
  purchasesAndPlans: 'Purchases and plans',
  purchasesAndPlansMeta: 'Orders, subscriptions, invoices',
  bookings: 'My plan',
  bookingsMeta: 'Calls, events and classes you booked',
  ownCommunity: 'Your own community',
  startTitle: 'Start a community',
  startMeta: 'Bring your people together. It’s free.',
  numberPrivate: 'Other members never see your number',
  communities: 'Communities',
  credits: 'Credits',
  orders: 'Orders',
  // The count is text and goes in as given; "kept for later" fits one and many alike, so no
  // singular form is needed.
  savedCount: (count: string) => `${count} kept for later`,
};

export const yours = {
  free: 'Free',
  manage: 'Manage',
  toDo: (count: number) => `${count} to do`,
};

export const saved = {
  chatWith: (name: string) => `Chat with ${name}`,
  more: (title: string) => `More for ${title}`,
  savedOn: (when: string) => `Saved ${when}`,
};

export const profile = {
  changePhoto: 'Change photo',
  change: 'Change',
  shownOn: 'Shows on your link page',
  sinceBad: 'Check the year you started.',
  fixLinks: 'One of your links doesn’t work. Check it, then save.',
  qualRegulated: 'This qualification needs proof. Add it under credentials instead.',
  looksVerified: 'This reads as if zelmora had verified you. Please word it another way.',
  // Null, undefined and 0 are all falsy and give the general hint, so "0 years" is not quoted.
  // With 1 the text quotes "1 year", with 5 it quotes "5 years".
  sinceHelp: (years: number | null | undefined) =>
    years
      ? `Your page says "${years} ${years === 1 ? 'year' : 'years'}". This is your word; zelmora has not checked it.`
      : 'The year you started. Your page shows the years since then.',
};

export const creator = {
  validUntil: (date: string) => `valid until ${date}`,
  credMeta: 'Add who gave it and when',
};
