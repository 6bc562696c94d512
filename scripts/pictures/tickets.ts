/*
 * Lists event pages and a member's tickets, one for each state a sale or ticket can be shown in.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const events = `/community/${demoId('community riverside')}/events`;
const idOf = (key: string) => demoId(`event riverside ${key}`);
const at = (path: string) => ({ route: events + path, as: 'member' }) as const;
/**
 * A ticket's name contains the id of its event, not the key, so `idOf` has to run first and the
 * two ids are nested.
 */
const ticket = (key: string) => at(`/tickets/${demoId(`ticket ${idOf(key)} arjun`)}`);

export const pictures: Pictures = {
  'tickets, all events': at(''),
  'tickets, sold out': at(`/${idOf('night-run')}`),
  'tickets, not on sale': at(`/${idOf('winter-relay')}`),
  'tickets, sales closed': at(`/${idOf('bib-evening')}`),
  'tickets, in parts': ticket('coast'),
  'tickets, unpaid': ticket('vineyard'),
  'tickets, waiting': ticket('stadium'),
  'tickets, recording': ticket('knees'),
};
