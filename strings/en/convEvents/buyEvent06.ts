/**
 * Names a planning Q&A page and its place under Trips.
 */
export const buyEvent06 = {
  titlePlanningQA: 'Planning Q&A',
  subTrips0: 'Trips · {0}',
};
