import type { OfferKind } from '@/contract/offers';
import { demoId } from '../../../frame/ids';
import type { DemoPost } from '../DemoCommunity';
import type { CardPosts } from './CardPosts';

type Told = [kind: OfferKind, name: string, title: string, text?: string, couponCode?: string];

const offers = (day: number, told: Told[]): DemoPost[] =>
  told.map(([kind, name, title, text, couponCode], at) => ({
    key: `offer ${day} ${name}`,
    by: 'meera',
    at: `${day}d 09:${10 + at}`,
    kind: 'offer',
    text,
    payload: { offer: { kind, id: kind === 'work' ? kind : demoId(name) }, title, couponCode },
    love: text ? 6 + at : 0,
  }));

const half: Told = [
  'course',
  'course riverside half-marathon',
  'Your first half marathon',
  'Twelve weeks from today you could be standing at that start line.',
  'RUN10',
];
const clinic: Told = ['event', 'event riverside form-clinic', 'Running form clinic'];
const trek: Told = ['event', 'event riverside monsoon-trek', 'Monsoon trail weekend'];
const cap: Told = ['product', 'market product riverside cap', 'Club cap'];
const challenge: Told = ['challenge', 'challenge riverside steps', 'Ten days by the river'];
const work: Told = ['work', 'work', 'Meera Joshi'];

export const offerPosts: CardPosts = {
  stall: [
    { by: 'meera', at: '200d 09:00', text: 'Welcome to the stall: all that the club offers, in one place.' },
    ...offers(160, [
      ['event', 'event riverside foot-care', 'Foot care class'],
      ['event', 'event riverside talk-english', 'Talk about your run in English'],
      ['course', 'course riverside breathing', 'Breathing on the run'],
    ]),
    ...offers(99, [
      work,
      ['pick', 'pick riverside Wide-toe running shoes', 'Wide-toe running shoes'],
      ['pick', 'pick riverside Reflective running vest', 'Reflective running vest', 'For the dark mornings.'],
      challenge,
      cap,
      ['product', 'market product riverside singlet', 'Squad singlet'],
      ['call', 'session riverside form', 'Look at my running form'],
      trek,
      half,
      clinic,
    ]),
    ...offers(98, [
      [
        'product',
        'market product riverside medal',
        'Last year’s race T-shirt',
        'A few are left in the cupboard.',
      ],
      ['course', 'course riverside five-weeks', 'Couch to 5K in five weeks'],
      ['event', 'event riverside knees', 'Knees and shins: ask the physio'],
      ['event', 'event riverside night-run', 'Lamp-lit night run'],
    ]),
  ],
  board: [
    { by: 'meera', at: '200d 09:05', text: 'Notices and links that are worth keeping.' },
    // The board ends in its links.
    ...offers(199, [work, challenge, cap, trek, clinic, half]),
  ],
};
