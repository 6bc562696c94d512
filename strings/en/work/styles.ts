export const eg: string = 'e.g. ';

/** What people order, as forms show it: a whole request, a thing, and one of its sizes. */
export const nicheEx = {
  other: {
    request: 'A gift for my mother’s 60th birthday, with her name on it',
    what: 'A portrait from your photo',
    size: 'A4',
  },
  fitness: {
    request: 'I run 10K in 62 minutes and want to finish a half marathon in March',
    what: 'A training plan made for you',
    size: '12 weeks',
  },
  trading_finance: {
    request: 'I earn ₹60,000 a month, have one loan, and want to buy a flat in five years',
    what: 'A money plan for your salary',
    size: 'Plan and a call',
  },
  exam_prep: {
    request: 'My son is weak in geometry and his board exam is in February',
    what: 'A study plan with practice sheets',
    size: '30 sheets',
  },
  careers: {
    request: 'My CV for a first job in data, from a commerce degree',
    what: 'Your CV, written anew',
    size: 'CV and cover letter',
  },
  cooking: {
    request: 'An eggless chocolate cake for 20 people, on Saturday',
    what: 'A cake for your day',
    size: '1 kg',
  },
  travel: {
    request: 'Five days in Himachal with two small children, by train',
    what: 'A trip planned for you',
    size: '5 days',
  },
  lifestyle_fashion: {
    request: 'A blouse for my sister’s wedding, to go with a green sari',
    what: 'A blouse sewn to your size',
    size: 'With lining',
  },
  arts_crafts: {
    request: 'Our family of four in watercolour, from a photo of Diwali',
    what: 'A watercolour of your family',
    size: 'A3, framed',
  },
  ai_tools: {
    request: 'A bot that answers my shop’s customers in Hindi on WhatsApp',
    what: 'A chatbot for your shop',
    size: 'With a month of help',
  },
};

/** Go with `mto`. */
export const mtoStyles = {
  priceFrom: (price: string) => `From ${price}`,
  editTitle: 'Edit style',
};

export const styles = {
  count: (count: number) => (count ? `Your styles · ${count}` : 'Your styles'),
  none: 'No styles yet',
  noneBody: 'A style is something you make again and again: a picture, a price and how long it takes.',
  styleTitle: (name: string, price: string) => `${name}\u00A0· ${price}`,
  styleMeta: (days: number, changes: number) =>
    [
      days === 1 ? 'Ready in 1 day' : `Ready in ${days} days`,
      changes > 0 && (changes === 1 ? '1 free change' : `${changes} free changes`),
    ]
      .filter(Boolean)
      .join(' · '),
  more: 'More',
  hiddenBy: (reason: string) => `Hidden by zelmora: ${reason}`,
  hiddenNoReason: 'Hidden by zelmora',
  orders: 'Orders',
  taking: 'Take orders',
  takingOn: 'Members can order now',
  takingVerified: 'As soon as you are verified',
  takingFirst: 'As soon as you show what you make',
  takingFull: 'This month is full',
  awayUntil: (day: string) => `Back on ${day}`,
  limit: 'Monthly limit',
  limitNone: 'No limit',
  limitLine: (all: number, left: number) => `${all} a month · ${left} left`,
  change: 'Change',
  backNow: 'You take orders again',
  seeAsMember: 'See it as members do',
  share: 'Share',
  edit: 'Edit',
  pause: 'Pause',
  pauseLine: 'Members no longer see it. Orders go on.',
  paused: 'Paused. Open it to switch it on again.',
};
