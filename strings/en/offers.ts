/*
 * Wording for everything a community offers: courses, events, trips, products, files, challenges
 * and calls. Labels shared by all kinds stand at the top, and each kind has a group for its own
 * buttons and counts. The hub modules are attached under their own names rather than spread, so
 * equal keys such as howItWorks in several of them do not collide.
 */
import { grouped } from '../grouped';
import { hubKinds } from './offers/hubKinds';
import { hubV7A } from './offers/hubV7A';
import { hubV7B } from './offers/hubV7B';
import { hubV7CA } from './offers/hubV7CA';
import { hubV7CB } from './offers/hubV7CB';
import { hubV8C } from './offers/hubV8C';
import { hubV8CG } from './offers/hubV8CG';
import { hubV8CT } from './offers/hubV8CT';
import { hubV8D1 } from './offers/hubV8D1';
import { hubV8D3 } from './offers/hubV8D3';

/**
 * The same key can mean different things by group: open is "See your trip" under trip but "Open
 * challenge" under challenge.
 */
export const offers = {
  tile: 'From Book & buy',
  label: {
    course: 'Course',
    event: 'Event',
    call: 'Call',
    product: 'Product',
    challenge: 'Challenge',
    pick: 'Pick',
    work: 'Work with me',
  },
  free: 'Free',
  soldOut: 'Sold out',
  ended: 'Ended',
  off: (amount: string) => `${amount} off`,
  // The amount is ready-made text, so it can be a sum or a percentage: ('20%', '5 May') gives "20%
  // off till 5 May".
  offTill: (amount: string, date: string) => `${amount} off till ${date}`,
  lessons: (count: number) => (count === 1 ? '1 lesson' : `${count} lessons`),
  // Only the plural goes through grouped, as 1 needs no number formatting.
  enrolled: (count: number) => (count === 1 ? '1 learner' : `${grouped(count)} learners`),
  // The noun follows the total, not the part done: (1, 8) gives "1 of 8 lessons" and (1, 1) gives
  // "1 of 1 lesson".
  progress: (done: number, total: number) => `${done} of ${total} ${total === 1 ? 'lesson' : 'lessons'}`,
  enroll: 'Enrol',
  continue: 'Continue',
  forBrands: 'For brands',
  members: 'members',
  activeWeekly: 'active every week',
  workWith: (name: string) => `Work with ${name}`,
  view: 'View',
  membersOnly: 'Members only',
  affiliateLink: 'Affiliate link',
  viewOn: (shop: string) => `View on ${shop}`,
  gone: 'This is no longer offered',
  notRead: 'This couldn’t be loaded',
  retry: 'Try again',
  event: {
    book: 'Book',
    ticket: 'Your ticket',
    pay: 'Pay for your seat',
    place: 'See your place',
    workshop: 'Workshop',
    camp: 'Camp',
    online: 'Online',
    seatsLeft: (count: number) => (count === 1 ? '1 seat left' : `${count} seats left`),
  },
  trip: { trip: 'Trip', book: 'Book your place', open: 'See your trip' },
  product: {
    buy: 'Buy',
    open: 'Open',
    shipped: 'Sent to your door',
    digital: 'Yours to download',
    // Sounds scarce at any number, so the caller decides when stock is low enough to show it.
    left: (count: number) => `Only ${count} left`,
  },
  files: {
    codeKit: 'Code kit',
    pattern: 'Pattern',
    printable: 'Printable',
    sheetMusic: 'Sheet music',
    template: 'Template',
    notesPdf: 'Notes',
    tracker: 'Tracker',
  },
  challenge: {
    join: 'Join',
    open: 'Open challenge',
    joined: (count: number) => `${grouped(count)} joined`,
    // The hyphenated form stays singular, so 1 and 5 both fit: "5-day streak".
    streak: (days: number) => `${days}-day streak`,
  },
  call: {
    video: 'Video call',
    minutes: (count: number) => `${count} min`,
    with: (name: string) => `One to one with ${name}`,
    book: 'Pick a time',
    bookAgain: 'Book another time',
  },
  hubKinds,
  hubV7A,
  hubV7B,
  hubV7CA,
  hubV7CB,
  hubV8C,
  hubV8CG,
  hubV8CT,
  hubV8D1,
  hubV8D3,
};
