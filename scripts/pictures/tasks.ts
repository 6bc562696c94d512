/*
 * Pictures tasks, the work sent in for them, and sessions in one community, with recipes and a
 * shopping list from another. The same task may be opened by a member and by a creator to show
 * both sides. Every entry is a plain route, so what is seen depends on the demo data alone.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const chalk = `/community/${demoId('community chalk')}`;
const tadka = `/community/${demoId('community tadka')}`;
/**
 * The id is asked for by the full title, so the title here must match the demo data to the letter.
 */
const task = (title: string) => `${chalk}/tasks/${demoId(`task chalk ${title}`)}`;
/**
 * `as const` keeps the account as the literal 'member'. As a plain string it would not fit a type
 * that accepts only certain accounts.
 */
const member = (route: string) => ({ route, as: 'member' }) as const;
const creator = (route: string) => ({ route, as: 'creator' }) as const;

export const pictures: Pictures = {
  'tasks of a community': member(`${chalk}/tasks`),
  'task to send work to': member(task('A full mock, with your mistakes explained')),
  'task for its team': creator(task('A full mock, with your mistakes explained')),
  'task to answer on paper': member(task('Show that √2 is no fraction')),
  'task to speak about': member(task('Say how you solved it')),
  'task with a paid review': member(task('Your full paper, checked')),
  'product of a paid review': member(`${chalk}/market/products/${demoId('market product chalk full-paper')}`),
  'answer on paper that came back': member(
    `${chalk}/submissions/${demoId('submission Show that √2 is no fraction arjun')}`,
  ),
  'work that came back': member(
    `${chalk}/submissions/${demoId('submission Twenty percentage problems arjun')}`,
  ),
  'tasks, a new one': creator(`${chalk}/tasks/new`),
  'sent work': creator(`${chalk}/submissions`),
  'sent work being reviewed': creator(
    `${chalk}/submissions/${demoId('submission A full mock, with your mistakes explained shabnam')}`,
  ),
  'sessions of a community': member(`${chalk}/sessions`),
  'sessions, a new one': creator(`${chalk}/sessions/new`),
  'recipes of a community': { route: `${tadka}/recipes`, as: 'manager' },
  'shopping list': { route: `${tadka}/shopping-list`, as: 'manager' },
  'learning designs': { route: '/gallery?section=LearningDesigns' },
};
