/**
 * Takes payment for a caricature and explains that the money is held until the buyer accepts the
 * work.
 */
export const buyMto05 = {
  titleOrderCaricature: 'Order a caricature',
  subCustomOrders: 'Made to order · {0}',
  hZelmoraHoldsYour: 'zelmora holds your {0}',
  m0IsPaid: '{0} is paid only after you accept the work.',
  spanUPICardsNetbanking: 'UPI, cards, net banking',
  actionPay0: 'Pay {0}',
};
