/**
 * Covers two group screens: a channel whose posts can be set to go out later, and an open group
 * where nobody has posted yet. labelAdd reads “Attach” in both, unlike the “Add” it stands for in
 * other groups of texts.
 */
export const convGroupFeed = {
  comm25: {
    subChannel0: 'Channel · {0}',
    labelMoreOptions: 'More options',
    sectionOnlyYouSee: 'Going out later',
    noteTitleScheduled: 'Scheduled.',
    notePostsGoOut: 'Posts go out by themselves, even when your phone is off.',
    labelAdd: 'Attach',
    fieldPostToThe: 'Post to the channel',
    labelSchedule: 'Send later',
  },
  comm42: {
    subEveryoneChats: 'Everyone chats · {0}',
    labelMoreOptions: 'More options',
    hAboutThisGroup: 'About this group',
    emptyTitleNoPostsYet: 'No posts yet',
    emptyBodyBeTheFirst: 'Be the first to say hello.',
    fieldWriteTheFirst: 'Write the first message',
    labelAdd: 'Attach',
    labelVoice: 'Record a voice note',
  },
};
