/*
 * Lists pictures of consults, from the offer to the rating, and of the queue on the other side.
 * Each is a plain route with a person, and the same kind of route can show an offer to one person
 * and a queue to another.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * `page` needs its own slash, as in `/start`; left out, the route ends at `/consult`.
 */
const at = (handle: string, page = '') => `/community/${demoId(`community ${handle}`)}/consult${page}`;

export const pictures: Pictures = {
  'consult, offer': { route: at('ledger'), as: 'member' },
  'consult, offline with reports': { route: at('riverside'), as: 'member' },
  'consult, of its own creator': { route: at('riverside'), as: 'creator' },
  'consult, start': { route: at('ledger', '/start'), as: 'member' },
  'consult, over': { route: at('ledger', `/${demoId('consult ledger arjun')}`), as: 'member' },
  'consult, rate': { route: at('ledger', `/${demoId('consult ledger arjun')}?rate=1`), as: 'member' },
  'consult, queue': { route: at('taara'), as: 'manager' },
  'consult, request': { route: at('taara', `/${demoId('consult taara rohit')}`), as: 'manager' },
  'consult, held': { route: at('taara', `/${demoId('consult taara shabnam')}`), as: 'manager' },
  'consult, somebody waits': { route: '/', as: 'creator2' },
  'consult, somebody waits elsewhere': { route: '/credits', as: 'creator2' },
};
