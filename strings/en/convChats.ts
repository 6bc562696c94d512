/**
 * Covers a chat list that is running out of room or is offline. {0} and {1} are plain characters
 * here, not template literals, so their values must be put in before display.
 */
export const convChats = {
  chats16: {
    titleChats: 'Chats',
    labelSearch: 'Search',
    hVoiceAndVideo: 'Voice and video: {0} of {1}',
    mAlmostFullDelete: 'Almost full. Delete old notes and videos, or get more room.',
    actionManageStorage: 'Manage storage',
    actionSeePlans: 'See plans',
  },
  tDlg12: {
    titleChats: 'Chats',
    growYouReOfflineShowing: 'You’re offline. Showing chats from {0}.',
    emptyBodyYouReOfflineNew: 'You’re offline. New messages come in when you’re back.',
  },
};
