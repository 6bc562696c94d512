import { contentManager } from './contentManager';
import type { DemoCommunity } from './demo';

/** AI tools for office work, with a paid group that its creator has not switched on yet. */
export const promptly: DemoCommunity = {
  handle: 'promptly',
  name: 'Promptly',
  niche: 'ai_tools',
  theme: 'sky',
  description: 'AI tools for everyday office work: what saves an hour, and what only looks as if it did.',
  rules: 'Show the prompt, not only the result.\nNever paste a client’s data.',
  creator: 'vikram',
  members: ['sunita', 'meera', 'farhan', 'divya', 'dev'],
  quiet: 34,
  team: contentManager,
  since: '80d',
  groups: [
    {
      key: 'updates',
      name: 'Tool notes',
      description: 'One tool a week, tried on real work.',
      type: 'broadcast',
      posts: [
        {
          by: 'vikram',
          at: '9d 09:00',
          text: 'Every tool here gets a week of real work before it gets a verdict.',
          love: 14,
        },
      ],
    },
    {
      key: 'clinic',
      name: 'Prompt clinic',
      description: 'Bring a prompt that does not work.',
      type: 'public',
      posts: [
        {
          key: 'promptly minutes',
          by: 'divya',
          at: '2d 15:10',
          text: 'I ask for “minutes of this meeting” and get an essay. What am I doing wrong?',
          love: 4,
        },
      ],
    },
    {
      key: 'workshop',
      name: 'Saturday workshop',
      description: 'We build one small helper together, every week.',
      type: 'premium',
      waitingPricePaise: 49900,
      members: [],
      quiet: 0,
      posts: [],
    },
  ],
};
