/** What waits for the creator. The lines are short: a button stands beside them. */
export const need = {
  priority: {
    title: (count: number) => (count === 1 ? '1 paid question' : `${count} paid questions`),
    meta: 'Answer in time to be paid',
    verb: 'Answer',
  },
  held: {
    title: (count: number) => (count === 1 ? '1 post to check' : `${count} posts to check`),
    meta: 'Held or reported',
    verb: 'Review',
  },
  requests: {
    title: (count: number) => (count === 1 ? '1 request' : `${count} requests`),
    meta: 'To join, or to look again',
    verb: 'See',
  },
  memberHelp: {
    title: (count: number) => (count === 1 ? '1 needs your help' : `${count} need your help`),
    meta: 'Waiting for your answer',
    verb: 'Answer',
  },
  atRisk: {
    title: (count: number) => (count === 1 ? '1 has gone quiet' : `${count} have gone quiet`),
    meta: 'Write before they leave',
    verb: 'Write',
  },
  help: {
    title: (count: number) => (count === 1 ? '1 question to us' : `${count} questions to us`),
    meta: 'See what we answered',
    verb: 'See',
  },
  verify: { title: () => 'Show who you are', meta: 'Before you can sell', verb: 'Start' },
  photos: {
    title: (count: number) => (count === 1 ? '1 photo waits' : `${count} photos wait`),
    meta: 'For the wall of your group',
    verb: 'Choose',
  },
  /** By where the orders are. */
  orders: {
    reports: {
      title: (count: number) => (count === 1 ? '1 report to write' : `${count} reports to write`),
      meta: 'Paid, and not sent yet',
      verb: 'Write',
    },
    reviews: {
      title: (count: number) => `${count} to review`,
      meta: 'Waiting for your answer',
      verb: 'Review',
    },
    checkins: {
      title: (count: number) => (count === 1 ? '1 check-in' : `${count} check-ins`),
      meta: 'Waiting for your answer',
      verb: 'Answer',
    },
    new: {
      title: (count: number) => (count === 1 ? '1 order to pack' : `${count} orders to pack`),
      meta: 'Paid, but not sent yet',
      verb: 'Pack',
    },
    to_ship: {
      title: (count: number) => (count === 1 ? '1 parcel to send' : `${count} parcels to send`),
      meta: 'Packed, but not sent yet',
      verb: 'Send',
    },
    refunds: {
      title: (count: number) => (count === 1 ? '1 asks for a refund' : `${count} ask for a refund`),
      meta: 'Waiting for your answer',
      verb: 'Answer',
    },
    returns: {
      title: (count: number) => (count === 1 ? '1 return' : `${count} returns`),
      meta: 'Waiting for your answer',
      verb: 'Answer',
    },
    work: {
      title: (count: number) => (count === 1 ? '1 made-to-order request' : `${count} made-to-order requests`),
      meta: 'Asked for or paid, and not done yet',
      verb: 'See',
    },
    several: { title: (count: number) => `${count} wait for you`, meta: null, verb: 'See' },
    parts: {
      reports: (count: number) => `${count} to write`,
      reviews: (count: number) => `${count} to review`,
      checkins: (count: number) => (count === 1 ? '1 check-in' : `${count} check-ins`),
      new: (count: number) => `${count} to pack`,
      to_ship: (count: number) => `${count} to send`,
      refunds: (count: number) => (count === 1 ? '1 refund' : `${count} refunds`),
      returns: (count: number) => (count === 1 ? '1 return' : `${count} returns`),
      work: (count: number) => `${count} made to order`,
    },
  },
  verifyAgain: { title: 'Look at your papers', meta: 'Before you can sell', verb: 'Open' },
};
