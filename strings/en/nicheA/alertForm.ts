/*
 * Wording for the form that posts an alert, be it a job, a market note or a deal, and for changing
 * a deal later. The group lines describe each group by channel, price or way in, and all end in
 * the same member count. Hints are sample values for empty fields, and the err lines show the
 * format an entry must have.
 */
import { per } from '../community/per';
import { paid } from '../home/paid';

/**
 * The count arrives as text that is already formatted, hence the comparison with the string '1'.
 * '1' gives "1 member" and '1,200' gives "1,200 members". The four group lines below share it, so
 * a change here shows in all of them.
 */
const members = (count: string) => (count === '1' ? '1 member' : `${count} members`);

/**
 * The imported per and paid are passed on under their own names, so the form finds them beside its
 * other words.
 */
export const alertForm = {
  kind: 'What do you want to post?',
  group: 'Post in',
  // Where it goes
  groupChannel: (name: string, count: string) => `${name} · ${members(count)}`,
  groupPaid: (price: string, count: string) => `${price} · ${members(count)}`,
  per,
  paid,
  groupAsk: (count: string) => `Members ask to join · ${members(count)}`,
  groupOpen: (count: string) => `Open to all · ${members(count)}`,
  // Jobs
  roleHint: 'Running coach',
  companyHint: 'Stride Sports Club',
  city: 'City',
  cityHint: 'Pune',
  experienceHint: '2 to 4 years',
  applyPlaceholder: 'company.com/careers',
  mode: 'Mode',
  modeHint: 'Full time, from home',
  payHint: '₹35,000 a month',
  closes: 'Last day to apply',
  tip: 'Your tip',
  tipHint: 'Say that you come from us',
  // Market notes
  yourView: 'Your view',
  whyOneLine: 'Why, in one line',
  closesOn: 'Closes on',
  closesAuto: 'When you close it',
  indexLevel: 'Index before the open',
  changePct: 'Change in %',
  opensAt: 'The market opens at',
  preOpenLine: 'In a line',
  preOpenHint: 'A quiet start, banks a little up',
  // Deals
  dealPrice: 'Deal price',
  usualPrice: 'Usual price',
  yourTake: 'Your take',
  storeHint: 'Trailmart',
  linkHint: 'trailmart.com/foam-roller',
  // What is wrong
  brokenHelp: 'This link leads nowhere. Open it once yourself.',
  checkAgain: 'Check again',
  notAPrice: 'Write a price, such as 24,410.',
  stopBeyond: 'The stop loss lies beyond your target.',
  errNumbers: 'Write the level and its change, such as 24,310 and +0.4.',
  errOpensAt: 'Write a time, such as 9:15.',
  errEnds: 'Pick a time that is still to come.',
  noGroup: 'There is no group in which you can post alerts.',
  groupsWait: 'Your groups are still loading.',
  registrationWaits: 'We’re still looking up the registration',
  registrationFailed: 'We couldn’t look up the registration. Try again.',
  // The creator's page of a deal
  yourDeal: 'Change the deal',
  // An empty group drops the "in" part, so the line never ends in a dangling "in".
  postedIn: (date: string, group: string) => (group ? `Posted ${date} in ${group}` : `Posted ${date}`),
  newPrice: 'New price',
  // Zero, one and many need separate sentences because the verb changes too: 1 gives "the 1 member
  // who waits", 4 gives "the 4 members who wait".
  priceDropHelp: (people: number) =>
    people === 0
      ? 'Nobody waits for a lower price yet.'
      : people === 1
        ? 'A lower price is told to the 1 member who waits for it.'
        : `A lower price is told to the ${people} members who wait for it.`,
  closeShows: 'Members see that it’s over',
};
