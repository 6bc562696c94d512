export const modMarket = {
  howYouGet: 'How you get it',
  shop: {
    all: 'All',
    products: 'Products',
    picks: 'Picks',
    courses: 'Courses',
    empty: 'Nothing in the shop yet',
    emptyBody: 'What the creator sells will show up here.',
    fssai: (numbers: string) => `Food is sold under FSSAI licence ${numbers}.`,
  },
  product: {
    withGst: 'Price, with GST',
    quantity: 'How many',
    addFor: (amount: string) => `Add · ${amount}`,
    care: (care: string) => `Care: ${care}`,
    steps: {
      pay: 'You pay',
      payLine: 'By UPI, card or net banking',
      order: 'You order it',
      packs: (name: string) => `${name || 'The creator'} packs it`,
      arrives: 'It reaches you',
      arrivesLine: 'Follow it under your orders',
      yours: 'It is yours',
    },
    otherBag: 'Start a new bag?',
    otherBagBody: (name: string | undefined) =>
      `A bag holds things from one shop. What you added from ${name ?? 'another shop'} will be taken out.`,
    newBag: 'Start a new bag',
    retired: 'No longer sold',
    retiredBody: 'This has left the shop.',
    retiredYours: 'This has left the shop. What you bought stays yours.',
  },
};
