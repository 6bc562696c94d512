/**
 * Wording for challenge progress, seats and ingredients.
 */
export const hubV7A = {
  checkin: 'Check-in',
  day: (day: number) => `Day ${day}`,
  youOf: (done: number, of: number) => `You: ${done} of ${of}`,
  streak: (days: number) => `${days}-day streak`,
  seatsLeft: (left: number, of: number) => `${left} of ${of} seats left`,
  ingredients: 'Ingredients',
  // Counts the items left out of a shortened list: 3 gives "+3 more".
  more: (count: number) => `+${count} more`,
};
