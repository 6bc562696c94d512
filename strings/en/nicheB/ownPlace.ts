/**
 * Wording for a member's reports and certificates, including the state with nothing to order.
 */
export const ownPlace = {
  reports: 'Reports',
  reportsLine: 'Written for you alone',
  reportsSetUp: 'Set up a report',
  reportsNone: 'No reports to order yet',
  reportsNoneCreator: 'Members order it, you write it',
  certificates: 'Certificates',
  certificatesLine: 'One for each finished course',
};
