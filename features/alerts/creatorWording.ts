import type { AlertLeadSpec } from './alertRow';

const LEADS: Partial<Record<string, AlertLeadSpec>> = {
  'dm.priority': { person: true },
  'group.request': { person: true },
  'group.call_requested': { person: true },
  'consult.requested': { person: true },
  'task.sent': { person: true },
  'program.checkin': { person: true },
  'report.asked': { person: true },
  'report.due': { person: true },
  'event.refund_asked': { io: 'arrowout' },
  order: { tile: 'box', tone: 'green' },
  work: { tile: 'pen', tone: 'orange' },
  event: { tile: 'ticket', tone: 'pink' },
  payout: { io: 'arrowin' },
};

const own = <Value>(table: Partial<Record<string, Value>>, type: string) =>
  table[type] ?? table[type.split('.')[0]!];

/** What leads an alert for whoever runs the community. */
export const creatorLead = (type: string) => own(LEADS, type);

const SOURCES = {
  payout: 'money',
  summary: 'numbers',
  verification: 'verification',
  compliance: 'verification',
} as const;

/** Alerts about the creator's own business come from no community. */
export const creatorSource = (type: string) => own<(typeof SOURCES)[keyof typeof SOURCES]>(SOURCES, type);

const AMOUNT = /^(₹[\d,.]+|[\d,]+ credits?)$/;

/** An amount that begins an alert's body says more to a creator than where it came from. */
export function creatorWords(body: string | null | undefined) {
  const [extra = '', ...rest] = (body ?? '').split(' · ');
  return AMOUNT.test(extra.trim()) ? { extra: extra.trim(), detail: rest.join(' · ') } : null;
}
