/**
 * Labels recommended products with their clicks and earnings; statEarned0 takes the length of the
 * period in days.
 */
export const manageSell27 = {
  titleMyPicks: 'My picks',
  subSelling0: 'Selling · {0}',
  labelAdd: 'Add',
  purposeProductsYouRecommend: 'Products you recommend, and what they earn you.',
  statClicks: 'Clicks',
  statEarned0: 'Earned, {0} days',
  statPicks: 'Picks',
  noteEveryPickShows: 'Every pick shows members that you may earn from its link.',
};
