export const convNicheB = {
  buyParent06: {
    titleActivityKits: 'Activity kits',
    subBookBuy: 'Book & buy · {0}',
    labelCart: 'Your bag',
    purposeEverythingForA: 'Everything for a rainy afternoon, for ages {0} to {1}.',
    noteFreeDeliveryOver: 'Free delivery over ₹999.',
  },
  buyArts04: {
    titlePatterns: 'Patterns',
    subBookBuy: 'Book & buy · {0}',
    purposePrintTraceAnd: 'Print, trace and make them your own.',
    noteForYourOwn: 'For your own use. Please don’t sell or pass on the files.',
  },
  buyStyle05: {
    titleLookbooks: 'Lookbooks',
    subBookBuy: 'Book & buy · {0}',
    labelCart: 'Your bag',
    purposePDFGuidesWith: 'PDF guides with outfits for every day.',
    noteWantItExplained: 'Want it explained for your own wardrobe? Book a call.',
  },
};
