import { demoId } from '../../../frame/ids';
import type { DemoPost } from '../DemoCommunity';
import type { CardPosts } from './CardPosts';
import { linkPost } from './itemPosts';

const riverside = demoId('community riverside');

const links = (day: number, told: [path: string, words?: string][]): DemoPost[] =>
  told.map(([path, words], at) => linkPost('meera', `${day}d 10:${10 + at}`, path, words));

const task = (handle: string, title: string) => `/${handle}/task/${demoId(`task ${handle} ${title}`)}`;

const group = (handle: string, key: string) => `/${handle}/group/${demoId(`group ${handle} ${key}`)}`;

const plans: DemoPost[] = [
  {
    by: 'meera',
    at: '150d 10:00',
    kind: 'itinerary',
    payload: {
      type: 'itinerary',
      title: 'Three forts in three mornings',
      region: 'Nashik',
      days: [
        { stops: ['Anjaneri', 'Trimbak'] },
        { stops: ['Harihar'] },
        { stops: ['Ramshej', 'Gangapur dam'] },
      ],
      budgetPaise: 320_000,
      bestSeason: 'October to February',
      joinUrl: null,
    },
  },
  {
    by: 'meera',
    at: '149d 10:00',
    kind: 'recipe',
    text: 'Ready before your shoes are off.',
    payload: {
      type: 'recipe',
      title: 'Poha after the long run',
      minutes: 15,
      serves: 2,
      kcal: 310,
      tags: ['Breakfast', 'One pan'],
      ingredients: ['2 cups poha', '1 onion', '50 g peanuts', '8 curry leaves', '1 lemon', 'Salt'],
      steps: [
        'Rinse the poha.',
        'Fry peanuts, onion and leaves.',
        'Fold in the poha and cover for 3 minutes.',
      ],
    },
  },
  {
    by: 'meera',
    at: '148d 10:00',
    text: 'The City Half from the lead bicycle',
    payload: {
      type: 'stream',
      title: 'The City Half from the lead bicycle',
      url: 'https://stream.example/city-half',
    },
  },
  {
    by: 'meera',
    at: '147d 10:00',
    text: 'Worth ten minutes. https://journal.example/easy-miles',
    payload: {
      link: {
        url: 'https://journal.example/easy-miles',
        site: 'journal.example',
        title: 'Why most miles should be easy',
      },
    },
  },
  { by: 'meera', at: '146d 10:00', text: 'The warm-up that we do. https://youtu.be/warmup-demo' },
];

export const linkPosts: CardPosts = {
  stall: links(130, [
    [group('riverside', 'crew'), 'New here? Start with this one.'],
    ['/s/AskMe1'],
    ['/@vikram'],
  ]),
  board: [
    ...plans,
    ...links(131, [
      [`/communities/${demoId('community chalk')}`, 'My other life.'],
      ['/j/RUN6AM', 'Pass this on to a friend.'],
      ['/@meera'],
      [group('ledger', 'tax')],
      [group('ledger', 'deep')],
      [group('riverside', 'updates')],
      [`/riverside/job/${demoId('post job coach')}`],
      [`/riverside/consult/${riverside}`],
      [`/riverside/report/${demoId('report riverside race-plan')}`],
      [`/riverside/style/${demoId('style riverside map')}`],
      [`/riverside/program/${demoId('program riverside first 5k')}`],
      [`/riverside/program/${demoId('program riverside plate')}`],
      [`/riverside/program/${demoId('program riverside sub 60')}`],
      [task('riverside', 'Film ten seconds of your stride')],
      [task('chalk', 'Say how you solved it')],
      [task('chalk', 'Show that √2 is no fraction')],
      [task('chalk', 'A full mock, with your mistakes explained')],
      [task('chalk', 'Your full paper, checked')],
      [`/chalk/tests/${demoId('market product chalk bank-mocks')}`],
      [`/riverside/live/${demoId('live riverside race-week')}`],
      [`/respawn/tournament/${demoId('tournament respawn night cup')}`],
      [`/riverside/giveaway/${demoId('giveaway riverside route')}`],
      [`/chalk/batch/${demoId('batch chalk bank')}`],
      [`/chalk/batch/${demoId('batch chalk puzzles')}`],
      ['/s/Batch1'],
      [`/communities/${riverside}/dm`],
    ]),
    ...links(130, [
      ['/s/Again1', 'An old link.'],
      ['/s/AskMe1', 'Stuck with your plan?'],
      ['/s/AskMe1', 'And once more, for those who asked.'],
    ]),
  ],
};
