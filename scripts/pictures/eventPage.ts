/*
 * Lists pictures of event pages as a member sees them, without any presses. The booking step is
 * reached through its query alone.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const event = (key: string) =>
  `/community/${demoId('community riverside')}/events/${demoId(`event riverside ${key}`)}`;

/**
 * The phrase joins the event's key and the tier's title; a changed letter or capital would ask for
 * another id.
 */
const kit = demoId('tier event riverside foot-care Class and kit');

export const pictures: Pictures = {
  'event page of a trip': { route: event('monsoon-trek'), as: 'member' },
  'event page of a workshop': { route: event('form-clinic'), as: 'member' },
  'event page with a ticket': { route: event('river-10k'), as: 'member' },
  'event page booking step': {
    route: `${event('foot-care')}?step=ticket&tier=${kit}&coupon=FEET10`,
    as: 'member',
  },
};
