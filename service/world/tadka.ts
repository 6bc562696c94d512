import type { DemoCommunity } from './demo';

/** Home cooking; new people are let in one by one. */
export const tadka: DemoCommunity = {
  handle: 'tadka',
  name: 'Tadka Table',
  niche: 'cooking',
  theme: 'orange',
  description: 'Recipes that a grandmother would recognise, in steps that a hostel room can manage.',
  rules: 'Say what went wrong too, that is how we learn.\nNo “diet” advice under someone’s dinner.',
  entry: 'approval',
  creator: 'lakshmi',
  members: ['neha', 'shabnam', 'divya', 'ananya'],
  quiet: 76,
  since: '140d',
  groups: [
    {
      key: 'today',
      name: 'What is cooking',
      type: 'public',
      posts: [
        {
          by: 'lakshmi',
          at: '3d 12:10',
          text: 'Curry leaves go in before the mustard stops talking.',
          love: 31,
        },
        { by: 'shabnam', at: '1d 13:30', text: 'दाल में नींबू आख़िर में, आँच बंद करके। फ़र्क़ देखिए।', love: 22 },
        {
          by: 'neha',
          at: '4h',
          text: 'Made jalebi at home. Shape: modern art. Taste: yes.',
          pictures: ['scenes/jalebi'],
          love: 28,
        },
      ],
    },
    {
      key: 'recipes',
      name: 'Recipe channel',
      type: 'broadcast',
      posts: [
        {
          by: 'lakshmi',
          at: '2d 11:00',
          text: 'Masala chai for six: crush the ginger, do not slice it. Boil the water first, the milk second, and your patience third.',
          pictures: ['scenes/tea-stop'],
          love: 44,
        },
      ],
    },
  ],
};
