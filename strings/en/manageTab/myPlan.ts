export const myPlan = {
  choose: 'Choose your plan',
  freeCurrent: 'Free, your plan now',
  freeMeta: (fee: string, size: string) => `${fee} fee · ${size} storage`,
  pro: (amount: string) => `Pro, ${amount} a month`,
  proMeta: (fee: string, size: string) => `${fee} fee · ${size} storage`,
  branded: 'Your own app',
  brandedMeta: 'With your name and logo',
  talk: 'Talk to us',
};
