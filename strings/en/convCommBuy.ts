/**
 * Labels a creator's selling page, with filters for live and draft items and a prompt to verify.
 * h0DraftsWait puts its number after a colon, so one wording fits 1 and 5 alike.
 */
export const convCommBuy = {
  manageSell54: {
    subYours0: 'Yours · {0}',
    labelAdd: 'Add something to sell',
    tabChats: 'Chats',
    tabBookBuy: 'Book & buy',
    tabReels: 'Reels',
    tabAbout: 'About',
    purposeWhatMembersCan: 'What members can buy here. Only you see the drafts.',
    chipAll: 'All',
    chipLive: 'Live',
    chipDrafts: 'Drafts',
    h0DraftsWait: 'Drafts that wait: {0}',
    mVerifyOnce0: 'Verify once. It takes about {0} min.',
    actionVerifyNow: 'Verify now',
  },
};
