import { manageGrow22 } from './convCreatorGrowth/manageGrow22';
import { workB06 } from './convCreatorGrowth/workB06';

/** Designs of moving members over, and of members who pay elsewhere. */
export const convCreatorGrowth = {
  manageMem12: {
    titleMoveFromTelegram: 'Move from Telegram',
    subMembers0: 'Members · {0}',
    t17PostThisIn: 'Post this in the old group',
    purposeTheLinkTracks: 'The link counts who comes over, so you see how the move goes.',
    kickYourMoveLink: 'Your move link',
    actionCopy: 'Copy',
    kickAnnouncementToPost: 'Message to post',
    body0IsMoving:
      '{0} is moving to zelmora. From now on we meet there. Use the phone number that we know, and join here: {1}',
    actionCopyTheMessage: 'Copy the message',
    noteWeNeverRead: 'We never read your old group. You post the link yourself.',
    actionNextPaidMembers: 'Next: paid members',
  },
  manageMem13: {
    titleMoveFromTelegram: 'Move from Telegram',
    subMembers0: 'Members · {0}',
    t17PaidMembersFrom: 'Paid members from the old group',
    purposeMatchedByPhone: 'We find them by their phone number.',
    hMmPaidMembersCsv: 'paid-members.csv',
    m0Rows: '{0} rows · {1}',
    actionReplace: 'Replace',
    statAdded: 'Added',
    statUpdated: 'Updated',
    statAlreadyHere: 'Already here',
    actionUploadFixedCSV: 'Upload again',
    actionFinish: 'Finish',
  },
  manageMem14: {
    titleMoveFromTelegram: 'Move from Telegram',
    subMembers0: 'Members · {0}',
    purposeStarted0Oct: 'The move began on {0}.',
    t170Of1: '{0} of {1}',
    sectionReminders: 'Reminders',
    actionCopyTheMessage: 'Copy the message',
    actionDoneMovingStop: 'End the move',
  },
  manageGrow28: {
    titleSyncedMembers: 'Members from your website',
    subIntegrations0: 'Connected apps · {0}',
    chipAll: 'All',
    chipActive: 'Active',
    chipEnded: 'Ended',
    noteEndedMeansYour: 'Ended means that your website told us the plan is over.',
  },
  manageGrow22,
  workB06,
};
