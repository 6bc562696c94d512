/*
 * Builds the samples for digital files such as code kits, patterns, sheet music and notes. A base
 * object holds the common fields, and most entries spread it before adding their own kicker and
 * title. Variants for a sold-out and an already owned file show the same layout with another
 * action.
 */
import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';

export const samples: HubSamples = (say, { offers }) => {
  // The defaults for a file on sale at ₹199. Empty `bullets` and `facts` mean an entry that has
  // none can leave them out and still supply the lists.
  const file = {
    chips: ['PDF', 'A4', say('12 pages', '12 पन्ने')],
    bullets: [],
    facts: [],
    price: '₹199',
    action: sampleAction(offers.product.buy, 'download'),
  };
  // In each entry that uses it, `...file` comes first so that later keys replace the defaults. The
  // code kit, for example, keeps the three chips but turns ₹199 into ₹1,299 and fills both lists.
  // The owned template sets its price to null, since leaving the key out would bring ₹199 back.
  // The notes entry does not spread the base; it takes just the action, so chips, bullets and
  // facts are absent there.
  return [
    {
      kind: 'codeKit',
      data: {
        ...file,
        kicker: say('Code kit · PDF', 'कोड किट · PDF'),
        title: say('Fifty interview problems', 'इंटरव्यू में पूछे जाने वाले पचास सवाल, हल के साथ'),
        bullets: [
          say('Each solved in two ways', 'हर सवाल दो तरीक़ों से हल'),
          say('Tests to run yourself', 'ख़ुद चलाने के लिए टेस्ट'),
        ],
        facts: [{ label: say('Language', 'भाषा'), value: 'Python' }],
        price: '₹1,299',
        was: '₹1,999',
      },
    },
    {
      kind: 'pattern',
      data: {
        ...file,
        kicker: say('Pattern · PDF', 'पैटर्न · PDF'),
        title: say('A-line kurta', 'ए-लाइन कुर्ता'),
        line: 'XS – XXL',
      },
    },
    {
      kind: 'printable',
      note: 'sold out',
      data: {
        ...file,
        kicker: say('Printable · PDF', 'प्रिंट करें · PDF'),
        title: say('Letters to trace', 'अक्षर लिखने का अभ्यास'),
        action: sampleAction(offers.soldOut, 'download', true),
      },
    },
    {
      kind: 'sheetMusic',
      data: {
        ...file,
        kicker: say('Sheet music · PDF', 'स्वरलिपि · PDF'),
        title: say('Raag Yaman for beginners', 'शुरुआत करने वालों के लिए राग यमन'),
        chips: [say('Flute', 'बाँसुरी'), say('Piano', 'पियानो')],
      },
    },
    {
      kind: 'template',
      note: 'owned',
      data: {
        ...file,
        kicker: say('Template · PDF', 'टेम्पलेट · PDF'),
        title: say('The monthly budget', 'महीने का बजट'),
        price: null,
        action: sampleAction(offers.product.open, 'file'),
      },
    },
    {
      kind: 'notesPdf',
      data: {
        kicker: say('Notes', 'नोट्स'),
        title: say('Modern history in one sitting', 'आधुनिक भारत का इतिहास, एक बैठक में'),
        fileLine: say('86 handwritten pages · 12 MB', 'हाथ से लिखे 86 पन्ने · 12 MB'),
        price: '₹99',
        action: file.action,
      },
    },
  ];
};
