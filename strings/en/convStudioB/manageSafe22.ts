export const manageSafe22 = {
  titleMemberRequests: 'Help for members',
  subMembers0: 'Members · {0}',
  purposeMembersWhoNeed: 'Members who need you. Answer within {0} hours.',
  segAccess: 'Getting in',
  segOrders: 'Orders',
  segAppeals: 'Decisions',
  noteTitleRed: 'Red comes first',
  noteLessThan: 'Less than 6 hours are left, or the time is over.',
};
