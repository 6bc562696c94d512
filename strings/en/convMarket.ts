/**
 * Labels the shop page of a training kit and a page of money-tracking sheets; actionBuy0 adds no
 * currency sign to {0}.
 */
export const convMarket = {
  buyShop12: {
    titleSummerShredKit: 'Summer shred kit',
    subShopFit: 'Shop · Fit with {0}',
    labelShare: 'Share',
    labelCart: 'Your bag',
    mBandsPosted: 'Bands posted to your home',
    actionBuy0: 'Buy · {0}',
  },
  buyTrade04: {
    titleTrackers: 'Trackers',
    subBookBuy: 'Book & buy · {0}',
    purposeReadyMadeSheetsTo: 'Ready-made sheets to keep track of your money.',
  },
};
