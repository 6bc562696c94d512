/*
 * Builds the samples for an activity kit, a food product and a tracker. The first two share one
 * buying action, while the tracker has an opening action and no price.
 */
import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';

export const samples: HubSamples = (say, { offers }) => {
  // One object serves both priced cards, so a change to its label or icon shows on both.
  const action = sampleAction(offers.product.buy, 'bag');
  // The kit's `inBox` is written as one string and cut at each comma and space, which gives three
  // items in both languages. A comma followed by a space inside an item would split it in two.
  return [
    {
      kind: 'activityKit',
      data: {
        recyclingKey: 'kit',
        kicker: say('Ages 4 to 7', '4 से 7 साल'),
        title: say('The rainy day box', 'बारिश के दिनों के लिए खेल और कला का डिब्बा'),
        inBox: say(
          'Six paper boats, Finger paints, A story card',
          'काग़ज़ की छह नावें, उँगलियों के रंग, कहानी का कार्ड',
        ).split(', '),
        stock: { value: 0.8, label: offers.product.left(8) },
        price: '₹649',
        was: '₹799',
        action,
      },
    },
    {
      kind: 'foodProduct',
      data: {
        chip: say('Made this week', 'इसी हफ़्ते बना'),
        kicker: say('Pickle', 'अचार'),
        title: say('Nani’s mango pickle', 'नानी के हाथ का आम का अचार'),
        facts: [
          { label: say('Weight', 'वज़न'), value: '400 g' },
          { label: say('Keeps for', 'कब तक चलेगा'), value: say('12 months', '12 महीने') },
        ],
        price: '₹320',
        action,
      },
    },
    {
      kind: 'tracker',
      data: {
        kicker: say('Tracker', 'ट्रैकर'),
        title: say('Where my salary goes', 'मेरी तनख़्वाह कहाँ जाती है'),
        fileLine: say('One sheet', 'एक शीट'),
        action: sampleAction(offers.product.open, 'download'),
      },
    },
  ];
};
