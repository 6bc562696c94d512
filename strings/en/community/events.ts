export const events = { hostEventOne: 'hosts this event' };
