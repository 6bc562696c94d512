/**
 * One label, exported as a plain string and not inside an object.
 */
export const seeInside = 'See inside';
