import type { SupportTicket, TicketMessage } from '@/contract/help';
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import type { StoredTicket } from './storedTickets';

interface Told extends Partial<SupportTicket> {
  key: string;
  by: CastName;
  category: SupportTicket['category'];
  subject: string;
  /** Who says what, and when: "me", the community's creator or the platform. */
  talk: [who: 'me' | 'creator' | 'admin' | 'note', when: string, body: string][];
}

const riverside = demoId('community riverside');
const NAMES = { creator: 'Meera Joshi', note: 'Meera Joshi', admin: 'Ritu' };

const told = (): Told[] => [
  {
    key: 'invoice',
    by: 'arjun',
    category: 'payment',
    subject: 'My company’s name is missing on an invoice',
    status: 'waiting_on_user',
    talk: [
      ['me', '1d 10:05', 'The invoice of my course shows my own name. My company needs theirs.'],
      ['admin', '1d 15:40', 'We can add it. Which GSTIN shall stand there?'],
    ],
  },
  {
    key: 'plan-video',
    by: 'arjun',
    category: 'custom_service',
    subject: 'A film of our group’s first year',
    status: 'quoted',
    quotePaise: 149900,
    quoteDeliveryDays: 7,
    talk: [
      ['me', '3d 18:00', 'Could you cut our photos and clips into a film of two minutes?'],
      ['admin', '2d 11:20', 'Yes. Send up to 60 photos; we need a week.'],
    ],
  },
  {
    key: 'belt',
    by: 'arjun',
    communityId: riverside,
    category: 'order',
    orderId: demoId('order riverside packed'),
    subject: 'Is the belt on its way?',
    status: 'resolved',
    resolvedAt: moment('1d 18:30'),
    reopenUntil: moment('+6d 18:30'),
    reopensLeft: 2,
    talk: [
      ['me', '1d 17:10', 'It says packed. When does it leave?'],
      ['creator', '1d 18:30', 'Tomorrow morning, with the courier at nine.'],
    ],
  },
  {
    key: 'app-dark',
    by: 'arjun',
    category: 'app',
    subject: 'The app forgot my text size',
    status: 'closed',
    resolvedAt: moment('40d 12:00'),
    reopenUntil: moment('33d 12:00'),
    reopensLeft: 0,
    talk: [
      ['me', '41d 09:00', 'After the update everything was small again.'],
      ['admin', '40d 12:00', 'That was our mistake. The newest version remembers it.'],
    ],
  },
];

/** What members of the demo community ask its creator. */
const ofMembers = (): Told[] =>
  [
    {
      key: 'locked',
      by: 'neha',
      category: 'access',
      subject: 'I paid, and the group is still closed',
      respondBy: moment('4h'),
      talk: [
        ['me', '2d 08:00', 'I paid for the 10K squad. It still asks me to join.'],
        ['note', '1d 09:10', 'Her payment is there. I have asked zelmora.'],
        ['me', '3h', 'Still closed. The first run is tomorrow.'],
      ],
    },
    {
      key: 'invite',
      by: 'rohit',
      category: 'access',
      subject: 'My sister’s invite has run out',
      respondBy: moment('+3h'),
      talk: [['me', '1d 20:40', 'She opened the link on Monday and it says that it is too old.']],
    },
    {
      key: 'size',
      by: 'divya',
      category: 'order',
      subject: 'Can I swap M for L?',
      respondBy: moment('+30h'),
      talk: [['me', '5h', 'The T-shirt is a little tight. It is not washed.']],
    },
    {
      key: 'warned',
      by: 'kabir',
      category: 'appeal',
      subject: 'I was warned for a joke',
      status: 'in_progress',
      respondBy: moment('+20h'),
      talk: [
        ['me', '1d 11:00', 'I wrote that the hill should be banned. Nobody was meant.'],
        ['creator', '1d 13:20', 'I am reading it again with Sunita.'],
      ],
    },
    {
      key: 'hills',
      by: 'imran',
      category: 'order',
      orderId: demoId(`order of ${demoId('work request riverside imran disputed')}`),
      subject: 'A pace table for hills',
      respondBy: moment('+10h'),
      talk: [['me', '3d 09:00', 'Something is missing: The second page is empty.']],
    },
    {
      key: 'shoes',
      by: 'imran',
      category: 'other',
      subject: 'Where do I leave my shoes?',
      status: 'waiting_on_user',
      talk: [
        ['me', '2d 06:00', 'Is there a locker at the ghat?'],
        ['creator', '2d 09:30', 'Sunita keeps a bag. Does that help?'],
      ],
    },
  ].map((asked) => ({ ...asked, communityId: riverside }) as Told);

/** What a creator asks the platform. */
const ofCreators = (): Told[] => [
  {
    key: 'payout',
    by: 'meera',
    kind: 'creator',
    category: 'payouts',
    subject: 'Can payouts come on Fridays?',
    respondBy: moment('+1d 18:00'),
    talk: [['me', '6h', 'I pay the coaches on Saturday.']],
  },
  {
    key: 'badge',
    by: 'meera',
    kind: 'creator',
    category: 'verification',
    subject: 'The name on my PAN is the old one',
    status: 'waiting_on_user',
    talk: [
      ['me', '3d 10:00', 'I married last year. Which papers do you need?'],
      ['admin', '2d 12:15', 'The marriage certificate is enough. You can send it here.'],
    ],
  },
];

const AUTHORS = { creator: 'creator', note: 'creator', admin: 'admin' } as const;

function ticketOf({ key, by, talk, ...facts }: Told): StoredTicket {
  const kind = facts.kind ?? 'member';
  const messages = talk.map(([who, when, body], at): TicketMessage => ({
    id: demoId(`ticket ${key} ${at}`),
    body,
    attachments: [],
    authorKind: who === 'me' ? kind : AUTHORS[who],
    authorName: who === 'me' ? null : NAMES[who],
    createdAt: moment(when),
    internal: who === 'note',
  }));
  return {
    id: demoId(`ticket ${key}`),
    assignedAdminId: null,
    communityId: null,
    kind,
    orderId: null,
    status: 'open',
    priority: 'normal',
    overdue: false,
    respondBy: null,
    quotePaise: null,
    quoteDeliveryDays: null,
    quoteOrderId: null,
    resolvedAt: null,
    reopenUntil: null,
    reopensLeft: null,
    createdAt: messages[0]!.createdAt,
    updatedAt: messages.at(-1)!.createdAt,
    ...facts,
    accountId: personId(by),
    messages,
  };
}

/** The first things that people asked for help with, newest first. */
export const demoTickets = () =>
  [...told(), ...ofMembers(), ...ofCreators()]
    .map(ticketOf)
    .toSorted((a, b) => b.updatedAt.localeCompare(a.updatedAt));
