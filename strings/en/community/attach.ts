export const attach = {
  hubMeta: 'Something you sell',
  liveMeta: 'Video, right now or later',
  recipeMeta: 'What goes in, and the steps',
  itineraryMeta: 'A plan for each day',
  activityMeta: 'Something to do with a child',
  reviewMeta: 'What you liked and what you didn’t',
  structuredMeta: 'A card that’s easy to follow',
  lookMeta: 'An outfit, and where to buy it',
  horoscopeMeta: 'All 12 signs for one day',
};
