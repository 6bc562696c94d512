/**
 * Serves a person's own account pages: signed-in devices, deleting the account and downloading
 * their data. Deletion has two screens: meSet14 asks, and gives {0} days to change one's mind,
 * while meSet21 explains that the account has to wait because money is still moving. Signing out
 * of other devices leaves the current one signed in, as mEndsEveryOther says. row1LogInOn and
 * row1MetaScanACode are one row's title and its second line.
 */
export const convMe = {
  state06: { mShownNextTo: 'Shows on your link page' },
  meSet07: {
    titleDevices: 'Your devices',
    subSettings0: 'Settings · {0}',
    purposePaidCoursesPlay: 'Paid courses play on {0} of your devices.',
    hSignedInOn: 'Signed in on {0}',
    tagFull: 'Full',
    actionSignOutOf: 'Sign out of all other devices',
    mEndsEveryOther: 'This ends every other sign-in at once. Here you stay signed in.',
    row1LogInOn: 'Sign in on another device',
    row1MetaScanACode: 'Scan the code that it shows',
  },
  meSet14: {
    titleDeleteAccount: 'Delete account',
    subSettings0: 'Settings · {0}',
    purposeDeletingRemovesYou:
      'Deleting removes you from zelmora for good. You have {0} days to change your mind.',
    actionDeleteMyAccount: 'Delete my account',
  },
  meSet21: {
    titleDeleteAccount: 'Delete account',
    subAccount0: 'Account · {0}',
    span0Done: '{0} done',
    mMoneyIsStill: 'Money is still moving here. Once these are finished, your account can go.',
    noteCreatorsAlsoNeed:
      'Creators: deliver what your members have paid for, and take out your money, before you go.',
  },
  meSet22: {
    titleDownloadMyData: 'Download my data',
    subPrivacy0: 'Privacy · {0}',
    purposeACopyOf: 'A copy of everything that zelmora has of you, as a file that is yours.',
    actionPrepareANew: 'Get a new copy',
  },
};
