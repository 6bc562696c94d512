/*
 * Lists pictures of help pages seen by those who ask and by a creator who answers for a community.
 * Ticket routes come from a ticket's key, and queries preselect a target, a category or an open
 * ticket.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const ticket = (key: string) => `/help/${demoId(`ticket ${key}`)}`;
/**
 * The const assertion keeps the person a literal, which a plain string would not be.
 */
const member = (route: string) => ({ route, as: 'member' }) as const;
const creator = (route: string) => ({ route, as: 'creator' }) as const;
const support = `/community/${demoId('community riverside')}/support`;

export const pictures: Pictures = {
  'help for a member': member('/help'),
  'help for a creator': creator('/help'),
  'help asked for': member('/help/new?target=platform&category=payment'),
  'help with an order': member(`/help/new?target=${demoId('community riverside')}&category=order`),
  'help thread, offer': member(ticket('plan-video')),
  'help thread, settled': member(ticket('belt')),
  'help thread, closed': member(ticket('app-dark')),
  'help thread of a creator': creator(ticket('badge')),
  'help for members': creator(support),
  'help for members, one': creator(`${support}?ticketId=${demoId('ticket locked')}`),
  'help, grievance officer': member('/help/grievance'),
};
