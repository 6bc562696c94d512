/**
 * Explains a sold-out event and its waitlist in order: join for free, be told when a seat opens,
 * pay while it is held. stepMetaPayAndThe covers two cases, because an unpaid seat passes to the
 * next in line but a free one is taken at once.
 */
export const buyEvent07 = {
  subEvents0: 'Events · {0}',
  labelShare: 'Share',
  tagSoldOut: 'Sold out',
  mFri0: '{0} – {1} · {2}',
  mAll0Seats: 'All {0} seats are taken · {1} waiting',
  sectionHowTheWaitlist: 'How the waitlist works',
  stepJoinTheWaitlist: 'Join the waitlist',
  stepMetaFreeNothingIs: 'It is free. Nothing is charged now.',
  stepASeatOpens: 'A seat opens',
  stepMetaWhenSomeoneCancels: 'When someone cancels, the first in line is told.',
  stepPayWithinAbout: 'Pay while the seat is held',
  stepMetaPayAndThe:
    'If you don’t pay, it goes to the next in line. A free seat is yours at once: cancel it if you can’t come.',
  actionAskHost: 'Ask host',
  actionJoinWaitlist: 'Join waitlist',
};
