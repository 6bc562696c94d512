/**
 * Holds two questions asked over a chat: deleting a post, which takes its {0} comments with it for
 * good, and hiding one person's posts.
 */
export const convGroupFeedB = {
  dialogA04: {
    subEveryoneChats: 'Everyone chats · {0}',
    dialogTitleDeleteThisPost: 'Delete this post?',
    dialogBodyIts0Comments: 'Its {0} comments go with it. You can’t get them back.',
    actionDeletePost: 'Delete post',
    actionKeepIt: 'Keep it',
  },
  dialogA15: {
    subAskToJoin: 'Ask to join · {0}',
    labelMoreOptions: 'More options',
    dialogTitleHide0SPosts: 'Hide posts from {0}?',
    actionCancel: 'Cancel',
  },
};
