import { contentManager } from './contentManager';
import type { DemoCommunity } from './DemoCommunity';
import { horoscopePosts } from './horoscopePosts';

/** Astrology: one channel of horoscopes, and a place to talk about them. */
export const taara: DemoCommunity = {
  handle: 'taara',
  name: 'Taara Mandal',
  niche: 'spiritual_astrology',
  theme: 'purple',
  description: 'A few calm lines for your sign, every morning before the tea is ready.',
  rules: 'No predictions about anyone’s health.\nKeep birth details out of the chat.',
  creator: 'harpreet',
  members: ['sunita', 'meera', 'farhan', 'shabnam', 'rohit'],
  quiet: 41,
  muted: { sunita: '+3d 18:00' },
  team: (contentManager ?? []).map((one) => ({
    ...one,
    permissions: [...one.permissions, 'consult.manage'],
  })),
  since: '110d',
  groups: [
    {
      key: 'daily',
      name: 'Daily horoscope',
      description: 'Twelve signs, six in the morning.',
      type: 'broadcast',
      posts: [
        {
          by: 'harpreet',
          at: '12d 06:00',
          text: 'Pick your sign once, and every morning’s post opens at your own lines.',
          namaste: 17,
        },
        ...horoscopePosts,
      ],
    },
    {
      key: 'everyone',
      name: 'Under the same sky',
      type: 'public',
      posts: [
        { by: 'shabnam', at: '2d 21:15', text: 'आज चाँद देखा? छत पर जाइए, अभी।', love: 12 },
        { by: 'rohit', at: '2d 21:22', text: 'Went up. Clouds. Very much my sign.', love: 9 },
      ],
    },
  ],
};
