import type { DemoCommunity } from './DemoCommunity';

/** A gaming community behind a monthly plan. */
export const respawn: DemoCommunity = {
  handle: 'respawn',
  name: 'Respawn Room',
  niche: 'gaming',
  theme: 'purple',
  description: 'Squads for people with jobs, exams or mothers who call at midnight.',
  rules: 'Lose with a joke.\nNo shouting at your squad, they are trying.',
  entry: 'payment',
  creator: 'kabir',
  members: ['dev', 'rohit'],
  quiet: 58,
  since: '95d',
  groups: [
    {
      key: 'squads',
      name: 'Squad finder',
      type: 'public',
      posts: [
        {
          by: 'kabir',
          at: '1d 22:00',
          text: 'Friday 10 pm, two squads, one of them sober. Who is in?',
          love: 19,
        },
        { by: 'dev', at: '1d 22:04', text: 'In, unless I oversleep in the evening.', love: 24 },
      ],
    },
  ],
};
