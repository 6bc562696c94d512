/*
 * Lists pictures of the growth tools: giveaways, photos and weekly summaries. Two small helpers
 * build routes inside one community with the creator as the default person; naming a member shows
 * the other side of the same address, as with photos. The entries for two other communities write
 * out their routes, because the helper is bound to the first.
 */
import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const page = (path: string, as: Picture['as'] = 'creator'): Picture => ({
  route: `/community/${demoId('community riverside')}/growth/${path}`,
  as,
});
/**
 * An omitted person goes on as undefined, so the default of page applies: 'cap' alone opens as the
 * creator, 'cap' with 'member' as a member.
 */
const giveaway = (key: string, as?: Picture['as']) =>
  page(`giveaways/${demoId(`giveaway riverside ${key}`)}`, as);

export const pictures: Pictures = {
  'growth tools, giveaways': page('giveaways'),
  'growth tools, a new giveaway': page('giveaways/new'),
  'growth tools, a giveaway changes': page(`giveaways/${demoId('giveaway riverside cap')}/edit`),
  'growth tools, who entered a giveaway': giveaway('cap'),
  'growth tools, a giveaway to enter': giveaway('cap', 'member'),
  'growth tools, a giveaway that asks': giveaway('route', 'member'),
  'growth tools, a giveaway of another group': giveaway('watch', 'member'),
  'growth tools, a giveaway that is drawn': giveaway('bibs', 'member'),
  'growth tools, photos to review': page('photos'),
  'growth tools, the photo wall': page('photos', 'member'),
  'growth tools, the week': page('summary'),
  'growth tools, all weeks': page('summary/weeks'),
  'growth tools, an idea to post': page('summary/post'),
  'growth tools, a week still to write': {
    route: `/community/${demoId('community chalk')}/growth/summary`,
    as: 'creator',
  },
  'growth tools, a week without Pro': {
    route: `/community/${demoId('community ledger')}/growth/summary`,
    as: 'creator2',
  },
};
