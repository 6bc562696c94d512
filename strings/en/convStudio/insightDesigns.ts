const segments = { segFunnel: 'Newcomers', segAudience: 'Members', segContent: 'Posts' };

export const manageIns01 = {
  ...segments,
  titleInsights: 'Insights',
  subManage0: 'Manage · {0}',
  chipLabels: ['7 days', '30 days', '90 days', 'Year'],
  mMembers: 'Members',
};

export const manageIns06 = {
  ...segments,
  titleInsights: 'Insights',
  subManage0: 'Manage · {0}',
  statPosts: 'Posts',
  statViews: 'Views',
  statReplies: 'Replies',
};
