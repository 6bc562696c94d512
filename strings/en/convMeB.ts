export const convMeB = {
  home19: {
    sub01: '{0} · {1}',
    t17SuspendedByZelmora: 'Paused by zelmora',
    mSince0: '{0} · {1}',
    mMembersReportedPaid: 'We are checking a report about this community. It stays paused until we are done.',
    actionLeave: 'Leave',
    actionContactSupport: 'Contact support',
  },
};
