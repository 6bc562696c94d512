export const convTodayCards = {
  commLang01: {
    actionHearIt: 'Hear it',
    actionUseItIn: 'Use it in a sentence',
    labelBack: 'Back',
    labelSearch: 'Search',
    labelShare: 'Share',
    tabChats: 'Chats',
    tabBookBuy: 'Book & buy',
    tabReels: 'Reels',
    tabAbout: 'About',
  },
};
