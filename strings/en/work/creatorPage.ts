/** One request, as the creator who works on it sees it. */
export const creatorPage = {
  /** Where it stands: a title and what follows, of the member's first name and the amount or the day that counts. */
  states: {
    // Like the other states, this returns a pair: the title first, the explanation second. Each
    // state may take up to two strings, and the meaning of the second depends on the state: an
    // amount for paid, a day for delivered, a name for colleague. The compiler sees plain strings
    // in each case, so it does not notice a day passed where an amount belongs.
    new: (first: string) => ['A new request', `${first} waits for your price.`],
    // Ordered but unpaid: the text tells the creator to hold off until the money is in.
    ordered: (first: string) => ['Ordered, not paid yet', `You can begin once ${first} has paid.`],
    quoted: (first: string) => ['Your price is sent', `${first} can pay it or ask for another one.`],
    changes: (first: string) => [
      'A new price, please',
      `Read why ${first} asks. Then send another price, or the same one again.`,
    ],
    // Here the second value is the amount already paid, formatted by the caller. The member can
    // still call it off at this stage, which ends once the work starts.
    paid: (first: string, money: string) => [
      `${money} paid`,
      `You get it once the work is accepted. Until you start, ${first} can call it off.`,
    ],
    // Takes no arguments but still fits the table, because a function may be called with more
    // arguments than it declares.
    making: () => ['You are making it', 'Hand it over here when it is finished.'],
    // The member's first name is not used but keeps its place, so that the colleague's name
    // arrives second. It has no type written out and gets string from the satisfies clause at the
    // end of the table.
    colleague: (_, name: string) => [
      `${name} is making it`,
      `Ask ${name} before you go on with it, so that nobody makes it twice.`,
    ],
    revision: (first: string) => [
      'Changes wanted',
      `Read what ${first} asks for, then hand the work over again.`,
    ],
    // The amount is what is still open, not the full price, since the text says "the other".
    rest: (first: string, money: string) => [
      'The photos are sent',
      `When ${first} has paid the other ${money}, you can post the parcel.`,
    ],
    ship: () => ['Ready to post', 'All is paid. Send the parcel on its way.'],
    // Shares its title with ship, but the member can still ask for changes, so the text advises
    // waiting a day.
    shown: (first: string) => [
      'Ready to post',
      `${first} can still ask for changes. If there is time, wait a day before you post it.`,
    ],
    // The day is when silence counts as acceptance, so it has to match the date the app really
    // acts on.
    delivered: (first: string, day: string) => [
      'The files are delivered',
      `${first} can accept them now. Without an answer, they count as accepted on ${day}.`,
    ],
    shipped: (first: string, day: string) => [
      'The parcel is on its way',
      `${first} accepts it when it has arrived. Without an answer, it counts as accepted on ${day}.`,
    ],
    // The amount is the missing rest; the work is held back until it arrives.
    unpaid: (first: string, money: string) => [
      'The rest is not paid',
      `${money} is missing. ${first} gets the work once it is paid.`,
    ],
    done: () => ['The work is accepted', 'The money goes to your earnings, less the fee.'],
    // Differs from done only in its title; the sentence about the earnings is the same in both and
    // should be changed in both.
    rated: (first: string) => [`${first} rated your work`, 'The money goes to your earnings, less the fee.'],
    disputed: (first: string, money: string) => [
      'There is a problem',
      `${money} stays on hold until it is settled. Answer ${first} soon.`,
    ],
    // For a problem that is answered but not yet marked as sorted. The week begins with choosing
    // "Sorted", so no day can be named here.
    replied: (first: string) => [
      'There is a problem',
      `You have answered. Is it settled? Open the problem, and choose “Sorted” in its menu. A week later the money is yours, unless ${first} writes again.`,
    ],
    // Same as replied up to the last sentence: here the work continues after the week, there the
    // money is released. Keep the shared part alike.
    repliedGoesOn: (first: string) => [
      'There is a problem',
      `You have answered. Is it settled? Open the problem, and choose “Sorted” in its menu. A week later the work goes on, unless ${first} writes again.`,
    ],
    // Once there is a fixed day, the text names it; goesOn is its counterpart for work that
    // continues.
    answered: (first: string, day: string) => [
      'You have answered the problem',
      `Unless ${first} writes again by ${day}, the money is yours.`,
    ],
    goesOn: (first: string, day: string) => [
      'You have answered the problem',
      `Unless ${first} writes again by ${day}, the work goes on.`,
    ],
    resolved: () => ['It is settled', 'There is nothing more to do.'],
    // For requests where money had been paid and went back; withdrawn is the form for those where
    // nothing was paid.
    cancelled: (first: string) => ['Called off', `What was paid went back to ${first}.`],
    withdrawn: () => ['Called off', 'Nothing was paid.'],
    declined: (first: string) => ['You said no', `${first} was told why.`],
  } satisfies Record<string, (first: string, money: string) => string[]>,
  turn: { mine: 'Your turn', theirs: 'Waiting', over: 'Finished' },
  budget: 'Budget',
  neededBy: 'Needed by',
  sendTo: 'Send it to',
  says: (first: string) => `${first} writes`,
  suggests: 'Suggests',
  price: 'Price',
  paid: 'Paid',
  due: 'Still to be paid',
  held: 'Kept safe',
  released: 'Released, before the fee',
  refunded: 'Paid back',
  track: 'Track the parcel',
  courier: 'Courier',
  trackingNumber: 'Tracking number',
  arrivesOn: 'Arrives on',
  openTicket: 'Answer the problem',
  seeTicket: 'Open the problem',
  decline: 'I cannot make this',
  declineTitle: (first: string) => `Tell ${first} why`,
  declineSub: 'The request is closed, and nothing is charged.',
  reason: 'Reason',
  reasons: ['I have no time for this', 'This is not what I make', 'The budget is too small'],
  sendDecline: 'Send',
  takeBack: 'Take back the files',
  takeBackTitle: 'Take back the files?',
  // Used as the body under takeBackTitle; it reminds the creator that new files have to follow.
  takeBackBody: (first: string) => `${first} can’t open them any more. Then deliver the right ones.`,
  notPosted: 'Not posted, or wrong tracking',
  notPostedTitle: 'Enter the parcel anew?',
  notPostedBody: (first: string) => `${first} hears that it is not on its way yet. Then enter it again.`,
  notPostedYes: 'Enter it anew',
  callOff: 'Call it off',
  callOffTitle: 'Call this off?',
  // The amount appears here and again on the button from callOffYes, so both calls need the same
  // text.
  callOffBody: (first: string, money: string) => `${money} goes back to ${first}. This cannot be undone.`,
  callOffYes: (money: string) => `Pay back ${money}`,
  callOffPart: 'Pay back a part',
  // After the part payment the member can end the request; problemPartBody describes the other
  // outcome, a week in which to disagree.
  callOffPartBody: (first: string) =>
    `Have you agreed on less? Pay back the difference. Then ${first} can end it, and the rest is yours.`,
  problemPartBody: (first: string) =>
    `Have you agreed on less? Pay back the difference. Then ${first} has a week to disagree.`,
  // For stopping by agreement without paying a part back: the member ends it, not the creator.
  mayEnd: (first: string) =>
    `Have you both agreed to stop here? Then ${first} ends it, and the rest is yours.`,
  keep: 'Keep it',
  notes: 'My notes',
};

/** What a creator does with a request. */
export const creatorActs = {
  reviseQuote: 'Send a new price',
  sendQuote: 'Send a quote',
  start: 'Start the work',
  deliver: 'Deliver the files',
  // Takes whole days; the singular is for exactly 1.
  late: (days: number) => (days === 1 ? '1 day late' : `${days} days late`),
  chaseBalance: 'Ask for help with the payment',
  // The scale is written into the text, so 4 gives "Rated 4 of 5".
  ratedCreator: (stars: number) => `Rated ${stars} of 5`,
  notesTitle: 'My notes',
  notesHint: 'Only you and your team see them.',
  notesPlaceholder: 'Sizes, colours, ideas …',
  notesSave: 'Save',
  saved: 'Saved',
};

/**
 * These are merged into work.mto after mto and before mtoStyles, so a key here replaces the same
 * key from mto and gives way to one from mtoStyles.
 */
export const mtoActs = {
  sendPrice: 'Send your price',
  sendPhotos: 'Send photos of it',
  shipIt: 'Post the parcel',
};
