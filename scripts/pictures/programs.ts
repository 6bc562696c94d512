/*
 * Lists pictures of programs, check-ins, diet plans and routines in several communities. Three
 * helpers fix the viewer: a member, a creator or a manager, the last also building the path from a
 * community handle. Most entries are a route alone, and a few spread a helper's result to add
 * clicks or change the viewer.
 */
import { demoId } from '@/service/frame/ids';
import { demoProductId } from '@/service/market/demoProductList';

import type { Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;
/**
 * Base for the pages of one program; suffixes such as /progress, /settings or /edit/1 are added to
 * it below, so it must not end in a slash.
 */
const first5k = `${riverside}/programs/${demoId('program riverside first 5k')}`;
const tenK = `${riverside}/programs/${demoId('program riverside sub 60')}`;
/**
 * An empty page gives the community's home, with a slash at its end: at('halka', '') is
 * /community/, the id, then /. The const keeps 'manager' a literal type instead of widening it to
 * string.
 */
const at = (handle: string, page: string) => ({
  route: `/community/${demoId(`community ${handle}`)}/${page}`,
  as: 'manager' as const,
});
/**
 * Takes a finished route, unlike at, which adds the community part itself.
 */
const member = (route: string) => ({ route, as: 'member' }) as const;
const creator = (route: string) => ({ route, as: 'creator' }) as const;

export const pictures: Pictures = {
  'programs of a community': member(`${riverside}/programs`),
  'program, a day of it': member(first5k),
  'program, an exercise with sets': {
    ...member(first5k),
    // The clicks go from the outside in: the day shows its exercises, the exercise shows its sets,
    // and then the first set can be opened. In another order the next button would not be there
    // yet.
    act: async (page) => {
      // Exact, since 'Day 11' would otherwise also match a longer label such as 'Day 110'.
      await page.getByRole('button', { name: 'Day 11', exact: true }).click();
      await page.getByRole('button', { name: /^Squats/ }).click();
      await page.getByRole('button', { name: 'Set 1' }).click();
    },
  },
  'program, its free day in the shop': {
    ...at('halka', `market/products/${demoProductId('halka', 'pcos')}`),
    // Product ids come from demoProductId with the community and the product's key, not from
    // demoId as program ids do, so the two can't be swapped.
    act: (page) => page.getByRole('button', { name: /^(Watch|देखें)$/ }).click(),
  },
  'program that begins later': at('subah', `programs/${demoId('program subah lips')}`),
  'program to buy': member(tenK),
  'program, my progress': member(`${first5k}/progress`),
  'program, checking in': member(`${first5k}/checkin`),
  'program to rate': member(`${first5k}/rate`),
  'programs for the coach': creator(`${riverside}/programs`),
  'programs, a new one': creator(`${riverside}/programs/new`),
  'program being built': creator(first5k),
  'program settings': creator(`${first5k}/settings`),
  'program, a day being written': creator(`${first5k}/edit/1`),
  'check-ins of members': creator(`${riverside}/programs/checkins`),
  'check-ins in short': creator(`${riverside}/checkins-review`),
  'diet plan, a new one': creator(`${riverside}/diet-plan/new`),
  'niche plans of a diet': at('halka', 'programs'),
  'niche plans, a day of a diet': at('halka', `diet-plan/${demoId('program halka dal roti')}`),
  'niche plans, recipes of a diet': at('halka', 'recipes'),
  'niche plans, done': at('halka', `programs/${demoId('program halka water')}`),
  'niche plans, begins later': at('subah', `programs/${demoId('program subah lips')}`),
  'niche plans, shopping': at('tadka', 'shopping-list'),
  'niche plans, recipes to cook': at('tadka', 'recipes'),
  'niche plans, sessions': { ...at('ledger', 'sessions'), as: 'creator2' },
  'niche plans, a new session': creator(`${riverside}/sessions/new`),
  'niche plans of routines': at('subah', 'programs'),
  'niche plans, a routine': at('subah', `routine/${demoId('program subah three steps')}`),
  'niche plans, home of a diet': at('halka', ''),
  'routine, a new one': creator(`${riverside}/routine/new`),
};
