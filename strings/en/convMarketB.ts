/**
 * Covers three points where a purchase stops: an order not yet paid, an item that sold out while
 * in the bag, and payments paused for a seller. The last two state that nothing was charged, so
 * they fit only where no money was taken. dialogBody0StartsPacking takes the seller, the sum and
 * then two values for the deadline.
 */
export const convMarketB = {
  dialogB06: {
    dialogTitleThisOrderIs: 'This order is not paid yet',
    dialogBody0StartsPacking: '{0} starts on it once you pay {1}. We hold it for you until {2} {3}.',
    actionPay0Now: 'Pay {0} now',
    actionLater: 'Later',
  },
  dialogB13: {
    titleYourBag: 'Your bag',
    subShop0: 'Shop · {0}',
    dialogTitle0JustSold: '{0} just sold out',
    dialogBodySomeoneBoughtThe:
      'Someone bought the last one while it was in your bag. You have not been charged.',
    actionChooseAnotherColour: 'Choose another colour',
    actionOrderThe0: 'Order the {0} only',
  },
  buyPay36: {
    titleCheckout: 'Checkout',
    subU14NetsBatch: 'U14 nets batch · {0}',
    hFirstMonth: 'First month',
    dialogTitlePaymentStopped: 'Payment stopped',
    dialogBodyZelmoraHasPaused: 'zelmora has paused payments to {0} for now. You have not been charged.',
    actionOK: 'OK',
    actionWhatThisMeans: 'What this means',
  },
};
