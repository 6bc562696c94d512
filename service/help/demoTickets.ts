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
  told()
    .map(ticketOf)
    .toSorted((a, b) => b.updatedAt.localeCompare(a.updatedAt));
