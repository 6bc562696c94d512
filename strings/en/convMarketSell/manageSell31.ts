/**
 * Shows a buyer's return request and the seller's answer; the line under the refund makes it wait
 * until the goods are back.
 */
export const manageSell31 = {
  titleReturnFrom0: 'Return from {0}',
  subOrders0: 'Orders · {0}',
  purpose0AskedTo: '{0} asked to return this order.',
  mHerReason: 'Her reason',
  bodyColourIsDarker: 'The colour is darker than in the photo.',
  sectionYourAnswer: 'Your answer',
  hFullRefund: 'Full refund of {0}',
  mAfterTheScarf: 'After the scarf is back with you',
  actionApproveFullRefund: 'Approve full refund',
};
