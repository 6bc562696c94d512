import { demoId } from '../../frame/ids';
import { contentManager } from './contentManager';
import type { DemoCommunity } from './DemoCommunity';
import { pictureAttachment } from '../pictures';

/** Fashion: looks whose pieces come from the shop, from picks and from elsewhere. */
export const dhaaga: DemoCommunity = {
  handle: 'dhaaga',
  name: 'Dhaaga Diaries',
  niche: 'lifestyle_fashion',
  theme: 'pink',
  description: 'Handloom cotton, and clothes that survive a bus ride.',
  rules: 'Talk about the clothes, never the body.\nSay so when a link earns you something.',
  creator: 'ananya',
  members: ['sunita', 'meera', 'farhan', 'divya', 'neha'],
  quiet: 47,
  team: contentManager,
  since: '120d',
  groups: [
    {
      key: 'looks',
      name: 'Looks',
      description: 'What I wore, and where it is from.',
      type: 'broadcast',
      posts: [
        {
          by: 'ananya',
          at: '8d 18:00',
          text: 'One rule for this winter: buy nothing that goes with only one thing.',
          love: 26,
        },
        {
          key: 'dhaaga indigo',
          by: 'ananya',
          at: '2d 18:00',
          kind: 'look',
          text: 'Indigo for a long office day',
          pictures: ['scenes/indigo-look'],
          love: 31,
          payload: {
            type: 'look',
            title: 'Indigo for a long office day',
            series: 'Office week',
            imageAssetId: pictureAttachment('scenes/indigo-look').assetId,
            tags: [
              {
                x: 0.41,
                y: 0.33,
                product: 'Indigo kurta',
                pricePaise: 145000,
                url: '',
                productId: demoId('market product dhaaga kurta'),
              },
              {
                x: 0.46,
                y: 0.88,
                product: 'Tan leather sandals',
                pricePaise: 129900,
                url: 'https://example.com/sandals',
                pickId: demoId('pick dhaaga Tan leather sandals'),
              },
              {
                x: 0.8,
                y: 0.71,
                product: 'Jute tote',
                pricePaise: 49900,
                url: 'https://example.org/jute-tote',
              },
            ],
          },
        },
      ],
    },
    {
      key: 'everyone',
      name: 'Trial room',
      type: 'public',
      posts: [
        { by: 'divya', at: '1d 19:05', text: 'Does indigo ever stop bleeding?', love: 6 },
        { by: 'ananya', at: '1d 19:20', text: 'After three cold washes. Alone, please.', love: 13 },
      ],
    },
  ],
};
