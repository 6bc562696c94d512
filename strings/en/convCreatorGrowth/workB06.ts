/**
 * Sorts brand deals by stage, from new through talks and live to done or declined, with longer
 * lines that say where a deal stands.
 */
export const workB06 = {
  titleBrandDeals: 'Brand deals',
  subManage0: 'Manage · {0}',
  purposeBrandsThatWant: 'Brands that want to work with you.',
  chipAll: 'All',
  chipNew: 'New',
  chipTalking: 'In talks',
  chipLive: 'Live',
  chipDone: 'Done',
  chipDeclined: 'Declined',
  mNotAnsweredYet: 'Not answered yet: {0}',
  mYouReAgreeingPrice: 'You are agreeing on the price.',
  mAgreedThePost: 'Agreed. The post is on its way.',
};
