/**
 * Tells how many seats are left: (3, 20) reads "3 of 20 seats left".
 */
export const dressedEvents = {
  seatsLeftOf: (left: number, seats: number) => `${left} of ${seats} seats left`,
};
