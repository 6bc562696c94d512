import { demoId } from '../../frame/ids';
import { marketNotes } from './cardPosts/alertPosts';
import { linkPost, offerPost } from './cardPosts/itemPosts';
import type { DemoCommunity } from './DemoCommunity';

/** The second creator's community: money, in plain words. */
export const ledger: DemoCommunity = {
  handle: 'ledger',
  name: 'Ledger',
  niche: 'trading_finance',
  theme: 'gold',
  description:
    'Savings and shares, explained by someone who reads the small print. Salary slips welcome. No tips, ever.',
  rules:
    'No tips, no targets, no “sure shot”.\nNever share account numbers or screenshots of your bank.\nLearning, not advice: decide for yourself.',
  creator: 'vikram',
  members: ['arjun', 'harpreet', 'imran', 'divya', 'rohit', 'dev', 'kabir'],
  quiet: 134,
  since: '210d',
  groups: [
    {
      key: 'morning',
      name: 'Morning page',
      description: 'What moved, why, and what to ignore. Before the market opens.',
      type: 'broadcast',
      unread: 1,
      posts: [
        linkPost('vikram', '45d 19:00', `/ledger/live/${demoId('live ledger week')}`, 'Every week, here.'),
        offerPost('vikram', '44d 09:00', [
          'event',
          'event ledger open-hour',
          'Open hour: bring your questions',
        ]),
        offerPost('vikram', '43d 09:00', ['call', 'session ledger one-page', 'Your money on one page']),
        offerPost('vikram', '42d 09:00', [
          'product',
          'market product ledger salary-tracker',
          'Where my salary goes',
        ]),
        ...marketNotes,
        {
          by: 'vikram',
          at: '4d 08:45',
          text: 'The index fell 1.2% yesterday and three people asked me if they should stop their monthly investment. You do not get off the train because it slowed down.',
          pictures: ['scenes/market-chart'],
          love: 63,
          comments: [
            { by: 'imran', at: '4d 09:10', text: 'I was one of the three. Staying on the train.', love: 24 },
          ],
        },
        {
          by: 'vikram',
          at: '2d 08:45',
          text: 'RBI kept the rate. Your home loan does not change this month; your fixed deposit has perhaps seen its best offer.',
          love: 48,
        },
        {
          by: 'vikram',
          at: '5h',
          text: 'Three papers to find today. Rent receipts, insurance premium, last year’s return. Ten minutes now, no panic in March.',
          love: 39,
          namaste: 14,
          pinned: true,
        },
      ],
    },
    {
      key: 'questions',
      name: 'Money questions',
      description: 'Ask as if nobody is judging. Nobody is.',
      type: 'public',
      unread: 3,
      posts: [
        {
          by: 'dev',
          at: '5d 20:00',
          text: 'First salary is coming on the 31st. What is the one thing I should do?',
        },
        {
          by: 'vikram',
          at: '5d 20:12',
          text: 'Move a tenth of it to another account the same evening, before you know that you are rich.',
          answers: 'First salary',
          love: 71,
        },
        { by: 'harpreet', at: '5d 20:15', text: 'And take your parents to dinner.', love: 66, namaste: 31 },
        { by: 'rohit', at: '3d 13:30', text: 'मेरे चाचा कह रहे हैं कि सोना ही असली बचत है। क्या जवाब दूँ?' },
        {
          by: 'vikram',
          at: '3d 13:52',
          text: 'चाचा आधे सही हैं। थोड़ा सोना रखिए, पर किराया और स्कूल की फ़ीस सोने से नहीं भरी जाती।',
          answers: 'मेरे चाचा',
          love: 55,
        },
        {
          by: 'vikram',
          at: '2d 19:00',
          poll: {
            question: 'How many months could you live on your savings?',
            options: ['Less than one', 'One to three', 'Three to six', 'More than six'],
            votes: [27, 44, 31, 18],
          },
          love: 12,
        },
        {
          by: 'divya',
          at: '1d 21:10',
          text: 'Made my first budget that survived until the 20th.',
          pictures: ['scenes/savings'],
          love: 42,
        },
        {
          by: 'vikram',
          at: '1d 21:30',
          kind: 'offer',
          payload: {
            offer: { kind: 'pick', id: demoId('pick ledger A ruled account book') },
            title: 'A ruled account book',
          },
        },
        {
          by: 'imran',
          at: '6h',
          text: 'Somebody on the phone promised me double in 90 days. I promised him a police station in 90 minutes.',
          love: 58,
        },
        { by: 'kabir', at: '2h', text: 'Does a student need to file a return?' },
        {
          by: 'vikram',
          at: '25m',
          text: 'Only if you earned above the limit or want a refund. It is free and takes half an hour, a good habit to begin with.',
          answers: 'Does a student',
          love: 9,
        },
      ],
    },
    {
      key: 'tax',
      name: 'Tax season help',
      description: 'For members who would rather ask before than after.',
      type: 'private',
      joinQuestion: 'Salaried, self-employed or both?',
      members: ['imran'],
      pending: ['arjun'],
      quiet: 24,
      posts: [
        {
          by: 'imran',
          at: '7d 12:00',
          text: 'Found the rent receipts. They were in the rice tin.',
          love: 11,
        },
      ],
    },
    {
      key: 'deep',
      name: 'Weekend deep dive',
      description: 'One company’s annual report every Saturday, page by page.',
      type: 'premium',
      price: { pricePaise: 149900, interval: 'quarter' },
      settings: {
        theme: 'sunflower',
        screenshotBlock: true,
        copyForwardEnabled: false,
        inside: ['A report every Saturday', 'The questions I would ask the board'],
      },
      members: ['harpreet', 'divya'],
      quiet: 38,
      posts: [
        {
          by: 'vikram',
          at: '6d 10:00',
          text: 'This week: a company that makes only steel tiffin boxes, and has no debt.',
          pictures: ['scenes/report'],
          love: 29,
        },
        {
          by: 'harpreet',
          at: '6d 11:20',
          text: 'Page 64 is where they hide the interesting part.',
          love: 15,
        },
      ],
    },
    {
      key: 'plan',
      name: 'Subscribers’ lounge',
      description: 'Opens by itself for everyone on a yearly plan.',
      type: 'premium',
      joinMode: 'synced',
      members: [],
      quiet: 12,
      posts: [],
    },
  ],
};
