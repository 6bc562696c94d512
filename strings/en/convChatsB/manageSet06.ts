/**
 * Labels the storage page for chat files; t170MBOf takes megabytes first and gigabytes second.
 */
export const manageSet06 = {
  titleVoiceAndVideo: 'Voice and video',
  subSettings0: 'Settings · {0}',
  purposeVoiceNotesAnd: 'Voice notes, videos, photos and files in your chats share this space.',
  t170MBOf: '{0} MB of {1} GB',
  tagAlmostFull: 'Almost full',
};
