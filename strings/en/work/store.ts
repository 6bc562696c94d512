/** Go with `mto`. */
export const mtoStore = {
  order: 'Order',
  ask: 'Ask',
  fixedTag: 'Fixed price',
  fromTag: (first: string) => (first ? `${first} names the price` : 'Price on request'),
  fileTag: (days: number) => (days === 1 ? 'File in 1 day' : `File in ${days} days`),
  parcelTag: (days: number) => (days === 1 ? 'Posted in 1 day' : `Posted in ${days} days`),
};

export const p21mto = {
  pausedTill: (day: string) => `Back on ${day}`,
};

/** What members see of a creator's made-to-order work. */
export const store = {
  title: 'Made to order',
  /** The name follows. */
  madeBy: 'Made by',
  replies: (days: number) => (days === 1 ? 'Replies within a day' : `Replies within ${days} days`),
  pick: 'Pick one',
  own: 'Something else in mind?',
  ownTitle: 'Ask for something of your own',
  ownLine: 'Asking is free. You get a price first.',
  ownFrom: (price: string) => `Asking is free. Prices begin at ${price}.`,
  ownAsk: 'Ask',
  none: 'Nothing here yet',
  noneBody: 'What the creator makes to order will show up here.',
  crumb: (first: string) => (first ? `Made for you by ${first}` : 'Made for you'),
  how: 'How it works',
  share: 'Share',
  orderFor: (price: string) => `Order · ${price}`,
  askPrice: 'Ask for a price',
  notOffered: 'This is not offered at the moment',
  remind: 'Tell me when I can order',
  reminded: 'You will hear from us',
  steps: {
    order: 'Order and pay',
    held: (price: string) => `zelmora holds your ${price}`,
    brief: 'Say what you want',
    briefFree: 'Asking is free',
    quote: (first: string) => `${first || 'The creator'} names a price`,
    quoteLine: 'You pay only if you agree. zelmora holds the money',
    make: (first: string) => `${first || 'The creator'} makes it`,
    file: (days: number) => (days === 1 ? 'Your file is here in a day' : `Your file is here in ${days} days`),
    parcel: (days: number) =>
      days === 1
        ? 'Photos first, then it is posted, in a day'
        : `Photos first, then it is posted, in ${days} days`,
    accept: 'You accept it',
    acceptLine: (first: string) => `Only then ${first || 'the creator'} is paid`,
    changes: (count: number) => (count === 1 ? '1 change is free' : `${count} changes are free`),
  },
  build: {
    brief: 'Send a brief',
    reply: (days: number | null) =>
      days ? `Free. A reply comes within ${days === 1 ? 'a day' : `${days} days`}` : 'Free',
    half: 'Pay half of the price',
    halfLine: 'zelmora holds it until handover',
    test: 'Try it together on a call',
    testLine: (changes: number) =>
      changes === 0
        ? 'Before you accept'
        : changes === 1
          ? '1 round of changes is included'
          : `${changes} rounds of changes are included`,
    rest: 'Pay the rest, and it is yours',
    restLine: 'Plans of other tools that it runs on are paid to them',
  },
};

export const orderForm = {
  own: 'Ask for something',
  crumb: (first: string) => (first ? `Made to order · ${first}` : 'Made to order'),
  name: 'What is it?',
  brief: 'What should it be like?',
  briefMissing: 'Say what you want first',
  eg: (text: string) => `For example, ${text}`,
  files: 'Photos and files',
  addPhoto: 'Add a photo',
  addFile: 'Add a file',
  neededBy: 'Needed by',
  noDay: 'Clear the day',
  dayPast: 'Pick a day that is still to come',
  daySooner: (ready: string) => `It is ready by ${ready}. If you need it sooner, ask before you pay.`,
  dayByPost: (ready: string) => `It is ready by ${ready}. If it comes by post, pick an earlier day.`,
  budget: 'Your budget',
  budgetFrom: 'From',
  budgetTo: 'Up to',
  budgetWrong: 'The lowest amount is above the highest',
  address: 'Where it goes',
  addressMissing: 'Fill in the address, with a PIN code of 6 digits',
  price: 'Price',
  startsAt: 'Price starts at',
  toPay: 'To pay now',
  nothing: 'Nothing',
  payAfter: (first: string) => `${first || 'The creator'} sends you a price. You pay only if you agree.`,
  send: 'Send request',
  sent: 'Request sent',
  changed: 'This offer has changed. Look at it again',
  arrived: 'Your first try had arrived. Here it is.',
};
