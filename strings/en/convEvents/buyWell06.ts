/**
 * Presents a retreat where a seat can be held for a sum paid now; span0Now takes that sum first,
 * then the hours.
 */
export const buyWell06 = {
  subRetreats0: 'Retreats · {0}',
  labelShare: 'Share',
  purposeFri0To: 'Fri {0} to {1} · {2} · {3} seats left',
  sectionRoom: 'Room',
  sectionPlan: 'Plan',
  sectionCancellation: 'Cancellation',
  labelIfYouCancel: 'If you cancel',
  span0Now: '{0} now · held for {1} hours',
  actionHoldMySeat: 'Hold my seat',
};
