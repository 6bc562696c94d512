/*
 * Pictures tournaments as members see them and as the creator runs them, along with their designs
 * in the gallery. The same tournament is opened with both accounts to show the difference.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const page = `/community/${demoId('community chalk')}/tournaments`;
const one = (key: string) => `${page}/${demoId(`tournament chalk ${key}`)}`;

export const pictures: Pictures = {
  'tournaments of a community': { route: page, as: 'member' },
  'tournament to enter': { route: one('sunday'), as: 'member' },
  'tournament that is full': { route: one('small'), as: 'member' },
  'tournament, its results': { route: one('winter'), as: 'member' },
  'tournament as it is run': { route: one('winter'), as: 'creator' },
  'tournament as it is run, its room': {
    route: one('winter'),
    as: 'creator',
    // The parameter is called `shown` because `page` already names the route above. Scrolling
    // brings the room into view only if it is outside.
    act: (shown) => shown.getByText('castle').scrollIntoViewIfNeeded(),
  },
  'tournament, a new one': { route: `${page}/new`, as: 'creator' },
  'tournament designs': { route: '/gallery?section=TournamentDesigns' },
  'tournament designs, withdraw a squad': {
    route: '/gallery?section=TournamentDesigns',
    act: (shown) => shown.getByRole('button', { name: 'Withdraw a squad', exact: true }).click(),
  },
};
