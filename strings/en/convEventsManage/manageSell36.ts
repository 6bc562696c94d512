/**
 * Labels who sleeps where on a trip, with chips for three places.
 */
export const manageSell36 = {
  titleRooms: 'Rooms',
  subTrips0: 'Trips · {0}',
  labelAdd: 'Add a room',
  purposeWhoSleepsWhere: 'Who sleeps where, {0}.',
  chipShimla: 'Shimla',
  chipKalpa: 'Kalpa',
  chipKaza: 'Kaza',
};
