/*
 * Covers a paused community and the grievance officer, and passes on the verification texts from
 * papers. The pause is given no end date, only that it lasts until the check is done. Complaints
 * under the IT Rules are kept apart from ordinary help requests, which the text calls faster.
 */
import { dialogE19, manageSafe12, manageSafe14 } from './convMeB/papers';

export const convMeB = {
  dialogE19,
  home19: {
    sub01: '{0} · {1}',
    t17SuspendedByZelmora: 'Paused by zelmora',
    mSince0: '{0} · {1}',
    mMembersReportedPaid: 'We are checking a report about this community. It stays paused until we are done.',
    actionLeave: 'Leave',
    actionContactSupport: 'Contact support',
  },
  meSet18: {
    titleGrievanceOfficer: 'Grievance officer',
    subHelp0: 'Help · {0}',
    purposeForComplaintsUnder: 'For complaints under the IT Rules {0}.',
    hGrievanceOfficerZelmora: 'Officer at zelmora',
    actionEmail: 'Email',
    actionFileAGrievance: 'File a complaint',
    mFasterForMost: 'For most things a request under Help is faster: we answer within {0} hours.',
  },
  manageSafe12,
  manageSafe14,
};
