export const buyPay20 = {
  titleCheckMyAccess: 'Check my access',
  subPurchases0: 'Purchases · {0}',
  purposeWeCheckEach: 'We check each thing you paid for, and open what is stuck.',
  noteTitleFixed: 'Fixed',
  noteMeansItOpened: 'It was stuck and has opened just now. You were not charged again.',
  hReportWhatSStill: 'Report what’s still missing',
  mWeSendSupport: 'Our support can open it by hand.',
  actionGetHelpWith: 'Get help with this',
  actionCheckAgain: 'Check again',
  actionOpenCourse: 'Open course',
};
