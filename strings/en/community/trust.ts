/*
 * Tells a person what was decided about them: the act itself, how long a mute lasts, how strikes
 * count and how an appeal stands. The silence texts are spread in first, so a key repeated further
 * down would replace theirs. Several functions drop the community or creator from the sentence
 * when that name is empty.
 */
import { silence } from './silence';

export const trust = {
  ...silence,

  // What the team decided about somebody, as they read it.
  title: 'My record',
  aboutCrumb: (community: string) => (community ? `In ${community}` : ''),
  yourAppeal: 'Another look',
  recordCrumb: (community: string) => (community ? `My record · ${community}` : 'My record'),
  act: {
    mute: 'You were muted',
    unmute: 'You can post again',
    warn: 'You got a warning',
    hold: 'Your post was held',
    block: 'Your post was blocked',
    remove: 'Your post was removed',
    allow: 'Your post was approved',
    ban: 'You were banned',
    /** A member, not a post. */
    expel: 'You were removed',
  },
  mutedFor: (hours: number) => {
    // Whole days are tested before hours: 24 gives “Muted for a day” and 48 “Muted for 2 days”,
    // while 36 falls through to “Muted for 36 hours”.
    if (hours % 24 === 0) return hours === 24 ? 'Muted for a day' : `Muted for ${hours / 24} days`;
    return hours === 1 ? 'Muted for an hour' : `Muted for ${hours} hours`;
  },
  warnFrom: (creator: string) => `A warning from ${creator}`,
  withStrike: (title: string, strike: number) => `${title} · strike ${strike}`,
  noStrike: 'You can go on posting.',
  reversed: 'Taken back',
  appealState: {
    open: 'Being looked at again',
    upheld: 'It stays as it is',
    reversed: 'Taken back',
    platform: 'With zelmora now',
  },
  // Without a creator the sentence turns to the reader, “You hear by …”, and names nobody who
  // answers.
  answersBy: (creator: string, date: string) =>
    creator ? `${creator} answers by ${date}` : `You hear by ${date}`,
  strikes: (count: number) => (count === 0 ? 'No strikes' : count === 1 ? '1 strike' : `${count} strikes`),
  strikesFor: (days: number) => `Strikes count for ${days} days.`,
  decisions: 'What was decided',
  noneTitle: (community: string) =>
    community ? `Nothing was decided about you in ${community}` : 'Nothing was decided about you',
  aiTitle: 'A person reads it now',
  aiBody: (date: string) => `The automatic check had held your post. You hear by ${date}.`,

  noAddress: 'Where should it go?',
  noAddressBody: 'Add an address once, and it is ready for your next order.',
  addAddress: 'Add an address',
};
